import { Deblocking } from '../../../core/deblocking/Deblocking';
import { LocationProperty } from '../../../core/host/LocationProperty';
import { GG } from '../../../core/registry/GG';
import type { DisplayObject } from '../../../engine/display/DisplayObject';
import { skin, skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { BaseEuiView } from '../../../ui/framework/BaseEuiView';
import type { PanelClass } from '../../../ui/framework/BaseView';
import { type CommonWindowBg, commonWindowBg } from '../../../ui/framework/CommonWindowBg';
import { LayerManager } from '../../../ui/framework/LayerManager';
import { CreateTabViewData, type TabViewData } from '../../../ui/framework/TabViewData';
import { classNamed } from '../../../ui/framework/windowClasses';
import { ShopType } from '../../constants/shopTypes';
import { CashRechargeShopPanel } from './CashRechargeShopPanel';
import { MingJiangShopPanel } from './MingJiangShopPanel';
import { MysteryShopPanel } from './MysteryShopPanel';
import { ShopDailyView } from './ShopDailyView';

/** Shops with a page of their own. */
const ownPages: Readonly<Partial<Record<number, () => PanelClass | undefined>>> = {
  [ShopType.EN_SHOP_TURNTABLE]: () => classNamed('TurntableShopPanel'),
  [ShopType.EN_SHOP_MYSTERY]: () => MysteryShopPanel,
  [ShopType.EN_SHOP_MINGJIANG]: () => MingJiangShopPanel,
  [ShopType.EN_SHOP_RECHARGE]: () => (LocationProperty.UnRecharge() ? undefined : CashRechargeShopPanel),
};

/** Its tab stays away while the shop is locked. */
function tabOf(shopType: number): TabViewData | undefined {
  const own = ownPages[shopType];
  const page = own ? own() : ShopDailyView;
  if (!page) return undefined;
  const row = own ? undefined : GG.Config.DuiYingStore?.[shopType];
  const tag = shopType === ShopType.EN_SHOP_EQUIP ? TagType.EquipShop : 0;
  const looks = row && { name: row.storename, icon: row.icon, openid: row.openId ?? 0, tag };
  const tab = CreateTabViewData(page, { shopType, ...looks });
  tab.notShow = tab.openid > 0 && !Deblocking.Check(tab.openid, true);
  return tab;
}

const tabsFor = (shopTypes: readonly number[]) => shopTypes.flatMap((shopType) => tabOf(shopType) ?? []);

const ShopSkin = skin('ShopSkin', {}, commonWindowBg('commonWindowBg'));

/** The shops, each a page. */
export class ShopLayer extends skinned(BaseEuiView, ShopSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Main;
  declare readonly commonWindowBg: CommonWindowBg;

  /** If all are locked, the player is told the condition of the first. */
  static open = (shopTypes: readonly number[]): void => {
    const tabs = tabsFor(shopTypes);
    if (tabs[0] && tabs.every(({ notShow }) => notShow)) {
      Deblocking.Check(tabs[0].openid);
      return;
    }
    GG.ViewManager.open('ShopLayer', shopTypes);
  };

  /** A list, or one type after the other as `npm run look ShopLayer:1,2 all` has them. */
  override OnOpen(...shopTypes: (number | readonly number[])[]): void {
    this.commonWindowBg.SetTabView(tabsFor(shopTypes.flat()));
    this.commonWindowBg.OnAdded(this);
  }

  GetGuideTarget(): Record<number, DisplayObject | undefined> {
    const page = this.commonWindowBg.GetCurViewStackElement();
    if (!(page instanceof ShopDailyView)) return {};
    page.list.validateNow();
    return { 1: page.list.getElementAt(0) };
  }
}
