import { BaseSystem } from '../core/registry/BaseSystem';
import type { ItemBaseData } from '../items/ItemBaseData';
import { GeneralGemItemData } from './GeneralGemItemData';

/** Gems of the generals. */
export class GeneralGemModel extends BaseSystem {
  /** A gem of the bag, as the gem windows want it. */
  wrapBagGem(item: ItemBaseData): GeneralGemItemData {
    return new GeneralGemItemData(0, 0, item);
  }
}
