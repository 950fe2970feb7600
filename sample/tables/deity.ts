/*
 * Builds the tables for deity equipment: composing a piece, awakening it into the next set, and
 * raising spirit, soul and suit levels. Slots count from 0 to 9, while sets count from 1 in calls
 * to deityPieceOf. In the tables of levels, a row holds the price of leaving that level, so the
 * highest has a row without a cost.
 */
import { item } from '../entries';
import { attributesOf, deityPieceOf, deitySets } from '../equipment';
import type { Sample } from '../types';

const [fragment, refineStone, fineStone, jade, suitStone, soulStone] = [2107, 2108, 2109, 2110, 2111, 2112];
const [Life, Attack, Defence] = [1, 2, 3];
const slots = Array.from({ length: 10 }, (_, slot) => slot);
/**
 * Calls row once for each key; the numeric keys become strings in the object.
 */
const table = <Row>(keys: readonly number[], row: (key: number) => Row): Record<string, Row> =>
  Object.fromEntries(keys.map((key) => [key, row(key)]));
/**
 * Includes 0 and the highest level, so upTo(5) has six entries.
 */
const upTo = (highest: number) => Array.from({ length: highest + 1 }, (_, level) => level);

export const DeityBaseConfig: Sample<'DeityBaseConfig'> = {
  pcost: item(refineStone, 2),
  gcost: item(fineStone, 1),
  value: [0, 2, 4, 6],
  des: ['灵气初凝', '灵气渐盛', '灵气充盈', '即将突破'],
};

export const DeityComposeConfig: Sample<'DeityComposeConfig'> = table(slots, (slot) => ({
  id: deityPieceOf(1, slot),
  cost: [item(fragment, 80)],
}));

/** The last piece has a row, but no next one. */
export const DeityAwakeConfig: Sample<'DeityAwakeConfig'> = Object.fromEntries(
  deitySets.flatMap((_, index) =>
    slots.map((slot) => {
      // The index counts sets from 0, so index + 1 is this set and index + 2 the next. A piece of
      // the first set costs 120 fragments to awaken, one of the second 240.
      const next = index + 1 < deitySets.length ? deityPieceOf(index + 2, slot) : undefined;
      return [
        deityPieceOf(index + 1, slot),
        next ? { attrpower: next, cost: [item(fragment, 120 * (index + 1))] } : {},
      ];
    }),
  ),
);

const highestStage = 10;
/**
 * Spreading false adds nothing, which is how stage 10 goes without a cost. Stage 0 costs 1 jade,
 * stage 9 costs 5. Total attributes grow with the stage, while attrpower1 stays the same.
 */
export const DeitySpiritConfig: Sample<'DeitySpiritConfig'> = table(slots, (slot) =>
  table(upTo(highestStage), (stage) => ({
    exp: 10,
    proexp: 40 + 10 * stage,
    ...(stage < highestStage && { cost: [item(jade, 1 + Math.floor(stage / 2))] }),
    attrpower: attributesOf(slot, 12 * stage),
    attrpower1: attributesOf(slot, 2),
  })),
);

const souls = [
  ['破军', '攻击'],
  ['七杀', '暴击'],
  ['廉贞', '防御'],
  ['紫微', '生命'],
  ['天府', '格挡'],
  ['贪狼', '命中'],
  ['武曲', '破甲'],
  ['天相', '全属性'],
] as const;
export const DeityBHunConfig: Sample<'DeityBHunConfig'> = table(slots, (slot) =>
  table(upTo(souls.length), (level) => {
    // Level 1 is the first soul, so level 0 looks up index -1 and finds nothing. The empty list
    // keeps the destructuring from throwing, and the row then has no desc.
    const [name, gift] = souls[level - 1] ?? [];
    return {
      level,
      exp: 10,
      ...(level < souls.length && { proexp: 50 + 10 * level, cost: [item(soulStone, 1 + level)] }),
      attrpower: attributesOf(slot, 20 * level),
      attrpower1: attributesOf(slot, 3),
      ...(name && { desc: `|C:0xf5d061&T:${name}|：${gift}得兵魂之助` }),
    };
  }),
);

const highestSuit = 5;
/**
 * Level 0 costs 2 stones and level 4 costs 10; level 5 is the end and stays an empty row.
 */
export const DeitySuitcostConfig: Sample<'DeitySuitcostConfig'> = table(upTo(highestSuit), (level) =>
  level < highestSuit ? { cost: [item(suitStone, 2 * (level + 1))] } : {},
);

/**
 * Level 0 grants nothing and is cut off, so the first entry of each list is level 1. Four pieces
 * at level 3 give 240 Attack and 2400 Life.
 */
export const DeitySuitproConfig: Sample<'DeitySuitproConfig'> = table([2, 4, 6, 8, 10], (count) =>
  upTo(highestSuit)
    .slice(1)
    .map((level) => ({
      level,
      property: [
        { type: Attack, value: 20 * count * level },
        { type: Life, value: 200 * count * level },
      ],
    })),
);

export const DeityCXConfig: Sample<'DeityCXConfig'> = Object.fromEntries(
  deitySets.flatMap(({ strength }, index) =>
    slots.map((slot) => [deityPieceOf(index + 1, slot), { attrmax: attributesOf(slot, strength / 2) }]),
  ),
);

/**
 * The first needs level 0, the fifth level 80.
 */
export const DeityResonateConfig: Sample<'DeityResonateConfig'> = table([1, 2, 3, 4, 5], (index) => ({
  level: 20 * (index - 1),
}));

/**
 * The levels are picked by position, so another key here needs another level in the list below.
 */
export const DeityActConfig: Sample<'DeityActConfig'> = table([1, 2, 3], (index) => ({
  level: [3, 6, 10][index - 1]!,
  attrpower: [{ type: Defence, value: 100 * index }],
}));
