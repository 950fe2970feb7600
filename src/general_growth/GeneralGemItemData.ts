import type { RewardEntry } from '../core/helpers/Util';
import type { ItemBaseData } from '../items/ItemBaseData';

/** A gem in the bag, an entry of a reward that promises one, or only the item's id. */
export type GemSource = ItemBaseData | RewardEntry | number;

/** A slot for a gem: of a general, or standing for a gem that none wears. */
export class GeneralGemItemData {
  constructor(
    /** 0 for a gem that no general wears. */
    readonly gendbid: number,
    /** 1 to 6; 0 for a gem that no general wears. */
    readonly gemPos: number,
    readonly item?: GemSource,
  ) {}
}
