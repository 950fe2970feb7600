import { rowsOf } from '../config/tables';
import { GG } from '../core/registry/GG';
import { ShopType } from './constants/shopTypes';
import type { StoreRow } from './tables';

/** What single items cost in the two shops for ingots. */
export class ItemStoreConfig {
  static getStoreByItemID(itemId: number, shop: ShopType = ShopType.EN_SHOP_BANGYUAN): StoreRow | undefined {
    const table = { [ShopType.EN_SHOP_BANGYUAN]: 'BangYuanStore', [ShopType.EN_SHOP_YUANBAO]: 'YuanBaoStore' } as const;
    const name = table[shop as keyof typeof table];
    return name && rowsOf(GG.Config[name]).find(({ id }) => id === itemId);
  }

  /** A price beyond any purse for what the shop does not sell. */
  static GetPrice(itemId: number, shop?: ShopType): number {
    return ItemStoreConfig.getStoreByItemID(itemId, shop)?.currency.count ?? 9_999_999;
  }

  /** The shop that sells the item, the one for bound ingots first; -1 for none. */
  static GetStoreType(itemId: number): ShopType | -1 {
    const shops = [ShopType.EN_SHOP_BANGYUAN, ShopType.EN_SHOP_YUANBAO];
    return shops.find((shop) => ItemStoreConfig.getStoreByItemID(itemId, shop)) ?? -1;
  }
}
