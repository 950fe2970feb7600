/*
 * Turns the opening time in the conquest table into moments and checks against the clock.
 */
import { PlunderBaseConfig } from '../../../sample/tables/conquest';
import { isWithinWeek } from '../../../src/core/time/daySpan';

const { opentime } = PlunderBaseConfig;

/**
 * The end reads like '7 21:30': day of the week, a separator, the time. With `week` as the second
 * in which day 1 begins, that adds six days and gives 21:29:59.
 */
export function lastOpenSecond(week: number): number {
  const [hours = 0, minutes = 0] = opentime[1].slice(2).split(':').map(Number);
  const date = new Date(week * 1000);
  date.setDate(date.getDate() + Number(opentime[1][0]) - 1);
  return date.setHours(hours, minutes) / 1000 - 1;
}

export const isConquestOpen = (seconds: number): boolean => isWithinWeek(opentime, 1000 * seconds);
