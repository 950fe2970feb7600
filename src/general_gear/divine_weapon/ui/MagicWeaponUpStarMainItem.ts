/*
 * Draws one step of a star as a picture with the attributes it will give below. The item keeps no
 * state of its own: the panel calls show again for a change, and each call sets the grey filter,
 * the glow and the visibility of the text anew.
 */
import type { Attribute } from '../../../core/attr/AttributeData';
import { AttributeData } from '../../../core/attr/AttributeData';
import { Component } from '../../../engine/ui/Component';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { UIHelper } from '../../../ui/widgets/UIHelper';

const size = 64;

const MagicWeaponUpStarMainItemSkin = skin(
  'MagicWeaponUpStarMainItemSkin',
  { width: 150, height: 150, touchEnabled: false, touchChildren: false },
  image('imgStar', { source: 'ui_sbxt_xingdian', width: size, height: size, horizontalCenter: 0, top: 0 }),
  label('labAttrs', {
    look: 'outlined',
    size: 20,
    horizontalCenter: 0,
    top: size + 2,
    wordWrap: false,
    textAlign: 'center',
  }),
);

const lit = 'eff_ui_zhuling02';

/** A step on the way to the next star of a divine weapon. */
export class MagicWeaponUpStarMainItem extends skinned(Component, MagicWeaponUpStarMainItemSkin) {
  /** The next step tells what it will give. */
  show(isDone: boolean, gain: readonly Attribute[] | undefined): void {
    UIHelper.SetGrayFilter(this.imgStar, !isDone);
    // The last two numbers are the middle of the picture, not of the item: 150 / 2 = 75 across and
    // 64 / 2 = 32 down.
    UIHelper.SetBtnEffe(this, lit, isDone, 0.5, 0.5, this.width / 2, size / 2);
    // An empty list hides the label just as undefined does.
    this.labAttrs.visible = Boolean(gain?.length);
    if (gain) this.labAttrs.textFlow = AttributeData.GetAttrTabString(gain);
  }
}

export const magicWeaponUpStarMainItem = part(MagicWeaponUpStarMainItem);
