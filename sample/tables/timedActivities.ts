import { ActNoticeType } from '../../src/activity/constants/ActNoticeType';
import type { RewardEntry } from '../../src/core/helpers/Util';
import type { Opening } from '../../src/hud/city/tables';
import type { Sample } from '../types';

const [exp, gold, ingots, boundIngots] = [0, 1, 2, 3];
const money = (id: number, count: number): RewardEntry => ({ type: 0, id, count });

const daily = (start: string, end: string): Opening => [0, start, end];

/**
 * What the list of the day shows. The server's own timetable has more of the short ones; these are the hours at which
 * most players come.
 */
export const ActivityListConfig: Sample<'ActivityListConfig'> = {
  [ActNoticeType.question]: {
    type: ActNoticeType.question,
    activityname: '答题',
    nameicon: '答题',
    icon: 'ui_hd_dati',
    actime: [daily('12:00', '12:06'), daily('20:00', '20:06')],
    acday: '群英荟萃，一较高下。',
    helptips: '在限定时间内选出正确答案，答得越快，得分越高。',
    times: 1,
    interface: 2002,
    openlv: 60,
    rewardshow: [money(ingots, 50), money(gold, 20_000)],
  },
  [ActNoticeType.worldBoss]: {
    type: ActNoticeType.worldBoss,
    activityname: '世界首领',
    nameicon: '世界首领',
    icon: 'ui_hd_sjsl',
    actime: [daily('12:10', '12:25'), daily('20:10', '20:25')],
    acday: '强敌来犯，众将齐心迎战。',
    helptips: '与全服玩家共同讨伐首领，伤害越高，奖励越丰厚。',
    interface: 2006,
    openlv: 1019,
    rewardshow: [money(ingots, 80), money(exp, 10_000), money(boundIngots, 50)],
  },
  [ActNoticeType.tjBox]: {
    type: ActNoticeType.tjBox,
    activityname: '天降宝箱',
    nameicon: '天降宝箱',
    icon: 'ui_hd_tjbx',
    actime: [daily('00:00', '23:59')],
    acday: '宝箱从天而降，落在主城各处。',
    helptips: '在主城中走到宝箱旁，即可开启。',
    interface: 2009,
    openlv: 1070,
    rewardshow: [money(gold, 500)],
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
    rewardshow: [money(gold, 20_000), money(ingots, 30)],
  },
};

const everyDay = (text: string) => Object.fromEntries([1, 2, 3, 4, 5, 6, 7].map((day) => [`day${day}`, text]));

export const DailyViewConfig: Sample<'DailyViewConfig'> = {
  1: { time: '全天', ...everyDay('天降宝箱') },
  2: { time: '06:00', ...everyDay('联盟战') },
  3: { time: '08:00', ...everyDay('夜袭乌巢') },
  4: { time: '12:00', ...everyDay('答题') },
  5: { time: '12:10', ...everyDay('世界首领') },
  6: { time: '20:00', ...everyDay('答题') },
  7: { time: '20:10', ...everyDay('世界首领') },
  8: { time: '23:00', day7: '攻城结算' },
};
