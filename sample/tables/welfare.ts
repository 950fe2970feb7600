import { coins, ingots, item } from '../entries';
import type { Sample } from '../types';

/** What the welfare pages have in common: a single record. */
export const WelfareBaseConfig: Sample<'WelfareBaseConfig'> = {
  dailychargeval: 60,
  dailychargereward: [item(1001001, 3), item(200002, 20), ingots(50), coins(100_000)],
};
