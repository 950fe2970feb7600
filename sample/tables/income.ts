import { vipSpecType } from '../../src/recharge/constants/vipSpecType';
import { coins, experience, ingots, item, lessons } from '../entries';
import { goldTicket } from '../lottery';
import type { Sample } from '../types';

/** What comes in while the player's figures fight on their own. */
export const ChaptersCommonConfig: Sample<'ChaptersCommonConfig'> = {
  drop_times: 480,
  state_times: [0, 1, 30, 120],
  tips: '挂机收益积攒中，稍后再来领取',
  rewardshow: [experience(), coins(), lessons(), item(200001), item(200002), item(200011)],
  itemshow: [experience(), coins(), lessons(), item(1001002), item(1001001)],
  aotoAtkOpen: 2040,
  tips01: '|C:0xe8dfd5&T:立即获得||C:0x66d226&T:4小时||C:0xe8dfd5&T:的挂机收益|',
  tips02: '|C:0xe8dfd5&T:扫荡特权：经验||C:0xd22626&T:+80%(未激活)|',
  tips04: '|C:0xe8dfd5&T:扫荡特权：经验||C:0x66d226&T:+80%(已激活)|',
  paynotice: '|C:0xe8dfd5&T:激活终身卡，每日可多扫荡一次|',
  sweepcost: [item(200007)],
  itemid: goldTicket,
  time: 2,
  rat: 1,
  privilege: '|C:0xe8dfd5&T:挂机特权剩余||C:0x66d266&T:s天||C:0xe8dfd5&T:，收益||C:0x66d266&T:+a%|',
};

/** The first sweep of a day is a gift; the others are dearer and dearer. */
export const ChapterssweepeConfig: Sample<'ChapterssweepeConfig'> = Object.fromEntries(
  [0, 20, 50, 80, 120, 160].map((price, index) => [index + 1, { cost1: [ingots(price)], cost2: [ingots(price / 2)] }]),
);

/** How much more there is with each privilege. */
export const PrivilegeAllConfig: Sample<'PrivilegeAllConfig'> = {
  [vipSpecType.addTime]: { parameter: [0.8] },
  [vipSpecType.offineReward]: { parameter: [0.5] },
  [vipSpecType.firstDispatch]: { parameter: [1] },
  [vipSpecType.Dispatch]: { parameter: [0.3] },
};
