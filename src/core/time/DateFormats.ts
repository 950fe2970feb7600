/**
 * Writes a number of milliseconds as text, either as a duration, by dividing it into units, or as
 * a moment, by reading the local parts of a Date. Several formats build on others, and joinUnits
 * serves the two that take a level. Callers that hold seconds and a format number go through
 * getFormatBySecond, which finds the method in byNumber and multiplies by 1000. The methods are
 * stored there unbound, so they must call one another through the class name, not through this.
 */
const secondMs = 1000;
const minuteMs = 60 * secondMs;
const hourMs = 60 * minuteMs;
const dayMs = 24 * hourMs;

/** Whole units of a duration, without wrapping at the next greater one. */
const whole = (ms: number, unit: number) => Math.floor(ms / unit);
const minutesOf = (ms: number) => whole(ms, minuteMs) % 60;
const secondsOf = (ms: number) => whole(ms, secondMs) % 60;

/** Splits off the greater units, leaves out those that are 0, and pads all but the first. */
function joinUnits(
  ms: number,
  units: readonly (readonly [size: number, word: string])[],
): { text: string; rest: number } {
  let text = '';
  for (const [size, word] of units) {
    const count = whole(ms, size);
    // Padding depends on whether something was written before: 90061000 ms with all three units
    // give 1天, then 01小时 and 01分, and leave 1000.
    if (count > 0) text += (text ? DateFormats.formatTimeNum(count) : count) + word;
    // A negative duration has a count of -1 or less; without the clamp, subtracting it would add
    // whole units to the rest.
    ms -= Math.max(0, count) * size;
  }
  return { text, rest: ms };
}

/** Turns durations and moments, all in milliseconds, into the fixed set of texts. Moments are shown in local time. */
export class DateFormats {
  static readonly MS_PER_SECOND = secondMs;
  static readonly MS_PER_MINUTE = minuteMs;
  static readonly MS_PER_HOUR = hourMs;
  static readonly MS_PER_DAY = dayMs;

  /**
   * Keys of byNumber. A number without an entry there makes getFormatBySecond return an empty
   * text.
   */
  static readonly TIME_FORMAT_1 = 1;
  static readonly TIME_FORMAT_2 = 2;
  static readonly TIME_FORMAT_3 = 3;
  static readonly TIME_FORMAT_4 = 4;
  static readonly TIME_FORMAT_5 = 5;
  static readonly TIME_FORMAT_6 = 6;
  static readonly TIME_FORMAT_7 = 7;
  static readonly TIME_FORMAT_8 = 8;
  static readonly TIME_FORMAT_9 = 9;
  static readonly TIME_FORMAT_11 = 11;
  static readonly TIME_FORMAT_14 = 14;
  static readonly TIME_FORMAT_15 = 15;

  /** At least two digits. */
  static formatTimeNum(value: number): string {
    return value >= 10 ? `${value}` : `0${value}`;
  }

  /** 100:00:00 */
  static format_1(ms: number): string {
    return `${DateFormats.formatTimeNum(whole(ms, hourMs))}:${DateFormats.format_3(ms)}`;
  }

  /** 2024-5-1 8:5:9 */
  static format_2(ms: number): string {
    return `${DateFormats.format_8(ms)}:${new Date(ms).getSeconds()}`;
  }

  /** 05:09 */
  static format_3(ms: number): string {
    return `${DateFormats.formatTimeNum(minutesOf(ms))}:${DateFormats.formatTimeNum(secondsOf(ms))}`;
  }

  /** How long ago */
  static format_4(ms: number): string {
    if (ms < hourMs) return `${whole(ms, minuteMs)}分钟前`;
    return ms < dayMs ? `${whole(ms, hourMs)}小时前` : `${whole(ms, dayMs)}天前`;
  }

  /** 1天01小时01分01秒; the level tells the greatest unit: 4 days, 3 hours, 2 minutes. */
  static format_5(ms: number, level = 2): string {
    const units = [[dayMs, '天'] as const, [hourMs, '小时'] as const, [minuteMs, '分'] as const];
    // Level 2 skips days and hours, so an hour reads 60分00秒. Level 1 leaves no unit at all and the
    // rest is written as seconds: 65000 gives 65秒.
    const { text, rest } = joinUnits(ms, units.slice(Math.max(0, 4 - level)));
    return `${text}${DateFormats.formatTimeNum(whole(rest, secondMs))}秒`;
  }

  /** 08:05:09 of the day */
  static format_6(ms: number): string {
    const date = new Date(ms);
    return [date.getHours(), date.getMinutes(), date.getSeconds()].map(DateFormats.formatTimeNum).join(':');
  }

  static format_7(ms: number): string {
    if (ms < hourMs) return `0小时${whole(ms, minuteMs)}分`;
    return ms < dayMs ? `${whole(ms, hourMs)}小时` : `${whole(ms, dayMs)}天`;
  }

  /** 2024-5-1 8:5 */
  static format_8(ms: number): string {
    const date = new Date(ms);
    return `${DateFormats.format_15(ms)} ${date.getHours()}:${date.getMinutes()}`;
  }

  /** 1小时2分钟5秒 */
  static format_9(ms: number): string {
    return `${whole(ms, hourMs)}小时${minutesOf(ms)}分钟${secondsOf(ms)}秒`;
  }

  /** 1:2:5 */
  static format_11(ms: number): string {
    return `${whole(ms, hourMs)}:${minutesOf(ms)}:${secondsOf(ms)}`;
  }

  /** 1天01时01分; like `format_5` without seconds */
  static format_12(ms: number, level = 2): string {
    const units = [[dayMs, '天'] as const, [hourMs, '时'] as const, [minuteMs, '分'] as const];
    // The cap at 2 keeps the minutes in the list even at level 1. Below one minute nothing is
    // written and the text is empty.
    return joinUnits(ms, units.slice(Math.min(2, Math.max(0, 4 - level)))).text;
  }

  /** 2024年5月1日 */
  static format_14(ms = 0): string {
    const date = new Date(ms);
    return `${date.getFullYear()}年${date.getMonth() + 1}月${date.getDate()}日`;
  }

  /** 2024-5-1 */
  static format_15(ms = 0): string {
    const date = new Date(ms);
    return `${date.getFullYear()}-${date.getMonth() + 1}-${date.getDate()}`;
  }

  /** 1天1时, with the minutes on demand; 01:02:05 below a day */
  static format_16(ms: number, hasMinutes = false): string {
    if (ms < dayMs) return DateFormats.format_1(ms);
    const hours = `${whole(ms, dayMs)}天${whole(ms, hourMs) % 24}时`;
    return hasMinutes ? `${hours}${minutesOf(ms)}分` : hours;
  }

  static format_17(ms: number): string {
    return DateFormats.format_16(ms, true);
  }

  /** The greatest unit alone, rounded up */
  static format_19(ms: number): string {
    // Strictly greater, so exactly one hour is still written as 60分 and exactly one minute as 60秒.
    // The word is chosen after rounding up: 9.5 hours become 10 and take the short one.
    if (ms > hourMs) {
      const hours = Math.ceil(ms / hourMs);
      return hours + (hours < 10 ? '小时' : '时');
    }
    return ms > minuteMs ? `${Math.ceil(ms / minuteMs)}分` : `${Math.ceil(ms / secondMs)}秒`;
  }

  static getFormatBySecond(seconds: number, format = 1, level = 2): string {
    // Of the methods in the map, format_5 alone reads the level; the others ignore it.
    const write = byNumber.get(format);
    return write ? write(seconds * secondMs, level) : '';
  }

  static GetFormatSecond(seconds: number, format = 1): string {
    // The level stays at its default of 2, so 3725 seconds in format 5 give 62分05秒.
    return DateFormats.getFormatBySecond(seconds, format);
  }
}

/**
 * Stands below the class because its initialiser reads the methods, which cannot be reached before
 * the class has been evaluated.
 */
const byNumber: ReadonlyMap<number, (ms: number, level: number) => string> = new Map([
  [1, DateFormats.format_1],
  [2, DateFormats.format_2],
  [3, DateFormats.format_3],
  [4, DateFormats.format_4],
  [5, DateFormats.format_5],
  [6, DateFormats.format_6],
  [7, DateFormats.format_7],
  [8, DateFormats.format_8],
  [9, DateFormats.format_9],
  [11, DateFormats.format_11],
  [14, DateFormats.format_14],
  [15, DateFormats.format_15],
]);
