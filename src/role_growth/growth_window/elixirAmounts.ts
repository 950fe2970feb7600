/** The largest amount to offer: at most what the player has and can still use, but at least one. */
export const mostOffered = (held: number, used: number, cap: number): number => Math.max(1, Math.min(held, cap - used));

/** The number that a player typed; anything but a whole number counts as 0. */
export function typedAmount(text: string, most: number): number {
  return /^\d+$/.test(text) ? Math.min(Number(text), most) : 0;
}
