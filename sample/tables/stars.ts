/*
 * Derives the tables for stars and their souls from the lists of both. A star's quality sets how
 * many levels it has, what they cost and how many stars of its own it can take. Rows run from 0 to
 * the highest level, and the highest one has no price. What a star returns is a running sum, so
 * those rows must be made in rising order.
 */
import { coins, ingots, item } from '../entries';
import { generalStars, starSouls } from '../items/stars';
import { starSouls as soulKinds } from '../starSouls';
import type { Sample } from '../types';

const [dust, token, soulStone] = [1001057, 1001058, 1001059];

const upTo = (highest: number) => Array.from({ length: highest + 1 }, (_, level) => level);
const table = <Row>(highest: number, row: (level: number) => Row) =>
  Object.fromEntries(upTo(highest).map((level) => [level, row(level)]));
const byStar = <Row>(row: (star: (typeof generalStars)[number]) => Row) =>
  Object.fromEntries(generalStars.map((star) => [star.id, row(star)]));

/**
 * The prices come in different shapes: cost1 is a list of lists, moneycost and itemcost are lists,
 * and the three resets are bare entries.
 */
export const NewStarBaseConfig: Sample<'NewStarBaseConfig'> = {
  NeedStars: [1, 3, 4, 5, 7, 9],
  Bag: 100,
  Fenjie: 2,
  cost1: [3000, 5000, 8000, 12_000, 18_000].map((count) => [coins(count)]),
  moneycost: [ingots(200)],
  itemcost: [item(token, 1)],
  starsoulopen: starSouls,
  reset: ingots(100),
  starsoulreborn: ingots(50),
  starsoulreset: ingots(20),
};

/**
 * Quality 1 ends at level 10 and quality 5 at level 30. Attributes and prices both use this, which
 * keeps their rows in step.
 */
const levels = (quality: number) => 5 + 5 * quality;

/** Attributes behind this one are shares: they rise by whole percents. */
const Defence = 3;
/**
 * A plain attribute gains a quarter of its base value a level: 40 becomes 140 at level 10. A share
 * gains 100 a level, which stands for one percent.
 */
const atLevel = ({ attribute, value }: (typeof generalStars)[number], level: number): number =>
  attribute > Defence ? value + 100 * level : Math.round(value * (1 + level / 4));

export const NewStarAttrsConfig: Sample<'NewStarAttrsConfig'> = byStar((star) =>
  table(levels(star.quality), (level) => ({
    item: star.id,
    sort: star.type,
    type: star.quality,
    attars: [{ type: star.attribute, value: atLevel(star, level) }],
  })),
);

/**
 * The price goes up every five levels: quality 3 at level 12 costs 3 * 3 = 9 dust.
 */
const levelCost = (quality: number, level: number) => quality * (1 + Math.floor(level / 5));

/** Whoever decomposes a star gets back what its levels have cost. */
export const NewStarLvupConfig: Sample<'NewStarLvupConfig'> = Object.fromEntries(
  [1, 2, 3, 4, 5].map((quality) => {
    // Even an unraised star gives something: 2 dust at quality 1 and 32 at quality 5. The sum
    // starts afresh for each quality.
    let returns = 2 ** quality;
    return [
      quality,
      table(levels(quality), (level) => {
        const cost = levelCost(quality, level);
        // Must be built before the cost is added, because the step from this level isn't paid yet.
        // At quality 1 the returns are 2 at level 0, 3 at level 1, 7 at level 5 and 9 at level 6.
        const row = { decompose1: [item(dust, returns)] };
        returns += cost;
        return level < levels(quality) ? { ...row, promotestar: [item(dust, cost)] } : row;
      }),
    ];
  }),
);

/** The better a star, the more stars it can have of its own. */
export const NewStarStrengthenConfig: Sample<'NewStarStrengthenConfig'> = byStar(({ id, quality, attribute, value }) =>
  table(quality, (star) => ({
    attrs: star ? [{ type: attribute, value: value * star }] : [],
    ...(star < quality && { cost: [item(id, 1 + Math.floor(star / 2))] }),
  })),
);

// Souls of stars

const growth = 20;
/**
 * Here cost is one entry, not a list: 2 stones at level 0, 21 at level 19 and none at level 20.
 */
export const NewStarLvGrowConfig: Sample<'NewStarLvGrowConfig'> = table(growth, (level) => ({
  attr: 150 * level,
  ...(level < growth && { cost: item(soulStone, 2 + level) }),
}));

const resonance = 10;
/**
 * The cost is a bare number, from 1 at level 0 to 4 at level 9.
 */
export const NewStarResonanceGrowConfig: Sample<'NewStarResonanceGrowConfig'> = table(resonance, (level) => ({
  attr: 200 * level,
  ...(level < resonance && { cost: 1 + Math.floor(level / 3) }),
}));

/**
 * The position is the star: star 4 needs 3, and star 5, the last, needs 0.
 */
export const NewStarNumGrowConfig: Sample<'NewStarNumGrowConfig'> = Object.fromEntries(
  [1, 1, 2, 2, 3, 0].map((numneed, star) => [star, { numneed }]),
);

/**
 * Each soul has a single row, under the key 0.
 */
export const NewStarSoulConfig: Sample<'NewStarSoulConfig'> = Object.fromEntries(
  soulKinds.map(({ id, icon, name, text1, text2 }) => [id, { 0: { icon, name, text1, text2 } }]),
);
