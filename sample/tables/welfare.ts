import { coins, ingots, item } from '../entries';
import type { Sample } from '../types';

/** What the welfare pages have in common: a single record. */
export const WelfareBaseConfig: Sample<'WelfareBaseConfig'> = {
  dailychargeval: 60,
  dailychargereward: [item(1001001, 3), item(200002, 20), ingots(50), coins(100_000)],
  // The growth fund and the monthly one.
  payid: 2201,
  maillifetime1: [1, 60],
  moonreward1: [ingots(680), item(1001010, 2), item(200002, 50)],
  // Boxes for a day's activity.
  opentype: 48,
  score: [30, 60, 100],
};
