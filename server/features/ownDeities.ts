import * as tables from '../../sample/tables/deity';
import type { Attribute } from '../../src/core/attr/AttributeData';
import type { Sproto } from '../../src/net/schema';
import { slice } from '../game/Player';
import type { Actor } from '../game/World';

const { DeityActConfig, DeityBHunConfig, DeitySpiritConfig, DeitySuitproConfig } = tables;

/** How far the deity equipment of a slot has grown; it stays when another piece is worn there. */
export interface DeityGrowth {
  /** Stage of infusion, and infusions within it. */
  stage: number;
  infusions: number;
  /** The soldier's soul likewise. */
  soul: number;
  soulSteps: number;
  suit: number;
  refined: Attribute[];
  /** What the last refining would change. */
  pending: Attribute[];
}

export const deities = slice('deities', () =>
  Array.from(
    { length: 10 },
    (): DeityGrowth => ({ stage: 0, infusions: 0, soul: 0, soulSteps: 0, suit: 0, refined: [], pending: [] }),
  ),
);

/** A slot as clients are told of it; `pieces` lists the worn items by slot, 0 for none. */
export function deityRecord(growth: DeityGrowth, piece: number): Sproto['equip_data_red'] {
  return {
    item: { id: piece },
    injectstage: growth.stage,
    injectcount: growth.infusions,
    suitlevel: growth.suit,
    refineAttr: growth.refined,
    refineStoreAttr: growth.pending,
    binghunlevel: growth.soul,
    binghuncount: growth.soulSteps,
  };
}

const times = (list: readonly Attribute[] = [], factor = 0): Attribute[] =>
  list.map(({ type, value }) => ({ type, value: value * factor }));

/** What has grown on the worn pieces, beside what they are themselves. */
export function attributesOfDeities(actor: Actor, pieces: readonly number[]): Attribute[] {
  const worn = deities({ actor }).flatMap((growth, slot) => (pieces[slot] ? { growth, slot } : []));
  const ofSlots = worn.flatMap(({ growth, slot }) => {
    const spirit = DeitySpiritConfig[slot]?.[growth.stage];
    const soul = DeityBHunConfig[slot]?.[growth.soul];
    return [
      ...(spirit?.attrpower ?? []),
      ...times(spirit?.attrpower1, growth.infusions),
      ...(soul?.attrpower ?? []),
      ...times(soul?.attrpower1, growth.soulSteps),
      ...growth.refined,
    ];
  });
  const ofSuits = Object.entries(DeitySuitproConfig).flatMap(([count, levels]) => {
    const isReached = (level: number) => worn.filter(({ growth }) => growth.suit >= level).length >= Number(count);
    return levels?.findLast(({ level }) => isReached(level))?.property ?? [];
  });
  const ofNumber = Object.values(DeityActConfig).flatMap((row) =>
    row && worn.length >= row.level ? row.attrpower : [],
  );
  return [...ofSlots, ...ofSuits, ...ofNumber];
}
