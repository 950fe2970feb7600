/*
 * Shows one reward as an item without its name, passing the renderer's data straight on.
 */
import type { Cost } from '../../core/checks/Checker';
import { skin, skinned } from '../../engine/ui/skin';
import { ItemRenderer } from '../../ui/framework/ItemRenderer';
import { itemBaseNotName } from '../../ui/widgets/item/itemVariants';

const DailyRankRewardItemSkin = skin('DailyRankRewardItemSkin', { width: 92, height: 92 }, itemBaseNotName('item'));

/** A reward for a place in the ranking of the day. */
export class DailyRankRewardItem extends skinned(ItemRenderer<Cost | undefined>, DailyRankRewardItemSkin) {
  protected override dataChanged(): void {
    // Without data the item is left untouched, so it keeps what it showed last.
    if (this.data) this.item.data = this.data;
  }
}
