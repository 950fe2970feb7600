import { GG } from '../../../../core/registry/GG';
import { BuyWin } from '../../../../shared/trade/BuyWin';
import type { ShopNormalData } from '../../../../shared/trade/ShopNormalData';
import { ShopType } from '../../../../shop/constants/shopTypes';
import type { ArmoryGoods } from './RedCliffShopItem';

/** Buys from the shop at the red cliff, one piece at a time. */
export class RedCliffShopBuy extends BuyWin {
  protected override buysOne = true;

  override OnOpen(goods?: ArmoryGoods): void {
    super.OnOpen(goods && asGoods(goods));
  }

  protected override sendBuy(): void {
    GG.ShopManage.SendShopBuy(ShopType.EN_SHOP_ZHANCHONG, this.pItemData?.index ?? 0);
  }
}

const asGoods = ({ index, id, count, gold, frequency, buyCount }: ArmoryGoods): ShopNormalData => ({
  shopType: ShopType.EN_SHOP_ZHANCHONG,
  index,
  id,
  count,
  currency: gold,
  daycount: frequency,
  buyTime: buyCount,
});
