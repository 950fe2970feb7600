/*
 * Computes the tables for souls: their levels, stars, casting, talents and stones. Small helpers
 * do the shared work: table makes rows from 0 to a highest level, bySoul and byTalent key rows by
 * id, and attributes turns one strength into life, attack and defence. Where a step has a price,
 * the highest row leaves it out, as nothing follows it.
 */
import { item } from '../entries';
import { type Soul, soulAvatar, soulSkill, souls, tokenOf, trees } from '../souls';
import type { Sample } from '../types';

const [Life, Attack, Defence] = [1, 2, 3];
const [jade, castStone, stoneDust, book] = [1002011, 1002012, 1002013, 1002014];

/**
 * Includes both ends: upTo(3) is 0, 1, 2, 3. With -1 it is empty, which the stones rely on for a
 * quality without any.
 */
const upTo = (highest: number) => Array.from({ length: highest + 1 }, (_, level) => level);
/**
 * Row 0 is the state before the first step, so a highest level of 60 makes 61 rows.
 */
const table = <Row>(highest: number, row: (level: number) => Row) =>
  Object.fromEntries(upTo(highest).map((level) => [level, row(level)]));
const bySoul = <Row>(row: (soul: Soul) => Row) => Object.fromEntries(souls.map((soul) => [soul.id, row(soul)]));
/**
 * Life weighs 15 times and defence 0.6 times as much as attack: a strength of 60 gives 900, 60 and
 * 36. Each value is rounded by itself, so a strength of 1 has a defence of 1.
 */
const attributes = (strength: number) => [
  { type: Life, value: Math.round(15 * strength) },
  { type: Attack, value: Math.round(strength) },
  { type: Defence, value: Math.round(0.6 * strength) },
];

export const jianghunListConfig: Sample<'jianghunListConfig'> = bySoul((soul) => ({
  id: soul.id,
  name: soul.name,
  quality: soul.quality,
  icon: soul.figure,
  sortid: soul.id,
  actreward: [item(tokenOf(soul), 10)],
  atter: attributes(20 * soul.quality),
  actionid: soulAvatar(soul),
  scale: 1.15,
  Talent: soul.tree,
}));

const levels = 60;
/**
 * The price rises by one jade every six levels, from 1 at level 0 to 10 at level 59. While
 * attrpower1 is the same in all rows, attrpower2 grows with the level: at level 10 it is 1200, 80
 * and 48.
 */
export const jianghunLvproConfig: Sample<'jianghunLvproConfig'> = table(levels, (level) => ({
  ...(level < levels && { cost: [item(jade, 1 + Math.floor(level / 6))] }),
  exp: 10,
  proexp: 30 + 10 * Math.floor(level / 10),
  attrpower1: attributes(1),
  attrpower2: attributes(8 * level),
  awaketalent: level,
}));

const stars = 10;
const greatFrom = 5;
/**
 * Step costs run from 2 tokens at star 0 to 11 at star 9. From greatFrom on the row names the
 * great skill, whose id must exist among the skills. Quality 4 at star 5 has a strength of 280.
 */
export const jianghunStarConfig: Sample<'jianghunStarConfig'> = bySoul((soul) =>
  table(stars, (star) => ({
    id: soul.id,
    ...(star < stars && { cost: [item(tokenOf(soul), 2 + star)] }),
    exp: 10,
    proexp: 50,
    attrpower1: attributes(2 * soul.quality),
    attrpower2: attributes(14 * soul.quality * star),
    skill: soulSkill(soul, star >= greatFrom),
  })),
);

const casts = 50;
/**
 * One bonus for each ten casts, in the same order as the types in bonusesUpTo. A new one needs its
 * type and value there and ten more casts.
 */
const bonuses = ['生命提高3%', '攻击提高3%', '防御提高3%', '伤害加成提高2%', '伤害减免提高2%'];
export const jianghunZhuhunConfig: Sample<'jianghunZhuhunConfig'> = table(casts, (level) => {
  // Level 20 gives the second bonus. Level 0 also divides by ten but looks up index -1, finds
  // nothing and gets the general text.
  const bonus = level % 10 ? undefined : bonuses[level / 10 - 1];
  return {
    level,
    ...(level < casts && { cost: [item(castStone, 1 + Math.floor(level / 5))] }),
    atter: [...attributes(6 * level), ...bonusesUpTo(level)],
    desc: bonus ?? '全属性提高',
    ...(bonus && { desc1: bonus }),
  };
});

/**
 * Bonuses add up: level 25 has the first two. The first three are worth 300, which the texts call
 * 3%, and the others 200. As a function declaration it can be called by the table above while the
 * module loads.
 */
function bonusesUpTo(level: number) {
  const types = [8, 9, 10, 12, 13];
  return types.slice(0, Math.floor(level / 10)).map((type, index) => ({ type, value: index < 3 ? 300 : 200 }));
}

// Talents: each tree has nine, which stand in rows of one, two, three, two and one.

const treeNumbers = Object.keys(trees).map(Number);
/**
 * Has to match the length of ways, since both are indexed by place.
 */
const places = upTo(8);
/** By place: the places that lead there. */
const ways = [[], [0], [0], [1], [1, 2], [2], [3, 4], [4, 5], [6, 7]];
const last = ways.length - 1;
/**
 * Places count from 0 and ids from 1: tree 2 has the talents 201 to 209.
 */
const talentId = (tree: number, place: number): number => 100 * tree + place + 1;
const byTalent = <Row>(row: (tree: number, place: number) => Row) =>
  Object.fromEntries(
    treeNumbers.flatMap((tree) => places.map((place) => [talentId(tree, place), row(tree, place)] as const)),
  );
/**
 * The final talent takes the tree's third attribute; the others take the first at even places and
 * the second at odd ones.
 */
const attributeOf = (tree: number, place: number) => trees[tree]!.attributes[place === last ? 2 : place % 2]!;

export const jianghunTalentConfig: Sample<'jianghunTalentConfig'> = byTalent((tree, place) => {
  const [, name] = attributeOf(tree, place);
  // Place 4 of tree 1 asks for 102 and 103, each with a value of 2. The root has no way leading to
  // it, so its row gets no pretalent.
  const before = ways[place]!.map((way) => ({ id: talentId(tree, way), value: 2 }));
  return {
    id: talentId(tree, place),
    type: tree,
    name: trees[tree]!.talents[place],
    icon: trees[tree]!.talents[place],
    dicon: place === last ? 1 : 2 + (place % 2),
    dec: place === last ? `${name}提高d%` : `${name}提高d点`,
    ...(before.length && { pretalent: before }),
    prointtalent: place === last ? 3 : 1,
  };
});

/**
 * The final talent has 3 levels and counts its value twice, the others have 5. With a value of 10,
 * level 3 gives 60 or 30. Going from level 0 to the top takes 6 books for the final one and 15 for
 * another.
 */
export const jianghunTalenteffectConfig: Sample<'jianghunTalenteffectConfig'> = byTalent((tree, place) => {
  const [type, , value] = attributeOf(tree, place);
  const highest = place === last ? 3 : 5;
  return table(highest, (level) => ({
    attribute: [{ type, value: (place === last ? 2 : 1) * value * level }],
    ...(level < highest && { consume: [item(book, 1 + level)] }),
  }));
});

// Stones: the better the soul, the more of them.

const stonesOf = [0, 2, 2, 2, 4, 6, 6];
/**
 * Stones go round life, attack and defence, so a fourth one is life again. Quality 0 gets an empty
 * list. At quality 4 that fourth stone has 120 life in attrpower1, but attrpower2 is a flat 40
 * whatever the type.
 */
export const jianghunFushiConfig: Sample<'jianghunFushiConfig'> = Object.fromEntries(
  stonesOf.map((count, quality) => [
    quality,
    upTo(count - 1).map((index) => ({
      id: index + 1,
      cost: [item(stoneDust, quality)],
      attrpower1: [attributes(2 * quality)[index % 3]!],
      attrpower2: [{ type: [Life, Attack, Defence][index % 3]!, value: 10 * quality }],
    })),
  ]),
);

/**
 * The limit is indexed by star: 5 at star 0 and 55 at star 10.
 */
export const jianghunBaseConfig: Sample<'jianghunBaseConfig'> = {
  fushiLimit: upTo(stars).map((star) => 5 * (star + 1)),
  fushiPic: Object.fromEntries(stonesOf.map((_, quality) => [quality, `ui_jianghun_fushi${quality}`])),
};

/**
 * Strength grows with the square of the row: 40 at level 10, but 1000 at level 50.
 */
export const fushiAttrConfig: Sample<'fushiAttrConfig'> = Object.fromEntries(
  [1, 2, 3, 4, 5].map((row) => [row, { level: 10 * row, attrpower: attributes(40 * row * row) }]),
);
