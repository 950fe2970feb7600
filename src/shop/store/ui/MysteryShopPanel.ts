import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { MessageDef } from '../../../core/events/MessageDef';
import { LocationProperty } from '../../../core/host/LocationProperty';
import { MoneyConst } from '../../../core/money/MoneyConst';
import { openRecharge } from '../../../core/registry/dialogs';
import { GG } from '../../../core/registry/GG';
import { StringUtils } from '../../../core/text/StringUtils';
import { TextFlowMaker } from '../../../core/text/TextFlowMaker';
import { DateUtils } from '../../../core/time/DateUtils';
import { GameServer } from '../../../core/time/GameServer';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { discountTag, type ShopNormalData } from '../../../shared/trade/ShopNormalData';
import type { TopItem } from '../../../ui/framework/BaseEuiView';
import { BaseView } from '../../../ui/framework/BaseView';
import { UserWarn } from '../../../ui/tips/UserWarn';
import { priceIcon } from '../../../ui/widgets/price/PriceIcon';
import { dottedButton } from '../../../ui/widgets/small/dottedButtons';
import { UIHelper } from '../../../ui/widgets/UIHelper';
import type { MysteryGoods } from '../../ShopManage';
import { changingShopSkin } from './changingShopSkin';
import { LimitedGoodsItem } from './LimitedGoodsItem';

class MysteryShopItem extends LimitedGoodsItem {
  protected override buy(): void {
    GG.ViewManager.open('MysteryBuyPanel', this.data);
  }
}

const MysteryShopSkin = changingShopSkin(
  'MysteryShopSkin',
  'ui_smsd_banner',
  MysteryShopItem,
  priceIcon('expendIcon', { right: 380, y: 982 }),
  dottedButton('btnBuy', { label: '充值', skinName: 'BlueButtonSkin', minWidth: 0, width: 160, right: 196, y: 974 }),
);

const green = 0x66d266;
const atTheEnd = 9999;
const placeOf = ({ index, frequency, buyCount }: MysteryGoods) => (frequency - buyCount ? index : atTheEnd);

function asGoods(goods: MysteryGoods): ShopNormalData {
  const { index, id, count, gold: currency, showgold, frequency: daycount, buyCount: buyTime } = goods;
  return { index, id, count, currency, daycount, buyTime, tag: discountTag(currency.count, showgold.count) };
}

/** A shop whose goods nobody knows before. They change by themselves, and when the player wants it. */
export class MysteryShopPanel extends skinned(BaseView, MysteryShopSkin) {
  static override NAME = '神秘商城';
  static override TITLE = '神秘商城';
  static override ICON = 'sc_smsc';
  static override OPENID = DeblockingType.TYPE_1071;
  static override TAG = TagType.ShopMystery;
  static override SCREEN_FULL = true;

  override OnOpen(): void {
    this.follow(this.UpdateContent);
    this.AddClick(this.btnShua, this._refresh);
    this.AddClick(this.btnBuy, openRecharge);
    this.btnBuy.visible = !LocationProperty.UnRecharge();
    this.AddLoopTimer(1000, this._showTime);
    GG.MessageCenter.dispatch(MessageDef.SHOP_UPDATE);
  }

  GetCostData(): TopItem[] {
    return [MoneyConst.gold, MoneyConst.yuanbao].map((id) => ({ type: 0, id }));
  }

  UpdateContent(): void {
    const goods = [...GG.ShopManage.MysteryDateLis].sort((one, other) => placeOf(one) - placeOf(other));
    this.list.dataProvider = goods.map(asGoods);
    const isFree = this._isFree;
    this.free.visible = isFree;
    this.expendIcon.visible = this.freshTime.visible = !isFree;
    UIHelper.ShowRedPoint(this.btnShua, isFree);
    if (this._cost) this.expendIcon.setCost(this._cost);
    this._showTime();
  }

  private get _isFree(): boolean {
    return (GG.Config.MysterystoreBaseConfig?.refresh1 ?? 0) > GG.ShopManage.freeTimes;
  }

  private get _cost() {
    return GG.Config.MysterystoreBaseConfig?.refresh2[0];
  }

  private _showTime(): void {
    const left = Math.max(0, GG.ShopManage.refreshTime - GameServer.serverTime);
    const text = `距离下次刷新:${StringUtils.addColor(DateUtils.format_1(left * 1000), green)}`;
    this.freshTime.textFlow = TextFlowMaker.generateTextFlow(text);
  }

  private _refresh(): void {
    const { id = 0, count = 0 } = this._cost ?? {};
    if (this._isFree || GG.ShopManage.getBuyItemNums(id) >= count) GG.ShopManage.ShuaMystery();
    else UserWarn.handleItemGetWay(id);
  }
}
