import { GameServer } from './GameServer';

/** Hours:minutes. */
export interface DaySpan {
  star: string;
  ends: string;
}

const minutesOf = (time: string): number => {
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  return hours * 60 + minutes;
};

/** Whether it is such a time of day, the last minute included. A span may go on over midnight. */
export function isWithin({ star, ends }: DaySpan, milliseconds = GameServer.serverTimeMilli): boolean {
  const date = new Date(milliseconds);
  const now = date.getHours() * 60 + date.getMinutes();
  const [start, end] = [minutesOf(star), minutesOf(ends)];
  return start <= end ? start <= now && now <= end : start <= now || now <= end;
}

/** A time of the week, such as "7 23:00" on a Sunday. */
const minuteOfWeek = (time: string): number => 24 * 60 * Number(time[0]) + minutesOf(time.slice(2));

/** Whether it is a time of the week before the second one, and not before the first. */
export function isWithinWeek(
  [start, end]: readonly [string, string],
  milliseconds = GameServer.serverTimeMilli,
): boolean {
  const date = new Date(milliseconds);
  const now = minuteOfWeek(`${date.getDay() || 7} ${date.getHours()}:${date.getMinutes()}`);
  return minuteOfWeek(start) <= now && now < minuteOfWeek(end);
}
