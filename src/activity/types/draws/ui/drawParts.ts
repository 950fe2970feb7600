import type { Cost } from '../../../../core/checks/Checker';
import { Component } from '../../../../engine/ui/Component';
import { row } from '../../../../engine/ui/Group';
import { image } from '../../../../engine/ui/parts';
import { part, skin, skinned } from '../../../../engine/ui/skin';
import { itemBaseNotName } from '../../../../ui/widgets/item/itemVariants';
import { priceButton } from '../../../../ui/widgets/small/PriceButton';

/** One draw and ten, at the foot of the page. */
export const drawButtons = () =>
  row(
    { horizontalCenter: 0, y: 974, gap: 36 },
    priceButton('btnOne', { width: 300, height: 76 }),
    priceButton('btnTen', { width: 300, height: 76 }),
  );

const size = 90;

const PrizeSlotSkin = skin(
  'PrizeSlotSkin',
  { width: size, height: size, touchChildren: false },
  itemBaseNotName('item'),
  image('imgAdd', { source: 'ui_tyzy_jiahao', width: 44, height: 44, horizontalCenter: 0, verticalCenter: 0 }),
);

/** A prize that the player chooses, with a plus until he has. A tap is for whoever shows it. */
export class PrizeSlot extends skinned(Component, PrizeSlotSkin) {
  show(prize: Cost | number | undefined): void {
    this.item.data = prize || undefined;
    this.imgAdd.visible = !prize;
  }
}

export const prizeSlot = part(PrizeSlot);
