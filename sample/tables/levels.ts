import type { Sample } from '../types';

const HIGHEST = 120;
const levels = Array.from({ length: HIGHEST }, (_, index) => index + 1);

/** What an hour on the idle field brings. A level takes half an hour at first, and more and more later on. */
export const ChapterRewardConfig: Sample<'ChapterRewardConfig'> = Object.fromEntries(
  levels.map((level) => [
    level,
    {
      level,
      expEff: 60 * Math.round(8 * level ** 1.1),
      goldEff: 60 * Math.round(60 * level ** 0.5),
      expEff1: 60 * Math.round(45 * level ** 0.5),
      dropID: Math.ceil(level / 10),
      times: 10,
      qingBao: 60 * Math.ceil(level / 20),
    },
  ]),
);

/** The experience that a level takes: the first twenty come within an hour, the last ones take weeks. */
export const ExpConfig: Sample<'ExpConfig'> = Object.fromEntries(
  levels.map((level) => [level, { exp: Math.round(100 * level ** 1.6 * (1 + (level / 20) ** 2.5)) }]),
);

export const RoleBaseConfig: Sample<'RoleBaseConfig'> = {
  automaxlevel: 60,
  changenamecost: { id: 2, count: 200 },
};

/** What a skill takes at each level, and how its damage grows; by quality. */
export const playerSkillsupdate: Sample<'playerSkillsupdate'> = {
  1: levels.map((level) => ({
    exp: { id: 1, count: Math.round(200 * level ** 1.5) },
    damage: Math.round(6 * level ** 1.2),
  })),
};

const Life = 1;
const Attack = 2;
const Defence = 3;

/** Places on the body where equipment is worn, with the attributes that it strengthens. */
const places = Array.from({ length: 10 }, (_, posId) => ({
  posId,
  kinds: posId % 2 ? [Life, Defence] : [Attack, Life],
}));

function growth(highest: number, step: number) {
  const rows = places.flatMap(({ posId, kinds }) =>
    Array.from({ length: highest }, (_, index) => ({
      posId,
      level: index + 1,
      attr: kinds.map((type) => ({ type, value: step * (index + 1) * (type === Life ? 10 : 1) })),
    })),
  );
  return Object.fromEntries(rows.map((row, index) => [index + 1, { index: index + 1, ...row }]));
}

export const EnhanceAttrConfig: Sample<'EnhanceAttrConfig'> = growth(100, 12);
export const RefineAttrConfig: Sample<'RefineAttrConfig'> = growth(30, 40);
