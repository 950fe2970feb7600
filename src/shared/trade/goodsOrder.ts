import { isSoldOut, type ShopNormalData } from './ShopNormalData';

const afterAll = 10_000;

/**
 * Sorts what can be bought before what is locked, and that before what is sold out. Goods that can be bought keep the
 * order they have, and so does a shop without limits.
 */
export function sortGoods<Goods extends ShopNormalData>(goods: Goods[], isOpen: (one: Goods) => boolean): Goods[] {
  if (!goods.some(({ daycount }) => daycount)) return goods;
  const placeOf = (one: Goods) => {
    const { index = 0 } = one;
    if (isSoldOut(one)) return index + afterAll;
    return isOpen(one) ? 0 : index;
  };
  return goods.sort((one, other) => placeOf(one) - placeOf(other));
}
