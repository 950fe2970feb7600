/*
 * Draws one part of a star pack, of which the player can buy a single part. The state is kept in
 * the model by pack and not by part, so a purchase in one row changes what the others show.
 */
import { GG } from '../../../../core/registry/GG';
import { skin, skinned } from '../../../../engine/ui/skin';
import { ItemRenderer } from '../../../../ui/framework/ItemRenderer';
import type { StarPartRow } from '../tables';
import { partButton, partGround, partRewards, partSize, showAction } from './packRows';

const PetUpLvBagBuyItemSkin = skin('PetUpLvBagBuyItemSkin', partSize, partGround, partRewards(20), partButton);

/** A part of a pack of which one can be bought. */
export class PetUpLvBagBuyItem extends skinned(ItemRenderer<StarPartRow>, PetUpLvBagBuyItemSkin) {
  protected override addEvents(): void {
    this.AddClick(this.btnGet, this._act);
  }

  protected override dataChanged(): void {
    if (!this.data) return;
    const { id, index, reward, recharge } = this.data;
    this.rewardList.dataProvider = reward;
    const { PetBagModel: model } = GG;
    // 0 while nothing is bought, otherwise the index of the bought part. With 2, row 2 reads 领取,
    // while rows 1 and 3 read 购买 and do nothing on a click.
    const bought = model.getBuyUpLvBag(id);
    if (!model.hasUpLvBagGetRward(id)) showAction(this.btnGet, '已领取', false, false);
    else if (bought && bought !== index) showAction(this.btnGet, '购买', false, false);
    else showAction(this.btnGet, bought ? '领取' : `${recharge}元`, true, Boolean(bought));
  }

  /**
   * Paying needs exactly 0, and collecting needs this very part to be the bought one.
   */
  private _act(): void {
    const { id, index, rechargeid } = this.data;
    const { PetBagModel: model } = GG;
    const bought = model.getBuyUpLvBag(id);
    if (bought === 0) GG.RechargeModel.sendRecharge(rechargeid);
    else if (bought === index) model.sengGetBagReward(id);
  }
}
