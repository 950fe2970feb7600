import { GG } from '../registry/GG';
import { isMoney } from './MoneyConst';

/** How much the player has of a currency (type 0) or an item (type 1). */
export function ownedOf(type: number | undefined, id: number): number {
  if (isMoney(type, id)) return GG.actorModel.GetNum(id);
  return type === undefined || type === 1 ? GG.UserBag.GetCount(id) : 0;
}
