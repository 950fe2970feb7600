/*
 * Draws one slot of a place: the icon and level of the worn piece, or a picture of the empty slot.
 * It keeps no data of its own; piece, choice and red dot are set by three separate calls, none of
 * which alters what the others show.
 */
import { GG } from '../../../core/registry/GG';
import { group } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { GeneralConst } from '../../../general/constants/GeneralConst';
import type { Sproto } from '../../../net/schema';
import { Component } from '../../../ui/framework/Component';
import { redPoint, whole } from '../../../ui/framework/skinParts';
import { itemIcon } from '../../../ui/widgets/item/ItemIcon';

/**
 * With `touchChildren` off a tap lands on the tile itself and not on its icon. The frame of the
 * choice reaches 4 beyond each edge, 104 around a tile of 96.
 */
const GeneralEquipItemSkin = skin(
  'GeneralEquipItemSkin',
  { width: 96, height: 96, touchChildren: false },
  image({ source: 'ui_beibao_di', ...whole }),
  image('imgNone', { left: 16, right: 16, top: 16, bottom: 16 }),
  itemIcon('icon', { horizontalCenter: 0, verticalCenter: 0 }),
  group(
    'gpLevel',
    { right: 6, bottom: 6, width: 34, height: 26 },
    image({ source: 'ui_tyzy_hd', alpha: 0.7, ...whole }),
    label('labLevel', { look: 'number', horizontalCenter: 0, verticalCenter: 0 }),
  ),
  image('imgChoose', { source: 'ui_tyzy_xuanzhong', left: -4, right: -4, top: -4, bottom: -4, visible: false }),
  redPoint({ right: -6, top: -6 }),
);

/** What generals on a place of the formation wear in a slot. Taps are the window's own affair. */
export class GeneralEquipItem extends skinned(Component, GeneralEquipItemSkin) {
  SetItemInfo(worn: Sproto['station_equip_data'] | undefined, slot: number): void {
    // No data and a missing item both end as id 0, the empty slot.
    const { id = 0, attrs } = worn?.item ?? {};
    const { strengthen = 0, zhenying = 0 } = attrs ?? {};
    this.imgNone.source = GeneralConst.HEROEQUIP_NONE_ICON[slot] ?? '';
    this.imgNone.visible = !id;
    this.icon.visible = id > 0;
    this.icon.setData(GG.GetItem(id));
    // The stage of awakening is passed as 0 whatever the piece has.
    this.icon.setEquipCampAndAwake(zhenying, 0);
    // A piece that was not strengthened shows no level, rather than a 0.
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
