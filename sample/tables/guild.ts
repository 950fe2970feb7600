/*
 * Describes the guild in tables: its settings, levels, skills, donations, activities, tasks and
 * bonfire. Most are made by table, which numbers rows by their place, often over the levels from
 * upTo; the others have their keys written out. Limits shared with other modules, such as
 * highestLevel and the levels that open the dungeons, are imported, so these tables follow them
 * when they change.
 */
import { castleBattle } from '../dungeons/castles';
import { guildTeams } from '../dungeons/guildTeams';
import { guildWar } from '../dungeons/guildWar';
import { coins, contribution, experience, ingots, item } from '../entries';
import { activity, guildItems, highestLevel, skillsPerLevel } from '../guild';
import type { Sample } from '../types';

const { timber, iron, banner } = guildItems;

/**
 * Counts from 1 and includes the end: upTo(3) is [1, 2, 3].
 */
const upTo = (count: number) => Array.from({ length: count }, (_, index) => index + 1);
/**
 * The place of a row decides its key, so removing or inserting one renumbers the rows after it.
 * Pass 0 as first where the keys count from zero.
 */
const table = <Row>(rows: readonly Row[], first = 1): Record<number, Row> =>
  Object.fromEntries(rows.map((row, index) => [index + first, row]));

const fire = (x: number, y: number) => ({ res: 'gouhuo', x, y });

/** By office: members, deputies, the leader. */
const officersOnly = [0, 1, 1];

/**
 * The two evening spans do not overlap: autoexpopen ends at 20:30 and doubletime starts at 21:00.
 * The first is written with seconds and the second without, and both are plain strings.
 */
export const GuildConfig: Sample<'GuildConfig'> = {
  examine: officersOnly,
  expel: officersOnly,
  notice: officersOnly,
  management: 3,
  applycount: 3,
  creatreward: [ingots(100), item(timber, 5), item(200001, 20)],
  creatrewardcount: 20,
  renamecost: ingots(200),
  maxcount: 10,
  autoexpopen: ['20:00:00', '20:30:00'],
  // While the bonfire burns, nobody gathers anything else.
  doubletime: { star: '21:00', ends: '21:30' },
  collectiontime: 3,
  buycost: ingots(20),
  number: 5,
  fireinfos: [fire(12, 16), fire(20, 16), fire(16, 19)],
  fireinfos2: [fire(16, 16)],
  feastpos: { res: 'yanhui', x: 16, y: 13 },
};

export const GuildCreateConfig: Sample<'GuildCreateConfig'> = {
  1: { level: 10, cost: ingots(200) },
  2: { level: 20, cost: ingots(800), shouchong: 30 },
};

/**
 * Level 1 has room for 30 members and needs 1000 * 1 * 2 = 2000 to rise; level 2 has room for 35
 * and needs 6000. The highest level has no upExp, as nothing follows it.
 */
export const GuildLevelConfig: Sample<'GuildLevelConfig'> = table(
  upTo(highestLevel).map((level) => ({
    people: 25 + 5 * level,
    skilllv: skillsPerLevel * level,
    ...(level < highestLevel && { upExp: 1000 * level * (level + 1) }),
  })),
);

/** Which kind of strength each skill gives (`AttrPowerConfig`), and how much of it a level adds. */
const skills = [
  ['强身', 'guild_life', 1, 120],
  ['破敌', 'guild_attack', 2, 7],
  ['坚甲', 'guild_defence', 3, 4],
  ['养气', 'guild_breath', 1, 160],
  ['神力', 'guild_power', 2, 9],
] as const;

/**
 * There are exactly as many levels as skilllv allows at the highest guild level, so both must be
 * computed from the same two numbers. The outer key is the level from 1, the inner one the skill
 * from 0. The strength is the total at that level: at level 10 guild_attack gives 7 * 10 = 70, and
 * the cost is 20 + 100 = 120 contribution.
 */
export const GuildCommonSkillConfig: Sample<'GuildCommonSkillConfig'> = table(
  upTo(skillsPerLevel * highestLevel).map((level) =>
    table(
      skills.map(([skillname, icon, type, value]) => ({
        skillname,
        icon,
        attrpower: [{ type, value: value * level }],
        cost: [contribution(20 + 10 * level)],
      })),
      0,
    ),
  ),
);

/**
 * In each row the member's contribution equals the fund the guild gains.
 */
export const GuildDonateConfig: Sample<'GuildDonateConfig'> = table([
  { id: 1, cost: [item(timber)], fund: 20, reward: [contribution(20)] },
  { id: 2, cost: [item(iron)], fund: 50, reward: [contribution(50)] },
  { id: 3, cost: [item(banner)], fund: 120, reward: [contribution(120)] },
]);

/**
 * id selects the three pictures and is not the key of the row: the first entry below has id 4 but
 * key 1. reward sets just the contribution shown; timber and iron are shown for every activity.
 */
const doing = (id: number, level: number, goTo: number, acday: string, actime: string, reward: number) => ({
  id,
  level,
  interface: goTo,
  acday,
  actime: [actime],
  rewardshow: [contribution(reward), item(timber), item(iron)],
  acticon: `ui_lmhd_kind_${id}`,
  mapicon: `ui_lmhd_map_${id}`,
  nameicon: `ui_lmhd_name_${id}`,
});

/** The client knows the guild's map by id 1 and the dungeon by id 2, but the first two rows by their place. */
export const GuildActivityListConfig: Sample<'GuildActivityListConfig'> = table([
  doing(4, 30, 2011, '与盟友一同劫取敌盟粮仓中的粮草，名列前茅者可得重赏。', '每日12:00-13:00', 200),
  doing(3, 20, 1043, '逐章讨伐联盟首领，伤害越高奖励越丰厚。', '全天开放', 150),
  doing(2, guildTeams.level, 1035, '与盟友组队闯关，通关即可获得建设联盟的物资。', '全天开放', 100),
  doing(1, 10, 1060, '在联盟地图中采集灵草与矿石，可在联盟兑换处换取宝物。', '全天开放', 80),
  doing(5, castleBattle.level, 2019, '与天下联盟争夺十座城池，首功之人即为霸主。', '每日08:00-22:00', 250),
  doing(6, guildWar.level, 2020, '与其他服务器的联盟争夺据点，战后参战成员各得一个宝箱。', '每日06:00-22:00', 300),
]);

/**
 * exp is 100 at level 1 and 21,000 at level 20. The distance to the level before is 100 * level,
 * so level 3 (600) lies 300 above level 2 (300).
 */
export const GuildActiveConfig: Sample<'GuildActiveConfig'> = table(
  upTo(20).map((level) => ({
    exp: 50 * level * (level + 1),
    reward: [contribution(50 * level), coins(10_000 * level), item(200001, 2 * level)],
  })),
);

export const GuildEverydayConfig: Sample<'GuildEverydayConfig'> = table([
  { id: 1, exp: 20, reward: [item(timber, 2), contribution(20)] },
  { id: 2, exp: 50, reward: [item(iron, 2), contribution(40)] },
  { id: 3, exp: 80, reward: [item(banner), contribution(60)] },
  { id: 4, exp: 120, reward: [ingots(30), item(1001001), contribution(100)] },
]);

/**
 * The argument order matters: num, exp, type and gotoindex are all numbers, so swapping two of
 * them raises no type error.
 */
const task = (taskid: number, name: string, num: number, exp: number, type: number, gotoindex: number) => ({
  taskid,
  name,
  num,
  exp,
  type,
  gotoindex,
});

/**
 * The same constant serves as key and as taskid, which keeps the two equal. The destinations 1043,
 * 1060 and 2011 also stand in GuildActivityListConfig and have to be changed there too.
 */
export const GuildTaskConfig: Sample<'GuildTaskConfig'> = {
  [activity.offering]: task(activity.offering, '参加祭天', 1, 20, 2, 2021),
  [activity.donation]: task(activity.donation, '捐献物资', 5, 30, 2, 240001),
  [activity.chief]: task(activity.chief, '挑战联盟首领', 3, 30, 2, 1043),
  [activity.gathering]: task(activity.gathering, '联盟地图采集', 30, 30, 2, 1060),
  [activity.bonfire]: task(activity.bonfire, '篝火宴会采集', 5, 20, 1, 1062),
  [activity.robbing]: task(activity.robbing, '抢夺粮草', 5, 20, 1, 2011),
};

export const GuildPeachConfig: Sample<'GuildPeachConfig'> = {
  1: { cost: coins(20_000), peachvalue: 10, exp: 20, reward: contribution(50) },
  2: { cost: ingots(50), peachvalue: 20, exp: 50, reward: contribution(150) },
  3: { cost: ingots(200), peachvalue: 50, exp: 150, reward: contribution(500) },
};

export const GuildPeachRewardConfig: Sample<'GuildPeachRewardConfig'> = {
  1: { exp: 30, reward: [coins(50_000), item(timber, 2), contribution(30)] },
  2: { exp: 90, reward: [coins(100_000), item(iron, 2), contribution(60)] },
  3: { exp: 180, reward: [ingots(50), item(banner), contribution(100)] },
};

/** By the bonfire's level from 0; the last row has no price. */
export const GuildAutoExpConfig: Sample<'GuildAutoExpConfig'> = table(
  Array.from({ length: 11 }, (_, level) => ({
    addition: 0.5 + 0.1 * level,
    show: [experience(2000 * (level + 1)), contribution(5 + level), item(timber)],
    ...(level < 10 && { update: [ingots(100)] }),
  })),
  0,
);
