/*
 * Adapts a row of race goods to the general purchase dialog and sends the order. The row's ids
 * travel through the dialog's own fields and are read back from them when buying.
 */
import { GG } from '../../../core/registry/GG';
import { BuyWinOf } from '../../../shared/trade/BuyWin';
import type { ShopNormalData } from '../../../shared/trade/ShopNormalData';
import { boughtOf, limitOf } from '../goods';
import type { RaceGoodsRow } from '../tables';

/** Buys some goods of the race. */
export class DaliyLimitBuyWin extends BuyWinOf<RaceGoodsRow> {
  /** The goods as the dialog of all shops wants them. */
  protected override describe(row: RaceGoodsRow): ShopNormalData {
    const { shopid, itemid, count, gold, orderid } = row;
    // The field named type carries orderid here, not the row's own type, which describes the
    // limit. sendBuy relies on this, as it does on index holding shopid.
    const limits = { daycount: limitOf(row), buyTime: boughtOf(row), type: orderid };
    return { index: shopid, id: itemid, count, currency: gold, ...limits };
  }

  protected override sendBuy(): void {
    const { index = 0, type = 0 } = this.pItemData ?? {};
    GG.ActivityKaiFuModel.Send_advanced_buy(index, this.num, type);
  }
}
