/*
 * Checks the texts and the reward bands of a race as they come out of real server messages. `race`
 * pushes the activity with its config, then its ranking, and hands back the data object that the
 * model built from both. The order matters: the ranking is for an activity that has to exist by
 * then.
 */
import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../../../config/testing';
import { GG } from '../../../core/registry/GG';
import { startKernel } from '../../../core/testing';
import { S2cProtocol } from '../../../net/ids/s2c';
import { NewActivityModel } from '../../NewActivityModel';
import type { ActivityType4Data } from './ActivityType4Data';
import { placeText } from './ui/rankTexts';

const reward = (id: number) => [{ type: 1, id, count: 1 }];
/**
 * Just the first row carries `param`, because the data class reads the look of the ranking from
 * there.
 */
const bands = (param?: object) => [
  { index: 1, scope: [1, 1], reward: reward(1), param },
  { index: 2, scope: [2, 10], reward: reward(2) },
];

let kernel: ReturnType<typeof startKernel>;
beforeEach(() => {
  kernel = startKernel();
  setTables({ ActivityShowConfig: {}, ActivityType4Config: {} });
  GG.NewActivityModel = new NewActivityModel();
});

function race(param?: object, selfRank = 0): ActivityType4Data {
  kernel.server.push(S2cProtocol.sc_activity_mult_info, {
    activitys: [{ baseData: { id: 7, type: 4, openState: 1 }, config: JSON.stringify(bands(param)) }],
  });
  const datas = [{ rank: 1, name: 'Li', serverid: 12, count: 23456 }];
  // `type` holds the activity's id here, 7, not its kind, which is 4.
  kernel.server.push(S2cProtocol.sc_activity_rank_info, { type: 7, datas, selfRank, value: [5] });
  return GG.NewActivityModel.GetActivityDataById(7) as ActivityType4Data;
}

/**
 * Strips the colour markup, so that `|C:…&T:2.3万|` is compared as `2.3万`.
 */
const plain = (markup: string) => markup.replace(/\|C:\w+&T:|\|/g, '');

// Place 2 has no holder. Secret values are decided before the holder is looked up, so even that
// place reads `???`, while its name still says there is no data.
test.each([
  ['usual', undefined, ['Li', '：2.3万', '暂无数据']],
  ['over several servers', { cross: 1, rankText: '战力' }, ['Li.S12', '战力：2.3万', '暂无数据']],
  ['with secret values', { hideNumber: 1, rankText: '战力' }, ['Li', '战力：???', '战力：???']],
])('a race: %s', (_name, param, expected) => {
  const data = race(param);
  const name = data.GetNameByRankText(data.GetRankData(1));
  expect([name, plain(placeText(data, 1)), plain(placeText(data, 2))]).toEqual(expected);
  expect(data.GetNameByRankText(data.GetRankData(2))).toBe('暂无数据');
});

// Both ends of a band belong to it: 10 still gets the second reward and 11 gets none. 0 is a
// player without a place and lies below each band.
test.each([
  [0, []],
  [1, reward(1)],
  [10, reward(2)],
  [11, []],
])('place %i is worth its band', (place, expected) => {
  expect(race(undefined, place).GetMyReward()).toEqual(expected);
});
