import { ItemConfig } from '../config/ItemConfig';
import { rowsOf } from '../config/tables';
import { MoneyConst } from '../core/money/MoneyConst';
import { GG } from '../core/registry/GG';
import './tables';

/** What the exchange gives for a worn piece. */
function tradeInValue(itemId: number): number {
  return rowsOf(GG.Config.ZhuangBeiStore).findLast(({ id }) => id === itemId)?.currency.count ?? 0;
}

/** Whether the equipment exchange offers something better that the player can wear and pay. */
export function hasBetterForSale(wornId: number): boolean {
  const worn = GG.GetItem(wornId);
  if (!wornId || !worn) return false;
  const funds = GG.ShopManage.getBuyItemNums(MoneyConst.JingZhuang) + tradeInValue(wornId);
  const { calculateBagItemScore: scoreOf } = ItemConfig;
  return rowsOf(GG.Config.ZhuangBeiStore).some(({ id, currency, tabnum }) => {
    const item = tabnum % 2 || currency.count > funds ? undefined : GG.GetItem(id);
    if (item?.subType !== worn.subType || item.level > GG.actorModel.level) return false;
    return scoreOf(id) > scoreOf(wornId);
  });
}
