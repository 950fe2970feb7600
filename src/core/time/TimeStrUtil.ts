import { DateFormats } from './DateFormats';

/** Whole seconds until the end; without a current moment, by the device's own clock. */
const secondsLeft = (end: number, now?: number): number => Math.floor(Math.max(0, end - (now || Date.now() / 1000)));

export class TimeStrUtil {
  /** 01:02:05, or 02:05 in the last hour. */
  static countDown(end: number, now?: number): string {
    const ms = secondsLeft(end, now) * 1000;
    return ms < DateFormats.MS_PER_HOUR ? DateFormats.format_3(ms) : DateFormats.format_1(ms);
  }

  static toSecond(end: number, now?: number): string {
    return `${secondsLeft(end, now)}`;
  }
}
