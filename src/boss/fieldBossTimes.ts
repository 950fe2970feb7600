import { DateFormats } from '../core/time/DateFormats';

/** Field bosses rest from 2:25 to 8:00 at night. Otherwise they come each half hour and escape some minutes later. */
export interface FieldBossDay {
  mStart: number;
  mEnd: number;
  mCloseStart: number;
  mCloseEnd: number;
}

const halfHour = 30;
/** The minute that is announced for their escape, whatever the table says. */
const announcedEscape = 25;

/** All moments are milliseconds, read as local time. */
export function fieldBossDay(now: number): FieldBossDay {
  const today = new Date(now);
  const at = (hours: number, minutes: number) => new Date(today).setHours(hours, minutes, 0, 0);
  return { mStart: at(8, 0), mEnd: at(24 + 2, 25), mCloseStart: at(2, 25), mCloseEnd: at(8, 0) };
}

export const isResting = (now: number, { mCloseStart, mCloseEnd }: FieldBossDay): boolean =>
  now >= mCloseStart && now <= mCloseEnd;

const halfStart = (now: number): number => (new Date(now).getMinutes() < halfHour ? 0 : halfHour);

/** Whether they have escaped in this half hour. */
export const haveEscaped = (now: number, escapeMinute: number): boolean =>
  new Date(now).getMinutes() >= halfStart(now) + escapeMinute;

/** Below 0 once they are gone. */
export const untilEscape = (now: number, escapeMinute: number): number =>
  new Date(now).setMinutes(halfStart(now) + escapeMinute, 0, 0) - now;

const clockText = (hours: number, minutes: number): string =>
  [hours, minutes, 0].map(DateFormats.formatTimeNum).join(':');

/** The last time of a day is written as 24:00:00. */
export function nextRefresh(now: number): string {
  const hours = new Date(now).getHours();
  return halfStart(now) === 0 ? clockText(hours, halfHour) : clockText(hours + 1, 0);
}

export const announcedEscapeTime = (now: number): string =>
  clockText(new Date(now).getHours(), halfStart(now) + announcedEscape);
