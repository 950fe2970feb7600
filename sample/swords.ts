import { GuideIndexDef as Goal } from '../src/ui/navigation/constants/GuideIndexDef';
import { ViewIndexDef as GoTo } from '../src/ui/navigation/constants/ViewIndexDef';
import type { Gift } from './gifts';

/**
 * The holy swords of old. Some are earned by deeds, each after the one before it; the others are bought. `form` is how
 * the blade is drawn (`figures/clips/swords.ts`).
 */

interface Skill {
  name: string;
  deed: string;
  /** For each quality of the sword, and once more with each grade. */
  gifts: readonly Gift[];
}

const [MoreLife, MoreAttack, MoreDefence, Zeal, Cover, Sharpness, Toughness] = [8, 9, 10, 12, 13, 14, 15];
const [Aim, Agility, Ferocity] = [21, 22, 23];

interface Sword {
  name: string;
  quality: number;
  form: string;
  skill: Skill;
  /** What unlocks it: goals and how far they must be reached. Without any it is bought. */
  tasks?: readonly (readonly [goal: Goal, target: number])[];
}

const swordsOfOld: readonly Sword[] = [
  {
    name: '鱼肠',
    quality: 2,
    form: 'lan_short',
    skill: { name: '勇绝', deed: '出其不意', gifts: [[Ferocity, 100]] },
    tasks: [
      [Goal.GUIDE_30010, 12],
      [Goal.GUIDE_10031, 10],
      [Goal.GUIDE_690000, 10],
      [Goal.GUIDE_50010, 2],
    ],
  },
  {
    name: '承影',
    quality: 3,
    form: 'zi_slim',
    skill: { name: '无形', deed: '蛟分承影，雁落忘归', gifts: [[Agility, 10]] },
    tasks: [
      [Goal.GUIDE_30010, 20],
      [Goal.GUIDE_10041, 5],
      [Goal.GUIDE_170001, 8],
      [Goal.GUIDE_470002, 3],
    ],
  },
  {
    name: '纯钧',
    quality: 3,
    form: 'zi_broad',
    skill: { name: '尊贵', deed: '手振拂扬，其华如芙蓉始出', gifts: [[MoreLife, 100]] },
  },
  {
    name: '莫邪',
    quality: 4,
    form: 'cheng_slim',
    skill: { name: '挚情', deed: '与干将相应', gifts: [[MoreAttack, 100]] },
    tasks: [
      [Goal.GUIDE_30010, 30],
      [Goal.GUIDE_40050, 40],
      [Goal.GUIDE_60060, 10],
      [Goal.GUIDE_50010, 4],
    ],
  },
  {
    name: '干将',
    quality: 4,
    form: 'cheng_broad',
    skill: { name: '阳文', deed: '与莫邪相应', gifts: [[MoreDefence, 100]] },
    tasks: [
      [Goal.GUIDE_30010, 45],
      [Goal.GUIDE_10031, 40],
      [Goal.GUIDE_450001, 20],
      [Goal.GUIDE_470002, 5],
    ],
  },
  {
    name: '龙渊',
    quality: 5,
    form: 'hong_slim',
    skill: { name: '诚信', deed: '七星映渊，如临深谷', gifts: [[Aim, 10]] },
  },
  {
    name: '太阿',
    quality: 5,
    form: 'hong_broad',
    skill: { name: '威道', deed: '剑气磅礴，三军破败', gifts: [[Zeal, 100]] },
    tasks: [
      [Goal.GUIDE_30010, 60],
      [Goal.GUIDE_690000, 60],
      [Goal.GUIDE_40050, 80],
      [Goal.GUIDE_50010, 7],
    ],
  },
  {
    name: '赤霄',
    quality: 5,
    form: 'hong_royal',
    skill: { name: '帝道', deed: '斩白蛇而定天下', gifts: [[Cover, 100]] },
  },
  {
    name: '湛卢',
    quality: 6,
    form: 'fen_broad',
    skill: {
      name: '仁道',
      deed: '君有道则剑在侧',
      gifts: [
        [MoreLife, 100],
        [MoreAttack, 100],
        [MoreDefence, 100],
      ],
    },
  },
  {
    name: '轩辕',
    quality: 6,
    form: 'fen_royal',
    skill: {
      name: '圣道',
      deed: '日月山川皆铭其上',
      gifts: [
        [Sharpness, 10],
        [Toughness, 10],
      ],
    },
  },
];

export const swords = swordsOfOld.map((sword, index) => ({ ...sword, id: index + 1 }));
export type HolySword = (typeof swords)[number];

/** What they take: for levels, for infusing, and for the grades of each; the last also buys those that are bought. */
export const swordSoul = 218_201;
export const swordSand = 218_202;
export const manualOf = ({ id }: HolySword): number => 218_210 + id;

export const taskOf = ({ id }: HolySword, place: number): number => 100 * id + place + 1;

/** What a task asks for, and the go-to id of where it is done. */
export const goals: Readonly<Partial<Record<Goal, readonly [text: string, way: GoTo | number]>>> = {
  [Goal.GUIDE_30010]: ['通关第%d关', GoTo.TYPE_30010],
  [Goal.GUIDE_10031]: ['任意装备强化到%d级', GoTo.TYPE_10031],
  [Goal.GUIDE_10041]: ['任意装备精炼到%d级', 1054],
  [Goal.GUIDE_170001]: ['镶嵌%d颗宝石', 1056],
  [Goal.GUIDE_690000]: ['任意技能升到%d级', GoTo.TYPE_690000],
  [Goal.GUIDE_50010]: ['坐骑培养到%d阶', 210006],
  [Goal.GUIDE_470002]: ['神兵培养到%d阶', 210005],
  [Goal.GUIDE_40050]: ['任意武将升到%d级', GoTo.PetUpJie],
  [Goal.GUIDE_60060]: ['通关沙场演武第%d关', GoTo.TYPE_60060],
  [Goal.GUIDE_450001]: ['在过关斩将中通过%d关', 60070],
};
