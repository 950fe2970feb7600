import { boundIngots, coins, ingots, item } from '../entries';
import { offices } from '../offices';
import type { Sample } from '../types';

/** Official ranks from the lowest to the highest. Points are those of all days together. */
export const officialProConfig: Sample<'officialProConfig'> = Object.fromEntries(
  offices.map(([name, duty], id) => {
    const rank = {
      id,
      gzname: `${name}：${duty}`,
      show: `ui_gz_show_${id}`,
      name: `ui_gz_name_${id}`,
      tag: `ui_gz_tag_${id}`,
      attrpower: [
        { type: 1, value: 200 * id },
        { type: 2, value: 20 * id },
        { type: 3, value: 12 * id },
      ],
      // A beginner has enough for the first one after his first hour.
      needactive: id < offices.length - 1 ? 20 + 80 * id * (id + 1) : 0,
      cost: [coins(10_000 * (id + 1) ** 2)],
    };
    const pay = { reward: [coins(5000 * id), boundIngots(10 * id)] };
    const welcome = { firstreward: [ingots(30 * id), item(1001001, 2 + id)] };
    return [id, id ? { ...rank, ...pay, ...welcome } : rank];
  }),
);
