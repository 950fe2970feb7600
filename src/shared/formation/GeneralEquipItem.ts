/*
 * Draws one slot of worn gear: the item with its camp, stars, strengthening level and optional
 * name, or a placeholder picture when the slot is empty. SetItemInfo redraws all of that from one
 * WornPiece. The selection frame and the red dot have their own setters and are not touched by
 * SetItemInfo, so an owner that reuses the component for another slot has to set those two itself.
 */
import { GG } from '../../core/registry/GG';
import { group } from '../../engine/ui/Group';
import { image, label } from '../../engine/ui/parts';
import { part, skin, skinned } from '../../engine/ui/skin';
import { GeneralConst } from '../../general/constants/GeneralConst';
import type { WornPiece } from '../../general_gear/equipment/placeStrength';
import { Component } from '../../ui/framework/Component';
import { redPoint, whole } from '../../ui/framework/skinParts';
import { generalStarLevel } from '../../ui/widgets/heads/GeneralStarLevel';
import { itemIcon } from '../../ui/widgets/item/ItemIcon';
import { showItemName } from '../../ui/widgets/item/itemColors';

const GeneralEquipItemSkin = skin(
  'GeneralEquipItemSkin',
  { width: 96, height: 96, touchChildren: false },
  image({ source: 'ui_beibao_di', ...whole }),
  image('imgNone', { left: 16, right: 16, top: 16, bottom: 16 }),
  itemIcon('icon', { horizontalCenter: 0, verticalCenter: 0 }),
  group(
    'gpLevel',
    { right: 5, bottom: 16, width: 34, height: 26 },
    image({ source: 'ui_tyzy_hd', alpha: 0.7, ...whole }),
    label('labLevel', { look: 'number', horizontalCenter: 0, verticalCenter: 0 }),
  ),
  generalStarLevel('stars', { horizontalCenter: 0, bottom: -4, scaleX: 0.6, scaleY: 0.6 }),
  label('labName', { look: 'note', width: 150, horizontalCenter: 0, top: 102, textAlign: 'center', visible: false }),
  image('imgChoose', { source: 'ui_tyzy_xuanzhong', left: -4, right: -4, top: -4, bottom: -4, visible: false }),
  redPoint({ right: -6, top: -6 }),
);

/** What generals on a place of the formation wear in a slot. Taps are the window's own affair. */
export class GeneralEquipItem extends skinned(Component, GeneralEquipItemSkin) {
  /** The name is for places that have room beneath. */
  SetItemInfo(worn: WornPiece | undefined, slot: number, hasName = false): void {
    // The defaults turn an empty slot into plain zeros. With worn undefined, id and strengthen are
    // both 0, so the placeholder shows while icon and level stay hidden.
    const { id = 0, attrs } = worn?.item ?? {};
    const { strengthen = 0, zhenying = 0 } = attrs ?? {};
    // The placeholder depends on the slot, not on the item; a slot without an entry gets an empty
    // source.
    this.imgNone.source = GeneralConst.HEROEQUIP_NONE_ICON[slot] ?? '';
    this.imgNone.visible = !id;
    this.icon.visible = id > 0;
    const item = id ? GG.GetItem(id) : undefined;
    this.icon.setData(item);
    this.icon.setEquipCampAndAwake(zhenying, 0);
    // Stars come from the item's table row, unlike level and camp, which come from the attributes
    // of the worn piece.
    this.stars.StarLv = item?.star ?? 0;
    this.labName.visible = hasName;
    showItemName(this.labName, item);
    // A worn piece with strengthen 0 shows no level plate at all, rather than a 0.
    this.gpLevel.visible = id > 0 && strengthen > 0;
    this.labLevel.text = strengthen;
  }

  ChooseItem(isChosen: boolean): void {
    this.imgChoose.visible = isChosen;
  }

  SetRedPoint(isShown: boolean): void {
    this.redPoint.visible = isShown;
  }
}

export const generalEquipItem = part(GeneralEquipItem);
