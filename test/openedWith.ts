import { ShopType } from '../src/shop/constants/shopTypes';
import type { WindowName } from '../src/ui/framework/windows';

/** What windows are opened with that show nothing by themselves. */
export const openedWith: Partial<Record<WindowName, readonly unknown[]>> = {
  ShopLayer: Object.values(ShopType).filter((type) => typeof type === 'number'),
};
