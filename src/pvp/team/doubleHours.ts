import type { DoubleHours, TimeOfDay } from '../tables';

/** That time of the day, so many days later. */
function momentOf({ hour, minute }: TimeOfDay, now: number, days = 0): number {
  const date = new Date(now);
  date.setDate(date.getDate() + days);
  return date.setHours(hour, minute, 0, 0);
}

/** Whether teams win twice as much at that moment, in milliseconds. Both ends of the hours belong to them. */
export function isDoubleHour(hours: DoubleHours | undefined, now: number): boolean {
  const {
    doubleBeginTime: begin,
    doubleEndTime: end,
    doubleBeginTimeSecond: dusk,
    doubleEndTimeSecond: dawn,
  } = hours ?? {};
  const isBetween = (from: number, to: number) => from <= now && now <= to;
  const isByDay = begin && end && isBetween(momentOf(begin, now), momentOf(end, now));
  // The night that began yesterday, or the one that begins today.
  const isAtNight =
    dusk && dawn && [-1, 0].some((day) => isBetween(momentOf(dusk, now, day), momentOf(dawn, now, day + 1)));
  return Boolean(isByDay || isAtNight);
}
