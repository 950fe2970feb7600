/*
 * Turns the lists of generals, their bonds and their growth rules into keyed tables. Rows about a
 * single general go by its id, growth rows that depend on quality alone mostly go by quality, and
 * bonds and line-ups go by their place from 1 or by their skill. petBiographyConfig has to stay
 * above PetCombinationConfig, which looks up the camp of a pair's first general in it while the
 * module loads. petbaseConfig comes last and gathers single settings, many of them under numbered
 * keys made from lists.
 */
import { ingots } from '../entries';
import { effectsOfPairs, lineUps, pairs, traits, yokes } from '../generals/bonds';
import {
  breaches,
  canBreach,
  crystalRow,
  levelRows,
  potentialRows,
  skillLevels,
  skillStages,
  stageRows,
  starRows,
} from '../generals/growth';
import { avatarOf, type Kind, kinds } from '../generals/list';
import { describeSkills, skillsOf } from '../generals/skills';
import { describeGifts, forGenerals, forRole } from '../gifts';
import { cardOf } from '../items/cardIds';
import type { Sample } from '../types';
import { placesOfGenerals } from './functions';

const [Life, Attack, Defence, MoreLife, MoreAttack, MoreDefence] = [1, 2, 3, 8, 9, 10];
/**
 * Without a third argument the bonus goes to the field for generals; the pairs below pass forRole
 * instead.
 */
const bonus = (type: number, value: number, field = forGenerals) => ({ type, value, field });

/** Normal attacks are the steps of one combo. */
const attack = [1, 2, 3];
const paces = { blade: 280, spear: 320, bow: 300, mind: 260 };
/** Only the best have a badge. */
const badges: Readonly<Record<number, string>> = { 5: 'ui_wjzz_a', 6: 'ui_wjzz_s', 7: 'ui_wjzz_ss' };

/**
 * The last two spreads add their keys only when the condition holds, because spreading undefined
 * or false adds nothing. A kind of quality 2 gets neither tab nor reward, one of quality 4 gets a
 * reward of 80 ingots but no tab, and one of quality 5 gets 'ui_wjzz_a' and 100 ingots.
 */
const rowOf = (kind: Kind, place: number) => ({
  name: kind.name,
  icon: kind.figure,
  tjicon: kind.figure,
  draw: kind.figure,
  actionid: avatarOf(kind.id),
  ms: paces[kind.role],
  skill: skillsOf(kind),
  attack,
  atttype: kind.camp,
  quality: kind.quality,
  sortid: place,
  show: 1,
  material: cardOf(kind.id),
  ...(badges[kind.quality] && { tab: badges[kind.quality] }),
  ...(kind.quality > 2 && { reward: [ingots(20 * kind.quality)] }),
});

/**
 * Ids become the keys, so they must be unique in kinds: of two kinds with one id, the later row
 * would replace the earlier one without an error.
 */
const byKind = <T>(make: (kind: Kind) => T): Record<string, T> =>
  Object.fromEntries(kinds.map((kind) => [kind.id, make(kind)]));
/**
 * The qualities are written out here, so an eighth one would need this list, the badges and the
 * quality keys of petbaseConfig extended together.
 */
const byQuality = <T>(make: (quality: number) => T): Record<string, T> =>
  Object.fromEntries([1, 2, 3, 4, 5, 6, 7].map((quality) => [quality, make(quality)]));

/**
 * sortid is the place in kinds counted from 1, so reordering that list reorders the generals here
 * too.
 */
export const petBiographyConfig: Sample<'petBiographyConfig'> = Object.fromEntries(
  kinds.map((kind, place) => [kind.id, rowOf(kind, place + 1)]),
);

/**
 * Keyed by general although the rows depend on quality alone: two generals of one quality get
 * equal rows under their own ids.
 */
export const HandBookStarConfig: Sample<'HandBookStarConfig'> = byKind(({ quality }) => starRows(quality));
export const petLvproConfig: Sample<'petLvproConfig'> = byQuality(levelRows);
export const HandBookEvolutionConfig: Sample<'HandBookEvolutionConfig'> = byQuality(stageRows);
export const PotentialConfig: Sample<'PotentialConfig'> = byQuality(potentialRows);
/** Lesser kinds have no crystal: their pages do not offer one. */
export const PetCrystalConfig: Sample<'PetCrystalConfig'> = Object.fromEntries(
  [3, 4, 5, 6, 7].map((quality) => [quality, crystalRow(quality)]),
);
/**
 * Each general has an array in which index 0 holds skill level 1, so a reader has to subtract one
 * from the level.
 */
export const skillHurtEvolutionConfig: Sample<'skillHurtEvolutionConfig'> = byKind((kind) =>
  Array.from({ length: skillLevels }, (_, index) => describeSkills(kind, index + 1)),
);

/**
 * Makes the steps of one breach, keyed from 1, with one step for each star in from. The percentage
 * is the total reached, not the gain of the step: with percent 10, the third step reads 30%.
 * Groups are keyed from 0 in petjiexianConfig, while type is the group plus 1.
 */
const breachRows = ({ id, skill }: Kind, { from, percent }: (typeof breaches)[number], group: number) =>
  Object.fromEntries(
    from.map((star, step) => {
      const desc = `技能伤害提高|C:0x58bc58&T:${percent * (step + 1)}%|`;
      // Steps of group 0 carry the name and icon of the skill; the other groups leave both keys
      // out. A general with id 12 would get the icon '120', as a string.
      const name = group ? {} : { name: `${skill}·极`, icon: String(10 * id) };
      return [step + 1, { type: group + 1, star, desc, ...name }];
    }),
  );
/** What skills gain beyond their limits: by stars, and by the treasures of the general's place. */
export const petjiexianConfig: Sample<'petjiexianConfig'> = Object.fromEntries(
  kinds
    .filter(canBreach)
    .map((kind) => [
      kind.id,
      Object.fromEntries(breaches.map((breach, group) => [group, breachRows(kind, breach, group)])),
    ]),
);

// Generals together

export const PetCombinationConfig: Sample<'PetCombinationConfig'> = Object.fromEntries(
  pairs.map(({ skill, generals, quality }, index) => [
    index + 1,
    {
      id: index + 1,
      Combination: generals,
      skill: [skill],
      icon: `ui_heji_mz${index + 1}`,
      character: petBiographyConfig[generals[0]!]?.atttype,
      quality,
      sortid: index + 1,
      attr: [
        bonus(Life, 600 * quality, forRole),
        bonus(Attack, 20 * quality, forRole),
        bonus(Defence, 12 * quality, forRole),
      ],
      effectOpen: effectsOfPairs.map(({ star }) => star),
      effectIcon: effectsOfPairs.map(({ icon }) => icon),
      effecName: effectsOfPairs.map(({ name }) => name),
      effecDesc: effectsOfPairs.map(({ text }) => `命中后敌人${text}。`),
    },
  ]),
);

/**
 * Keyed by skill and not by number, so two pairs must not share a skill. The eight levels run from
 * star 4 with a = 5 and b = 200 to star 11 with a = 12 and b = 1600.
 */
export const PetCombinationUpgradeConfig: Sample<'PetCombinationUpgradeConfig'> = Object.fromEntries(
  pairs.map(({ skill, name, text }) => [
    skill,
    Array.from({ length: 8 }, (_, index) => ({
      level: index + 1,
      skills: [skill],
      star: 4 + index,
      name,
      txt: `${text}。`,
      txt1: text,
      parameter: { a: 5 + index, b: 200 * (index + 1) },
      segment: 1,
    })),
  ]),
);

/**
 * Uses the same numbers as petRelationAttrConfig, since both count yokes from 1. The two entries
 * of maxlevel are 12 because the attribute rows of both groups end at star 12.
 */
export const petRelationConfig: Sample<'petRelationConfig'> = Object.fromEntries(
  yokes.map(({ team }, index) => {
    const names = { name: `ui_wjjb_mz${index + 1}`, pic: `ui_wjjb_tu${index + 1}` };
    return [index + 1, { id: index + 1, team, maxlevel: [12, 12], ...names }];
  }),
);
/**
 * Group 0 raises life and group 1 attack. Its ten steps are keyed by star from 3 to 12: life goes
 * from 500 to 5000, attack from 30 to 300.
 */
export const petRelationAttrConfig: Sample<'petRelationAttrConfig'> = Object.fromEntries(
  yokes.map((_, index) => [
    index + 1,
    Object.fromEntries(
      [0, 1].map((group) => [
        group,
        Object.fromEntries(
          Array.from({ length: 10 }, (__, step) => {
            const value = (group ? 30 : 500) * (step + 1);
            const attrDesc = `武将${group ? '攻击' : '生命'}+${value}`;
            return [step + 3, { star: step + 3, attr: [bonus(group ? Attack : Life, value)], attrDesc }];
          }),
        ),
      ]),
    ),
  ]),
);

export const PetRecommendationConfig: Sample<'PetRecommendationConfig'> = Object.fromEntries(
  lineUps.map(({ team, camp }, index) => {
    // A line-up without a camp gives 500 ingots. One with a camp gives 100 and, in campreward,
    // another 50, and it alone has the zhenying key.
    const rewards = { reward: [ingots(camp ? 100 : 500)], ...(camp && { zhenying: camp, campreward: [ingots(50)] }) };
    return [index + 1, { id: index + 1, team, teamname: `ui_zrtj_mz${index + 1}`, ...rewards }];
  }),
);

/** What the camps of the battle line give, in hundredths of a percent: three of one, three and two, and so on. */
const lineUpBonuses = [500, 800, 1000, 1500, 800, 1200, 1500, 2000, 1200].map((value) => [
  bonus(MoreLife, value),
  bonus(MoreAttack, value),
  bonus(MoreDefence, value / 2),
]);
/**
 * The place in this list becomes the number in campIcon1 and so on, and in mark. campName and
 * campDes are numbered by the place in traits, so both lists must keep the same order for one
 * number to mean one camp.
 */
const camps = ['shuguo', 'wuguo', 'weiguo', 'qun', 'shenguo'];

/** By star, as everywhere else. */
const handbookFrames = [
  [[1, 2], 'lvse'],
  [[3], 'lanse'],
  [[4], 'zise'],
  [[5], 'chengse'],
  [[6, 7, 8, 9, 10], 'hongse'],
  [[11, 12, 13, 14, 15, 16, 17, 18, 19, 20], 'fense'],
].map(([star, color]) => ({ star: star as number[], Icon: `ui_wjzm2_kuan_${color}1` }));

/**
 * The spreads unroll lists into keys such as position1, lineup1 and campIcon1, so inserting an
 * entry in the middle of a list renumbers all that follow. The keys quality1 to quality7 hold the
 * same handbookFrames array, not copies: a change made through one shows in all. At least one pair
 * must exist, since the first supplies hejiSkill and hejiWujiang.
 */
export const petbaseConfig: Sample<'petbaseConfig'> = {
  zhenrongShow: 1,
  hejiSkill: pairs[0]!.skill,
  hejiWujiang: pairs[0]!.generals[0],
  unlocklv: [1, 30, 60],
  mjopen: 0,
  mojingOpen: 1,
  skillopen: skillStages,
  ...Object.fromEntries(placesOfGenerals.map((id, place) => [`position${place + 1}`, id])),
  ...Object.fromEntries(lineUpBonuses.map((list, index) => [`lineup${index + 1}`, list])),
  ...Object.fromEntries(camps.map((camp, index) => [`campIcon${index + 1}`, `ui_wjlb_gj_${camp}`])),
  ...Object.fromEntries(traits.map(({ name }, index) => [`campName${index + 1}`, name])),
  ...Object.fromEntries(
    traits.map(({ deed, gifts }, index) => [
      `campDes${index + 1}`,
      `${deed}，每名上阵时使全队${describeGifts(gifts)}。`,
    ]),
  ),
  ...Object.fromEntries([1, 2, 3, 4, 5, 6, 7].map((quality) => [`quality${quality}`, handbookFrames])),
  wujiangReset: [ingots(50)],
  rowSize: 10,
  costSize: [ingots(100)],
  starLImit: 2,
  mark: camps.map((camp, index) => [index + 1, [`ui_wjlb_gj_${camp}`]] as const),
  failtips: '淬炼失败，等级下降',
  transformZhenying: [1, 2, 3, 4],
  transformcost: [{ type: 1, id: 1_001_004, count: 1 }],
  transformhide: 0,
  tips6: '潜能不是初始等级，无法置换',
  reborncost2: [{ type: 1, id: 1_001_127, count: 1 }],
};
