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
