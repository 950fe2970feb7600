import type { Sample } from '../types';

/** Kinds of conditions, as far as these rows need them. */
const Level = 2;
const OpenDay = 4;
const Union = 6;

/** When functions open. One that has no row is open from the start. */
export const FuncOpenConfig: Sample<'FuncOpenConfig'> = {
  1: { id: 1, conditionkind: Level, conditionnum: 10, opencondition: '10级开启' },
  2: { id: 2, conditionkind: Level, conditionnum: 20, opencondition: '20级开启' },
  3: { id: 3, conditionkind: OpenDay, conditionnum: 2, opencondition: '开服第2天开启' },
  4: { id: 4, conditionkind: Union, opencondition: '加入联盟后开启' },
};

export const ActivityConfig: Sample<'ActivityConfig'> = {};
export const ActivityNoticeConfig: Sample<'ActivityNoticeConfig'> = {};

/** What is open to everybody: the two towers, the targets of the VIP levels, the generals' gems. */
export const tttConfig: Sample<'tttConfig'> = { openid: 0 };
export const zztConfig: Sample<'zztConfig'> = { openid: 0 };
export const ArtifactBaseConfig: Sample<'ArtifactBaseConfig'> = { openid: 0 };
export const baoshiBaseConfig: Sample<'baoshiBaseConfig'> = { openId: 0 };

export const dunshuListConfig: Sample<'dunshuListConfig'> = { 1: { name: '太平要术' } };

export const newdunshuListConfig: Sample<'newdunshuListConfig'> = { 1: { name: '奇门遁甲' } };

const notice = (index: number, pid: string, des1: string, tips: string, des5: string) => [
  index,
  { index, id: index, des1, tips, des5, pid, reward: [{ type: 0, id: 2, count: 50 * index }] },
];

/** Functions that are announced before they open; their rewards are ingots. */
export const FuncNoticeConfig: Sample<'FuncNoticeConfig'> = Object.fromEntries([
  notice(1, 'sword_0', '竞技场', '10级开启', '与各路豪杰一较高下，赢取威望与元宝。'),
  notice(2, 'horse_7', '坐骑', '20级开启', '驯服千里良驹，驰骋沙场，势不可挡。'),
  notice(3, 'talisman_5', '占卜', '开服第2天开启', '焚香问卦，求得一日之吉。'),
  notice(4, 'banner_2', '联盟任务', '加入联盟后开启', '与盟友同心协力，共建家园。'),
]);
