import { ingots } from '../entries';
import { idOfGeneral } from '../generals/list';
import { cardOf } from '../items/cardIds';
import type { Sample } from '../types';

/** After so many stages a general joins the player, one whom he has not had from the start. */
const goals: readonly [stage: number, general: string][] = [
  [3, '周泰'],
  [6, '黄盖'],
  [10, '甘宁'],
  [15, '黄忠'],
  [20, '张辽'],
  [25, '孙策'],
  [30, '张飞'],
  [35, '马超'],
  [40, '典韦'],
  [45, '貂蝉'],
  [50, '关羽'],
  [55, '诸葛亮'],
  [60, '赵云'],
];

export const MilestonesConfig: Sample<'MilestonesConfig'> = Object.fromEntries(
  goals.map(([condition, general], index) => {
    const id = index + 1;
    const reward = [{ type: 1, id: cardOf(idOfGeneral(general)), count: 1 }, ingots(20 * id)];
    return [id, { id, condition, reward, showID: idOfGeneral(general) }];
  }),
);
