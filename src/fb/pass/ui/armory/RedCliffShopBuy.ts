/*
 * Confirms a purchase from the red cliff shop: describe maps the goods onto the fields that the
 * general buying window works with, and sendBuy orders them from the shop manager.
 */
import { GG } from '../../../../core/registry/GG';
import { BuyWinOf } from '../../../../shared/trade/BuyWin';
import type { ShopNormalData } from '../../../../shared/trade/ShopNormalData';
import { ShopType } from '../../../../shop/constants/shopTypes';
import type { ArmoryGoods } from './RedCliffShopItem';

/** Buys from the shop at the red cliff, one piece at a time. */
export class RedCliffShopBuy extends BuyWinOf<ArmoryGoods> {
  protected override buysOne = true;

  protected override describe({ index, id, count, gold, frequency, buyCount }: ArmoryGoods): ShopNormalData {
    return {
      shopType: ShopType.EN_SHOP_ZHANCHONG,
      index,
      id,
      count,
      currency: gold,
      daycount: frequency,
      buyTime: buyCount,
    };
  }

  protected override sendBuy(): void {
    // The order names the row by its index, not by the item id, and carries no amount.
    GG.ShopManage.SendShopBuy(ShopType.EN_SHOP_ZHANCHONG, this.pItemData?.index ?? 0);
  }
}
