export const lanes = [1, 2, 3] as const;
const middle = 2;

/**
 * Fog lies two steps before the player. From the middle lane he sees the others as far as he has come there, and from
 * them the middle one.
 */
export function isSeen(lane: number, position: number, progressOf: (lane: number) => number): boolean {
  const lookouts = lane === middle ? lanes : [middle];
  return position <= progressOf(lane) + 1 || lookouts.some((lookout) => progressOf(lookout) >= position);
}
