import { ActNoticeType } from '../../src/activity/constants/ActNoticeType';
import { FateShowModelType } from '../../src/core/funcopen/FateShowModelType';
import { arena, seasonLadder } from '../dungeons/arena';
import { crossFunction, publicFunction, vipFunction } from '../dungeons/bosses';
import { castleBattle } from '../dungeons/castles';
import { conquest } from '../dungeons/conquest';
import { crossTeams } from '../dungeons/crossTeams';
import { campaign as demons } from '../dungeons/demons';
import { escort } from '../dungeons/escort';
import { pass } from '../dungeons/expedition';
import { guildTeams } from '../dungeons/guildTeams';
import { guildWar } from '../dungeons/guildWar';
import { ladders } from '../dungeons/ladders';
import * as nightAttack from '../dungeons/nightAttack';
import { redCliff } from '../dungeons/redCliff';
import { sishui } from '../dungeons/sishui';
import { sparring } from '../dungeons/sparring';
import { tournament } from '../dungeons/tournament';
import { worldArena } from '../dungeons/worldArena';
import { worldBoss } from '../dungeons/worldBoss';
import { ingots } from '../entries';
import { handbookFunctions } from '../handbook';
import { starSouls } from '../items/stars';
import { titles as allTitles } from '../titles';
import type { Sample } from '../types';

/** Kinds of conditions, as far as these rows need them. */
const Level = 2;
const Vip = 3;
const OpenDay = 4;

const [deityEquipment, titles, fashions, treasures] = [32, 34, 1065, 2103];
/** A dungeon and two kinds of bosses that this world does not have. */
const nowhere = [37, 135, 1013];
const never = 10_000;

const atLevel = (id: number, level: number) => ({
  id,
  conditionkind: Level,
  conditionnum: level,
  opencondition: `${level}级开启`,
});

/** The game fills little by little: functions that are little more than an icon or a building so far, by their level. */
const iconLevels: readonly [id: number, level: number][] = [
  [1093, 3], // the first recharge
  [1038, 5], // welfare
  [2134, 8], // the gold tree
  [1108, 12], // the monthly fund
  [1101, 10], // rewards for the real name,
  [1102, 10], // for a telephone,
  [1104, 10], // and for joining the group of players
  [2028, 6], // ways to grow stronger
  [1113, 8], // events at the server's opening
  [1114, 12], // the battle pass
  [2032, 8], // goals of the first seven days
  [2041, 8], // quick sweeps
  [48, 10], // the plays of the day
  [94, 10], // their tasks
  [86, 10], // rankings
  [1100, 12], // the lucky turntable
  [2040, 12], // bosses that are fought without a tap
  [50, 13], // guilds
  [arena.function, arena.level],
  [35, 15], // dungeons, and the plays of the day
  [2131, 15], // dungeons for materials
  [1035, 15], // the player's halo
  [60, 16], // the quiz
  [1071, 16], // the mystery shop
  [2005, 16], // the hall for the generals' equipment
  [2006, 16], // where it is refined
  [2102, 18], // the flood
  [1087, 18], // the dungeon for experience
  [121, 18], // the player's god soldier
  [1036, 18], // his guard
  [2141, 18], // gems of the generals
  [44, 16], // bosses for one player alone
  [publicFunction, 20], // those whom all players fight
  [vipFunction, 28],
  [crossFunction, 40],
  [1096, 20], // the contest of the first days
  [1040, 14], // achievements
  [2035, 18], // the adventure log
  [2033, 18], // the dragon's treasure
  [2018, 20], // errands for generals
  ...handbookFunctions,
  [1000, 24], // the hunt for treasures
  [1009, 24], // his formation
  [2099, 24], // holy swords
  [escort.function, escort.level],
  [seasonLadder.function, seasonLadder.level],
  [1016, 28], // stars of the generals
  [sishui.function, sishui.level],
  [2127, 26], // ten draws
  [guildTeams.function, guildTeams.level],
  [crossTeams.function, crossTeams.level],
  [guildWar.function, guildWar.level],
  [2135, 32], // divine weapons of the generals
  [2101, 32], // souls of heroes of old
  [pass.function, pass.level],
  [demons.function, demons.level],
  [worldBoss.function, worldBoss.level],
  [sparring.function, sparring.level],
  [2007, 36], // where it gains stars
  [2128, 44], // bagua cards
  [2137, 32], // professions
  [treasures, 36], // treasures of the generals
  [1070, 36], // boxes that fall on the city
  [redCliff.function, redCliff.level],
  [conquest.function, conquest.level],
  [castleBattle.function, castleBattle.level],
  [worldArena.function, worldArena.level],
  [112, 50], // the auction house
  [starSouls, 65], // souls of the stars that generals wear
  [tournament.function, tournament.level],
];

/** Places of the formation: first those of the battle line. */
export const placesOfGenerals = [3001, 3002, 3003, 3004, 3005, 3006, 3007, 3008, 3009, 3010];
const placeLevels = [0, 0, 0, 12, 24, 40, 50, 60, 68, 75];

/** Another row of buttons for the menu. All have room in one. */
const secondMenu = 201;

/** To end battles at once. */
const skipping = 2133;
const oneSuffices = 2;

/** When functions open. One that has no row is open from the start. */
export const FuncOpenConfig: Sample<'FuncOpenConfig'> = {
  [secondMenu]: { id: secondMenu, conditionkind: Level, conditionnum: 10_000 },
  [fashions]: { id: fashions, conditionkind: Level, conditionnum: 10, opencondition: '10级开启' },
  [titles]: { id: titles, conditionkind: Level, conditionnum: 20, opencondition: '20级开启' },
  [deityEquipment]: { id: deityEquipment, conditionkind: OpenDay, conditionnum: 2, opencondition: '开服第2天开启' },
  [skipping]: {
    id: skipping,
    conditionkind: Vip,
    conditionnum: 1,
    conditionkind2: Level,
    conditionnum2: 60,
    condition: oneSuffices,
    opencondition: 'VIP1或60级开启',
  },
  ...Object.fromEntries(nowhere.map((id) => [id, atLevel(id, never)])),
  ...Object.fromEntries(ladders.map(({ function: id, level }) => [id, atLevel(id, level)])),
  ...Object.fromEntries(nightAttack.functions.map((id) => [id, atLevel(id, nightAttack.level)])),
  ...Object.fromEntries(placesOfGenerals.map((id, place) => [id, atLevel(id, placeLevels[place]!)])),
  ...Object.fromEntries(iconLevels.map(([id, level]) => [id, atLevel(id, level)])),
};

const poster = (index: number, iconid: number, id: number) => ({
  iconid,
  id,
  index,
  num: 1,
  time: 60,
  showtime: 15,
  ggt: `ui_ggt_${iconid}`,
});

/** Posters over the city, for windows that are worth a look. Each goes with its first tap. */
export const GgtConfig: Sample<'GgtConfig'> = {
  [fashions]: poster(1, fashions, 70002),
  [titles]: poster(2, titles, 70001),
};

export const ActivityConfig: Sample<'ActivityConfig'> = {};

/** A timed event, with the function that it needs, what it brings, its picture and its go-to id. */
const timed = (openid: number, name: string, gains: string, activityicon: string, activityjump: number) => ({
  openid,
  activityaward: `${name}即将开启，${gains}`,
  activitytips: `${name}已开启，${gains}`,
  activityicon,
  activityjump,
});

export const ActivityNoticeConfig: Sample<'ActivityNoticeConfig'> = {
  [ActNoticeType.vlws]: timed(tournament.function, '天下第一', '争夺武林至尊。', 'ui_hd_txwh', 1042),
  [ActNoticeType.question]: timed(60, '答题', '赢取元宝与铜钱。', 'ui_hd_dati', 2002),
  [ActNoticeType.worldBoss]: timed(1019, '世界首领', '夺取首领宝箱。', 'ui_hd_sjsl', 2006),
  [ActNoticeType.tjBox]: timed(1070, '天降宝箱', '宝箱散落主城各处。', 'ui_hd_tjbx', 2009),
  [ActNoticeType.guildDL]: timed(1080, '抢粮', '夺取他盟粮草。', 'ui_hd_lmz', 2011),
  [ActNoticeType.guildBoss]: timed(1082, '联盟首领', '与盟友共讨强敌。', 'ui_hd_sjsl', 1043),
  [ActNoticeType.escort]: timed(59, '双倍护送', '护送奖励翻倍。', 'ui_hd_hsjl', 2003),
  [ActNoticeType.guardDou]: timed(1027, '守护阿斗', '护主突围，重重有赏。', 'ui_hd_hsjl', 2007),
  [ActNoticeType.guildWar]: timed(2016, '联盟战', '为联盟夺得荣耀。', 'ui_hd_lmz', 2020),
  [ActNoticeType.wszb]: timed(61, '无双争霸赛季最后一日', '段位越高，赛季奖励越丰厚。', 'ui_hd_lmz', 1036),
  [ActNoticeType.lmgh]: timed(50, '篝火宴会', '与盟友共享盛宴。', 'ui_A_lianmenggouhuo', 1062),
  [ActNoticeType.txwh]: timed(worldArena.function, '天下武会', '与天下英雄一较高下。', 'ui_hd_txwh', 3231),
  [ActNoticeType.nmrq]: timed(48, '南蛮入侵', '击退蛮军，重重有赏。', 'ui_hd_nmrq', 3229),
};

const firstTitle = { type: 1, id: allTitles[1]!.item, count: 1 };
const rewards = [ingots(50), firstTitle, ingots(150)];

const notice = (index: number, id: number, type: FateShowModelType, pid: string, des1: string, des5: string) => [
  index,
  {
    index,
    id,
    type,
    des1,
    tips: FuncOpenConfig[id]!.opencondition,
    des5,
    pid,
    reward: [rewards[index - 1]!],
  },
];

/** Functions that are announced before they open; their rewards are ingots, or something to begin with. */
export const FuncNoticeConfig: Sample<'FuncNoticeConfig'> = Object.fromEntries([
  notice(1, fashions, FateShowModelType.Fashion, 'armor_5', '时装', '换上锦袍华服，属性也随之提升。'),
  notice(2, titles, FateShowModelType.Title, 'banner_2', '称号', '功成名就，扬名天下。'),
  notice(3, deityEquipment, FateShowModelType.DivineTroops, 'sword_0', '神装', '神兵铠甲，世间罕有。'),
]);
