import { ItemConfig } from '../config/ItemConfig';
import { rowsOf } from '../config/tables';
import { MoneyConst } from '../core/money/MoneyConst';
import { GG } from '../core/registry/GG';
import type { EquipStoreRow } from './tables';

/** What the exchange gives for a worn piece. */
function tradeInValue(itemId: number): number {
  return rowsOf(GG.Config.ZhuangBeiStore).findLast(({ id }) => id === itemId)?.currency.count ?? 0;
}

/** What the exchange offers for the slot of a worn piece that the player can wear and pay. */
function offersFor(wornId: number): EquipStoreRow[] {
  const worn = GG.GetItem(wornId);
  if (!wornId || !worn) return [];
  const funds = GG.ShopManage.getBuyItemNums(MoneyConst.JingZhuang) + tradeInValue(wornId);
  return rowsOf(GG.Config.ZhuangBeiStore).filter(({ id, currency }) => {
    const item = GG.GetItem(id);
    return item?.subType === worn.subType && item.level <= GG.actorModel.level && currency.count <= funds;
  });
}

const isBetter = (id: number, wornId: number): boolean =>
  ItemConfig.calculateBagItemScore(id) > ItemConfig.calculateBagItemScore(wornId);

/** Only pages with even numbers tempt the player. */
const isAdvertised = ({ tabnum }: EquipStoreRow): boolean => tabnum % 2 === 0;

/** Whether the equipment exchange offers something better. */
export function hasBetterForSale(wornId: number): boolean {
  return offersFor(wornId).some((offer) => isAdvertised(offer) && isBetter(offer.id, wornId));
}

/** Whether the description of a worn piece offers the exchange: the last offer that says anything about it decides. */
export function isExchangeOffered(wornId: number): boolean {
  const telling = offersFor(wornId).filter(isAdvertised);
  const last = telling.findLast(({ id }) => id === wornId || isBetter(id, wornId));
  return last !== undefined && last.id !== wornId;
}

/** What the exchange gives for a worn piece: the last of all offers that are better. */
export function findExchange(wornId: number): number | undefined {
  return offersFor(wornId).findLast(({ id }) => isBetter(id, wornId))?.id;
}
