import { PlunderBaseConfig } from '../../../sample/tables/conquest';
import { weekOf } from '../../game/times';

/** A moment of that week, written as the table has it. */
function momentOf(week: number, text: string): number {
  const [hours = 0, minutes = 0] = text.slice(2).split(':').map(Number);
  const date = new Date(week * 1000);
  date.setDate(date.getDate() + Number(text[0]) - 1);
  return date.setHours(hours, minutes) / 1000;
}

export const lastOpenSecond = (week: number): number => momentOf(week, PlunderBaseConfig.opentime[1]!) - 1;

export function isConquestOpen(seconds: number): boolean {
  const [start, end] = PlunderBaseConfig.opentime.map((text) => momentOf(weekOf(seconds), text));
  return start! <= seconds && seconds < end!;
}
