import type { RewardEntry } from '../../src/core/helpers/Util';
import type { GuideStep } from '../../src/hud/guide/tables';
import type { QuestRow } from '../../src/hud/quest/tables';
import { GuideIndexDef as Goal } from '../../src/ui/navigation/constants/GuideIndexDef';
import { baguaStone, plateOf } from '../bagua';
import { ironSand } from '../divineWeapons';
import { arena } from '../dungeons/arena';
import { crossTeams } from '../dungeons/crossTeams';
import { guildTeams } from '../dungeons/guildTeams';
import { coins, experience as exp, item, lessons } from '../entries';
import { pieceOf } from '../equipment';
import { idOfGeneral } from '../generals/list';
import { growths } from '../growths';
import { guildItems } from '../guild';
import { relicOf, traveller } from '../handbook';
import { generalsGear } from '../items/gear';
import type { Sample } from '../types';
import { MilestonesConfig } from './milestones';

const bronze = (slot: number) => item(pieceOf(2, slot));
/** Activates a card of the handbook. */
const relic = (card: number) => item(relicOf({ id: card }));
const [refiningStone, attackGem, breakthrough, recruiting] = [200002, 4101, 1001002, 1001001];
/** Functions that quests wait for. */
const [fourthPlace, fifthPlace, sandTable, dungeons, passes, materials, experienceDungeon, godSoldiers] = [
  3004, 3005, 36, 35, 38, 2131, 1087, 121,
];
const [halos, guards, dailyPlay, guilds] = [1035, 1036, 48, 50];
const [ownBosses, publicBosses, professions] = [44, 45, 2137];

type Step = Omit<GuideStep, 'index'>;

/** A control by panel and position, as `src/hud/guide/guidedPanels.ts` and the panel's `GetGuideTarget` have them. */
const at = (panel: number, pos: number): Step => ({ panel, pos });
const tracker = at(1, 1);
const bossButton = at(350001, 1);
/** From the field to the window of the boss, and to him, whose button first gives what the stage before has earned. */
const challenge = (number: number): Step[] => {
  const isPaid = Object.values(MilestonesConfig).some((goal) => goal?.condition === number - 1);
  return [at(1, 3), bossButton, ...(isPaid ? [bossButton] : [])];
};

interface Quest extends Omit<QuestRow, 'condition' | 'nextid'> {
  goal: [type: Goal, value: number];
  steps: Step[];
}

/** After this guide the hand comes back to the quests by itself. */
const thereAndBack = 7;

/** The hand shows the way to the first bosses. After that a tap on the quest leads to their window. */
const shownStages = 10;
/** A stage of the campaign to be won. */
const stage = (id: number, number: number, ...showAward: RewardEntry[]): Quest => ({
  id,
  name: `第${number}关`,
  desc: `击败第${number}关的首领`,
  goal: [Goal.GUIDE_30010, number],
  steps: number > shownStages ? [] : challenge(number),
  showAward,
});

/** The guide shows the way at most so often: whoever still fails lacks something else. */
const patience = 2;

/** Something to be done with the first control of a panel, to which the tracker leads. */
const grow = (
  id: number,
  name: string,
  desc: string,
  goal: Quest['goal'],
  panel: number,
  ...showAward: RewardEntry[]
): Quest => ({
  id,
  name,
  desc,
  goal,
  showAward,
  steps: [tracker, at(panel, 1), at(panel, 100)],
  guidecount: patience,
});

/** A general is chosen from the list, and raised with so many taps. */
const train = (id: number, name: string, level: number, taps: number, ...showAward: RewardEntry[]): Quest => ({
  id,
  name,
  desc: `把一名武将升到${level}级`,
  goal: [Goal.GUIDE_40050, level],
  steps: [tracker, at(40051, 1), ...Array(taps).fill(at(40020, 1)), at(40020, 100), at(40051, 100)],
  guidecount: patience,
  showAward,
});

/** A dungeon that is entered once, as soon as its function is open. The battle is the end of the way. */
const enter = (
  id: number,
  name: string,
  desc: string,
  goal: Goal,
  panel: number,
  funcopen: number,
  ...showAward: RewardEntry[]
): Quest => ({
  ...grow(id, name, desc, [goal, 1], panel, ...showAward),
  steps: [tracker, at(panel, 1)],
  funcopen,
});

/** A dungeon whose window opens again after the battle: the hand leads out of it. */
const visit = (...quest: Parameters<typeof enter>): Quest => {
  const [, , , , panel] = quest;
  return { ...enter(...quest), steps: [tracker, at(panel, 1), at(panel, 100)] };
};

/** A general is advanced as soon as he can rise no more. */
const advance: Quest = {
  ...grow(1116, '更上层楼', '把一名武将进阶1次', [Goal.GUIDE_40021, 1], 40051, exp(2000), item(recruiting, 10)),
  steps: [tracker, at(40051, 1), at(40020, 1), at(40021, 1), at(40020, 100), at(40051, 100)],
};

const recruit: Quest = {
  ...grow(1125, '招贤纳士', '招募10次武将', [Goal.GUIDE_1052, 10], 1052, exp(2000), lessons(5000)),
  steps: [tracker, at(1052, 2), at(1052, 100)],
};

/** One of those who have come takes the place that has just opened. */
const fourth: Quest = {
  ...grow(1126, '四将齐出', '派第4名武将上阵', [Goal.GUIDE_40010, 4], 630002, exp(2000), coins(20_000)),
  steps: [at(3, 1), at(630002, 5), at(40061, 4), at(40061, 100), at(630002, 100)],
  // Hard to find without the guide, so it begins each time.
  guidecount: 0,
  funcopen: fourthPlace,
};

/** One tap leads through all steps to the next stage. */
const ride: Quest = {
  ...grow(1150, '策马扬鞭', '把坐骑培养到2阶', [Goal.GUIDE_50010, 2], 50011, exp(3000), item(growths.ride.skill, 5)),
  steps: [tracker, at(50011, 2), at(50011, 100)],
};

/** Between the twentieth stage and the next chapters he needs some levels: what he has already grows on. */
const growOn: readonly Quest[] = [
  {
    ...grow(
      1131,
      '宝马良驹',
      '把坐骑培养到3阶',
      [Goal.GUIDE_50010, 3],
      50011,
      exp(8000),
      lessons(20_000),
      coins(20_000),
    ),
    steps: ride.steps,
  },
  train(1132, '百战之将', 20, 1, exp(8000), item(growths.halo.step, 20)),
  stage(1133, 21, exp(6000), coins(40_000)),
  grow(1134, '光华夺目', '把光环培养到3阶', [Goal.GUIDE_330002, 3], 520001, exp(8000), item(recruiting, 10)),
  {
    ...recruit,
    id: 1135,
    name: '广纳贤才',
    desc: '招募20次武将',
    goal: [Goal.GUIDE_1052, 20],
    showAward: [exp(8000), item(growths.guard.step, 20)],
  },
  grow(1137, '灵宠长成', '把守护培养到3阶', [Goal.GUIDE_350002, 3], 340001, exp(8000), item(growths.weapon.step, 20)),
  stage(1136, 22, exp(6000), coins(40_000)),
  grow(1138, '神兵砺锋', '把神兵培养到3阶', [Goal.GUIDE_470002, 3], 210001, exp(8000), item(breakthrough, 10)),
  {
    ...fourth,
    id: 1139,
    name: '五将同心',
    desc: '派第5名武将上阵',
    goal: [Goal.GUIDE_40010, 5],
    showAward: [exp(8000), coins(40_000)],
    funcopen: fifthPlace,
  },
  {
    ...advance,
    id: 1140,
    name: '百尺竿头',
    desc: '把一名武将进阶2次',
    goal: [Goal.GUIDE_40021, 2],
    showAward: [exp(8000), item(recruiting, 10)],
  },
];

/** Each chapter asks for more levels: these quests lead to where experience and power come from meanwhile. */
const riseOn: readonly Quest[] = [
  {
    ...visit(
      1141,
      '勤学苦练',
      '挑战2次经验副本',
      Goal.GUIDE_80006,
      80006,
      experienceDungeon,
      exp(12_000),
      coins(100_000),
    ),
    goal: [Goal.GUIDE_80006, 2],
  },
  grow(1142, '千锤成器', '把任意装备强化到12级', [Goal.GUIDE_10031, 12], 10031, exp(12_000), item(refiningStone, 50)),
  grow(1143, '去芜存菁', '把任意装备精炼到5级', [Goal.GUIDE_10041, 5], 10041, exp(12_000), coins(100_000)),
  grow(1144, '融会贯通', '把任意技能升到12级', [Goal.GUIDE_690000, 12], 10051, exp(12_000), item(recruiting, 10)),
  stage(1145, 23, exp(12_000), item(growths.ride.step, 30)),
  {
    ...grow(
      1146,
      '千里良驹',
      '把坐骑培养到4阶',
      [Goal.GUIDE_50010, 4],
      50011,
      exp(15_000),
      item(growths.halo.step, 30),
    ),
    steps: ride.steps,
  },
  grow(1147, '光耀四方', '把光环培养到4阶', [Goal.GUIDE_330002, 4], 520001, exp(15_000), item(growths.guard.step, 30)),
  grow(1148, '灵宠护主', '把守护培养到4阶', [Goal.GUIDE_350002, 4], 340001, exp(15_000), item(growths.weapon.step, 30)),
  stage(1149, 24, exp(15_000), item(recruiting, 10)),
  grow(1152, '神兵无双', '把神兵培养到4阶', [Goal.GUIDE_470002, 4], 210001, exp(30_000), item(recruiting, 10)),
  {
    ...recruit,
    id: 1153,
    name: '群贤毕至',
    desc: '招募30次武将',
    goal: [Goal.GUIDE_1052, 30],
    showAward: [exp(30_000), lessons(50_000), coins(20_000)],
  },
  train(1154, '万夫莫敌', 25, 1, exp(30_000), item(breakthrough, 10)),
];

/** One tap puts everything on, another leads to where it grows. Hard to find, so the guide begins each time. */
const formation = at(3, 1);
const equip: Quest = {
  ...grow(1127, '披甲上阵', '为武将穿戴4件装备', [Goal.GUIDE_40030, 4], 630002, coins(20_000), item(attackGem, 2)),
  steps: [formation, at(630002, 2), at(630002, 100)],
  guidecount: 0,
};
const strengthen: Quest = {
  ...grow(1128, '厉兵秣马', '把武将装备强化到1级', [Goal.GUIDE_390001, 1], 630003, exp(2000), item(200001, 20)),
  steps: [formation, at(630002, 4), at(630003, 1), at(630003, 100), at(630002, 100)],
  guidecount: 0,
};

/** The same, with what the quest before has brought. */
const godSoldier: Quest = {
  ...grow(
    1151,
    '神兵出鞘',
    '把神兵培养到2阶',
    [Goal.GUIDE_470002, 2],
    210001,
    exp(4000),
    item(growths.weapon.skill, 5),
  ),
  funcopen: godSoldiers,
};

const halo: Quest = {
  ...grow(1161, '光华初绽', '把光环培养到2阶', [Goal.GUIDE_330002, 2], 520001, exp(3000), item(growths.halo.skill, 5)),
  funcopen: halos,
};
const guard: Quest = {
  ...grow(1162, '灵宠相随', '把守护培养到2阶', [Goal.GUIDE_350002, 2], 340001, exp(3000), item(growths.guard.skill, 5)),
  funcopen: guards,
};

/** One tap asks several guilds, of which one takes everybody. Whoever has one is shown the way back by its window. */
const comrades: Quest = {
  ...grow(1172, '义结金兰', '加入一个联盟', [Goal.GUIDE_240001, 1], 240001, exp(3000), item(guildItems.timber, 5)),
  steps: [tracker, at(240001, 1)],
  funcopen: guilds,
};

/** A sentence stands in the input by then. */
const greeting: Quest = {
  ...grow(1175, '四海之内', '在世界频道说1句话', [Goal.GUIDE_70010, 1], 110001, exp(1500), coins(10_000)),
  steps: [tracker, { ...at(110001, 1), preui: { type: 1 } }, at(110001, 2)],
  guide: thereAndBack,
};

/** The first tap founds a team, the second begins. */
const comradesInArms: Quest = {
  ...enter(
    1173,
    '并肩作战',
    '挑战1次联盟副本',
    Goal.GUIDE_540000,
    590001,
    guildTeams.function,
    exp(5000),
    item(guildItems.iron, 5),
  ),
  steps: [tracker, at(590001, 2), at(590001, 1), at(590001, 100)],
};

const warlords: Quest = {
  ...enter(
    1174,
    '讨伐群雄',
    '挑战1次群雄割据',
    Goal.GUIDE_130001,
    130001,
    crossTeams.function,
    exp(6000),
    item(200009, 2),
  ),
  steps: [tracker, at(130001, 2), at(130001, 1)],
};

/** Hard to find without the guide, so it begins each time. */
const apprenticeship: Quest = {
  ...grow(1176, '投身研修', '开启1次职业研修', [Goal.GUIDE_520000, 1], 2137, exp(8000), item(recruiting, 10)),
  steps: [at(3, 6), at(10030, 2), at(2137, 1), at(9, 1)],
  guidecount: 0,
  funcopen: professions,
};

/** The window of the VIP levels asks for this guide by its number, and for the step at which a level is activated. */
const vipGuide = 75;
const claim = at(620001, 1);
const honoured: Quest = {
  ...grow(1191, '贵宾之礼', '达到VIP1', [Goal.GUIDE_680002, 1], 620001, exp(3000), item(recruiting, 10)),
  steps: [tracker, claim, claim, claim, claim, claim, at(620001, 2), at(620001, 100)],
  guide: vipGuide,
};

/** Before the first boss, his camp is reported. */
const firstStage: Quest = {
  ...stage(1002, 1, exp(800), coins(8000)),
  steps: [{ ...tracker, skip: 0, ui: { type: 2, id: idOfGeneral('黄月英'), value: 1 } }, ...challenge(1)],
};

/**
 * The heart of the game: what the figures earn while he does other things. Hard to find: the guide begins each time.
 */
const income: Quest = {
  ...grow(1178, '坐享其成', '领取1次挂机收益', [Goal.GUIDE_1010, 1], 1, exp(500), coins(5000)),
  steps: [{ ...at(1, 5), skip: 0 }, at(1010, 100)],
  guidecount: 0,
};

/**
 * The quests in the order in which they come; a new one is a row, wherever it is put in. What a goal counts is told in
 * `server/features/quests.ts`, where it leads in `src/ui/navigation/questRoutes.ts`. For the host page the numbers up to
 * 1031 have a meaning of their own (`GamePointType`).
 */
const quests: readonly Quest[] = [
  grow(1001, '初着戎装', '穿上一件装备', [Goal.GUIDE_10010, 1], 10030, exp(200), coins(5000)),
  firstStage,
  grow(1101, '武艺精进', '把任意技能升到3级', [Goal.GUIDE_690000, 3], 10051, exp(800), coins(8000)),
  grow(1003, '千锤百炼', '把任意装备强化到2级', [Goal.GUIDE_10031, 2], 10031, exp(1000), bronze(3)),
  stage(1004, 2, exp(1200), bronze(1)),
  income,
  grow(1102, '青铜之师', '穿上2件青铜装备', [Goal.GUIDE_290001, 2], 10030, exp(1200), item(refiningStone, 10)),
  grow(1008, '化旧为新', '熔炼1件旧装备', [Goal.GUIDE_10020, 1], 10020, exp(1200), coins(5000)),
  grow(1009, '精益求精', '把任意装备精炼到1级', [Goal.GUIDE_10041, 1], 10041, exp(1500), lessons(2000), coins(3000)),
  train(1006, '强将精兵', 5, 1, exp(1500), coins(5000)),
  stage(1007, 3, exp(2000), item(attackGem)),
  grow(1103, '珠联璧合', '镶嵌1颗宝石', [Goal.GUIDE_170001, 1], 170001, exp(2000), bronze(7)),
  greeting,
  stage(1010, 4, exp(2500), coins(30_000)),
  grow(1104, '百炼成钢', '把任意装备强化到6级', [Goal.GUIDE_10031, 6], 10031, exp(3000), bronze(4)),
  stage(1012, 5, exp(3000), coins(40_000)),
  grow(1105, '炉火纯青', '把任意技能升到8级', [Goal.GUIDE_690000, 8], 10051, exp(3500), lessons(8000), coins(5000)),
  train(1011, '名将之路', 10, 4, exp(4000), coins(10_000), item(breakthrough, 4)),
  advance,
  stage(1014, 6, exp(4000), item(refiningStone, 20)),
  recruit,
  fourth,
  stage(1016, 7, exp(4500), coins(30_000), item(growths.ride.step, 10)),
  ride,
  stage(1018, 8, exp(5000), ...[0, 1, 2, 3].map((slot) => item(generalsGear[slot]!.id))),
  equip,
  strengthen,
  {
    ...grow(1107, '沙场点兵', '通关沙场演武第1关', [Goal.GUIDE_60060, 1], 60060, exp(5000), lessons(10_000)),
    funcopen: sandTable,
  },
  stage(1020, 9, exp(5500), coins(40_000)),
  // The next office asks for more than the first days bring.
  {
    ...grow(1171, '初入仕途', '官职晋升为亭长', [Goal.GUIDE_20201, 1], 20201, exp(3000), item(recruiting, 5)),
    steps: [tracker, at(20201, 1), at(20203, 1), at(20201, 100)],
    funcopen: dailyPlay,
  },
  comrades,
  enter(
    1106,
    '初探副本',
    '挑战1次光环副本',
    Goal.GUIDE_330001,
    80008,
    dungeons,
    exp(3000),
    item(growths.halo.step, 10),
  ),
  halo,
  grow(1190, '步步高升', '领取1次冲级奖励', [Goal.GUIDE_680003, 1], 80013, exp(3000), coins(20_000)),
  stage(1023, 10, exp(4000), item(200014)),
  enter(1108, '过关斩将', '在过关斩将中通过1关', Goal.GUIDE_450001, 530001, passes, exp(3000), item(200001, 20)),
  visit(1110, '财源广进', '挑战1次材料副本', Goal.GUIDE_180002, 80005, materials, lessons(10_000), coins(20_000)),
  train(1111, '声名鹊起', 15, 1, exp(3000), item(refiningStone, 30)),
  honoured,
  enter(1129, '擒贼擒王', '挑战1次个人首领', Goal.GUIDE_60020, 60020, ownBosses, exp(3000), item(refiningStone, 20)),
  stage(1112, 12, exp(4000), item(breakthrough, 6), relic(105), item(traveller, 15)),
  visit(
    1113,
    '以战养战',
    '挑战1次经验副本',
    Goal.GUIDE_80006,
    80006,
    experienceDungeon,
    exp(3000),
    item(growths.guard.step, 10),
  ),
  guard,
  grow(1114, '精雕细琢', '把任意装备精炼到3级', [Goal.GUIDE_10041, 3], 10041, exp(3000), item(attackGem, 6)),
  stage(1115, 15, exp(4000), coins(50_000), item(growths.weapon.step, 10)),
  godSoldier,
  enter(1160, '初战竞技', '在竞技场挑战1次', Goal.GUIDE_60040, 60040, arena.function, exp(3000), item(recruiting, 10)),
  grow(1180, '广结良缘', '关注3名玩家', [Goal.GUIDE_20100, 3], 20100, exp(3000), item(refiningStone, 20)),
  grow(1117, '琳琅满目', '镶嵌6颗宝石', [Goal.GUIDE_170001, 6], 170001, exp(3000), item(recruiting, 10)),
  enter(1130, '群雄逐鹿', '挑战1次全民首领', Goal.GUIDE_60030, 60030, publicBosses, exp(4000), item(recruiting, 10)),
  stage(1118, 18, exp(4000), coins(60_000), relic(203), item(traveller, 30)),
  grow(1119, '登堂入室', '把任意技能升到10级', [Goal.GUIDE_690000, 10], 10051, exp(4000), item(breakthrough, 10)),
  stage(1120, 20, exp(5000), item(200014), item(growths.ride.step, 20)),
  ...growOn,
  ...riseOn,
  stage(1121, 25, exp(8000), item(recruiting, 20), relic(301), item(traveller, 50)),
  comradesInArms,
  stage(1122, 30, exp(12_000), item(200014, 2), item(200036, 5), item(plateOf(0), 2), item(ironSand, 20)),
  warlords,
  apprenticeship,
  stage(1123, 35, exp(16_000), item(breakthrough, 20), item(baguaStone, 20)),
  stage(1124, 40, exp(20_000), item(recruiting, 30)),
  // From here on a stage or two a day.
  stage(1155, 43, exp(20_000), item(growths.formation.step, 30)),
  stage(1156, 46, exp(20_000), item(breakthrough, 20), item(traveller, 50)),
  stage(1157, 49, exp(20_000), item(baguaStone, 30)),
  stage(1158, 51, exp(20_000), item(recruiting, 20)),
  stage(1159, 53, exp(20_000), item(growths.formation.step, 60), item(ironSand, 40)),
  stage(1163, 55, exp(20_000), item(breakthrough, 40)),
  stage(1164, 57, exp(20_000), item(recruiting, 30)),
  stage(1165, 59, exp(20_000), item(baguaStone, 60), item(ironSand, 60)),
];

/** Unless a quest says otherwise, its guide has its number. */
const guideOf = ({ id, guide = id }: Pick<Quest, 'id' | 'guide'>): number => guide;

export const TaskConfig: Sample<'TaskConfig'> = Object.fromEntries(
  quests.map(({ goal: [type, value], steps, ...row }, index) => [
    row.id,
    {
      ...row,
      ...(steps.length && { guide: guideOf(row) }),
      condition: { type, value },
      nextid: quests[index + 1]?.id ?? 0,
    },
  ]),
);

export const GuideStepConfig: Sample<'GuideStepConfig'> = Object.fromEntries(
  quests
    .filter(({ steps }) => steps.length)
    .map(({ steps, ...row }) => [
      guideOf(row),
      Object.fromEntries(steps.map((step, index) => [index, { ...step, index: index + 1 }])),
    ]),
);
