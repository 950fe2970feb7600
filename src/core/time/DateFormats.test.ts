/*
 * Compares the formats with fixed samples, chosen around the points where a unit is wrapped, left
 * out, padded or rounded up. The samples are computed while the table is built, so a format that
 * throws stops the file before a test has run.
 */
import { expect, test } from 'vitest';
import { DateFormats as F } from './DateFormats';

const hour = 3600000;
const duration = hour + 2 * 60000 + 5000;
/**
 * 1 day, 1 hour, 1 minute and 1 second, so that each unit has a count to show.
 */
const longer = 25 * hour + 61000;
/**
 * Built from local parts, as the formats read local parts back, so the expected texts do not
 * depend on the time zone. Month 4 is May.
 */
const noon = new Date(2024, 4, 1, 8, 5, 9).getTime();

test.each([
  [F.format_1(duration), '01:02:05'],
  [F.format_1(100 * hour), '100:00:00'],
  [F.format_2(noon), '2024-5-1 8:5:9'],
  [F.format_3(duration), '02:05'],
  [F.format_4(hour / 2), '30分钟前'],
  [F.format_4(2 * hour), '2小时前'],
  [F.format_4(72 * hour), '3天前'],
  [F.format_5(65000), '1分05秒'],
  [F.format_5(5000), '05秒'],
  [F.format_5(hour), '60分00秒'],
  [F.format_5(longer, 4), '1天01小时01分01秒'],
  [F.format_5(24 * hour, 4), '1天00秒'],
  [F.format_6(noon), '08:05:09'],
  [F.format_7(25 * 60000), '0小时25分'],
  [F.format_8(noon), '2024-5-1 8:5'],
  [F.format_9(duration), '1小时2分钟5秒'],
  [F.format_11(duration), '1:2:5'],
  [F.format_12(longer, 4), '1天01时01分'],
  [F.format_12(duration, 4), '1时02分'],
  [F.format_12(hour, 1), '60分'],
  [F.format_12(59000, 4), ''],
  [F.format_14(noon), '2024年5月1日'],
  [F.format_16(longer), '1天1时'],
  [F.format_16(longer, true), '1天1时1分'],
  [F.format_17(duration), '01:02:05'],
  [F.format_19(hour), '60分'],
  [F.format_19(1.5 * hour), '2小时'],
  [F.format_19(10 * hour + 1), '11时'],
  [F.format_19(60000), '60秒'],
  [F.format_19(0), '0秒'],
  [F.getFormatBySecond(3725, F.TIME_FORMAT_5, 3), '1小时02分05秒'],
  [F.getFormatBySecond(3725), '01:02:05'],
  [F.getFormatBySecond(3725, 12), ''],
])('%s is %s', (actual, expected) => {
  expect(actual).toBe(expected);
});
