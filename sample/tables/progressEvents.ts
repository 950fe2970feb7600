import type { RewardEntry } from '../../src/core/helpers/Util';
import { coins, ingots, item } from '../entries';
import { eventTasks } from '../taskEvents';
import type { Sample } from '../types';
import { DailyProgressConfig } from './daily';

/** Event 1 is the only one. Its tasks are those of a day, as often as they count there. */
const tasksOf = (days: readonly (readonly number[])[], reward: RewardEntry) => ({
  1: days.map((tasks) =>
    tasks.map((id) => {
      const { name = '', maxtimes = 1, jumpid } = DailyProgressConfig[id] ?? {};
      return { missiondesc: `${name}%s次`, condition: { value: maxtimes }, reward: [reward], jumpid };
    }),
  ),
});

const boxesOf = (text: string, ...rewards: readonly (readonly [number: number, reward: readonly RewardEntry[]])[]) => ({
  1: Object.fromEntries(
    rewards.map(([number, reward], at) => [at + 1, { number, reward, rewarddesc: `${text}${number}项任务` }]),
  ),
});

const paymentsOf = (gift: number) => ({
  1: Object.fromEntries(
    [6, 30, 98, 198, 328, 648].map((pay, at) => [
      at + 1,
      { pay, rewarddesc: `累计充值${pay}元`, reward: [ingots(10 * pay), item(gift, 5 * (at + 1))] },
    ]),
  ),
});

const hint = { tips1: '未达到领取条件' };

export const AdventureConfig: Sample<'AdventureConfig'> = tasksOf(eventTasks.log, ingots(10));
export const AdventureFinishConfig: Sample<'AdventureFinishConfig'> = boxesOf(
  '累计完成',
  [5, [ingots(50), item(200001, 20)]],
  [10, [ingots(80), item(200002, 20)]],
  [15, [ingots(120), item(1001001, 1)]],
  [20, [ingots(160), item(1001002, 20)]],
  [30, [ingots(300), item(1001001, 3)]],
);
export const AdventurePayConfig: Sample<'AdventurePayConfig'> = paymentsOf(200002);
export const AdventureBaseConfig: Sample<'AdventureBaseConfig'> = hint;

export const DragonTreasureConfig: Sample<'DragonTreasureConfig'> = tasksOf(eventTasks.treasure, coins(8000));
export const DragonTreasureFinishConfig: Sample<'DragonTreasureFinishConfig'> = boxesOf(
  '龙脉觉醒：完成',
  [5, [coins(50_000), item(200003, 5)]],
  [10, [coins(80_000), item(200003, 10)]],
  [18, [ingots(150), item(200003, 20)]],
  [28, [ingots(300), item(200003, 40)]],
);
export const DragonTreasurePayConfig: Sample<'DragonTreasurePayConfig'> = paymentsOf(200003);
export const DragonTreasureBaseConfig: Sample<'DragonTreasureBaseConfig'> = hint;
