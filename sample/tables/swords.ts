/*
 * Builds the sword tables from one list, so that prices, attributes and texts follow from a
 * sword's id and quality. `bySword` keys rows by sword id and `rise` keys them by level, counting
 * from 0. A sword with tasks is earned by them, in a chain; another is bought with its manuals.
 * The list and the task table meet through `taskOf`, which must give both the same number for a
 * task.
 */
import type { Cost } from '../../src/core/checks/Checker';
import { coins, ingots, item } from '../entries';
import { attributesOf, describeGifts } from '../gifts';
import { goals, type HolySword, manualOf, swordSand, swordSoul, swords, taskOf } from '../swords';
import type { Sample } from '../types';

const [Life, Attack, Defence] = [1, 2, 3];
/** The function that opens the swords. */
const unlock = 2099;

/**
 * Life is ten times the value and defence half of it, rounded: 5 gives life 50, attack 5 and
 * defence 3.
 */
const strength = (value: number) => [
  { type: Life, value: 10 * value },
  { type: Attack, value },
  { type: Defence, value: Math.round(value / 2) },
];

/** A row for each level; the last one has no cost. */
const rise = <Row extends object>(highest: number, row: (level: number) => Row, cost: (level: number) => Cost[]) =>
  Object.fromEntries(
    Array.from({ length: highest + 1 }, (_, level) => [
      level,
      { ...row(level), ...(level < highest && { cost: cost(level) }) },
    ]),
  );
const bySword = <Row>(row: (sword: HolySword) => Row) =>
  Object.fromEntries(swords.map((sword) => [sword.id, row(sword)]));

/** Deeds lead from one sword to the next. */
const earned = swords.filter(({ tasks }) => tasks);
/**
 * The first earned sword has nobody before it: index -1 finds nothing, so its condition is 0.
 */
const before = (sword: HolySword): number => earned[earned.indexOf(sword) - 1]?.id ?? 0;

export const dunshuListConfig: Sample<'dunshuListConfig'> = bySword((sword) => ({
  id: sword.id,
  sortid: sword.id,
  name: sword.name,
  quality: sword.quality,
  pic: `eff_ui_shenjian_${sword.form}`,
  atter: [...strength(30 * sword.quality), ...attributesOf(sword.skill.gifts, sword.quality)],
  ...(sword.tasks
    ? { type: 1, actCond: before(sword), actreward: sword.tasks.map((_, place) => taskOf(sword, place)) }
    : { type: 2, actreward: [item(manualOf(sword), 10 * sword.quality)] }),
}));

export const dunshuTaskConfig: Sample<'dunshuTaskConfig'> = Object.fromEntries(
  swords.flatMap((sword) =>
    (sword.tasks ?? []).map(([type, value], place) => {
      const [text, gainWay] = goals[type]!;
      // The first task pays ingots and later ones sword souls: at quality 3 that is 60 ingots,
      // then 15 souls.
      const reward = place ? item(swordSoul, 5 * sword.quality) : ingots(20 * sword.quality);
      const row = { des: text.replace('%d', String(value)), condition: { type, value }, reward: [reward], gainWay };
      return [taskOf(sword, place), row];
    }),
  ),
);

/** The same for all swords. */
export const dunshuLvproConfig: Sample<'dunshuLvproConfig'> = rise(
  60,
  (level) => ({ upnum: 5, exp: 10, proexp: 50, attrpower1: strength(2), attrpower2: strength(10 * level) }),
  (level) => [coins(1000 * (level + 1)), item(swordSoul, 1 + Math.floor(level / 5))],
);

const grades = 6;
/**
 * Nested by sword id, then by grade 0 to 6. The skill text counts one grade ahead of `attrpower2`,
 * because grade 0 already has the gifts that the sword's own row grants.
 */
export const dunshuProConfig: Sample<'dunshuProConfig'> = bySword((sword) =>
  rise(
    grades,
    (grade) => ({
      upnum: 4,
      exp: 25,
      proexp: 100,
      attrpower1: strength(4 * sword.quality),
      attrpower2: [...strength(20 * sword.quality * grade), ...attributesOf(sword.skill.gifts, sword.quality * grade)],
      skillDesc: `|C:0xF5D061&T:${sword.skill.name}|：${sword.skill.deed}，${describeGifts(sword.skill.gifts, (grade + 1) * sword.quality)}`,
    }),
    (grade) => [item(manualOf(sword), 1 + grade)],
  ),
);

/** Five steps and a breakthrough make a tier. */
const [tiers, stepsOfTier] = [5, 6];
/**
 * Levels run from 0 to 30, and `dnengjie` starts again at 0 on every sixth. Level 10 has a
 * strength of 8 * 10 * 1.2 = 96.
 */
export const dunshuZhulingConfig: Sample<'dunshuZhulingConfig'> = rise(
  tiers * stepsOfTier,
  (level) => ({
    dnengjie: level % stepsOfTier,
    atter1: 2 * level,
    atter: level ? strength(Math.round(8 * level * (1 + level / 50))) : [],
  }),
  (level) => [item(swordSand, 2 + Math.floor(level / 3))],
);

export const dunshuBaseConfig: Sample<'dunshuBaseConfig'> = { iconShow: unlock };
