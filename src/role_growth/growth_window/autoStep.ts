import { Checker, type Cost } from '../../core/checks/Checker';
import { MoneyConst } from '../../core/money/MoneyConst';
import { GG } from '../../core/registry/GG';
import { ShopType } from '../../shop/constants/shopTypes';
import { ItemStoreConfig } from '../../shop/ItemStoreConfig';

/** Whether the player has the ingots for what he is short of; where they are too few, he is offered a recharge. */
export function canBuyRest({ id, count }: Cost): boolean {
  const price = ItemStoreConfig.getStoreByItemID(id, ShopType.EN_SHOP_YUANBAO)?.currency.count;
  if (price === undefined) return false;
  const missing = count - GG.UserBag.GetCount(id);
  return Checker.Money(MoneyConst.yuanbao, price * missing, Checker.YUNBAO_FRAME);
}
