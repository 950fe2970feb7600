/*
 * A shop page that lists the goods of its activity in a grid. Its items replace what buying does:
 * a click opens the buying window, and the request to the server waits in the callback handed to
 * it.
 */
import { GG } from '../../../../core/registry/GG';
import { skinned } from '../../../../engine/ui/skin';
import { ShopDailyItem } from '../../../../shared/trade/ShopDailyItem';
import { TradePage } from '../../../ui/TradePage';
import type { ActivityType10Data } from '../../exchange/ActivityType10Data';
import { shopSkin } from './shopSkin';

class ActDiscountShopItem extends ShopDailyItem {
  protected override buy(): void {
    const { actId = 0, index = 0 } = this.data;
    // Here a purchase is sent as the taking of a reward, by activity and number of the goods,
    // unlike in the random shop, which uses `SendBuy`.
    GG.ViewManager.open('BuyWin', this.data, undefined, () => GG.NewActivityModel.SendReward(actId, index));
  }
}

const ActDiscountShopSkin = shopSkin('ActDiscountShopSkin', ActDiscountShopItem, 10);

/** Sells things for less than elsewhere. */
export class ActDiscountShopView extends skinned(TradePage<ActivityType10Data>, ActDiscountShopSkin) {
  static override ICON = 'ui_kfhd_icon5';

  override UpdateContent(): void {
    this.list.dataProvider = this.activity.getShopPanelShowList();
  }
}
