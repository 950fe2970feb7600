import type { ArrayCollection } from '../../engine/ui/ArrayCollection';
import type { ChatDataBase } from './ChatDataBase';

/** Changes of lists are reported one by one, so that windows only update the rows concerned. */

export const newestFirst = (a: ChatDataBase, b: ChatDataBase): number => b.time - a.time;

/** Puts a line before those that are as old or older. */
export function insertByTime<T extends ChatDataBase>(list: ArrayCollection<T>, line: T): void {
  const at = list.source.findIndex(({ time }) => time <= line.time);
  list.addItemAt(line, at < 0 ? list.length : at);
}

/** Drops the oldest lines until so many are left. */
export function keepNewest(list: ArrayCollection<ChatDataBase>, count: number): void {
  while (list.length > count) list.removeItemAt(list.length - 1);
}
