import type { Attribute } from '../core/attr/AttributeData';
import { MathUtils } from '../core/helpers/MathUtils';
import { GG } from '../core/registry/GG';

declare module './tables' {
  interface ConfigTables {
    /** By the id of an item: what it grants, and what comes by chance, as often as `riderandom` says. */
    CharacterConfig: Table<{ attrs?: Attribute[]; ridernumber?: Attribute[]; riderandom?: number }>;
  }
}

/** The power score: what attributes are worth in one number. The table of items, of the same name, is in the store. */
export class ItemConfig {
  /** Not rounded, in hundredths. */
  static calcAttrScore(attributes: readonly Attribute[]): number {
    const weights = GG.Config.AttrPowerConfig;
    return attributes.reduce((sum, { type, value }) => sum + (weights[type]?.power ?? 0) * value, 0);
  }

  static CalcAttrScoreValue(attributes: readonly Attribute[] | null | undefined, _flag = true): number {
    return attributes ? MathUtils.Floor(0.01 * ItemConfig.calcAttrScore(attributes)) : 0;
  }

  static calculateBagItemScore(itemId: number): number {
    return MathUtils.Floor(ItemConfig.calcAttrScore(GG.Config.CharacterConfig[itemId]?.attrs ?? []) / 100);
  }
}
