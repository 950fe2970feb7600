import { itemPicture } from '../../../assets/itemPicture';
import type { Cost } from '../../../core/checks/Checker';
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { Component } from '../../../engine/ui/Component';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { whole } from '../../../ui/framework/skinParts';
import type { ForgeRow } from '../tables';

const size = 72;

const MagicWeaponForgeIconItemSkin = skin(
  'MagicWeaponForgeIconItemSkin',
  { width: 190, height: 130, touchEnabled: false, touchChildren: false },
  image({ source: 'ui_sbxt_caoliao', width: size, height: size, horizontalCenter: 0, top: 0 }),
  image('imgIcon', { width: 56, height: 56, horizontalCenter: 0, top: 8 }),
  label('labProgress', {
    ...whole,
    top: size + 4,
    look: 'outlined',
    size: 20,
    textAlign: 'center',
  }),
);

const names = ['', '初级', '中级', '高级'];
const green = 0x58bc58;

/** A grade of forging, and how much of it the element was fed. */
export class MagicWeaponForgeIconItem extends skinned(Component, MagicWeaponForgeIconItemSkin) {
  /** The cost names the material. */
  SetInfo(row: ForgeRow | undefined, cost: readonly Cost[] | undefined, used: number, isMax: boolean): void {
    const material = cost?.[0]?.id;
    if (!row || !material) return;
    this.imgIcon.source = itemPicture(material);
    const progress = `${isMax ? row.proexp : row.exp * used}/${row.proexp}`;
    const text = `${names[row.type]}神锻造\n${StringUtils.addColor(progress, green)}`;
    this.labProgress.textFlow = TextFlowMaker.generateTextFlow(text);
  }
}

export const magicWeaponForgeIconItem = part(MagicWeaponForgeIconItem);
