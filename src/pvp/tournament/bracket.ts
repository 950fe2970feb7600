/**
 * The knockout of 32. Each of its four groups lists its seats, which count from 1, in the order in which they meet:
 * the first two play each other, and the winners of neighbouring matches meet in the next round.
 */
export const groups: readonly (readonly number[])[] = [
  [1, 21, 13, 14, 5, 6, 25, 26],
  [3, 22, 15, 16, 7, 8, 27, 28],
  [2, 23, 17, 18, 9, 10, 29, 30],
  [4, 24, 19, 20, 11, 12, 31, 32],
];

export const roundNames = ['32进16', '16进8', '8进4', '4进2', '冠军赛'] as const;
/** Rounds that were won by whoever leads his group, and by the champion. */
export const wonGroup = 3;
export const wonFinal = roundNames.length;

/** What the players of a group see: those who have won so many rounds, in the order of their matches. */
export const winnersOf = <Seat extends { round?: number }>(seats: readonly Seat[], rounds: number): Seat[] =>
  seats.filter(({ round = 0 }) => round >= rounds);
