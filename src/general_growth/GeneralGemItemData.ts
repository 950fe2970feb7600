import type { ItemBaseData } from '../items/ItemBaseData';

/** A slot for a gem: of a general, or standing for a gem in the bag. */
export class GeneralGemItemData {
  constructor(
    /** 0 for a gem in the bag. */
    readonly gendbid: number,
    /** 1 to 6; 0 for a gem in the bag. */
    readonly gemPos: number,
    readonly item?: ItemBaseData,
  ) {}
}
