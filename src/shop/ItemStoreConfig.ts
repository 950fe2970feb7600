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
}
