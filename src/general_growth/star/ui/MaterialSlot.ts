/*
 * Draws a place for stars to be used up: the picture of a kind, a plus while nothing is chosen,
 * and a count. It keeps no choice of its own, as `show` reads it through `chosenFor` each time.
 * The page that holds the slot attaches the tap.
 */
import { group } from '../../../engine/ui/Group';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { Component } from '../../../ui/framework/Component';
import { whole } from '../../../ui/framework/skinParts';
import { Color } from '../../../ui/widgets/Color';
import { chosenFor, type Need } from '../materials';
import { rewardStarItem } from './RewardStarItem';

/**
 * Children take no touch, because the star inside would otherwise answer the tap with its own tips
 * panel.
 */
const MaterialSlotSkin = skin(
  'MaterialSlotSkin',
  { width: 116, height: 166, touchEnabled: true, touchChildren: false },
  rewardStarItem('star', { horizontalCenter: 0 }),
  group(
    'gpEmpty',
    { width: 110, height: 110, horizontalCenter: 0 },
    image('imgMask', { source: 'ui_jx_zhezhao', ...whole }),
    image('imgAdd', { source: 'ui_tyzy_jiahao', width: 46, height: 46, horizontalCenter: 0, verticalCenter: 0 }),
  ),
  label('labCount', { look: 'number', horizontalCenter: 0, y: 140, wordWrap: false }),
);

/** Where stars go that something uses up: how many are chosen, and how many it takes. A tap lets the player choose. */
export class MaterialSlot extends skinned(Component, MaterialSlotSkin) {
  show(starId: number, need: Need): void {
    const { length } = chosenFor(need);
    this.star.data = starId;
    // The plus goes with the first chosen star, not the last: 1 of 3 hides it but leaves the count
    // red, and 3 of 3 turns the count green.
    this.gpEmpty.visible = !length;
    this.labCount.text = `${length}/${need.count}`;
    this.labCount.textColor = length < need.count ? Color.RedColor1 : Color.Green;
  }
}

export const materialSlot = part(MaterialSlot);
