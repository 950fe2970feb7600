import type { Sproto } from '../../net/schema';
import type { ThemeTaskRow } from './tables';

export type ThemeTask = Sproto['seven_theme_task'];

export enum FinishType {
  /** Also of packages that can still be bought. */
  noFinish = 1,
  canGet = 2,
  /** Also of packages that are sold out. */
  hasGet = 3,
}

/** The page with packages. */
export const packagePage = 4;

export interface ThemeEntry {
  config: ThemeTaskRow;
  taskData: ThemeTask | undefined;
  /** Position in the list, which also tells the state: below 0 it can be claimed, from 100 on it was claimed. */
  index: number;
}

const apart = 100;
const shifts: Readonly<Record<number, number>> = { [FinishType.canGet]: -apart, [FinishType.hasGet]: apart };

export const canClaim = ({ index }: ThemeEntry): boolean => index < 0;
export const isDone = ({ index }: ThemeEntry): boolean => index >= apart;

/** What can be claimed comes first, what was claimed last. */
export const entriesOf = (rows: readonly ThemeTaskRow[], tasks: readonly ThemeTask[]): ThemeEntry[] =>
  rows
    .map((config) => {
      const taskData = tasks[config.missionid - 1];
      return { config, taskData, index: config.missionid + (shifts[taskData?.status ?? 0] ?? 0) };
    })
    .sort((one, other) => one.index - other.index);

/**
 * Length of a progress bar that passes the boxes: `places` are their positions, `numbers` the counts that they need.
 */
export function reachOf(count: number, numbers: readonly number[], places: readonly number[]): number {
  const passed = numbers.filter((number) => count > number).length;
  const [number, place] = passed ? [numbers[passed - 1]!, places[passed - 1]!] : [0, 0];
  const [next, nextPlace] = [numbers[passed], places[passed]];
  if (next === undefined || nextPlace === undefined) return place;
  return Math.floor(place + ((nextPlace - place) * (count - number)) / (next - number));
}

const [wan, yi] = [10_000, 100_000_000];

/** A shorter form than elsewhere, since the numbers stand beside a button. */
export function shortCount(count: number): string {
  if (count < 10 * wan) return String(count);
  return count > yi ? `${Math.floor(count / yi)}亿` : `${Math.floor(count / wan)}万`;
}
