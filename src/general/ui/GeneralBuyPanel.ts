import { GG } from '../../core/registry/GG';
import { BuyWin } from '../../shared/trade/BuyWin';
import type { ShopNormalData } from '../../shared/trade/ShopNormalData';
import { ShopType } from '../../shop/constants/shopTypes';
import type { GeneralOffer } from '../../shop/ShopManage';

/** Buys the card of a general, one at a time. */
export class GeneralBuyPanel extends BuyWin {
  protected override buysOne = true;

  override OnOpen(offer?: GeneralOffer): void {
    super.OnOpen(offer && asGoods(offer));
  }

  protected override sendBuy(): void {
    GG.ShopManage.buyPetShop(this.pItemData?.index ?? 0);
  }
}

const asGoods = ({ index, itemid, count, buycnt, buyCount }: GeneralOffer): ShopNormalData => ({
  shopType: ShopType.EN_SHOP_MINGJIANG,
  index,
  id: itemid,
  count: 1,
  currency: count,
  daycount: buycnt,
  buyTime: buyCount,
});
