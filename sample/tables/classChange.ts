/*
 * Builds the tables of the professions: their stories, growth by level, the training tasks that
 * lead to them, and the tree of talents. Most are keyed by profession id through `byProfession`;
 * training is keyed by round. Ids of skills and talents come from `skillOf`, `talentOf` and
 * `talentSkillOf`, so the tables agree on them.
 */
import type { TalentRow } from '../../src/events/class_change/tables';
import { item } from '../entries';
import { attributesOf, describeGifts, type Gift } from '../gifts';
import {
  describeGoal,
  professions,
  type SampleProfession,
  skillOf,
  skillRises,
  talentOf,
  talentSkillOf,
  topLevel,
  trainingPill,
  trainings,
} from '../professions';
import type { Sample } from '../types';

const [Life, Attack, Defence] = [1, 2, 3];
const recruiting = 1001001;
/** The function of professions. */
const unlock = 2137;

/**
 * Counts from 1. The table of experience leaves out `exp` for the last level, as no level follows
 * it.
 */
const levels = Array.from({ length: topLevel }, (_, index) => index + 1);
const byProfession = <Row>(row: (profession: SampleProfession) => Row) =>
  Object.fromEntries(professions.map((profession) => [profession.id, row(profession)]));

export const zzBaseConfig: Sample<'zzBaseConfig'> = {
  rukou: 'ui_js_icon_zz',
  open: unlock,
  yanxiu: [item(trainingPill)],
  awakenCondition: [
    { day: 1, level: 0 },
    { day: 3, level: 10 },
    { day: 7, level: 20 },
  ],
  expIcon: 'scroll-unfurled_3',
  buyNumber: [2, 3, 4, 5, 6, 8, 10],
  expCost: [50, 50, 100, 100, 200, 200, 300],
};

/**
 * Shows each skill at its first level. The pictures go by the profession's id, except `pic`, which
 * goes by its teacher.
 */
export const zzBiographyConfig: Sample<'zzBiographyConfig'> = byProfession((profession) => {
  const { id, text, stars, teacher } = profession;
  return {
    id,
    namepic: `ui_zz_mz_${id}`,
    namepic1: `ui_zz_jyc_${id}`,
    namepic2: `ui_zz_xz_${id}`,
    icon: `ui_zz_hz_${id}`,
    speciality: text,
    star: stars,
    skill: profession.skills.map((_, skill) => skillOf(profession, skill, 1)),
    rukou: `ui_js_icon_zz${id}`,
    rukou2: `ui_zjm_zz_${id}`,
    rukou3: `ui_zz_tz_bt_${id}`,
    rukou4: `ui_zz_tz_ms_${id}`,
    pic: `ui_zz_tz_${teacher}`,
  };
});

/** Each level takes about as much as the pool holds in two thirds of a day. */
export const zyExpConfig: Sample<'zyExpConfig'> = Object.fromEntries(
  levels.map((level) => [
    level,
    { ...(level < topLevel && { exp: 50_000 + 9000 * level }), buyExp: 30_000 + 3000 * level },
  ]),
);

/**
 * Gives a list, not a record: the row for a level lies at `level - 1`.
 */
export const zyRoleConfig: Sample<'zyRoleConfig'> = byProfession((profession) => {
  // The order of the stars matters, as each weighs one attribute: 4 firm stars at level 10 give
  // 12,000 Life.
  const [firm, fierce, wise] = profession.stars;
  return levels.map((level) => {
    // Counts, for each skill, the rises up to this level: with rises at 1, 10 and 20, level 12
    // gives 2.
    const skillLevel = skillRises.map((rises) => rises.filter((rise) => rise <= level).length);
    // A skill not yet learned has 0 in `skillLevel`, but `growskill1` still names its first level,
    // so that there is something to show.
    return {
      level,
      attrs: [
        { type: Life, value: 300 * firm * level },
        { type: Attack, value: 20 * fierce * level },
        { type: Defence, value: 15 * wise * level },
      ],
      growskill1: skillLevel.map((reached, skill) => skillOf(profession, skill, Math.max(1, reached))),
      skillLevel,
    };
  });
});

/** Its number tells the round, the day and the place. */
const taskId = (round: number, day: number, place: number) => 1000 * round + 10 * day + place;

export const xiulianConfig: Sample<'xiulianConfig'> = Object.fromEntries(
  trainings.map((days, at) => [
    at + 1,
    days.map((tasks, index) =>
      tasks.map(([type, value], place) => {
        // A goal without a description gets an empty text and no link instead of failing.
        const [text = '', jumpid] = describeGoal(type) ?? [];
        // Both count from 1 and go into the id: round 2, day 3, first task is 2031. An eleventh
        // task in a day would take the number of the next day's first.
        const [round, day] = [at + 1, index + 1];
        // Only the first `%d` is replaced. The reward grows with round and place: the third task
        // of round 2 brings 6.
        return {
          day,
          missionid: taskId(round, day, place + 1),
          activeid: round,
          missiondesc: text.replace('%d', '%s'),
          condition: { type, value },
          reward: [item(recruiting, 2 * round + place)],
          jumpid,
        };
      }),
    ),
  ]),
);

/** By slot of the tree: how many levels a talent has, what a step takes, and the slots before it. */
const slots: readonly (readonly [levels: number, cost: number, ...before: number[]])[] = [
  [5, 1],
  [5, 1, 1],
  [5, 1, 1],
  [5, 1, 2],
  [5, 1, 2, 3],
  [5, 1, 3],
  [5, 2, 4, 5],
  [5, 2, 5, 6],
  [3, 4, 7, 8],
];
/** The level that the talents before it must have. */
const needed = 3;

/**
 * `at` counts slots from 0, while the ids and the slots named in `before` count from 1.
 */
function talentRows(profession: SampleProfession, at: number): TalentRow[] {
  const [highest, costitem, ...before] = slots[at]!;
  const [name, thing] = profession.talents[at]!;
  // Only the last slot of the tree is a skill; it has a skill id for each level and a description.
  const isSkill = at === slots.length - 1;
  // Attributes are dealt out in turn when there are more slots than attributes.
  const [type, value] = profession.attributes[at % profession.attributes.length]!;
  // The whole gift at that level, not what the step adds. It is multiplied by the cost, so a dear
  // slot pays as much for each item as a cheap one: level 3 at cost 2 gives six times the value.
  const giftAt = (level: number): Gift => [type, value * level * costitem];
  // One row for each level from 1. The last talent strikes for 300%, 350% and 400%. Slots that
  // others wait for must have at least `needed` levels, or those others could not be reached.
  return Array.from({ length: highest }, (_, index) => ({
    id: talentOf(profession, at + 1),
    type: profession.id,
    position: at + 1,
    skillid: isSkill ? talentSkillOf(profession, index + 1) : 0,
    name,
    icon: isSkill ? `${thing}_5` : `ui_zz_tf_${profession.id}_${at + 1}`,
    iconType: Number(isSkill),
    costitem,
    attrs: attributesOf([giftAt(index + 1)]),
    ...(isSkill && {
      desc: `战斗中可施展|C:0xF5D061&T:${name}|，每击造成攻击力|C:0x58BC58&T:${300 + 50 * index}%|的伤害，${describeGifts([giftAt(index + 1)])}。`,
    }),
    preskill: before.map((slot) => [talentOf(profession, slot), needed] as const),
  }));
}

/**
 * At the costs in `slots`, a full tree takes 30 + 20 + 12 = 62.
 */
export const zhuanzhitalentskillConfig: Sample<'zhuanzhitalentskillConfig'> = byProfession((profession) =>
  Object.fromEntries(slots.map((_, at) => [talentOf(profession, at + 1), talentRows(profession, at)])),
);
