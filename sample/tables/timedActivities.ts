/*
 * Sets the hours of the day's events and builds two tables from them: the entry of each event and
 * a view of the week. Events that come every hour stand in `timetable` as minutes, and
 * `openingsOf` spreads them over 24 hours. Boxes and escorts have hours of their own, which come
 * from their own configs and also fill `calendar`. Changing a minute in `timetable` therefore
 * changes both tables, while the guild war's hours are written by hand.
 */
import { ActNoticeType } from '../../src/activity/constants/ActNoticeType';
import type { DaySpan } from '../../src/core/time/daySpan';
import type { Opening } from '../../src/hud/city/tables';
import { worldArena } from '../dungeons/worldArena';
import { boundIngots, coins, experience, ingots } from '../entries';
import type { Sample } from '../types';
import { EscortBaseConfig } from './escort';
import { TreasureBoxConfig } from './scenes';

/**
 * Start and end are texts such as 09:04, and the first place is 0 in every opening made here.
 */
const daily = (start: string, end: string): Opening => [0, start, end];

/**
 * Events that come by themselves, so often that whoever plays meets each of them: the minute of the hour at which one
 * begins, and how many minutes it lasts at most. The rarer ones begin with the hour, and clients show one call at a time.
 */
export const timetable: readonly (readonly [event: ActNoticeType, minute: number, minutes: number])[] = [
  [ActNoticeType.question, 4, 6],
  [ActNoticeType.worldBoss, 10, 15],
  [ActNoticeType.txwh, 20, 25],
  [ActNoticeType.nmrq, 26, 10],
  [ActNoticeType.question, 34, 6],
  [ActNoticeType.worldBoss, 40, 15],
];

/**
 * Minutes past 59 are not carried into the hour: 9 and 60 would give 09:60. So a start in
 * `timetable` plus its length must stay below 60; the latest end now is 40 + 15 = 55.
 */
const clockText = (hour: number, minute: number): string =>
  [hour, minute].map((part) => String(part).padStart(2, '0')).join(':');

/**
 * The rounds' total is divided by 60 to get minutes, then one is taken off. Ten minutes of boxes
 * from 10:00 would end at 10:09. The total has to be whole minutes, or a fraction would land in
 * the clock text.
 */
const { roundnum, roundtime } = TreasureBoxConfig;
/** As long as all rounds of boxes take: the last minute belongs to them. */
const boxHours = [10, 15, 21].map((hour) => ({
  star: clockText(hour, 0),
  ends: clockText(hour, (roundnum * roundtime) / 60 - 1),
}));

/** Events at hours of their own. */
export const calendar: readonly (readonly [event: ActNoticeType, hours: DaySpan])[] = [
  ...EscortBaseConfig.doubletime.map((hours) => [ActNoticeType.escort, hours] as const),
  ...boxHours.map((hours) => [ActNoticeType.tjBox, hours] as const),
];

/** All of a day. */
const openingsOf = (event: ActNoticeType): Opening[] =>
  Array.from({ length: 24 }, (_, hour) =>
    timetable
      .filter(([known]) => known === event)
      .map(([, minute, minutes]) => daily(clockText(hour, minute), clockText(hour, minute + minutes))),
  ).flat();

/**
 * Each row repeats its key as `type`. `openingsOf` finds nothing for an event that is not in
 * `timetable`, which is why boxes, escorts and the guild war bring their own openings. An event
 * listed twice, like the questions, gets 48 openings: 00:04 to 00:10, 00:34 to 00:40, and so on by
 * the hour.
 */
export const ActivityListConfig: Sample<'ActivityListConfig'> = {
  [ActNoticeType.question]: {
    type: ActNoticeType.question,
    activityname: '答题',
    nameicon: '答题',
    icon: 'ui_hd_dati',
    actime: openingsOf(ActNoticeType.question),
    acday: '群英荟萃，一较高下。',
    helptips: '在限定时间内选出正确答案，答得越快，得分越高。',
    times: 1,
    interface: 2002,
    openlv: 60,
    rewardshow: [ingots(50), coins(20_000)],
  },
  [ActNoticeType.worldBoss]: {
    type: ActNoticeType.worldBoss,
    activityname: '世界首领',
    nameicon: '世界首领',
    icon: 'ui_hd_sjsl',
    actime: openingsOf(ActNoticeType.worldBoss),
    acday: '强敌来犯，众将齐心迎战。',
    helptips: '与全服玩家共同讨伐首领，伤害越高，奖励越丰厚。',
    interface: 2006,
    openlv: 1019,
    rewardshow: [ingots(80), experience(10_000), boundIngots(50)],
  },
  [ActNoticeType.txwh]: {
    type: ActNoticeType.txwh,
    activityname: '天下武会',
    nameicon: '天下武会',
    icon: 'ui_hd_txwh',
    actime: openingsOf(ActNoticeType.txwh),
    acday: '天下英雄，同台竞技。',
    helptips: '与所有服务器的玩家匹配对战，获胜可得积分，每日零点按积分排名发放奖励。',
    times: 10,
    interface: 3231,
    openlv: worldArena.function,
    rewardshow: [ingots(400), coins(20_000)],
  },
  [ActNoticeType.tjBox]: {
    type: ActNoticeType.tjBox,
    activityname: '天降宝箱',
    nameicon: '天降宝箱',
    icon: 'ui_hd_tjbx',
    actime: boxHours.map(({ star, ends }) => daily(star, ends)),
    acday: '宝箱从天而降，落在主城各处。',
    helptips: '在主城中走到宝箱旁，即可开启。',
    interface: 2009,
    openlv: 1070,
    rewardshow: [coins(500)],
  },
  [ActNoticeType.escort]: {
    type: ActNoticeType.escort,
    activityname: '护送军粮',
    nameicon: '双倍护送',
    icon: 'ui_hd_hsjl',
    actime: EscortBaseConfig.doubletime.map(({ star, ends }) => daily(star, ends)),
    acday: '押送军粮，途中须防他人拦截。',
    helptips: '在双倍时段内护送，所得奖励翻倍。被拦截不损失任何奖励。',
    times: EscortBaseConfig.escortnum,
    interface: 2003,
    openlv: 59,
    rewardshow: [experience(10_000), coins(100_000)],
  },
  [ActNoticeType.nmrq]: {
    type: ActNoticeType.nmrq,
    activityname: '南蛮入侵',
    nameicon: '南蛮入侵',
    icon: 'ui_hd_nmrq',
    actime: openingsOf(ActNoticeType.nmrq),
    acday: '南蛮大军压境，众将齐心守城。',
    helptips: '与全服玩家共同抵御一波波敌军，伤害越高，奖励越丰厚。',
    interface: 3229,
    openlv: 48,
    rewardshow: [ingots(200), coins(200_000)],
  },
  [ActNoticeType.guildWar]: {
    type: ActNoticeType.guildWar,
    activityname: '联盟战',
    nameicon: '联盟战',
    icon: 'ui_hd_lmz',
    actime: [daily('06:00', '22:00')],
    acday: '攻取敌盟据点，为联盟夺得荣耀。',
    helptips: '加入联盟后即可出战。攻下的据点越多，联盟的排名越高。',
    interface: 2020,
    openlv: 2016,
    rewardshow: [coins(20_000), ingots(30)],
  },
};

/**
 * Gives the same text to the keys `day1` to `day7`.
 */
const everyDay = (text: string) => Object.fromEntries([1, 2, 3, 4, 5, 6, 7].map((day) => [`day${day}`, text]));

/**
 * The hour is a mere filler that `slice(3)` cuts off again: minute 4 becomes 00:04, then 04. An
 * event with two minutes gets two lines, in the order of `timetable`.
 */
const eachHour = (event: ActNoticeType): string =>
  timetable.flatMap(([known, minute]) => (known === event ? `每时${clockText(0, minute).slice(3)}分` : [])).join('\n');

/**
 * Integer keys are walked in rising order whatever the order here, so row 8 comes last. Row 7
 * fills the seventh day alone. The 06:00 of row 5 repeats the guild war's opening above, and both
 * must change together.
 */
export const DailyViewConfig: Sample<'DailyViewConfig'> = {
  1: { time: boxHours.map(({ star }) => star).join('\n'), ...everyDay('天降宝箱') },
  2: { time: eachHour(ActNoticeType.question), ...everyDay('答题') },
  3: { time: eachHour(ActNoticeType.worldBoss), ...everyDay('世界首领') },
  8: { time: eachHour(ActNoticeType.txwh), ...everyDay('天下武会') },
  4: { time: eachHour(ActNoticeType.nmrq), ...everyDay('南蛮入侵') },
  5: { time: '06:00', ...everyDay('联盟战') },
  6: { time: '08:00', ...everyDay('夜袭乌巢') },
  7: { time: '23:00', day7: '攻城结算' },
};
