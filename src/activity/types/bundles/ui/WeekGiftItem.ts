/*
 * Draws one row of a gift page and wires its button. A row is either the free gift or a pack for
 * money, and `describe` hands it to one of two functions that turn the activity's data into state,
 * text, rewards, button label and click handler. `_isOffered` decides apart from that whether the
 * row is seen at all.
 */
import { GG } from '../../../../core/registry/GG';
import { skinned } from '../../../../engine/ui/skin';
import { type RowLook, RowState } from '../../../../shared/activities/ActivityRow';
import { activityRowSkin } from '../../../../shared/activities/activitySkins';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import type { ActivityType79Data, GiftEntry, GiftRow } from '../ActivityType79Data';
import { takeOrBuy } from './buying';
import { type CountedEntry, CountedItem } from './CountedPage';

const WeekGiftItemSkin = activityRowSkin('WeekGiftItemSkin');

type Entry = CountedEntry<ActivityType79Data, GiftEntry>;

function lookOfFree(data: ActivityType79Data, { reward2 = [] }: GiftRow): RowLook {
  return {
    state: data.isReceive ? RowState.Claimable : RowState.Claimed,
    text: '免费礼包',
    rewards: reward2,
    action: '免费领取',
    act: () => {
      // The row may have been drawn before the data changed, so both conditions are tested again
      // at the click. Index 0 asks for the gift, where packs send their type.
      if (data.CheckOpen() && data.isReceive) GG.NewActivityModel.SendReward(data.id, 0);
    },
  };
}

function lookOfPack(data: ActivityType79Data, row: GiftRow): RowLook {
  const { type, count, recharge, reward } = row;
  const waits = data.canGet(type);
  // Only counts while `IsGet` is false, since sold out comes before both of these states.
  const open = waits ? RowState.Claimable : RowState.Open;
  return {
    state: data.IsGet(type) ? RowState.SoldOut : open,
    text: count === undefined ? '' : `限购次数：${data.GetRemaining(row)}/${count}`,
    rewards: reward,
    action: waits ? '领取' : `${recharge}元`,
    act: () => takeOrBuy(data, row),
  };
}

/** A pack with what is left of it, or what comes for nothing. */
export class WeekGiftItem extends skinned(CountedItem<GiftEntry, ActivityType79Data>, WeekGiftItemSkin) {
  protected override dataChanged(): void {
    super.dataChanged();
    // Packs that the server does not list are not for sale.
    if (this.data) UIHelper.SetVisible(this, this._isOffered(this.data));
  }

  /**
   * The free row needs no entry in the day data; for a pack, only an undefined entry hides it.
   */
  private _isOffered({ data, row: { row, isFree } }: Entry): boolean {
    return isFree || data.GetDayData(row.type) !== undefined;
  }

  protected override describe({ data, row: { row, isFree } }: Entry): RowLook {
    return isFree ? lookOfFree(data, row) : lookOfPack(data, row);
  }
}
