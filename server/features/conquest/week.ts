import { PlunderBaseConfig } from '../../../sample/tables/conquest';

const days = 7;

/** The midnight at which the week began, both in server seconds. */
export function weekOf(seconds: number): number {
  const date = new Date(seconds * 1000);
  date.setDate(date.getDate() - ((date.getDay() + days - 1) % days));
  return date.setHours(0, 0, 0, 0) / 1000;
}

/** A moment of that week, written as the table has it. */
function momentOf(week: number, text: string): number {
  const [hours = 0, minutes = 0] = text.slice(2).split(':').map(Number);
  const date = new Date(week * 1000);
  date.setDate(date.getDate() + Number(text[0]) - 1);
  return date.setHours(hours, minutes) / 1000;
}

export function isConquestOpen(seconds: number): boolean {
  const [start, end] = PlunderBaseConfig.opentime.map((text) => momentOf(weekOf(seconds), text));
  return start! <= seconds && seconds < end!;
}
