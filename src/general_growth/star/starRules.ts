import { type Attribute, AttributeData } from '../../core/attr/AttributeData';
import { ITEM_QUALITY } from '../../items/constants/itemKinds';
import { sum } from '../../shared/growth/attributeSums';
import type { StarTables } from './tables';

/** What stars give. Client and server follow the same rules. */

export interface StarGrowth {
  readonly id: number;
  readonly lv: number;
  readonly starLv: number;
}

/** The soul of a place of the formation, as far as it raises the stars there. */
interface SoulLevels {
  growlv?: number;
  resonlv?: number;
}

/** In hundredths of a percent. */
function gainBySoul(tables: Partial<StarTables>, { growlv = 0, resonlv = 0 }: SoulLevels, isRed: boolean): number {
  const resonance = isRed ? (tables.NewStarResonanceGrowConfig?.[resonlv]?.attr ?? 0) : 0;
  return (tables.NewStarLvGrowConfig?.[growlv]?.attr ?? 0) + resonance;
}

/** A soul raises what comes with the level, and nothing that comes with the star's own stars. */
export function attributesOfStar(
  tables: Partial<StarTables>,
  { id, lv, starLv }: StarGrowth,
  soul?: SoulLevels,
): Attribute[] {
  const { attars = [], type = 0 } = tables.NewStarAttrsConfig?.[id]?.[lv] ?? {};
  const gain = soul ? gainBySoul(tables, soul, type === ITEM_QUALITY.RED_QUALITY) : 0;
  const ofLevel = gain ? AttributeData.AttrXCoefficient(attars, 1 + gain / 10_000) : attars;
  return sum(ofLevel, tables.NewStarStrengthenConfig?.[id]?.[starLv]?.attrs);
}
