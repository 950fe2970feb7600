/** The sum of the day that is looked at, from 1: the popup and its rows share it, also from one opening to the next. */
export const dailyTier = { IndexKey: 1 };

/**
 * How long the bar of days is. It ends at the last mark whose days have passed, and goes on to the next one as far as
 * the days since have come.
 */
export function daysBar(days: number, marks: readonly { days: number; x: number }[]): number {
  let before = { days: 0, x: 0 };
  for (const mark of marks) {
    if (days <= mark.days) {
      const part = (days - before.days) / (mark.days - before.days);
      return Math.floor(before.x + part * (mark.x - before.x));
    }
    before = mark;
  }
  return before.x;
}
