/*
 * Makes the tables of the castles that guilds fight over: where they stand, who guards them, what
 * they score and what they pay. Rewards and scores grow with the size of a castle.
 */
import { castles } from '../dungeons/castles';
import { coins, contribution, ingots, item } from '../entries';
import { bossAs, idOfGeneral } from '../generals/list';
import { guildItems } from '../guild';
import type { Sample } from '../types';

const { timber, iron, banner } = guildItems;

/**
 * The id of a castle is its place in the list from 1, so moving a castle changes its id, its
 * pictures and its rewards together.
 */
const rows = <Row>(rowOf: (castle: (typeof castles)[number], id: number) => Row): Record<number, Row> =>
  Object.fromEntries(castles.map((castle, at) => [at + 1, rowOf(castle, at + 1)]));

export const LeagueCityConfig: Sample<'LeagueCityConfig'> = rows(({ x, y }, id) => ({
  city: `ui_lmzb_city_${id}`,
  cityname: `ui_lmzb_name_${id}`,
  bossX: x,
  bossY: y,
}));

/** What every attack brings, and what the fall of the castle brings to its attackers. */
export const GuildCastleInfoConfig: Sample<'GuildCastleInfoConfig'> = rows(({ size, guard }, id) => ({
  id,
  type: size,
  bossid: bossAs(idOfGeneral(guard)),
  reward1: [contribution(40 * size), coins(10_000 * size)],
  reward3: [contribution(100 * size), item(timber, 2 * size), item(iron, size)],
}));

/**
 * Scores for the first four ranks, times the size: a castle of size 2 gives 20, 12, 8 and 4.
 */
export const GuildCastleScoreConfig: Sample<'GuildCastleScoreConfig'> = Object.fromEntries(
  [1, 2, 3].map((size) => [size, [10, 6, 4, 2].map((score) => ({ score: score * size }))]),
);

export const GuildCastleBaseConfig: Sample<'GuildCastleBaseConfig'> = {
  challengecnt: 5,
  buycnt: 5,
  buycost: [20, 40, 60],
  dayreward: [coins(50_000), contribution(50), item(200_001, 5)],
  helptips1:
    '1、联盟争霸每日开启，加入联盟的玩家均可进攻地图上的城池。\n2、每次进攻消耗1次挑战次数，次数不足可花费元宝购买。\n3、城池的生命由所有联盟共同削减，降为零后城池归伤害最高的联盟所有。\n4、每座城池按各联盟的伤害排名给予积分，城池越大，积分越多。\n5、活动结束后积分最高的联盟获胜，其首功之人获得霸主称号，供天下人膜拜。',
  helptips2: '活动结束后，按联盟积分排名向全体成员发放奖励',
  helptips3: '活动结束后，按个人累计伤害排名发放奖励',
  helptips4: '城池被攻破时，向进攻过该城的玩家发放奖励',
};

/**
 * `worth` multiplies ingots and contribution but not the banners: the first rank gets 120 ingots,
 * 300 contribution and 6 banners at worth 1, and 240, 600 and 6 at worth 2.
 */
const prizes = (worth: number) =>
  [6, 5, 4, 3, 2, 1].map((share) => ({
    reward: [ingots(20 * worth * share), contribution(50 * worth * share), item(banner, share)],
  }));

export const GuildCastleRewardConfig: Sample<'GuildCastleRewardConfig'> = { 1: prizes(1), 2: prizes(2) };
