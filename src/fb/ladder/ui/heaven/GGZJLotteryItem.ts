/*
 * Draws one sector of the prize wheel: the item that can be won there and, over it, a mark once it
 * has been drawn. GGZJLotteryWin places ten of these and fills their data.
 */
import type { Cost } from '../../../../core/checks/Checker';
import { ItemRenderer } from '../../../../engine/ui/ItemRenderer';
import { image } from '../../../../engine/ui/parts';
import { part, skin, skinned } from '../../../../engine/ui/skin';
import { itemBaseNotName } from '../../../../ui/widgets/item/itemVariants';

interface Prize {
  reward: Cost | undefined;
  /** It was drawn from this wheel. */
  gainedFlag: boolean;
}

const size = 90;

/**
 * The anchor is the centre, so the x, y and rotation that the wheel gives apply to the middle of
 * the item.
 */
const GGZJLotteryItemSkin = skin(
  'GGZJLotteryItemSkin',
  { width: size, height: size, anchorOffsetX: size / 2, anchorOffsetY: size / 2 },
  itemBaseNotName('item'),
  image('imgDrawn', { source: 'ui_ggzj_yichou', width: 84, height: 44, horizontalCenter: 0, verticalCenter: 0 }),
);

/** A sector of the wheel. */
export class GGZJLotteryItem extends skinned(ItemRenderer, GGZJLotteryItemSkin) {
  protected override dataChanged(): void {
    const { reward, gainedFlag }: Prize = this.data;
    // A sector without a reward hides its item, which then keeps its former data unseen.
    this.item.visible = reward !== undefined;
    if (reward) this.item.data = reward;
    this.imgDrawn.visible = gainedFlag;
  }
}

export const ggzjLotteryItem = part(GGZJLotteryItem);
