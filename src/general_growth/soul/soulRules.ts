import { rowsOf } from '../../config/tables';
import { type Attribute, AttributeData } from '../../core/attr/AttributeData';
import { ofSteps, sum, times } from '../../shared/growth/attributeSums';
import type { SoulStoneRow, SoulTables, SoulTalentRow } from './tables';

/** How souls grow. Client and server follow the same rules. */

type List = readonly Attribute[];
type Tables = Partial<SoulTables>;
export type Levels = Readonly<Record<number, number>>;

export interface SoulGrowth {
  readonly id: number;
  /** A level, and the steps taken within it. */
  lv: number;
  exp: number;
  castLv: number;
  starLv: number;
  starExp: number;
  /** By talent, and by stone from 1 on. */
  readonly talents: Levels;
  readonly stones: Levels;
}

// Talents

export const pointsLeft = (tables: Tables, { lv, talents }: SoulGrowth): number => {
  const spent = Object.values(talents).reduce((points, level) => points + level, 0);
  return Math.max(0, (tables.jianghunLvproConfig?.[lv]?.awaketalent ?? 0) - spent);
};

/** One of the talents before it is enough. */
export const isTalentOpen = ({ pretalent }: SoulTalentRow, talents: Levels): boolean =>
  !pretalent || pretalent.some(({ id, value }) => (talents[id] ?? 0) >= value);

// Stones

export const stonesOf = (tables: Tables, soul: number): readonly SoulStoneRow[] =>
  tables.jianghunFushiConfig?.[tables.jianghunListConfig?.[soul]?.quality ?? 0] ?? [];

/** How far they can rise at a star. */
export const stoneLimit = (tables: Tables, star: number): number => tables.jianghunBaseConfig?.fushiLimit[star] ?? 0;

/** The level that all stones have reached. */
export function suitLevel(tables: Tables, { id, stones }: SoulGrowth): number {
  const levels = stonesOf(tables, id).map((row, index) => stones[row.id ?? index + 1] ?? 0);
  return levels.length ? Math.min(...levels) : 0;
}

export function suitOf(tables: Tables, soul: SoulGrowth): List {
  const level = suitLevel(tables, soul);
  const rows = rowsOf(tables.fushiAttrConfig);
  const next = rows.findIndex((row) => row.level > level);
  return rows[(next < 0 ? rows.length : next) - 1]?.attrpower ?? [];
}

// Everything

function strengthOfSoul(tables: Tables, soul: SoulGrowth): { baseAttrs: List; rateAttrs: List } {
  const { id, lv, exp, castLv, starLv, starExp, stones } = soul;
  const rows = stonesOf(tables, id);
  const ofStones = (kind: 'attrpower1' | 'attrpower2') =>
    rows.flatMap((row, index) => times(row[kind], stones[index + 1] ?? 0));
  return {
    baseAttrs: sum(
      tables.jianghunListConfig?.[id]?.atter,
      ofSteps(tables.jianghunLvproConfig?.[lv], exp),
      ofSteps(tables.jianghunStarConfig?.[id]?.[starLv], starExp),
      tables.jianghunZhuhunConfig?.[castLv]?.atter,
      ofStones('attrpower1'),
      suitOf(tables, soul),
    ),
    rateAttrs: sum(ofStones('attrpower2')),
  };
}

/** All that a soul gives, raised by what its stones add. */
export const attributesOfSoul = (tables: Tables, soul: SoulGrowth): List =>
  AttributeData.GetTotalAttr({ ...strengthOfSoul(tables, soul), rate: 10_000 });
