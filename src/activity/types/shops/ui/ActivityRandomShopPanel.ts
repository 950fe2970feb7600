/*
 * A shop page whose goods can be exchanged for others, free of charge or at a price.
 * `UpdateContent` draws the goods and the button from the activity's data, while `showTime` keeps
 * the countdown to the next free exchange and lets the data grant it when the time has come.
 * Buying and refreshing only send requests.
 */
import { Checker } from '../../../../core/checks/Checker';
import { GG } from '../../../../core/registry/GG';
import { StringUtils } from '../../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../../core/text/TextFlowMaker';
import { DateUtils } from '../../../../core/time/DateUtils';
import { GameServer } from '../../../../core/time/GameServer';
import { label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { ShopDailyItem } from '../../../../shared/trade/ShopDailyItem';
import { priceButton } from '../../../../ui/widgets/small/PriceButton';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { TradePage } from '../../../ui/TradePage';
import type { ActivityType12Data } from '../ActivityType12Data';
import { shopSkin } from './shopSkin';

class ActRandomShopItem extends ShopDailyItem {
  protected override buy(): void {
    const { actId = 0, index = 0 } = this.data;
    // The request is sent from the window's callback, not by the click on the goods.
    GG.ViewManager.open('BuyWin', this.data, undefined, () => GG.NewActivityModel.SendBuy(actId, index));
  }
}

/**
 * The list ends 110 above the bottom, which leaves room for the countdown and the button.
 */
const ActivityRandomShopSkin = shopSkin(
  'ActivityRandomShopSkin',
  ActRandomShopItem,
  110,
  label('lbRefresh', { x: 24, bottom: 46, wordWrap: false }),
  priceButton('btnRefresh', { right: 24, bottom: 20 }),
);

const green = 0x58bc58;

/** A shop whose offer changes. */
export class ActivityRandomShopPanel extends skinned(TradePage<ActivityType12Data>, ActivityRandomShopSkin) {
  static override ICON = 'ui_kfhd_icon5';

  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.btnRefresh, this._refresh);
  }

  override UpdateContent(): void {
    const { activity } = this;
    this.list.dataProvider = activity.getShopPanelShowList();
    const isFree = activity.IsFree();
    // While an exchange is free, no price is passed on, and caption and red point say so.
    this.btnRefresh.SetPriceOrName(isFree ? undefined : activity.GetRefreshCost(), isFree ? '免费刷新' : '刷新');
    UIHelper.ShowRedPoint(this.btnRefresh, isFree);
  }

  protected override showTime(): void {
    super.showTime();
    const { activity } = this;
    // A time of 0 means that no free exchange is coming. `CheckFree` would take it for one that is
    // already due and grant it, so it must not be called then.
    if (activity.refreTime) activity.CheckFree();
    // Asked after `CheckFree`, so the countdown disappears in the same pass in which the free
    // exchange is granted.
    const isWaiting = activity.refreTime > 0 && !activity.IsFree();
    // Server times are in seconds and the formatter is given milliseconds: 90 seconds left are
    // passed as 90000.
    const wait = DateUtils.format_1(1000 * Math.max(0, activity.refreTime - GameServer.serverTime));
    this.lbRefresh.textFlow = isWaiting
      ? TextFlowMaker.generateTextFlow(`距离下次刷新:${StringUtils.addColor(wait, green)}`)
      : [];
  }

  private _refresh(): void {
    const { activity } = this;
    // A free exchange skips the check of the price. The free count is not lowered here; it changes
    // with the next update from the server.
    if (activity.IsFree() || Checker.Data(activity.GetRefreshCost(), true, true)) {
      GG.NewActivityModel.SendComm(activity.id);
    }
  }
}
