/*
 * Describes a defence of five cities against numbered waves: where things stand, how strong the
 * waves are, which items help and what each rank earns. Places are written in map cells and pass
 * through at, which turns them into coordinates.
 */
import { invasion, invasionProps } from '../dungeons/invasion';
import { coins, ingots, item } from '../entries';
import type { Sample } from '../types';

/**
 * Gives the middle of a cell 64 units wide, so cell 2 becomes 160.
 */
const centre = (cell: number) => cell * 64 + 32;
const at = (x: number, y: number) => [centre(x), centre(y)] as const;

/**
 * City 1 stands apart, with 20,000 hp against 8000 and the only count above zero. The spawn points
 * lie two cells to either side and one cell further along y, so a city needs that much room on the
 * map.
 */
const city = (id: number, x: number, y: number) => ({
  id,
  location: at(x, y),
  count: id === 1 ? 1 : 0,
  hp: id === 1 ? 20_000 : 8000,
  shuaguai: [at(x - 2, y), at(x + 2, y), at(x, y + 1)],
  icon1: 'chengchi_1',
  icon2: 'chengchi_2',
  icon3: 'chengchi_3',
  eff1: 'eff_ui_maoyan',
  eff2: 'eff_ui_feixu',
  eff3: 'eff_ui_huoyan',
});

/**
 * Sets both the announced number of waves and the number of rows in nanmanMonConfig, which keeps
 * the two equal.
 */
const waves = 10;

export const nanmanBaseConfig: Sample<'nanmanBaseConfig'> = {
  pretime: 30,
  worldmoncnt: waves,
  guwuCost: [ingots(20)],
  guwuTime: 0.1,
  guwuCount: 5,
  attackCD: 5,
  damageHp: 50,
  shuaguai: [at(2, 20), at(31, 20), at(3, 3), at(30, 3)],
};

export const nanmanCityConfig: Sample<'nanmanCityConfig'> = {
  1: city(1, 16, 12),
  2: city(2, 6, 20),
  3: city(3, 24, 16),
  4: city(4, 10, 13),
  5: city(5, 21, 20),
};

/** Each wave is stronger than the one before, and some are led by others. */
export const nanmanMonConfig: Sample<'nanmanMonConfig'> = Object.fromEntries(
  Array.from({ length: waves }, (_, at) => [
    at + 1,
    { hp: 1000 + 250 * at, monster: invasion.soldiers[at % invasion.soldiers.length]! },
  ]),
);

const yellow = (text: string): string => `|C:0xebc892&T:${text}|`;

/** Speed, reinforcements, a shield. */
export const nanmanItemConfig: Sample<'nanmanItemConfig'> = {
  1: { desc: `守军迅速出击，围攻该城的敌军${yellow('损失三成兵力')}`, reward: [item(invasionProps.speed)] },
  2: { desc: `援军入城，${yellow('恢复三成')}城防`, reward: [item(invasionProps.reinforcement)] },
  3: { desc: `坚盾护城，${yellow('60秒内')}城防不受损失`, reward: [item(invasionProps.shield)] },
};

const lastOfBand = [1, 2, 3, 10, 20, 50, 100];

/**
 * Only the last rank of a band is listed, in rising order; the first follows from the band before.
 * The fourth band thus runs from 4 to 10, and the first falls back to 0 + 1.
 */
export const nanmanRankRewardConfig: Sample<'nanmanRankRewardConfig'> = Object.fromEntries(
  lastOfBand.map((rankEnd, at) => {
    // Each band is worth 0.7 of the one before. Rounding 20 times the share gives 20, 14, 10, 7,
    // 5, 3 and 2, hence 200 ingots for the first band and 20 for the last.
    const share = 0.7 ** at;
    const rankReward = [ingots(10 * Math.round(20 * share)), coins(10_000 * Math.round(20 * share))];
    return [at + 1, { rankBegin: (lastOfBand[at - 1] ?? 0) + 1, rankEnd, rankReward }];
  }),
);
