/*
 * Builds the VIP tables: what each level sells, the targets it sets, and the gifts that bring
 * privileges. The texts on privileges are put together from the tables of other features, so they
 * follow when those change. Targets come from `targets` and `kinds`: the first says how much a
 * level asks for, the second how it is worded and where it is done. Building the target table also
 * fills the `goals` map, through which `goalOf` tells what a target counts.
 */
import { MoneyConst } from '../../src/core/money/MoneyConst';
import { vipSpecType } from '../../src/recharge/constants/vipSpecType';
import type { VipTargetRow } from '../../src/recharge/vip/tables';
import { GuideIndexDef as Goal } from '../../src/ui/navigation/constants/GuideIndexDef';
import { escort } from '../dungeons/escort';
import { coins, ingots, item, lessons } from '../entries';
import type { Sample } from '../types';
import { ArenaVipConfig, OverlordFrequencyconfig } from './arena';
import { VipChallengeTimesConfig } from './bosses';
import { ExpCopyVipconfig, MaterialFbSweepConfig } from './dailyDungeons';
import { VipPrivilegeConfig } from './guildMap';

/** What is open to everybody: the targets of the VIP levels. */
export const ArtifactBaseConfig: Sample<'ArtifactBaseConfig'> = { openid: 0 };

const [refiningStone, recruiting, breakthrough, starStone, heroInvitation, sweepToken] = [
  200002, 1001001, 1001002, 1001003, 1001010, 200007,
];
/**
 * Levels 1 to 12. Every table that `privilegesOf` reads needs a row for each of them, and
 * `targets` an entry, since a missing one would throw while this module loads.
 */
const levels = Array.from({ length: 12 }, (_, at) => at + 1);

/** What the other tables give to players of a VIP level. */
const privilegesOf = (vip: number): string =>
  [
    ['可跳过实力悬殊的战斗', '', ''],
    ['竞技场每日可购买', ArenaVipConfig[vip]!.maxBuyTime, '次挑战'],
    [
      '全民首领每日可购买',
      VipChallengeTimesConfig[vip]!.challenge,
      `次挑战，复活${VipChallengeTimesConfig[vip]!.purchasingtimes}次`,
    ],
    ['经验副本每日可购买', ExpCopyVipconfig[vip]!.challenge, '次'],
    ['材料副本每日可多扫荡', MaterialFbSweepConfig[vip]!.SweepTimes, '次'],
    ['无双争霸每日可购买', OverlordFrequencyconfig[vip]!.challenge, '次挑战'],
    ['联盟地图每日可重置', VipPrivilegeConfig[vip]!.buyreset, '次任务'],
    ['好友关注上限提高至', VipPrivilegeConfig[vip]!.friendnum, '人'],
  ]
    .map(([before, count, after]) => (count ? `${before}|C:0x66d266&T:${count}|${after}` : before))
    .join('\n');

/**
 * Amounts grow with the level, and the price is a fifth of the old one. Hero invitations join at
 * level 4 with 1, and sweep tokens at level 7 with 2. Only the first row has `opencost`.
 */
export const VipConfig: Sample<'VipConfig'> = Object.fromEntries(
  levels.map((id) => [
    id,
    {
      id,
      rewards: [ingots(20 * id), coins(10_000 * id), item(refiningStone, 5 * id)],
      sellpool: [
        item(recruiting, 2 * id),
        item(breakthrough, 5 * id),
        item(starStone, 3 * id),
        ...(id > 3 ? [item(heroInvitation, id - 3)] : []),
        ...(id > 6 ? [item(sweepToken, id - 5)] : []),
      ],
      oldcost: { id: MoneyConst.yuanbao, count: 500 * id },
      cost: { id: MoneyConst.yuanbao, count: 100 * id },
      description: privilegesOf(id),
      givedes: id < 4 ? '初入贵宾' : id < 8 ? '礼遇有加' : '尊荣无双',
      ...(id === 1 && { opencost: { id: MoneyConst.yuanbao, count: 300 } }),
    },
  ]),
);

// Targets

type Way = readonly [place: number, name: string, icon: string, unlock?: number];

/** Something that quests can count, with the places where it is done. */
interface TargetKind {
  /**
   * Stored under the id of every target of this kind, for `goalOf`.
   */
  goal: Goal;
  /**
   * Gets the same number that the row carries as its condition, so text and condition agree.
   */
  text: (count: number) => string;
  /**
   * The first way also decides the form of the row: a single one gives plain numbers, several give
   * lists. A way without `unlock` counts as 0.
   */
  ways: readonly Way[];
}

/**
 * Stand as `unlock` in the ways below, each of them in more than one table entry or kind where the
 * same place is offered.
 */
const [materials, experience] = [2131, 1087];
/** Counts ingots that were spent. */
const spending = 0 as Goal;

/**
 * `satisfies` checks each entry against `TargetKind` yet keeps the exact keys, from which
 * `KindName` is made. A new kind can be used in `targets` as soon as it stands here.
 */
const kinds = {
  stage: { goal: Goal.GUIDE_30010, text: (n) => `通过主线第${n}关`, ways: [[4028, '主线关卡', 'ui_zjm_boss']] },
  materials: {
    goal: Goal.GUIDE_180002,
    text: (n) => `挑战材料副本${n}次`,
    ways: [[1011, '材料副本', '', materials]],
  },
  experience: {
    goal: Goal.GUIDE_80006,
    text: (n) => `挑战经验副本${n}次`,
    ways: [[60050, '经验副本', '', experience]],
  },
  forge: { goal: Goal.GUIDE_10031, text: (n) => `任意装备强化至${n}级`, ways: [[10031, '装备强化', '']] },
  general: { goal: Goal.GUIDE_40050, text: (n) => `任意武将升至${n}级`, ways: [[40050, '武将升级', '']] },
  recruit: { goal: Goal.GUIDE_1052, text: (n) => `招募武将${n}次`, ways: [[1052, '武将招募', '']] },
  ride: { goal: Goal.GUIDE_50010, text: (n) => `坐骑进阶至${n}阶`, ways: [[210006, '坐骑', '']] },
  arena: { goal: Goal.GUIDE_60040, text: (n) => `挑战竞技场${n}次`, ways: [[1033, '竞技场', '']] },
  spending: {
    goal: spending,
    text: (n) => `累计消费${n}元宝`,
    ways: [
      [60050, '经验副本', 'vip_way_exp', experience],
      [2003, '护送军粮', 'vip_way_escort', escort.function],
      [1052, '武将招募', 'vip_way_recruit', 0],
      [1050, '充值', 'vip_way_recharge', 0],
    ],
  },
} satisfies Record<string, TargetKind>;
/**
 * Limits `targets` to kinds that exist, so a misspelt name fails to compile.
 */
type KindName = keyof typeof kinds;

/** Of each level: what is to be done, and how often. */
const targets: readonly Partial<Record<KindName, number>>[] = [
  { stage: 5, recruit: 5, forge: 6, materials: 1 },
  { stage: 10, general: 20, experience: 1, recruit: 15 },
  { stage: 15, ride: 2, materials: 5, spending: 500 },
  { stage: 20, arena: 5, general: 30, recruit: 30 },
  { stage: 30, forge: 40, experience: 10, spending: 2000 },
  { stage: 40, ride: 3, arena: 20, recruit: 50 },
  { stage: 50, general: 50, materials: 30, spending: 5000 },
  { stage: 60, forge: 60, experience: 30, recruit: 80 },
  { stage: 70, ride: 4, arena: 50, spending: 10_000 },
  { stage: 80, general: 80, materials: 60, recruit: 120 },
  { stage: 100, forge: 100, experience: 60, spending: 30_000 },
  { stage: 120, ride: 6, arena: 100, spending: 100_000 },
];

/**
 * Filled by `target` while `ArtifactTargetConfig` is built, so it must be declared above that
 * table. Ids that no level uses give undefined.
 */
const goals = new Map<number, Goal>();

/** What a target counts. */
export const goalOf = (target: number): Goal | undefined => goals.get(target);

/**
 * Makes one row and, as a side effect, notes its goal. `at` is the place of the target within its
 * level, counted from 0.
 */
function target(type: number, at: number, name: KindName, value: number): VipTargetRow {
  // The annotation widens the entry to `TargetKind`, so that ways of different lengths can be read
  // alike.
  const { goal, text, ways }: TargetKind = kinds[name];
  // Level 3 and second place give 3002. Ids stay apart as long as a level has fewer than 1000
  // targets.
  const id = 1000 * type + at + 1;
  goals.set(id, goal);
  // Kept in step with `places`: the same index means the same way in both lists.
  const unlocks = ways.map(([, , , unlock = 0]) => unlock);
  const places = ways.map(([place]) => place);
  // Recruiting has one way and gets the number 1052; spending has four and gets lists of four.
  // Names and icons are lists in either case.
  const isOne = ways.length === 1;
  return {
    id,
    type,
    desc: text(value),
    condition: { value },
    showAward: [ingots(20 * type), coins(5000 * type), item(refiningStone, 2 * type)],
    Interfaceid: isOne ? places[0]! : places,
    Unlockid: isOne ? unlocks[0]! : unlocks,
    passname: ways.map(([, way]) => way),
    showicon: ways.map(([, , icon]) => icon),
  };
}

/**
 * Levels count from 1 and the list from 0. The order in which a level names its kinds decides the
 * ids: swapping `stage` and `recruit` at level 1 would swap 1001 and 1002.
 */
const targetsOf = (type: number): VipTargetRow[] =>
  Object.entries(targets[type - 1]!).map(([name, value], at) => target(type, at, name as KindName, value));

/**
 * Nested by level, then by target id. This is the one place that runs `target`, so without it
 * `goalOf` would know nothing.
 */
export const ArtifactTargetConfig: Sample<'ArtifactTargetConfig'> = Object.fromEntries(
  levels.map((type) => [type, Object.fromEntries(targetsOf(type).map((row) => [row.id, row]))]),
);

/**
 * The four pictures repeat: level 4 shows the fourth, level 5 the first again, and level 12 the
 * fourth.
 */
export const ArtifactTypeConfig: Sample<'ArtifactTypeConfig'> = Object.fromEntries(
  levels.map((type) => [
    type,
    {
      type,
      desc: `VIP${type}`,
      descpicture: `vip_bonus_${1 + ((type - 1) % 4)}`,
      description: privilegesOf(type),
      finishreward: [item(heroInvitation, type), ingots(100 * type), item(breakthrough, 5 * type)],
      showtext: '完成目标',
    },
  ]),
);

// Privileges

const daysOfGifts: Readonly<Partial<Record<number, number>>> = { 1: 30, 2: 30, 3: 7, 5: 7 };

/** For how many days a gift's privileges last; nothing for good. */
export const daysOfGift = (gift: number): number | undefined => daysOfGifts[gift];

/** Gifts by the privileges that they bring. */
export const AddConfig: Sample<'AddConfig'> = {
  1: {
    type: 1,
    special: [vipSpecType.addTime],
    reward: [ingots(300), item(sweepToken, 5)],
    payid: 1101,
    decone: '扫荡特权',
    dectwo: '剩余购买次数：%',
    dec: '激活后30天内，快速扫荡价格|C:0x66d266&T:减半|，每日可多扫荡|C:0x66d266&T:3|次，经验|C:0x66d266&T:+80%|。',
  },
  2: {
    type: 2,
    special: [vipSpecType.offineReward],
    reward: [ingots(300), coins(200_000)],
    payid: 1102,
    decone: '挂机特权',
    dectwo: '剩余购买次数：%',
    dec: '激活后30天内，挂机收益|C:0x66d266&T:+50%|。',
  },
  3: {
    type: 3,
    special: [vipSpecType.firstDispatch],
    reward: [item(starStone, 5), coins(100_000)],
    cost: { id: MoneyConst.yuanbao, count: 500 },
    decone: '派遣特权',
    dectwo: '剩余购买次数：%',
    dec: '激活后7天内，武将派遣每日首次刷新必定出现|C:0x66d266&T:橙色以上|的任务。',
  },
  4: {
    type: 4,
    special: [vipSpecType.Dispatch],
    reward: [ingots(980), item(heroInvitation, 5), lessons(5000)],
    payid: 1103,
    decone: '至尊派遣特权',
    dectwo: '永久有效',
    dec: '激活后，武将派遣刷新出高品质任务的概率永久|C:0x66d266&T:+30%|。',
  },
  5: {
    type: 5,
    reward: [item(recruiting, 10), item(breakthrough, 20), item(refiningStone, 50)],
    cost: { id: MoneyConst.yuanbao, count: 300 },
    decone: '每周军需',
    dectwo: '剩余购买次数：%',
  },
};

/** What the privileges bring each day. */
export const dailyPrivilegeGift = () => [ingots(20), coins(20_000), item(recruiting)];
