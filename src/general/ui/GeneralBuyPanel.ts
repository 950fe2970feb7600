/*
 * Adapts the shared purchase window to offers of general cards: `describe` turns an offer into
 * what the window shows, and `sendBuy` orders it by its index.
 */
import { GG } from '../../core/registry/GG';
import { BuyWinOf } from '../../shared/trade/BuyWin';
import type { ShopNormalData } from '../../shared/trade/ShopNormalData';
import { ShopType } from '../../shop/constants/shopTypes';
import type { GeneralOffer } from '../../shop/ShopManage';

/** Buys the card of a general, one at a time. */
export class GeneralBuyPanel extends BuyWinOf<GeneralOffer> {
  protected override buysOne = true;

  /**
   * The offer's `count` is passed on as `currency`; the number of cards is fixed at 1.
   */
  protected override describe({ index, itemid, count, buycnt, buyCount }: GeneralOffer): ShopNormalData {
    return {
      shopType: ShopType.EN_SHOP_MINGJIANG,
      index,
      id: itemid,
      count: 1,
      currency: count,
      daycount: buycnt,
      buyTime: buyCount,
    };
  }

  protected override sendBuy(): void {
    GG.ShopManage.buyPetShop(this.pItemData?.index ?? 0);
  }
}
