import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { ItemIcon } from '../../../ui/widgets/item/ItemIcon';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import type { GeneralGemItemData } from '../GeneralGemItemData';

const GeneralGemShowItemSkin = skin(
  'GeneralGemShowItemSkin',
  { width: 124, height: 128 },
  itemBaseNotName('item', { horizontalCenter: 0, top: 0, touchEnabled: false, touchChildren: false }),
  image('imgChoose', { source: 'ui_tyzy_xuanzhong', width: 100, height: 100, x: 12, y: -5, visible: false }),
  image('quaBg', { width: 90, height: 30, horizontalCenter: 0, top: 96 }),
  label('lvText', { look: 'number', horizontalCenter: 0, top: 99, wordWrap: false }),
).withStates({ selected: { imgChoose: { visible: true } } });

/** A gem of the generals in a list: its stars and its level. */
export class GeneralGemShowItem extends skinned(ItemRenderer<GeneralGemItemData | undefined>, GeneralGemShowItemSkin) {
  protected override dataChanged(): void {
    const { gemId = 0, gemStar = 0, gemLv = 0 } = this.data?.gemData ?? {};
    this.item.data = gemId || undefined;
    if (gemId) this.item.setStarLv(gemStar);
    this.quaBg.source = gemId ? ItemIcon.ITEM_QUAKUANG_TYPE[this.item.itemConfig?.quality ?? 0] : '';
    this.lvText.text = gemId ? gemLv : '';
  }
}

export const generalGemShowItem = part(GeneralGemShowItem);
