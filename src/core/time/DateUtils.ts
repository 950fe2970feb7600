import { StringUtils } from '../text/StringUtils';
import { DateFormats } from './DateFormats';
import { GameServer } from './GameServer';

const countdownColor = 0x4aff64;

/** Fills a date's fields in order; a missing one keeps its value. */
function setFields(fields: readonly string[], setters: readonly ((value: number) => unknown)[]): void {
  setters.forEach((set, index) => {
    if (fields[index]) set(Number(fields[index]));
  });
}

/** Dates, times and countdowns. "Now" and "today" are the server's, shown in the device's time zone. */
export class DateUtils extends DateFormats {
  private static readonly m_StrToDate = new Map<string, Date>();

  /** Milliseconds of a time of day such as "12:30:00", today. */
  static FormatTimeString(text: string | null | undefined): number {
    if (!text) return 0;
    const [hours = 0, minutes = 0, seconds = 0] = text.split(':').map(Number);
    return new Date(GameServer.serverTime * 1000).setHours(hours, minutes, seconds);
  }

  static changeToMS(hours: number, minutes = 0, seconds = 0): number {
    return (hours * 3600 + minutes * 60 + seconds) * 1000;
  }

  /** Monday is 1, Sunday 7. */
  static GetDay(date: Date): number {
    return date.getDay() || 7;
  }

  static GetMonth(date: Date): number {
    return date.getMonth() + 1;
  }

  static getMonthDay(year: number, month: number): number {
    return new Date(year, month, 0).getDate();
  }

  /** Start of the day on which the server has been open for so many days. */
  static getOpenDayMS(day: number): number {
    const date = new Date(GameServer.serverTimeMilli);
    date.setHours(0, 0, 0, 0);
    if (GameServer.serverOpenDay) date.setDate(date.getDate() + day - GameServer.serverOpenDay);
    return date.getTime();
  }

  /** Reads "2024.5.1-12:30:00", where any part may be missing. Equal texts give the same object. */
  static StrToDate(text: string | null | undefined): Date | null {
    if (text === null || text === undefined) return null;
    if (typeof text !== 'string') {
      console.log('invalid date => ', text);
      return null;
    }
    const known = DateUtils.m_StrToDate.get(text);
    if (known) return known;
    const date = new Date(0);
    const [day = '', time = ''] = text.split('-');
    setFields(day.split('.'), [
      (year) => date.setFullYear(year),
      (month) => date.setMonth(month - 1),
      (dayOfMonth) => date.setDate(dayOfMonth),
    ]);
    setFields(time.split(':'), [
      (hours) => date.setHours(hours),
      (minutes) => date.setMinutes(minutes),
      (seconds) => date.setSeconds(seconds),
    ]);
    DateUtils.m_StrToDate.set(text, date);
    return date;
  }

  /** Rich text of the time left until a moment in server seconds. */
  static GetTimeStr(end: number | null | undefined): string {
    if (!end) return '';
    const left = Math.floor(end - GameServer.serverTime);
    if (left <= 0) return '活动已结束';
    return StringUtils.addColor(DateUtils.format_1(left * 1000), `${countdownColor}`);
  }
}
