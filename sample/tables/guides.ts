/*
 * Holds the fixed rows for receiving and guiding players: welcome gifts and chat lines, a short
 * guided visit, and the list of ways to become stronger. Nothing is computed beyond the gifts,
 * which come from the entry helpers. In the last table gainWay is not unique: rows 9 to 12 all
 * lead to 40050, so a row can be told by its key but not by its destination.
 */
import { boundIngots, coins, ingots } from '../entries';
import { pieceOf } from '../equipment';
import type { Sample } from '../types';

/** How new players are received. */
export const GuideBaseConfig: Sample<'GuideBaseConfig'> = {
  hejiskillShow: 1,
  speak: 5,
  text: ['各位英雄好，初来乍到！', '桃园结义，共图大业！', '有没有联盟收人？'],
  givegold: coins(20_000),
  givebyuan: boundIngots(200),
  givesilver: ingots(100),
  giveweapon: { type: 1, id: pieceOf(2, 0), count: 1 },
};

/**
 * Values for pos in the two steps of VipGuideConfig, which both lie on panel 112: first the help,
 * whose tip speaks of the rules, then the way back. The steps are keyed from 0, and the first
 * alone has a guidetype.
 */
const [veiledHelp, back] = [101, 100];

/** The first visit to what several servers share. */
export const VipGuideConfig: Sample<'VipGuideConfig'> = {
  6: {
    0: { panel: 112, pos: veiledHelp, guidetype: 1, tips: '赤壁之战的规则都写在这里。' },
    1: { panel: 112, pos: back, tips: '准备好了再来挑战！' },
  },
};

/** What makes the player stronger; which rows are shown, the red dots decide. */
export const Strong2TaskConfig: Sample<'Strong2TaskConfig'> = {
  1: { name: '提升角色技能', gainWay: 690000 },
  2: { name: '强化装备', gainWay: 1053 },
  3: { name: '精炼装备', gainWay: 1054 },
  4: { name: '镶嵌宝石', gainWay: 1056 },
  5: { name: '坐骑升阶', gainWay: 210006 },
  6: { name: '光环升阶', gainWay: 210002 },
  7: { name: '守护升阶', gainWay: 210003 },
  8: { name: '神兵升阶', gainWay: 210005 },
  9: { name: '武将升级', gainWay: 40050 },
  10: { name: '武将进阶', gainWay: 40050 },
  11: { name: '武将天命', gainWay: 40050 },
  12: { name: '武将觉醒', gainWay: 40050 },
  13: { name: '武将升星', gainWay: 40040 },
  14: { name: '更换装备', gainWay: 10010 },
  15: { name: '兑换橙装', gainWay: 1003 },
  16: { name: '武将上阵', gainWay: 100001 },
  17: { name: '坐骑技能', gainWay: 210006 },
  18: { name: '坐骑属性丹', gainWay: 210006 },
  19: { name: '光环技能', gainWay: 210002 },
  20: { name: '光环属性丹', gainWay: 210002 },
  21: { name: '守护技能', gainWay: 210003 },
  22: { name: '守护属性丹', gainWay: 210003 },
  23: { name: '神兵技能', gainWay: 210005 },
  24: { name: '神兵属性丹', gainWay: 210005 },
};
