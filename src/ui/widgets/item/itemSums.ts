import type { RewardEntry } from '../../../core/helpers/Util';
import { GG } from '../../../core/registry/GG';
import { smeltGroupOf } from '../../../items/constants/smelting';

/**
 * One entry for each item or currency of both lists, in the order in which they were first met. The first list should
 * name each only once; the second one adds to it.
 */
export function addItems(first: readonly RewardEntry[], second: readonly RewardEntry[]): RewardEntry[] {
  const sums = new Map<string, RewardEntry>();
  const keyOf = ({ id, type }: RewardEntry) => `${id}_${type}`;
  for (const { id, type, count } of first) sums.set(keyOf({ id, type, count }), { id, type, count });
  for (const entry of second) {
    const sum = sums.get(keyOf(entry));
    if (sum) sum.count += entry.count;
    else sums.set(keyOf(entry), { id: entry.id, type: entry.type, count: entry.count });
  }
  return [...sums.values()];
}

/** Which items melt into the same: a number for the group. */
export function smeltGroup(itemId: number): number {
  const item = GG.GetItem(itemId);
  return item ? smeltGroupOf(item) : 0;
}
