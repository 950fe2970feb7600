/*
 * Holds the rules of two leagues and their rewards by final rank. Rewards shrink from band to band
 * and double for the league of type 2.
 */
import { ingots, item, merits } from '../entries';
import type { Sample } from '../types';

const [ownLeague, allServers] = [1, 2];

const rules = (league: string) =>
  `1、竞技场前100名自动参加${league}，无需报名。\n2、海选赛每胜一场积10分，积分前32名进入淘汰赛。\n3、每轮开放一场竞猜，以王者积分押注，押中者按赔率获得奖励。`;

/**
 * The 100 players and 10 points are also written out in `rules`.
 */
export const XianDuMatchBaseConfig: Sample<'XianDuMatchBaseConfig'> = {
  playernumber: 100,
  winpoints: 10,
  starttime: '20:30:00',
  weektimedf: 3,
  weektimekf: 6,
  firststarttime: 3,
  firstnoticetime: 1,
  desc1: rules('本服联赛'),
  desc2: rules('跨服联赛'),
  dianfengtips: '系统提示：联赛结束后，|C:0xebc892&T:32强|均可获得丰厚奖励，通过|C:0x66d266&T:邮件|发放',
};

const places: readonly (readonly [first: number, last: number])[] = [
  [1, 1],
  [2, 2],
  [3, 3],
  [4, 8],
  [9, 16],
  [17, 32],
];
const tens = (count: number): number => 10 * Math.round(count / 10);

function row(type: number, rank: readonly [number, number], at: number) {
  // Each band gets 70% of the one before. Type 2 at ranks 4 to 8 has 2 * 0.343 = 0.686, hence 1030
  // ingots, 3430 merits and 14 items.
  const share = type * 0.7 ** at;
  const reward = [ingots(tens(1500 * share)), merits(tens(5000 * share)), item(1001001, Math.ceil(20 * share))];
  return { type, rank, reward };
}

export const XianDuMatchOutConfig: Sample<'XianDuMatchOutConfig'> = Object.fromEntries(
  [ownLeague, allServers]
    .flatMap((type) => places.map((rank, at) => row(type, rank, at)))
    .map((one, at) => [at + 1, { id: at + 1, ...one }]),
);
