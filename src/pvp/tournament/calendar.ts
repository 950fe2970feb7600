/** When the tournament's leagues play. Weekdays count from 1, Monday, to 7. */
export interface Calendar {
  /** Time of day: "20:30:00". */
  starttime: string;
  /** Weekdays of the server's own league, and of that of all servers. */
  weektimedf: number;
  weektimekf: number;
  /** The server's day on which its own league plays for the first time, and the one after which that is announced. */
  firststarttime: number;
  firstnoticetime: number;
}

/** Moments are milliseconds. */
type Moment = number;

function startAfter(now: Moment, days: number, { starttime }: Calendar): Moment {
  const [hours = 0, minutes = 0, seconds = 0] = starttime.split(':').map(Number);
  const today = new Date(now);
  return new Date(today.getFullYear(), today.getMonth(), today.getDate() + days, hours, minutes, seconds).getTime();
}

/** The nearest of these weekdays. Today counts also after the league has begun. */
function startOn(now: Moment, weekdays: readonly number[], calendar: Calendar): Moment {
  const today = new Date(now).getDay();
  return startAfter(now, Math.min(...weekdays.map((day) => (day - today + 7) % 7)), calendar);
}

/** When the next league plays, whichever it is. */
export const nextStart = (now: Moment, calendar: Calendar): Moment =>
  startOn(now, [calendar.weektimedf, calendar.weektimekf], calendar);

/** When the server's own league plays for the first time. */
export const firstStart = (now: Moment, openDay: number, calendar: Calendar): Moment =>
  startAfter(now, calendar.firststarttime - openDay, calendar);

/** When one league plays next. */
export function leagueStart(isCross: boolean, now: Moment, openDay: number, calendar: Calendar): Moment {
  if (!isCross && openDay <= calendar.firststarttime) return firstStart(now, openDay, calendar);
  return startOn(now, [isCross ? calendar.weektimekf : calendar.weektimedf], calendar);
}
