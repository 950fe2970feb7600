/*
 * Draws a pack with a text title and a level that it needs. It starts from the look that
 * lookOfGift() gives to packs of this activity and replaces only the title and, below the level,
 * the button.
 */
import { GG } from '../../../../core/registry/GG';
import { skinned } from '../../../../engine/ui/skin';
import type { RowLook } from '../../../../shared/activities/ActivityRow';
import type { ActivityType79Data, GiftRow } from '../ActivityType79Data';
import { giftSkin, lookOfGift } from './ActivityType79Item3';
import { type CountedEntry, CountedItem } from './CountedPage';

/** A pack that some players have yet to grow up to. */
export class ActivityType79Item2 extends skinned(
  CountedItem<GiftRow, ActivityType79Data>,
  giftSkin('ActivityType79ItemSkin2'),
) {
  protected override describe(entry: CountedEntry<ActivityType79Data, GiftRow>): RowLook {
    const { bagtitle, discount, condition } = entry.row;
    this.lbDiscount.text = discount;
    const look = { ...lookOfGift(entry), text: bagtitle };
    if (condition <= GG.actorModel.level) return look;
    // With a condition of 30 and a player at level 20 the button reads 30级可购买, and a click shows
    // the same words instead of buying. At level 30 the usual look has already been returned.
    const action = `${condition}级可购买`;
    return { ...look, action, act: () => GG.UserTips.InfoTip(action) };
  }
}
