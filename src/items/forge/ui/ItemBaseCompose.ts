import type { RewardEntry } from '../../../core/helpers/Util';
import { image } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';

const ComposeItemSkin = skin(
  'ComposeItemSkin',
  { width: 102, height: 102 },
  itemBaseNotName('item', { x: 6, y: 6, touchEnabled: false, touchChildren: false }),
  image('imgChoose', { source: 'ui_tyzy_xuanzhong', left: 0, right: 0, top: 0, bottom: 0, visible: false }),
).withStates({ selected: { imgChoose: { visible: true } } });

/** What a recipe makes, and whether it can be made now. */
export interface Product extends RewardEntry {
  red: boolean;
}

/** A product to choose; unlike other items it does not describe itself. */
export class ItemBaseCompose extends skinned(ItemRenderer<Product>, ComposeItemSkin) {
  protected override dataChanged(): void {
    this.item.data = this.data;
    this.item.IsShowRedPoint(this.data.red);
  }
}
