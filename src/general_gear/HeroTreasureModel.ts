import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import type { ItemBaseData } from '../items/ItemBaseData';
import { HeroTreasureInfo } from './HeroTreasureInfo';

/** What the icon of a treasure tells: its camp and the type of its first attribute. */
export interface TreasureMarks {
  camp: number;
  attribute: number;
}

/** Treasures of the generals. */
export class HeroTreasureModel extends BaseSystem {
  /** Marks of a treasure in the bag. */
  marksOf(item: ItemBaseData): TreasureMarks {
    const info = new HeroTreasureInfo();
    info.parseBagItemData(item);
    return { camp: info.camp, attribute: info.attrs[0]?.type ?? 0 };
  }

  /** Marks of a treasure that a reward promises: `preset` is the reward's own field `add`. */
  marksOfPreset(preset: number, quality: number): TreasureMarks {
    const row = GG.Config.baowuDingConfig?.[preset];
    const camp = HeroTreasureInfo.campOf(quality, row?.baowuzyskillid ?? 0);
    return { camp, attribute: row?.atter?.[0]?.type ?? 0 };
  }
}
