import type { ItemConfig } from '../../config/records';

/** What an item icon shows as the head of a growth system. */
export class GodSoldierHeadData {
  isGodHead = false;
  isProp = false;
  /** Grey until then. */
  isAct = false;
  id = 0;
  type = 0;
  quality = 0;
  itemeff = 0;
  name = '';
  icon = '';

  /** An empty icon leaves the item's own. */
  update(item: ItemConfig, isAct: boolean, icon = '', isGodHead = false, isProp = false): void {
    const { id, type, quality, itemeff, name } = item;
    Object.assign(this, { id, type, quality, itemeff, name, icon: icon || item.icon, isAct, isGodHead, isProp });
  }
}
