import { GuideIndexDef as Goal } from '../src/ui/navigation/constants/GuideIndexDef';
import type { SignName } from './pictures/kinds';
import { goals } from './swords';

/** The three professions: what they are good at, what they can do in a battle, and the talents that they learn. */

interface Profession {
  name: string;
  thing: SignName;
  /** The figure that calls players to its training. */
  teacher: string;
  text: string;
  /** For standing firm, for striking, for helping others. */
  stars: readonly [number, number, number];
  skills: readonly (readonly [name: string, deed: string, action: string, thing: SignName])[];
  /** In the order of the tree. The last one is a skill for battles. */
  talents: readonly (readonly [name: string, thing: SignName])[];
  /** Attributes that its talents raise in turn, and how much each of their levels adds. */
  attributes: readonly (readonly [type: number, value: number])[];
}

const worksOfOld: readonly Profession[] = [
  {
    name: '重甲',
    thing: 'breastplate',
    teacher: 'caoren',
    text: '披重甲，执坚盾，立于阵前而不退。敌锋愈锐，其守愈坚。',
    stars: [5, 2, 3],
    skills: [
      ['铁壁横江', '举盾横扫，震退前方的敌人', 'skill1', 'shield-bash'],
      ['泰山压顶', '跃起重压，震伤一片敌人', 'skill2', 'mountains'],
      ['不动如山', '稳立阵中，反震四周的敌人', 'skill3', 'stone-wall'],
    ],
    talents: [
      ['体魄', 'muscle-up'],
      ['坚甲', 'breastplate'],
      ['固守', 'shield'],
      ['铁骨', 'ribcage'],
      ['磐石', 'stone-wall'],
      ['回春', 'herbs-bundle'],
      ['壁垒', 'citadel'],
      ['不屈', 'fist'],
      ['万夫莫开', 'shield-bash'],
    ],
    attributes: [
      [1, 900],
      [3, 60],
      [13, 40],
    ],
  },
  {
    name: '锐器',
    thing: 'crossed-swords',
    teacher: 'zhaoyun',
    text: '枪如游龙，剑若惊鸿。于万军之中取上将首级，所向无前。',
    stars: [2, 5, 2],
    skills: [
      ['血战八方', '旋身挥刃，连伤四周的敌人', 'skill1', 'saber-slash'],
      ['一骑当千', '单骑突阵，重创前方的敌人', 'skill2', 'cavalry'],
      ['百鸟朝凤', '枪影如凤，将敌人聚而歼之', 'skill3', 'spear-hook'],
    ],
    talents: [
      ['锋锐', 'sharp-axe'],
      ['怒血', 'droplets'],
      ['破甲', 'cracked-shield'],
      ['狂战', 'axe-swing'],
      ['疾风', 'wind-slap'],
      ['斩将', 'saber-slash'],
      ['嗜血', 'bloody-sword'],
      ['霸气', 'lion'],
      ['势不可挡', 'spear-hook'],
    ],
    attributes: [
      [2, 90],
      [6, 60],
      [12, 40],
    ],
  },
  {
    name: '军略',
    thing: 'handheld-fan',
    teacher: 'zhugeliang',
    text: '运筹帷幄之中，决胜千里之外。羽扇轻摇，三军皆为所用。',
    stars: [3, 3, 5],
    skills: [
      ['火烧连营', '烈焰连天，灼伤前方的敌人', 'skill1', 'campfire'],
      ['八阵图', '布下石阵，困住一片敌人', 'skill2', 'yin-yang'],
      ['草船借箭', '借来万箭，还射四周的敌人', 'skill3', 'arrows-shield'],
    ],
    talents: [
      ['料敌', 'spyglass'],
      ['虚实', 'duality-mask'],
      ['奇正', 'yin-yang'],
      ['用间', 'hood'],
      ['火攻', 'campfire'],
      ['地利', 'mountains'],
      ['天时', 'sun'],
      ['人和', 'comrades'],
      ['空城计', 'citadel'],
    ],
    attributes: [
      [14, 50],
      [15, 50],
      [9, 40],
    ],
  },
];

export const professions = worksOfOld.map((work, index) => ({ ...work, id: index + 1 }));
export type SampleProfession = (typeof professions)[number];

export const topLevel = 60;

/** The levels at which the skills of a profession rise, one list for each. The first level is where they awake. */
export const skillRises: readonly (readonly number[])[] = [
  [1, 12, 24, 36, 48],
  [5, 18, 30, 42, 54],
  [10, 22, 34, 46, 58],
];
export const skillOf = ({ id }: SampleProfession, skill: number, level: number): number =>
  70_000 + 100 * id + 10 * skill + level;
/** What the last talent brings into battle. */
export const talentSkillOf = (profession: SampleProfession, level: number): number =>
  skillOf(profession, skillRises.length, level);

export const talentOf = ({ id }: SampleProfession, slot: number): number => 100 * id + slot;

/** Ends a training at once. */
export const trainingPill = 218_601;

type Task = readonly [goal: Goal, target: number];

/** What is only asked in trainings: how often something is done from their first day on. */
const deeds: Readonly<Partial<Record<Goal, readonly [text: string, way: number]>>> = {
  [Goal.GUIDE_60040]: ['在竞技场挑战%d次', 1033],
  [Goal.GUIDE_80006]: ['挑战经验副本%d次', 80006],
  [Goal.GUIDE_180002]: ['挑战材料副本%d次', 4011],
  [Goal.GUIDE_60020]: ['挑战个人首领%d次', 1029],
  [Goal.GUIDE_1052]: ['招募武将%d次', 1052],
  [Goal.GUIDE_10020]: ['熔炼%d件装备', 1041],
};
export const describeGoal = (goal: Goal) => deeds[goal] ?? goals[goal];

/** The tasks of each training, day by day. */
export const trainings: readonly (readonly (readonly Task[])[])[] = [
  [
    [
      [Goal.GUIDE_60020, 1],
      [Goal.GUIDE_1052, 10],
      [Goal.GUIDE_690000, 20],
    ],
    [
      [Goal.GUIDE_180002, 3],
      [Goal.GUIDE_60040, 3],
      [Goal.GUIDE_50010, 3],
    ],
    [
      [Goal.GUIDE_80006, 2],
      [Goal.GUIDE_10020, 20],
      [Goal.GUIDE_30010, 30],
    ],
  ],
  [
    [
      [Goal.GUIDE_60020, 3],
      [Goal.GUIDE_1052, 20],
      [Goal.GUIDE_10031, 40],
    ],
    [
      [Goal.GUIDE_180002, 5],
      [Goal.GUIDE_60040, 5],
      [Goal.GUIDE_40050, 60],
    ],
    [
      [Goal.GUIDE_80006, 3],
      [Goal.GUIDE_10020, 50],
      [Goal.GUIDE_60060, 20],
    ],
    [
      [Goal.GUIDE_60020, 8],
      [Goal.GUIDE_1052, 50],
      [Goal.GUIDE_30010, 45],
    ],
  ],
  [
    [
      [Goal.GUIDE_60040, 5],
      [Goal.GUIDE_180002, 3],
      [Goal.GUIDE_690000, 60],
    ],
    [
      [Goal.GUIDE_60020, 5],
      [Goal.GUIDE_80006, 2],
      [Goal.GUIDE_10041, 20],
    ],
    [
      [Goal.GUIDE_1052, 50],
      [Goal.GUIDE_10020, 80],
      [Goal.GUIDE_450001, 30],
    ],
    [
      [Goal.GUIDE_60040, 15],
      [Goal.GUIDE_180002, 9],
      [Goal.GUIDE_50010, 6],
    ],
    [
      [Goal.GUIDE_60020, 12],
      [Goal.GUIDE_80006, 6],
      [Goal.GUIDE_30010, 60],
    ],
  ],
];
