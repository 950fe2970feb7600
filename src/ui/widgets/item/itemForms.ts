import type { RewardEntry } from '../../../core/helpers/Util';
import type { HeroTreasureInfo } from '../../../general_gear/treasure/HeroTreasureInfo';
import type { ItemBaseData } from '../../../shared/items/ItemBaseData';
import type { ItemData } from '../../../shared/items/ItemData';

/** An entry of a reward or a cost, with what some lists add to it. */
export interface ItemEntry extends RewardEntry {
  /** 1 to 4: see `ItemBase.showCorner`. */
  corner?: number;
  /** Picture in the left corner. */
  lCorner?: string;
  /** Shows the red dot. */
  canbeUsed?: boolean;
}

/** What is known of a single piece: that it lies in the bag, is worn, or may come as a reward. */
export type KnownPiece = ItemBaseData | ItemData | HeroTreasureInfo | RewardEntry;

/** A cell of the bag that is still locked. */
export const LOCKED_CELL = 'suo';

export function isBagItem(data: unknown): data is ItemBaseData | ItemData {
  return typeof data === 'object' && data !== null && 'configID' in data;
}

export function isTreasure(data: unknown): data is HeroTreasureInfo {
  return typeof data === 'object' && data !== null && 'itemid' in data && 'attrs' in data;
}
