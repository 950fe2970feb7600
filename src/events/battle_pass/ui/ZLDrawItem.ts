/*
 * Draws one prize of the draw: its item above and a caption on a half-transparent strip below. The
 * skin creates the named parts, and dataChanged writes a row of the prize table into them, setting
 * every part so that nothing of an earlier row stays.
 */
import { group } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { whole } from '../../../ui/framework/skinParts';
import { itemBaseNotName } from '../../../ui/widgets/item/itemVariants';
import type { PassPrizeRow } from '../tables';

const ZLDrawItemSkin = skin(
  'ZLDrawItemSkin',
  { width: 93, height: 130 },
  itemBaseNotName('item', { horizontalCenter: 0, y: 0 }),
  group(
    'gpShow',
    { left: 4, right: 4, top: 96, height: 32 },
    image({ source: 'ui_tyzy_hd', alpha: 0.5, ...whole }),
    label('lbShow', { look: 'number', horizontalCenter: 0, verticalCenter: 0, wordWrap: false }),
  ),
);

/** A prize of the draw, and its chance. */
export class ZLDrawItem extends skinned(ItemRenderer<PassPrizeRow>, ZLDrawItemSkin) {
  protected override dataChanged(): void {
    const { item, show } = this.data;
    // Only the first entry of the row's item list is drawn.
    this.item.data = item[0];
    // An empty caption hides the whole group, so no bare strip is left.
    this.gpShow.visible = Boolean(show);
    this.lbShow.text = show;
  }
}
