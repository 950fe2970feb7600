import type { RewardEntry } from '../../core/helpers/Util';
import { GG } from '../../core/registry/GG';
import { ArrayCollection } from '../../engine/ui/ArrayCollection';
import type { Rewards } from './BattleDefaultFinishData';

const ITEM = 1;

/** Currencies first, then items from the best on. Everything else keeps its order. */
function compare(one: RewardEntry, other: RewardEntry): number {
  if (one.type !== ITEM || other.type !== ITEM) return one.type - other.type;
  const [a, b] = [GG.GetItem(one.id), GG.GetItem(other.id)];
  return (b?.quality ?? 0) - (a?.quality ?? 0) || (b?.level ?? 0) - (a?.level ?? 0);
}

export const sortRewards = (rewards: readonly RewardEntry[]): RewardEntry[] => [...rewards].sort(compare);

/** Some battles give several lists; where there is room for one, they follow each other. */
export function joinRewards(rewards: Rewards | undefined): RewardEntry[] {
  return (rewards ?? []).flat() as RewardEntry[];
}

/** All that was won for one list of items, the best first. */
export function toItems(rewards: Rewards | undefined): ArrayCollection<RewardEntry> {
  return new ArrayCollection(sortRewards(joinRewards(rewards)));
}

/** Two lists, where there is room for two. */
export function pairRewards(rewards: Rewards | undefined): readonly [RewardEntry[], RewardEntry[]] {
  const [first, second] = rewards ?? [];
  const isPair = Array.isArray(first) || Array.isArray(second);
  return isPair ? [joinRewards([first ?? []].flat()), joinRewards([second ?? []].flat())] : [joinRewards(rewards), []];
}
