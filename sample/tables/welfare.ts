import { coins, ingots, item } from '../entries';
import type { Sample } from '../types';
import { practiceHelp } from './help';

const green = (text: string) => `|C:0x54de6a&T:${text}|`;

/** What the welfare pages have in common: a single record. */
export const WelfareBaseConfig: Sample<'WelfareBaseConfig'> = {
  dailychargeval: 60,
  rewardqqun: [ingots(100), item(200001, 5)],
  storereward: [ingots(50), coins(20_000)],
  followreward: [ingots(50), item(200012, 2)],
  bindingphone: [ingots(200), item(200002, 10)],
  verified: [ingots(200), coins(100_000)],
  sharereward: [ingots(20), coins(10_000)],
  sharecnt: 5,
  dailychargereward: [item(1001001, 3), item(200002, 20), ingots(50), coins(100_000)],
  // The growth fund, whose buyers come for the last of it after years, and the monthly one.
  payid: 2301,
  maillifetime1: [1, 3650],
  moonreward1: [ingots(680), item(1001010, 2), item(200002, 50)],
  // Boxes for a day's activity.
  opentype: 48,
  score: [30, 60, 100],
  welfarehelpinfo: practiceHelp,
  // The card for life and the weekly one.
  lifecardrecharge: 198,
  tips08: `1、立即获得${green('300元宝')}`,
  tips09: `2、每日可领取${green('80元宝')}`,
  tips10: `3、每日额外挑战${green('1次')}经验副本`,
  tips11: `4、有效期${green('7天')}，可续期`,
};

export const NoticeConfig: Sample<'NoticeConfig'> = {
  1: {
    notice: `主公，每日签到、月卡与基金的奖励均在${green('福利')}中领取。<br>等级礼包数量有限，先到先得，请尽早领取！`,
  },
};
