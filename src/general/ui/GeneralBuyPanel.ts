import { GG } from '../../core/registry/GG';
import { ShopType } from '../../shop/constants/shopTypes';
import type { GeneralOffer } from '../../shop/ShopManage';
import { BuyWin } from '../../shop/ui/BuyWin';

/** Buys the card of a general, one at a time. */
export class GeneralBuyPanel extends BuyWin {
  protected override readonly buysOne = true;

  override OnOpen(offer?: GeneralOffer): void {
    if (!offer) return;
    const { index, itemid, count, buycnt, buyCount } = offer;
    const shopType = ShopType.EN_SHOP_MINGJIANG;
    super.OnOpen({ shopType, index, id: itemid, count: 1, currency: count, daycount: buycnt, buyTime: buyCount });
  }

  protected override sendBuy(): void {
    GG.ShopManage.buyPetShop(this.pItemData?.index ?? 0);
  }
}
