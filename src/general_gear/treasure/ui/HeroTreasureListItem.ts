/*
 * Draws one treasure as an icon with its camp and first attribute, a frame while it is selected
 * and a badge while it is worn. The frame is left to the selected state of the skin; the rest is
 * set from the data.
 */
import { GG } from '../../../core/registry/GG';
import { image } from '../../../engine/ui/parts';
import { skin, skinned } from '../../../engine/ui/skin';
import { ItemRenderer } from '../../../ui/framework/ItemRenderer';
import { ICON_SIZE, itemIcon } from '../../../ui/widgets/item/ItemIcon';
import type { HeroTreasureInfo } from '../HeroTreasureInfo';

const HeroTreasureListItemSkin = skin(
  'HeroTreasureListItemSkin',
  { width: 100, height: 104 },
  image('imgChoose', {
    source: 'ui_tyzy_xuanzhong',
    y: 4,
    width: ICON_SIZE + 10,
    height: ICON_SIZE + 10,
    visible: false,
  }),
  itemIcon('icon', { x: 5, y: 9 }),
  image('imgWorn', { source: 'ui_sz_chuandaizhong', horizontalCenter: 0, bottom: 8, width: 64, height: 24 }),
).withStates({ selected: { imgChoose: { visible: true } } });

/** A treasure to choose from. */
export class HeroTreasureListItem extends skinned(ItemRenderer<HeroTreasureInfo>, HeroTreasureListItemSkin) {
  protected override dataChanged(): void {
    const { id, camp, attrs, pos } = this.data;
    this.icon.setData(GG.GetItem(id));
    this.icon.setTreasure(camp, attrs[0]?.type);
    // Compared with undefined rather than tested for truth, so a treasure worn at position 0 has
    // the badge too.
    this.imgWorn.visible = pos !== undefined;
  }
}
