/** The largest amount that is offered: what there is and still helps, and one where that is nothing. */
export const mostOffered = (held: number, used: number, cap: number): number => Math.max(1, Math.min(held, cap - used));

/** What a player typed; anything but a whole number counts as none. */
export function typedAmount(text: string, most: number): number {
  return /^\d+$/.test(text) ? Math.min(Number(text), most) : 0;
}
