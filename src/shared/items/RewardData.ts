import { itemPicture } from '../../assets/itemPicture';
import type { RewardEntry } from '../../core/helpers/Util';
import { ownedOf } from '../../core/money/ownedOf';
import { GG } from '../../core/registry/GG';

/** One entry of a reward or a cost: type 0 names a currency, 1 an item. */
export class RewardData implements RewardEntry {
  type = 0;
  id = 0;
  count = 0;

  parser({ type, id, count }: RewardEntry): void {
    Object.assign(this, { type, id, count });
  }

  static ToRewardData(source: Partial<RewardEntry>): RewardData {
    const { type, id, count } = source;
    return Object.assign(new RewardData(), { type, id, count });
  }

  static GetCurrencyName(id: number): string {
    return GG.GetItem(id)?.name ?? '';
  }

  static readonly getCurrencyRes = itemPicture;

  static GetCurrencyQaulity(id: number): number {
    return GG.GetItem(id)?.quality ?? 1;
  }

  /** How much the player has. */
  static readonly GetCount = ownedOf;
}
