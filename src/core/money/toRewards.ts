import type { RewardEntry } from '../helpers/Util';

/** Rewards or costs as a message lists them: what it left out counts as 0. */
export function toRewards(list: readonly Partial<RewardEntry>[] = []): RewardEntry[] {
  return list.map(({ type = 0, id = 0, count = 0 }) => ({ type, id, count }));
}
