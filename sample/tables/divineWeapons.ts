/*
 * Builds the tables for raising divine weapons by practice, growth, strengthening, stars and
 * forging. Nearly all are keyed by weapon quality first and by level second, through byQuality and
 * table. Levels start at 0, and costs are left out at the highest one. Where a table holds both
 * the gain of a step and the total of a level, both come from the same constants, so change the
 * constants and not one of the figures.
 */
import {
  elementPearl,
  forgeFires,
  insight,
  ironSand,
  skillOfWeapon,
  starIron,
  stars,
  weaponSkills,
} from '../divineWeapons';
import { coins, item } from '../entries';
import type { Sample } from '../types';

const [Life, Attack, Defence, Fatal, Guard] = [1, 2, 3, 14, 15];
/** Aptitudes have names of their own, and stand for what they raise. */
export const [Edge, Toughness, Vigour] = [31, 32, 33];

const upTo = (highest: number) => Array.from({ length: highest + 1 }, (_, level) => level);
/**
 * Makes highest + 1 rows, since level 0 counts too.
 */
const table = <Row>(highest: number, row: (level: number) => Row) =>
  Object.fromEntries(upTo(highest).map((level) => [level, row(level)]));
/**
 * The qualities are those found in weaponSkills; one without an entry there gets no row in any of
 * these tables.
 */
const byQuality = <Row>(row: (quality: number) => Row) =>
  Object.fromEntries(weaponSkills.map(({ quality }) => [quality, row(quality)]));
/**
 * One number stands for three attributes: strength(25) is 250 Life, 25 Attack and 13 Defence, as
 * halves are rounded.
 */
const strength = (value: number) => [
  { type: Life, value: 10 * value },
  { type: Attack, value },
  { type: Defence, value: Math.round(value / 2) },
];

export const generalWeaponBaseConfig: Sample<'generalWeaponBaseConfig'> = {
  openId: 2135,
  growOpen: 3,
  growMin: [{ type: Edge }, { type: Toughness }, { type: Vigour }],
};

// Practice: so many steps lead to the next level, which keeps what they gave.

const practised = 20;
/**
 * Ten steps of 10 exp fill the 100 of proexp.
 */
const stepsOfPractice = 10;

/**
 * The first attributes are for a step, the second for all finished levels. At quality 4 a step
 * gives strength(8), and level 3 holds 8 * 10 * 3 = 240.
 */
export const generalWeaponListConfig: Sample<'generalWeaponListConfig'> = byQuality((quality) =>
  table(practised, (level) => ({
    ...(level < practised && { cost: [item(ironSand, 1 + Math.floor(level / 4))] }),
    exp: 10,
    proexp: 10 * stepsOfPractice,
    attrpower1: strength(2 * quality),
    attrpower2: strength(2 * quality * stepsOfPractice * level),
  })),
);

/**
 * Only level 0 carries byattrs; the limits rise by 20 a level, from 100 to 500.
 */
export const weaponGrowConfig: Sample<'weaponGrowConfig'> = byQuality(() =>
  table(practised, (level) => ({
    growMax: { [Edge]: 100 + 20 * level, [Toughness]: 100 + 20 * level, [Vigour]: 100 + 20 * level },
    ...(!level && { byattrs: [Edge, Toughness, Vigour].map((type) => ({ type, value: 4 })) }),
  })),
);

/**
 * Works for qualities above 3 only: quality 4 costs one, and quality 3 would cost nothing.
 */
export const growValueConfig: Sample<'growValueConfig'> = byQuality((quality) => ({
  cost: [item(insight, quality - 3)],
}));

// Strengthening: each element is good for something else.

const strengthened = 40;
const gifts = [
  [Attack, 8],
  [Defence, 8],
  [Fatal, 10],
  [Life, 80],
  [Guard, 10],
] as const;

export const weaponProCostConfig: Sample<'weaponProCostConfig'> = byQuality(() =>
  table(strengthened, (level) => ({
    needxilian: Math.floor(level / 2),
    ...(level < strengthened && { cost: [coins(2000 * (level + 1)), item(elementPearl, 1 + Math.floor(level / 5))] }),
  })),
);

/**
 * Each quality holds a list in the order of gifts, so reordering those moves the tables. At
 * quality 5, level 10, Attack is 1.25 * 8 * 10 = 100.
 */
export const weaponProConfig: Sample<'weaponProConfig'> = byQuality((quality) =>
  gifts.map(([type, value]) =>
    table(strengthened, (level) => ({ attr: [{ type, value: Math.round((quality / 4) * value * level) }] })),
  ),
);

// Stars: a breakthrough follows the last step, and is free.

export const stepsOfStar = 8;

/**
 * Level 0 holds what earlier stars gave: at quality 5 and star 2 that is strength(400), or 16
 * steps of strength(25). The last level has no cost and no step gain.
 */
export const weaponStarConfig: Sample<'weaponStarConfig'> = byQuality((quality) =>
  table(stars, (star) =>
    table(stepsOfStar, (level) => ({
      star,
      level,
      skill: skillOfWeapon(quality, star),
      ...(!level && { starAttr: strength(5 * quality * stepsOfStar * star) }),
      ...(level < stepsOfStar && { cost: [item(starIron, 1 + star)], attr1: strength(5 * quality) }),
    })),
  ),
);

// Forging: a level is complete when it was fed enough of each grade.

const forged = 10;
const enough = 100;
/**
 * The exp is picked by position, so there are values for three fires; a fourth would need its own.
 */
const grades = forgeFires.map((id, index) => ({ id, type: index + 1, exp: [10, 20, 50][index]! }));

/**
 * At quality 4, a fire of 20 exp gives strength(8). Five of them reach the 100 needed and add up
 * to strength(40), which is attr2 at level 1.
 */
export const weaponShenduanConfig: Sample<'weaponShenduanConfig'> = byQuality((quality) =>
  table(forged, (level) =>
    grades.map(({ id, type, exp }) => ({
      type,
      exp,
      proexp: enough,
      ...(level < forged && { cost: [item(id, 1 + Math.floor(level / 5))] }),
      attr1: strength((quality * exp) / 10),
      attr2: strength(((quality * enough) / 10) * level),
    })),
  ),
);
