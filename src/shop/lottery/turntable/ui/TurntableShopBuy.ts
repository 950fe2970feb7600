import { GG } from '../../../../core/registry/GG';
import { BuyWin } from '../../../../shared/trade/BuyWin';
import { itemOf } from '../../../../shared/trade/ShopNormalData';
import { ShopType } from '../../../constants/shopTypes';

/** Buys from the shop of the turntables, one piece at a time. */
export class TurntableShopBuy extends BuyWin {
  protected override buysOne = true;

  protected override sendBuy(): void {
    const { pItemData: goods } = this;
    if (!goods) return;
    const gain = { type: 1, id: itemOf(goods), count: goods.count ?? 1 };
    GG.ShopManage.SendShopBuy(ShopType.EN_SHOP_TURNTABLE, goods.index ?? 0, gain);
  }
}
