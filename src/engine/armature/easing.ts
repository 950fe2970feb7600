/** Ways from one key to the next, by the number that the skeleton file stores. */
export const Ease = { Linear: 0, Hold: 1, In: 2, Out: 3, InOut: 4, Overshoot: 5 } as const;

export const easings: readonly ((part: number) => number)[] = [
  (part) => part,
  () => 0,
  (part) => part * part,
  (part) => part * (2 - part),
  (part) => part * part * (3 - 2 * part),
  (part) => 1 + 2.7 * (part - 1) ** 3 + 1.7 * (part - 1) ** 2,
];
