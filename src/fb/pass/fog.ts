export const lanes = [1, 2, 3] as const;
const middle = 2;

/**
 * Whether a stronghold is visible: up to one beyond the player's progress. Progress in the middle lane also shows the
 * lanes beside it, and the other way round.
 */
export function isSeen(lane: number, position: number, progressOf: (lane: number) => number): boolean {
  const lookouts = lane === middle ? lanes : [middle];
  return position <= progressOf(lane) + 1 || lookouts.some((lookout) => progressOf(lookout) >= position);
}
