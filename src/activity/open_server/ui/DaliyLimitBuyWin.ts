import { GG } from '../../../core/registry/GG';
import { BuyWin } from '../../../shop/ui/BuyWin';
import { boughtOf, limitOf } from '../goods';
import type { RaceGoodsRow } from '../tables';

/** Buys some goods of the race. */
export class DaliyLimitBuyWin extends BuyWin {
  override OnOpen(row?: unknown): void {
    const goods = row as RaceGoodsRow;
    super.OnOpen({
      index: goods.shopid,
      id: goods.itemid,
      count: goods.count,
      currency: goods.gold,
      daycount: limitOf(goods),
      buyTime: boughtOf(goods),
      type: goods.orderid,
    });
  }

  protected override sendBuy(): void {
    const { index = 0, type = 0 } = this.pItemData ?? {};
    GG.ActivityKaiFuModel.Send_advanced_buy(index, this.num, type);
  }
}
