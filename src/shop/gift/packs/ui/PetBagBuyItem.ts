/*
 * Draws one part of an assistance pack that is sold singly, with one button that pays for it or
 * collects it. Both the drawing and the click ask the model for the state of this part and of the
 * whole pack, so the row keeps no state of its own.
 */
import { GG } from '../../../../core/registry/GG';
import { label } from '../../../../engine/ui/parts';
import { skin, skinned } from '../../../../engine/ui/skin';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import { type AssistancePartRow, bundle } from '../tables';
import { partButton, partGround, partRewards, partSize, showAction } from './packRows';

const PetBagBuyItemSkin = skin(
  'PetBagBuyItemSkin',
  { ...partSize, height: 164 },
  partGround,
  label('lbDiscount', { look: 'heading', size: 20, x: 18, y: 12, wordWrap: false }),
  partRewards(48),
  partButton,
);

/** A part of a pack that is sold by itself. */
export class PetBagBuyItem extends skinned(ItemRenderer<AssistancePartRow>, PetBagBuyItemSkin) {
  protected override addEvents(): void {
    this.AddClick(this.btnGet, this._act);
  }

  /**
   * The whole pack is checked first, since buying it overrides what the part itself would show.
   * Otherwise a part for 6 yuan reads 6元, then 领取 once bought, and 已领取 after collecting.
   */
  protected override dataChanged(): void {
    if (!this.data) return;
    const { index, type, id, reward, recharge, discount = '' } = this.data;
    this.lbDiscount.text = discount;
    this.rewardList.dataProvider = reward;
    const { PetBagModel: model } = GG;
    const isBought = model.isBuyUp(index, type, id);
    if (model.isBuyUp(index, type, bundle)) showAction(this.btnGet, '已购买', false, false);
    else if (isBought && model.isGetRewardById(index, type, id)) showAction(this.btnGet, '已领取', false, false);
    else showAction(this.btnGet, isBought ? '领取' : `${recharge}元`, true, isBought);
  }

  /**
   * Payment opens only if neither the part nor the whole pack has been bought.
   */
  private _act(): void {
    const { index, type, id, rechargeid } = this.data;
    const { PetBagModel: model } = GG;
    if (model.isBuyUp(index, type, id)) model.cs_helpherogift_getreward(index, type, id);
    else if (!model.isBuyUp(index, type, bundle)) GG.RechargeModel.sendRecharge(rechargeid);
  }
}
