import { BaseSystem } from '../core/registry/BaseSystem';
import { type GemSource, GeneralGemItemData } from './GeneralGemItemData';

/** Gems of the generals. */
export class GeneralGemModel extends BaseSystem {
  /** A gem that no general wears, as the gem windows want it. */
  wrapGem(item: GemSource): GeneralGemItemData {
    return new GeneralGemItemData(0, 0, item);
  }
}
