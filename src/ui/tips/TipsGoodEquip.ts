import { Component } from '../../engine/ui/Component';
import { column } from '../../engine/ui/Group';
import { image, label } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import type { ItemBaseData } from '../../shared/items/ItemBaseData';
import { whole } from '../framework/skinParts';
import { itemBase } from '../widgets/item/ItemBase';
import { showItemName } from '../widgets/item/itemColors';

const OrangeEquipNoticeSkin = skin(
  'OrangeEquipNoticeSkin',
  { width: 480, height: 130, horizontalCenter: 0 },
  image({ source: 'ui_zd_bm_tishibg', ...whole, slice: [60, 8, 60, 8] }),
  itemBase('item', { left: 70, verticalCenter: 0 }),
  column(
    { left: 190, verticalCenter: 0, gap: 8 },
    label('desc', { look: 'light', text: '恭喜获得装备' }),
    label('itemName', { look: 'outlined', size: 26, maxWidth: 260 }),
  ),
);

/** Tells of a good piece of equipment that the player got. */
export class TipsGoodEquip extends skinned(Component, OrangeEquipNoticeSkin) {
  isUsing = false;

  setItem({ itemConfig }: ItemBaseData): void {
    this.item.setDataByConfig(itemConfig);
    this.item.isShowName(false);
    showItemName(this.itemName, itemConfig);
  }
}
