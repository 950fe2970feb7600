/** The daily tasks that each of the seven days of an event asks for, by number. */
const week = (first: readonly number[], second: readonly number[]): readonly (readonly number[])[] =>
  Array.from({ length: 7 }, (_, day) => (day % 2 ? second : first));

export const eventTasks = {
  log: week([1, 2, 5, 8, 4], [1, 3, 2, 6, 8]),
  treasure: week([2, 3, 6, 1, 9], [5, 1, 7, 2, 12]),
} as const;
