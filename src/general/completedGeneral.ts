import type { RewardEntry } from '../core/helpers/Util';
import { GG } from '../core/registry/GG';
import { ItemType } from '../items/constants/itemKinds';

/** The kind of the first general of whom all fragments came at once, 0 for none. */
export function completedGeneral(rewards: readonly RewardEntry[]): number {
  for (const { type, id, count } of rewards) {
    const item = type === 1 ? GG.GetItem(id) : undefined;
    const needed = item?.type === ItemType.GENERAL_DEBRIS ? (item.useArg as { count?: number } | undefined)?.count : 0;
    const card = item?.view?.[0]?.id;
    const kind = needed && count >= needed && card ? GG.GetItem(card)?.relationid : 0;
    if (kind) return kind;
  }
  return 0;
}
