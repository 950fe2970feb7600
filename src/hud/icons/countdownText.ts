import { DateFormats } from '../../core/time/DateFormats';

const hour = 3600;
const day = 24 * hour;

/** What is left until a moment, in seconds. The suffix tells what comes then; it has room beside short times only. */
export function countdownText(remaining: number, suffix = ''): string {
  const ms = remaining * 1000;
  if (!suffix || remaining > day) return DateFormats.format_16(ms);
  return remaining >= hour ? DateFormats.format_12(ms, 3) : DateFormats.format_3(ms) + suffix;
}
