import { GG } from '../registry/GG';

/** How much the player has of a currency (type 0) or an item (type 1). */
export function ownedOf(type: number, id: number): number {
  return type === 0 ? GG.actorModel.GetNum(id) : type === 1 ? GG.UserBag.GetCount(id) : 0;
}
