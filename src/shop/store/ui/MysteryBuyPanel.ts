import { GG } from '../../../core/registry/GG';
import { BuyWin } from '../../../shared/trade/BuyWin';

/** Buys from the mystery shop, one piece at a time. */
export class MysteryBuyPanel extends BuyWin {
  protected override buysOne = true;

  protected override sendBuy(): void {
    GG.ShopManage.buyMystery(this.pItemData?.index ?? 0);
  }
}
