import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { MessageDef } from '../../../core/events/MessageDef';
import { MoneyConst } from '../../../core/money/MoneyConst';
import { GG } from '../../../core/registry/GG';
import { gridList } from '../../../engine/ui/List';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import type { TopItem } from '../../../ui/framework/BaseEuiView';
import { BaseView } from '../../../ui/framework/BaseView';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { ShopType } from '../../constants/shopTypes';
import { LimitedGoodsItem } from './LimitedGoodsItem';
import { shopBannerCom } from './ShopBannerCom';

const MingJiangShopSkin = pageSkin(
  'MingJiangShopSkin',
  shopBannerCom('banner', { x: 12, y: 10 }),
  scroller(
    { x: 12, y: 200, width: 696, height: 850 },
    gridList('list', { itemRenderer: LimitedGoodsItem, columns: 3, gap: 9 }),
  ),
);

/** Sells for the tokens of famous generals. */
export class MingJiangShopPanel extends skinned(BaseView, MingJiangShopSkin) {
  static override NAME = '名将商城';
  static override TITLE = '名将商城';
  static override ICON = 'qxzl_mjsd';
  static override OPENID = DeblockingType.TYPE_2031;
  static override SCREEN_FULL = true;

  override OnOpen(): void {
    this.banner.shopType = ShopType.EN_SHOP_MINGJIANG;
    this.follow(this.UpdateContent);
    GG.MessageCenter.dispatch(MessageDef.SHOP_UPDATE);
  }

  GetCostData(): TopItem[] {
    return [MoneyConst.GeneralThroneHero, MoneyConst.TaleThroneHero].map((id) => ({ type: 0, id }));
  }

  UpdateContent(): void {
    const { shop = [] } = GG.ShopManage.pShopController.getShopDataByIndex(ShopType.EN_SHOP_MINGJIANG) ?? {};
    this.list.dataProvider = shop;
    this.list.validateNow();
  }
}
