import type { Sample } from '../types';

const ingots = (count: number) => ({ type: 0, id: 2, count });
const item = (id: number, count: number) => ({ type: 1, id, count });

/** The rewards of the dragon's treasure for those who recharge. */
export const DragonTreasurePayConfig: Sample<'DragonTreasurePayConfig'> = {
  1: Object.fromEntries(
    [6, 30, 98, 198, 328, 648].map((pay, index) => [
      index + 1,
      { pay, rewarddesc: `累计充值${pay}元`, reward: [ingots(10 * pay), item(200003, 5 * (index + 1))] },
    ]),
  ),
};

export const DragonTreasureBaseConfig: Sample<'DragonTreasureBaseConfig'> = { tips1: '未达到领取条件' };
