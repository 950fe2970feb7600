import { rowsOf } from '../../../../config/tables';
import { LocationProperty } from '../../../../core/host/LocationProperty';
import { GG } from '../../../../core/registry/GG';
import { gridList } from '../../../../engine/ui/List';
import { image } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { tabBar } from '../../../../engine/ui/TabBar';
import { isOver } from '../../../../shared/trade/isOver';
import { priceText } from '../../../../shared/trade/priceText';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { CommonTabItem } from '../../../../ui/framework/tabItems';
import { ItemBase } from '../../../../ui/widgets/item/ItemBase';
import { dottedButton } from '../../../../ui/widgets/small/dottedButtons';
import { DurationLabel, durationLabel } from '../../../../ui/widgets/timing/DurationLabel';
import { UIHelper } from '../../../../ui/widgets/UIHelper';
import type { PayBagRow } from '../tables';

const PayPropSkin = popupSkin(
  'PayPropSkin',
  { title: '特惠礼包', width: 620, gap: 18 },
  image({ source: 'ui_paybag_banner', width: 556, height: 160 }),
  tabBar('tabs', { itemRenderer: CommonTabItem, gap: 8 }),
  gridList('rewards', { itemRenderer: ItemBase, columns: 4, gap: 20 }),
  durationLabel('time'),
  dottedButton('btnBuy', { width: 220, height: 66 }),
);

/** What a gift of the bag offers for money. */
export class PayPropWin extends skinned(PopupView, PayPropSkin) {
  static override CHECK_IS_CLOSE = LocationProperty.UnRecharge;

  private _offers: readonly PayBagRow[] = [];
  private _endTime = 0;

  static GetPayConfig(itemId: number): PayBagRow[] {
    return rowsOf(GG.Config.paybagConfig).filter(({ itemid }) => itemid === itemId);
  }

  override OnOpen(itemId = 0, _handle = 0, endTime = 0): void {
    super.OnOpen();
    this._offers = PayPropWin.GetPayConfig(itemId);
    this.tabs.dataProvider = this._offers.map(({ Id }) => ({ name: priceText(Id) }));
    this.tabs.selectedIndex = 0;
    UIHelper.SetVisible(this.tabs, this._offers.length > 1);
    this.AddItemClick(this.tabs, () => this.UpdateContent());
    this.AddClick(this.btnBuy, this._buy);
    this._endTime = endTime;
    this._countDown();
    this.UpdateContent();
  }

  private get _offer(): PayBagRow | undefined {
    return this._offers[this.tabs.selectedIndex];
  }

  UpdateContent(): void {
    const { _offer: offer } = this;
    this.rewards.dataProvider = offer?.items ?? [];
    this.btnBuy.visible = offer !== undefined;
    this.btnBuy.label = `${priceText(offer?.Id ?? 0)}购买`;
  }

  private _countDown(): void {
    const { _endTime: endTime } = this;
    UIHelper.SetVisible(this.time, endTime > 0);
    if (!endTime) return;
    this.time.SetSize(20);
    this.time.SetTextFormat('活动倒计时：|C:0x58bc58&T:{0}|');
    this.time.SetEndTime(endTime, DurationLabel.TIMETEXT_TYPE_DDHH_HHMMSS);
  }

  /** The gift may have ended meanwhile, or an earlier payment for it has arrived. */
  private _buy(): void {
    const { _offer: offer } = this;
    const isThere = offer && GG.UserBag.GetCount(offer.itemid) > 0;
    if (!isThere) GG.UserTips.InfoTip('礼包已使用');
    else if (!isOver({ endtime: this._endTime })) GG.RechargeModel.sendRecharge(offer.Id);
    this.CloseSelf();
  }
}
