/*
 * Holds the look shared by the rows of the type 79 activity, and the row whose title is a picture.
 * lookOfGift() works out state, progress and button from the counts; each row class then adds its
 * own title and discount.
 */
import { image, label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { type RowLook, RowState } from '../../../../shared/activities/ActivityRow';
import { activityRowSkin } from '../../../../shared/activities/activitySkins';
import type { ActivityType79Data, GiftRow } from '../ActivityType79Data';
import { takeOrBuy } from './buying';
import { type CountedEntry, CountedItem } from './CountedPage';

type Entry = CountedEntry<ActivityType79Data, GiftRow>;

/**
 * A function, so that each skin gets a label of its own.
 */
const discount = () =>
  label('lbDiscount', { look: 'number', size: 22, textColor: 0xff8a5c, x: 330, y: 12, width: 170, wordWrap: false });

/** How a pack looks; what it has cost so far does not matter. */
export function lookOfGift({ data, row }: Entry): RowLook {
  const { type, count, recharge, reward } = row;
  const waits = data.canGet(type);
  const open = waits ? RowState.Claimable : RowState.Open;
  // A pack with more purchases than takings shows 领取, otherwise its price. The progress counts
  // what was taken: 1 of 3 gives 1/3, and a pack without a limit shows none.
  return {
    state: data.IsGet(type) ? RowState.SoldOut : open,
    text: '',
    rewards: reward,
    progress: count === undefined ? '' : `${data.GetTaken(type)}/${count}`,
    action: waits ? '领取' : `${recharge}元`,
    act: () => takeOrBuy(data, row),
  };
}

export const giftSkin = (name: string) => activityRowSkin(name, discount());

const ActivityType79ItemSkin3 = activityRowSkin(
  'ActivityType79ItemSkin3',
  image('imgTitle', { x: 16, y: 8, height: 34 }),
  discount(),
);

/** A pack with a picture as its title. */
export class ActivityType79Item3 extends skinned(CountedItem<GiftRow, ActivityType79Data>, ActivityType79ItemSkin3) {
  protected override describe(entry: Entry): RowLook {
    this.imgTitle.source = entry.row.bagtitle;
    this.lbDiscount.text = entry.row.discount;
    return lookOfGift(entry);
  }
}
