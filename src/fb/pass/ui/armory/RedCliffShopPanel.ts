/*
 * Runs a popup that sells the goods of one shop type and lets the player refresh them. OnOpen
 * wires the buttons and hands the two display methods to follow; both read the shop data and the
 * config anew on each run, so the panel keeps no state of its own. A refresh is sent only after
 * _refresh has checked the count used so far and, once the free ones are gone, the price. The shop
 * data may be absent: UpdateContent then leaves everything as it is, while _refresh goes on with
 * defaults.
 */
import { Checker } from '../../../../core/checks/Checker';
import { LocationProperty } from '../../../../core/host/LocationProperty';
import { ownedOf } from '../../../../core/money/ownedOf';
import { openRecharge } from '../../../../core/registry/dialogs';
import { GG } from '../../../../core/registry/GG';
import { button } from '../../../../engine/ui/Button';
import { group } from '../../../../engine/ui/Group';
import { gridList } from '../../../../engine/ui/List';
import { label } from '../../../../engine/ui/parts';
import { skinned } from '../../../../engine/ui/skin';
import { ShopType } from '../../../../shop/constants/shopTypes';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { UserWarn } from '../../../../ui/tips/UserWarn';
import { priceIcon } from '../../../../ui/widgets/price/PriceIcon';
import { panel } from '../../../../ui/widgets/small/panel';
import { type ArmoryGoods, RedCliffShopItem } from './RedCliffShopItem';

const shopType = ShopType.EN_SHOP_ZHANCHONG;
const width = 590;
const word = { wordWrap: false } as const;
const small = { minWidth: 0, width: 110, height: 56, minHeight: 0, verticalCenter: 0 } as const;

const RedCliffShopSkin = popupSkin(
  'RedCliffShopSkin',
  { title: '军械商店', width: 654, gap: 14 },
  panel(
    { width, height: 76 },
    priceIcon('owned', { x: 16, verticalCenter: 0 }),
    button('btnGet', { label: '获取', skinName: 'BlueButtonSkin', right: 136, ...small }),
    button('btnRecharge', { label: '充值', right: 14, ...small }),
  ),
  gridList('list', { itemRenderer: RedCliffShopItem, columns: 2, horizontalGap: 10, verticalGap: 10 }),
  group(
    { width, height: 96 },
    label('lbFree', { look: 'note', x: 4, y: 18, ...word }),
    label('lbLeft', { look: 'note', x: 4, y: 52, ...word }),
    priceIcon('cost', { right: 250, verticalCenter: 0 }),
    button('btnRefresh', { label: '刷新', right: 0, verticalCenter: 0, width: 230 }),
  ),
);

/** The shop at the red cliff. Its goods change when the player wants it. */
export class RedCliffShopPanel extends skinned(PopupView, RedCliffShopSkin) {
  protected override childrenCreated(): void {
    super.childrenCreated();
    // The kind of money is set once, which leaves only the amount for _showOwned to change.
    // Without a configured cost the type is 0.
    this.owned.setType(this._cost?.id ?? 0);
  }

  override OnOpen(): void {
    super.OnOpen();
    this.AddClick(this.btnRefresh, this._refresh);
    this.btnRecharge.visible = !LocationProperty.UnRecharge();
    this.AddClick(this.btnRecharge, openRecharge);
    // The cost is read at the click, not when the panel opens.
    this.AddClick(this.btnGet, () => UserWarn.handleItemGetWay(this._cost?.id ?? 0));
    for (const show of [this._showOwned, this.UpdateContent]) this.follow(show);
  }

  private _showOwned(): void {
    const cost = this._cost;
    if (cost) this.owned.setPrice(ownedOf(cost.type, cost.id));
  }

  UpdateContent(): void {
    const { refreshtime, maxrefreshtime } = GG.Config.HundredBattleConfig;
    const shop = GG.ShopManage.GetShopData(shopType);
    if (!shop) return;
    const { refreshcnt = 0 } = shop;
    // refreshcnt counts against both limits, so the free refreshes are part of the total. With
    // refreshtime 3, maxrefreshtime 10 and refreshcnt 5, free is 0 instead of -2, and 5 refreshes
    // are left.
    const free = Math.max(0, refreshtime - refreshcnt);
    this.list.dataProvider = offers();
    this.lbFree.text = `免费刷新：${free}/${refreshtime}`;
    this.lbLeft.text = `剩余刷新：${maxrefreshtime - refreshcnt}`;
    this.btnRefresh.label = free > 0 ? '免费刷新' : '刷新';
    this.cost.visible = free < 1;
    if (this._cost) this.cost.setCost(this._cost);
  }

  /**
   * Only the first entry is displayed as the price, whereas _refresh checks the whole refreshprop2
   * list. An empty list gives undefined, hence the guards where this is used.
   */
  private get _cost() {
    return GG.Config.HundredBattleConfig.refreshprop2[0];
  }

  private _refresh(): void {
    const { refreshtime, maxrefreshtime, refreshprop2 } = GG.Config.HundredBattleConfig;
    const { refreshcnt = 0 } = GG.ShopManage.GetShopData(shopType) ?? {};
    // The total limit comes first, since paying does not lift it. After that a free refresh passes
    // without a look at the price, because the right side of || runs only when the left is false.
    if (refreshcnt >= maxrefreshtime) GG.UserTips.showTips('没有刷新次数');
    else if (refreshcnt < refreshtime || Checker.Datas(refreshprop2, false)) GG.ShopManage.SendShopRefresh(shopType);
    else GG.UserTips.showTips('道具不足');
  }
}

function offers(): ArmoryGoods[] {
  const { idlist = [], buylist = [] } = GG.ShopManage.GetShopData(shopType) ?? {};
  const bought = new Map(buylist.map(({ index, count = 0 }) => [index, count]));
  return idlist.flatMap((id) => {
    const row = GG.Config.HundredShopConfig[id];
    // An id without a config row yields an empty array, which flatMap drops, so the list may be
    // shorter than idlist. The added fields follow the spread and win over columns of the same
    // name.
    return row ? { ...row, shopType, buyCount: bought.get(id) ?? 0 } : [];
  });
}
