/*
 * Sells the goods of the turntable shop and lets the player have them changed, free at first and
 * then for a price. ShopManage knows which goods are on offer and how many changes were used,
 * while the config holds the goods, the price and the number of free changes. UpdateContent joins
 * the two into the list and the look of the button. Buying goes through a popup that gets the data
 * of the tapped goods.
 */
import type { Cost } from '../../../../core/checks/Checker';
import { DeblockingType } from '../../../../core/deblocking/DeblockingType';
import { MessageDef } from '../../../../core/events/MessageDef';
import { ownedOf } from '../../../../core/money/ownedOf';
import { GG } from '../../../../core/registry/GG';
import { DateUtils } from '../../../../core/time/DateUtils';
import { GameServer } from '../../../../core/time/GameServer';
import { skinned } from '../../../../engine/ui/skin';
import type { ShopNormalData } from '../../../../shared/trade/ShopNormalData';
import type { TopItem } from '../../../../ui/framework/BaseEuiView';
import { BaseView } from '../../../../ui/framework/BaseView';
import { priceIcon } from '../../../../ui/widgets/price/PriceIcon';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import { ShopType } from '../../../constants/shopTypes';
import { changingShopSkin } from '../../../store/ui/changingShopSkin';
import { LimitedGoodsItem } from '../../../store/ui/LimitedGoodsItem';

const shopType = ShopType.EN_SHOP_TURNTABLE;

class TurntableShopItem extends LimitedGoodsItem {
  protected override buy(): void {
    GG.ViewManager.open('TurntableShopBuy', this.data);
  }
}

const TurntableShopSkin = changingShopSkin(
  'TurntableShopSkin',
  'ui_tbsd_banner',
  TurntableShopItem,
  priceIcon('costItem', { right: 196, y: 982 }),
);

/** The shop of the turntables. Its goods change with each day, and when the player wants it. */
export class TurntableShopPanel extends skinned(BaseView, TurntableShopSkin) {
  static override NAME = '探宝商城';
  static override TITLE = '探宝商城';
  static override ICON = 'sd_tbsd';
  static override OPENID = DeblockingType.TYPE_1100;
  static override SCREEN_FULL = true;

  override OnOpen(): void {
    this.follow(this.UpdateContent);
    this.AddClick(this.btnShua, this._refresh);
    this.AddLoopTimer(1000, this._showTime);
    GG.MessageCenter.dispatch(MessageDef.SHOP_UPDATE);
  }

  /**
   * Names what a change is paid with, without the amount; empty while the config has no price.
   */
  GetCostData(): TopItem[] {
    const { _cost: cost } = this;
    return cost ? [{ type: cost.type, id: cost.id }] : [];
  }

  UpdateContent(): void {
    const { idlist = [] } = GG.ShopManage.GetShopData(shopType) ?? {};
    this.list.dataProvider = idlist.flatMap(goodsOf);
    const { _isFree: isFree } = this;
    this.free.visible = isFree;
    // Price and countdown matter only once the free changes are used up, so they take turns with
    // the free label.
    this.costItem.visible = this.freshTime.visible = !isFree;
    UIHelper.ShowRedPoint(this.btnShua, isFree);
    if (this._cost) this.costItem.setCost(this._cost);
  }

  private get _cost(): Cost | undefined {
    return GG.Config.LuckyRoundTinyConfig?.refreshcount;
  }

  private get _isFree(): boolean {
    const { refreshcnt = 0 } = GG.ShopManage.GetShopData(shopType) ?? {};
    // With 2 free changes, counts of 0 and 1 are free and 2 is not. Without a config nothing is
    // free.
    return (GG.Config.LuckyRoundTinyConfig?.refreshtime ?? 0) > refreshcnt;
  }

  private _showTime(): void {
    const left = Math.max(0, (GameServer.dayEndTime ?? 0) - GameServer.serverTimeMilli);
    this.freshTime.text = `免费刷新 : ${DateUtils.format_1(left)}`;
  }

  private _refresh(): void {
    const { _cost: cost } = this;
    // Exactly the price is enough. Without a known price only a free change goes through.
    const canPay = cost !== undefined && ownedOf(cost.type, cost.id) >= cost.count;
    if (canPay || this._isFree) GG.ShopManage.SendShopRefresh(shopType);
    else GG.UserTips.showTips('道具不足');
  }
}

/**
 * Answers a list so that flatMap drops unknown goods: of the numbers 3 and 9, with only 3 in the
 * config, one entry is left.
 */
function goodsOf(id: number): ShopNormalData[] {
  const row = GG.Config.LuckShopConfig?.[id];
  if (!row) return [];
  const { index, count, gold: currency, frequency: daycount } = row;
  // Both numbers are needed: the popup buys by index, while purchases are counted by id.
  return [{ shopType, index, id: row.id, count, currency, daycount, buyTime: GG.ShopManage.boughtOf(shopType, id) }];
}
