import { StringUtils } from '../text/StringUtils';
import { DateFormats } from './DateFormats';
import { GameServer } from './GameServer';

const countdownColor = 0x4aff64;

/** Reads the numbers of a text. Where one is missing, the known one is taken. */
function readFields<Known extends number[]>(text: string, separator: string, ...known: Known): Known {
  const fields = text.split(separator);
  return known.map((value, index) => (fields[index] ? Number(fields[index]) : value)) as Known;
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
    const [year, month, dayOfMonth] = readFields(day, '.', date.getFullYear(), date.getMonth() + 1, date.getDate());
    // In one step: where moment 0 is the last of December, setting a shorter month first would lead into the next.
    date.setFullYear(year, month - 1, dayOfMonth);
    date.setHours(...readFields(time, ':', date.getHours(), date.getMinutes(), date.getSeconds()));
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
