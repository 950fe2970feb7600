/*
 * Derives the tables of treasures from qualities, tiers and skills. A strength becomes attributes
 * through `attributes`, which scales every entry of `worth`, so steps, tier ranges and presets
 * share one set of proportions.
 */
import type { RewardEntry } from '../../src/core/helpers/Util';
import { coins, item } from '../entries';
import { campSkills, presets, qualities, strengthIn, strengthOfStep, tiers, treasureSkills, worth } from '../treasures';
import type { Sample } from '../types';

const [mirror, stone, fineStone, sand] = [1002031, 1002032, 1002033, 1002034];

/** A step without any cost would not be allowed. */
const free: RewardEntry = coins(0);

/**
 * Keys are the qualities themselves, not places in the list.
 */
const byQuality = <Row>(row: (quality: number) => Row) => Object.fromEntries(qualities.map((one) => [one, row(one)]));
const attributes = (strength: number) => worth.map(([type, value]) => ({ type, value: Math.round(strength * value) }));
const gains = Object.fromEntries(attributes(strengthOfStep).map(({ type, value }) => [type, value]));

/**
 * Appraisal is free below quality 4; then it costs 1 mirror at 4 and 2 at 5.
 */
export const baowuBaseConfig: Sample<'baowuBaseConfig'> = {
  openId: 2103,
  appraisalLimit: 1,
  appraisalCost: byQuality((quality) => [quality < 4 ? free : item(mirror, quality - 3)]),
  promotionCost: [5, 10, 20, 40].map((count) => [item(sand, count)]),
  promotionAtter1: gains,
  promotionAtter2: gains,
  promotionAtter3: gains,
  promotionAtter4: gains,
  skillNumber: [0, 1, 1, 2, 3],
  recastCost1: [item(stone, 3)],
  recastCost2: [item(fineStone, 3)],
  needRecastValue: 10,
};

export const baowuAtterConfig: Sample<'baowuAtterConfig'> = byQuality((quality) =>
  Object.fromEntries(
    tiers.map((tier) => {
      const [lowest, highest] = strengthIn(quality, tier).map(attributes);
      // Both lists come from `worth` in the same order, so equal places hold the same attribute.
      const atter1 = lowest!.map(({ type, value }, at) => ({ type, value: [value, highest![at]!.value] as const }));
      return [tier, { id: tier, atter1 }];
    }),
  ),
);

/**
 * Keys follow the order of the list, so a skill put in the middle renumbers those after it.
 */
export const baowuSkillConfig: Sample<'baowuSkillConfig'> = Object.fromEntries(
  treasureSkills.map(({ id, level, isGood }, index) => [
    index + 1,
    { id: index + 1, level, skill: id, tuijian: Number(isGood) },
  ]),
);

/**
 * Qualities without camp skills are dropped first, because the key is read from the first skill of
 * each group.
 */
export const baowuZYSkillConfig: Sample<'baowuZYSkillConfig'> = Object.fromEntries(
  qualities
    .map((quality) => campSkills.filter((skill) => skill.quality === quality))
    .filter((skills) => skills.length)
    .map((skills) => [skills[0]!.quality, skills.map(({ id, camp }) => ({ probability1: camp, skill: id }))]),
);

/**
 * Presets take two neighbouring skills of level 2: preset 1 the first and second, preset 2 the
 * second and third.
 */
export const baowuDingConfig: Sample<'baowuDingConfig'> = Object.fromEntries(
  presets.map(({ id, quality, camp }) => [
    id,
    {
      atter: attributes(strengthIn(quality, 4)[1]).slice(0, 3),
      baowuskillid: treasureSkills
        .filter(({ level }) => level === 2)
        .slice(id - 1, id + 1)
        .map((skill) => skill.id),
      baowuzyskillid: camp,
    },
  ]),
);
