/*
 * Computes the tables for the gems of generals: levels, layers, carvings, textures and stars. Some
 * go by quality, others by gem id, through byQuality and byGem. Rows follow one pattern: cost is
 * what the next step takes, decompose what comes back for the steps done. The first row thus has
 * no return and the last no cost, and the keys are left out rather than set to zero.
 */
import { item } from '../entries';
import { generalGems } from '../items/generalGems';
import type { Sample } from '../types';

const [Life, Attack, Defence] = [1, 2, 3];
const [dust, marrow, knife, runes] = [1002001, 1002002, 1002003, 1002004];

/**
 * Includes both ends: upTo(9) yields ten numbers, 0 to 9.
 */
const upTo = (highest: number) => Array.from({ length: highest + 1 }, (_, level) => level);
/**
 * Rounds here, so that callers may pass fractions.
 */
const attributes = (life: number, attack: number, defence: number) => [
  { type: Life, value: Math.round(life) },
  { type: Attack, value: Math.round(attack) },
  { type: Defence, value: Math.round(defence) },
];

/** Levels with what the next one costs. Decomposing a gem returns all that was spent. */
function steps<Row extends object>(material: number, costs: readonly number[], row: (level: number) => Row) {
  // The running sum relies on map visiting the levels in rising order.
  let spent = 0;
  return Object.fromEntries(
    upTo(costs.length).map((level) => {
      // Levels go one past the end of costs, so the last one finds undefined and gets no cost.
      // With costs of 2 and 3, level 1 shows cost 3 and decompose 2, level 2 only decompose 5.
      const [cost, decompose] = [costs[level], spent];
      // Added after decompose was read; the other way round, a level would return the price of the
      // next one too.
      spent += cost ?? 0;
      return [
        level,
        {
          ...row(level),
          ...(cost && { cost: [item(material, cost)] }),
          ...(decompose && { decompose: [item(material, decompose)] }),
        },
      ];
    }),
  );
}

/**
 * Rounded up, so a price above zero never falls to nothing.
 */
const costs = (count: number, cost: (level: number) => number) =>
  Array.from({ length: count }, (_, level) => Math.ceil(cost(level)));

const qualities = [1, 2, 3, 4, 5];
const byQuality = <Row>(row: (quality: number) => Row) => Object.fromEntries(qualities.map((one) => [one, row(one)]));
const byGem = <Row>(row: (gem: (typeof generalGems)[number]) => Row) =>
  Object.fromEntries(generalGems.map((gem) => [gem.id, row(gem)]));

const starredFrom = 4;
/**
 * Quality 4 allows 3 stars, quality 5 allows 6, anything lower none. baoshiStarProConfig uses the
 * same limit for its rows.
 */
const stars = (quality: number) => (quality < starredFrom ? 0 : 3 * (quality - 3));

export const baoshiBaseConfig: Sample<'baoshiBaseConfig'> = {
  openId: 2141,
  NeedStars: [0, 4, 5, 6, 8, 10],
  NeedQuality: starredFrom,
};

export const baoshiListConfig: Sample<'baoshiListConfig'> = byGem(({ type, quality, attribute, value }) => ({
  type,
  quality,
  maxstar: stars(quality),
  atter1: [{ type: attribute, value }],
  decompose: [item(dust, 3 * 2 ** quality)],
}));

/**
 * Higher qualities have more levels: 20 for quality 1, 60 for quality 5. Attributes count from
 * level + 1, so a gem at level 0 already gives something.
 */
export const baoshiLevelUpConfig: Sample<'baoshiLevelUpConfig'> = byQuality((quality) =>
  steps(
    dust,
    costs(10 + 10 * quality, (level) => quality * (1 + level / 3)),
    (level) => ({ atter: attributes(30 * quality * (level + 1), 2 * quality * (level + 1), quality * (level + 1)) }),
  ),
);

/** So many advances make a layer. */
const advances = (layer: number) => 5 + layer;
/**
 * The highest layer. As layer 0 has a row too, a gem has ten rows.
 */
const layers = 9;

export const baoshiProConfig: Sample<'baoshiProConfig'> = byGem(({ quality, attribute, value }) => {
  // Starts afresh for each gem, as it lives inside the callback.
  let spent = 0;
  return Object.fromEntries(
    upTo(layers).map((layer) => {
      // The price of one advance, not of the whole layer.
      const cost = quality + layer;
      const decompose = spent && { decompose: [item(marrow, spent)] };
      // A layer takes several advances, so the sum grows by their product. At quality 2, layer 0
      // costs 2 five times, and layer 1 returns 10; layer 1 costs 3 six times, and layer 2 returns
      // 28.
      spent += cost * advances(layer);
      return [
        layer,
        {
          exp: 10,
          proexp: 10 * advances(layer),
          attrpower1: attributes(12 * quality, quality, 0),
          attrpower2: attributes(150 * quality * layer, 10 * quality * layer, 6 * quality * layer),
          attrpower3: layer ? [{ type: attribute, value: Math.round((value * layer) / 5) }] : [],
          ...(layer < layers && { cost: [item(marrow, cost)] }),
          ...decompose,
        },
      ];
    }),
  );
});

/** Each level is carved full before the next begins. */
const carvings = 10;
/**
 * Keyed by attribute type, unlike the lists that attributes makes. Level 0 is not empty: quality 2
 * has 400 life, 24 attack and 16 defence there.
 */
const carvedFull = (quality: number, level: number) => ({
  [Life]: 200 * quality * (level + 1),
  [Attack]: 12 * quality * (level + 1),
  [Defence]: 8 * quality * (level + 1),
});

/**
 * The return counts ten payments for each level done: at quality 3, a payment is 3 knives, and
 * level 2 returns 60.
 */
export const baoshiDiaoZhuoConfig: Sample<'baoshiDiaoZhuoConfig'> = byQuality((quality) =>
  Object.fromEntries(
    upTo(carvings).map((level) => [
      level,
      {
        attr: carvedFull(quality, level),
        // All that can be carved is shown from the start.
        showattr: attributes(0, 0, 0),
        attrpower: 5 * level,
        ...(level < carvings && { cost: [item(knife, quality)] }),
        ...(level && { decompose: [item(knife, 10 * quality * level)] }),
      },
    ]),
  ),
);

/**
 * The number of payments. Together with the empty texture 0 this makes 26 rows.
 */
const textures = 25;

/**
 * Prices go up by half a rune per texture and are rounded up: quality 1 pays 1, 2, 2, 3 for the
 * first four.
 */
export const baoshiShenWenConfig: Sample<'baoshiShenWenConfig'> = byGem(({ quality, attribute }) =>
  steps(
    runes,
    costs(textures, (texture) => quality + texture / 2),
    (texture) => ({
      atter: attributes(60 * quality * texture, 4 * quality * texture, 3 * quality * texture),
      attrpower: [{ type: attribute, value: 400 * texture }],
    }),
  ),
);

/** A star uses up another gem of the same kind. */
export const baoshiStarProConfig: Sample<'baoshiStarProConfig'> = byGem(({ quality }) =>
  quality < starredFrom
    ? {}
    : Object.fromEntries(
        upTo(stars(quality)).map((star) => [
          star,
          {
            attr: attributes(250 * quality * (star + 1), 16 * quality * (star + 1), 10 * quality * (star + 1)),
            ...(star && { decompose: [item(dust, 3 * 2 ** quality * star)] }),
          },
        ]),
      ),
);
