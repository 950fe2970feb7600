import { Component } from '../../../engine/ui/Component';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { whole } from '../../../ui/framework/skinParts';

const MagicWeaponMainItemSkin = skin(
  'MagicWeaponMainItemSkin',
  { width: 100, height: 100, touchChildren: false },
  image('imgChoose', { source: 'ui_sbxt_xuanzhong', visible: false, ...whole }),
  image('imgItem', { left: 10, right: 10, top: 10, bottom: 10 }),
  label('labLv', { look: 'number', right: 6, bottom: 4, wordWrap: false, visible: false }),
);

/** An element of a divine weapon, or the weapon itself, to choose between them. */
export class MagicWeaponMainItem extends skinned(Component, MagicWeaponMainItemSkin) {
  SetItemImg(picture: string): void {
    this.imgItem.source = picture;
  }

  /** Its name is the number of its element. */
  RefreshItem(chosen: number): void {
    this.imgChoose.visible = Number(this.name) === chosen;
  }

  SetLabel(level: number): void {
    this.labLv.visible = true;
    this.labLv.text = `+${level}`;
  }
}

export const magicWeaponMainItem = part(MagicWeaponMainItem);
