import type { Sample } from '../types';

/** By what players are ranked: the number of the measure, its name, and the level that opens it. */
const rankings: readonly (readonly [type: number, name: string, level: number])[] = [
  [1, '战力榜', 1],
  [2, '等级榜', 1],
  [17, '关卡榜', 1],
  [4, '武将榜', 1],
  [3, '名将榜', 1],
  [5, '坐骑榜', 12],
  [21, '宝石榜', 12],
  [26, '光环榜', 15],
  [25, '守护榜', 18],
  [27, '神兵榜', 18],
  [7, '将星榜', 24],
];

export const RankLvConfig: Sample<'RankLvConfig'> = Object.fromEntries(
  rankings.map(([type, name, level], at) => [type, { type, name, num: at + 1, level }]),
);
