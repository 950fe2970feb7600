import type { Table } from '../../config/tables';
import type { Cost } from '../../core/checks/Checker';
import { PassTaskStatus } from './PassTaskType';
import type { PassLevelRow } from './tables';

/** What buying levels costs in ingots, and what the player passes on the way. */
export interface LevelPurchase {
  price: number;
  rewards: Cost[];
  buyerRewards: Cost[];
}

/** One entry for each item. */
export function sumUp(entries: readonly Cost[]): Cost[] {
  const sums = new Map<number, Cost>();
  for (const { type, id, count } of entries) {
    const known = sums.get(id);
    sums.set(id, known ? { ...known, count: known.count + count } : { type, id, count });
  }
  return [...sums.values()].sort((one, other) => one.id - other.id);
}

/** The cost and rewards of rising from one level to another. The target level itself is not included. */
export function levelPurchase(levels: Table<PassLevelRow> | undefined, from: number, to: number): LevelPurchase {
  const passed: PassLevelRow[] = [];
  for (let level = from; level < to; level++) {
    const row = levels?.[level];
    if (row) passed.push(row);
  }
  return {
    price: passed.reduce((sum, { powerup }) => sum + powerup, 0),
    rewards: sumUp(passed.flatMap(({ reward }) => reward ?? [])),
    buyerRewards: sumUp(passed.flatMap(({ highreward }) => highreward ?? [])),
  };
}

const [free, ofBuyers] = [1, 2];

/** What was taken of a floor of the tower. */
export const hasFreeReward = (status = 0): boolean => (status & free) > 0;
export const hasBuyersReward = (status = 0): boolean => (status & ofBuyers) > 0;

/** Rewards that wait come first, then what is still to be done. */
export function taskOrder({ status }: { status: number }): number {
  if (status === PassTaskStatus.Finished) return 1;
  return status === PassTaskStatus.Doing ? 2 : 3;
}

const two = (number: number): string => String(number).padStart(2, '0');

/** The remaining time of a week: 1天02小时03分04秒. Parts that are 0 are left out, except for the seconds. */
export function weekLeft(seconds: number): string {
  const parts: readonly [number, string][] = [
    [Math.floor(seconds / 86_400), '天'],
    [Math.floor(seconds / 3600) % 24, '小时'],
    [Math.floor(seconds / 60) % 60, '分'],
  ];
  const text = parts.reduce((before, [count, unit]) => {
    if (!count) return before;
    return `${before}${before ? two(count) : count}${unit}`;
  }, '');
  return `${text}${two(Math.floor(seconds) % 60)}秒`;
}

/** The remaining time of a day: 09:05:07. */
export const dayLeft = (seconds: number): string =>
  [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, Math.floor(seconds) % 60].map(two).join(':');
