import { BaseSystem } from '../core/registry/BaseSystem';

/** The player's items. */
export class UserBag extends BaseSystem {
  protected counts = new Map<number, number>();

  /** How many of an item the player has. */
  GetCount(itemId: number): number {
    return this.counts.get(itemId) ?? 0;
  }
}
