import { purchasesPerDay } from '../../src/events/class_change/classChangeRules';
import { coins, ingots, item } from '../entries';
import { ranks } from '../nobility';
import type { Sample } from '../types';
import { zzBaseConfig } from './classChange';
import { txwhBaseConfig } from './worldArena';

/** Yuan for the next level. The highest one has none, but its pack is also sold for a sum. */
const sums = [6, 30, 98, 198, 328, 648, 1000, 2000, 5000, 10_000, 20_000, 50_000, 100_000];

/** What the other tables give to a level. */
const privilegesOf = (level: number): string[] => [
  `天下武会每日可购买|C:0x66d266&T:${txwhBaseConfig.buytime[level] ?? 0}|次挑战`,
  `职业研修每日可购买|C:0x66d266&T:${purchasesPerDay(zzBaseConfig, level)}|次经验`,
];

/** The levels of nobility, from 0, each with its pack and the gift of the day. */
export const ChongZhiStoreListConfig: Sample<'ChongZhiStoreListConfig'> = Object.fromEntries(
  sums.map((sum, index) => {
    const size = index + 1;
    return [
      index,
      {
        index,
        money: sum,
        limit: 1,
        gold: [ingots(100 * size)],
        showgold: [ingots(500 * size)],
        reward: [item(1001010, size), item(1001001, 3 * size), item(1001002, 5 * size), item(200002, 20 * size)],
        showreward: [item(1001010, size)],
        leveltag: 'ui_gz_badge',
        levelpic: `ui_gz_rank${index}`,
        showname: `ui_gz_name${index}`,
        cruxDes: privilegesOf(index).join('；'),
        des: [`爵位：${ranks[index]}`, ...privilegesOf(index), '激活至尊月卡后，每日可领取贵族福利'].join('\n'),
        dailyreward: [ingots(10 * size), coins(20_000 * size), item(200002, 5 * size)],
      },
    ];
  }),
);
