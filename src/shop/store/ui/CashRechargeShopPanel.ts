import { rowsOf } from '../../../config/tables';
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { list } from '../../../engine/ui/List';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { TagType } from '../../../redpoint/constants/TagType';
import { BaseView } from '../../../ui/framework/BaseView';
import { pageSkin } from '../../../ui/framework/pageSkin';
import { WindowBgType } from '../../../ui/framework/WindowBgType';
import { CashRechargeShopItem, isReached, type NobleGoods } from './CashRechargeShopItem';

const CashRechargeShopSkin = pageSkin(
  'CashRechargeShopSkin',
  scroller(
    { x: 12, y: 14, width: 696, height: 1040 },
    list('itemList', { itemRenderer: CashRechargeShopItem, gap: 10 }),
  ),
);

const afterAll = 10_000_000;

/** What can be bought comes first, then what takes more recharges, then what is sold out. */
function placeOf(goods: NobleGoods): number {
  const { index } = goods.cfg;
  if (goods.isMax) return afterAll;
  return isReached(goods) ? index : 1000 * index;
}

/** Sells to those who have recharged enough. */
export class CashRechargeShopPanel extends skinned(BaseView, CashRechargeShopSkin) {
  static override NAME = '富甲商店';
  static override TITLE = '富甲商店';
  static override ICON = 'ui_fjsd';
  static override OPENID = DeblockingType.TYPE_2113;
  static override TAG = TagType.CashRechargeShop;
  static override BG = WindowBgType.BG1;
  static override SCREEN_FULL = true;

  static IsShowTar = (): boolean => true;

  override OnOpen(): void {
    this.follow(this.UpdateContent);
    GG.MessageCenter.dispatch(MessageDef.SHOP_UPDATE);
  }

  UpdateContent(): void {
    const { cashRechargeShopMap: bought } = GG.ShopManage;
    const goods = rowsOf(GG.Config.ChongZhiStoreListConfig).map((cfg, at, rows) => ({
      cfg,
      sum: rows[at - 1]?.money ?? 0,
      isMax: cfg.limit <= (bought.get(cfg.index) ?? 0),
    }));
    this.itemList.dataProvider = goods.sort((one, other) => placeOf(one) - placeOf(other));
  }
}
