import { HelpType } from '../../src/ui/framework/HelpType';
import type { Sample } from '../types';

/** The rules of pages, as rich text. */
export const HelpInfoConfig: Sample<'HelpInfoConfig'> = {
  [HelpType.KSSD]: {
    text: '1、每次快速扫荡可立即获得4小时的挂机收益。\n2、每日首次扫荡免费，之后消耗元宝，次数每日刷新。\n3、持有扫荡令时优先消耗扫荡令，不占用每日次数。\n4、激活扫荡特权可增加次数与经验。',
  },
};

/** The plays of the day. Those that count their tries are listed while some are left. */
export const HelperTaskConfig: Sample<'HelperTaskConfig'> = {
  1: { id: 1, funcopenid: 35, name: '材料副本', gainWay: 60050 },
  5: { id: 5, funcopenid: 44, name: '野外首领', gainWay: 1030 },
  7: { id: 7, funcopenid: 42, name: '竞技场', gainWay: 1033 },
  12: { id: 12, funcopenid: 35, name: '征战关卡', gainWay: 4028 },
};
