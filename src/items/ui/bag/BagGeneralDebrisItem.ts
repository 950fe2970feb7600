import { GG } from '../../../core/registry/GG';
import { progressBar } from '../../../engine/ui/ProgressBar';
import { skin, skinned } from '../../../engine/ui/skin';
import type { ItemData } from '../../../shared/items/ItemData';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { redPoint } from '../../../ui/framework/skinParts';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import { useTerms } from '../../useArg';
import { openFromBag } from './openFromBag';

const BagGeneralDebrisItemSkin = skin(
  'BagGeneralDebrisItemSkin',
  { width: 124, height: 146 },
  itemBaseNotName('item', { horizontalCenter: 0, top: 0, touchEnabled: false, touchChildren: false }),
  progressBar('bar', { left: 2, right: 2, top: 100 }),
  redPoint({ right: 10, top: -6 }),
);

/** Fragments of a general, and how many it takes to make him. A tap leads there. */
export class BagGeneralDebrisItem extends skinned(ItemRenderer<ItemData | undefined>, BagGeneralDebrisItemSkin) {
  protected override addEvents(): void {
    this.AddClick(this, () => this.data && openFromBag(this.data));
  }

  protected override dataChanged(): void {
    const { data, item, bar } = this;
    const isMade = Boolean(data?.itemConfig.useArg);
    const needed = isMade ? (useTerms(data!.itemConfig).count ?? 0) : 0;
    const held = data ? GG.UserBag.GetCount(data.configID) : 0;
    item.data = data;
    item.setItemCount(false);
    bar.visible = isMade;
    bar.slides = false;
    bar.maximum = needed;
    bar.value = Math.min(held, needed);
    bar.labelDisplay!.text = `${held}/${needed}`;
    this.redPoint.visible = data !== undefined && GG.UserBag.IsGeneralDebris(data);
  }
}
