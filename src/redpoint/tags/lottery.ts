import { DeblockingType } from '../../core/deblocking/DeblockingType';
import { MessageDef } from '../../core/events/MessageDef';
import { TagType } from '../constants/TagType';
import { pending, type TagRules } from '../tagRules';

export const lotteryTags: TagRules = {
  QZDBDrawTag: {
    id: TagType.QZDBDraw,
    unlock: DeblockingType.TYPE_1100,
    events: [MessageDef.QZDB_UPDATE, MessageDef.QZDB_INITINFO, MessageDef.ITEM_XUNBAOLING, MessageDef.QZDB_UPDATE_WEEK],
    isRed: pending,
  },
  QZDBTag: {
    id: TagType.QZDB,
    unlock: DeblockingType.TYPE_1100,
    events: [MessageDef.QZDB_UPDATE, MessageDef.QZDB_INITINFO],
    children: [TagType.QZDBDraw],
  },
  HighTreasureTag: {
    id: TagType.HighTreasure,
    unlock: DeblockingType.TYPE_1067,
    events: [MessageDef.LUCK_RESULT_UPDATE, MessageDef.LUCK_FREE_UPDATE, MessageDef.LOTTERY_ZXMS],
    isRed: pending,
  },
  NormalTreasureTag: {
    id: TagType.NormalTreasure,
    unlock: DeblockingType.TYPE_1066,
    events: [
      MessageDef.LUCK_RESULT_UPDATE,
      MessageDef.LUCK_FREE_UPDATE,
      MessageDef.LUCK_TREASURE_INIT,
      MessageDef.PLAYER_RECHARGE_UPDATE,
    ],
    isRed: pending,
  },
  RideTreasureTag: {
    id: TagType.RideTreasure,
    unlock: DeblockingType.TYPE_2064,
    events: [MessageDef.LUCK_RESULT_UPDATE, MessageDef.LUCK_FREE_UPDATE],
  },
  TreasureTag: {
    id: TagType.Treasure,
    events: [MessageDef.LEVEL_CHANGE],
    children: [TagType.NormalTreasure, TagType.HighTreasure, TagType.RideTreasure],
  },
  luckDrawTag: {
    id: TagType.luckDraw,
    events: [MessageDef.ITEM_XUNBAOLING, MessageDef.LUCK_TURNTABLE_INFO, MessageDef.LUCK_TURNTABLE_UPDATE],
    isRed: pending,
  },
  SeniorTurntableTag: {
    id: TagType.SeniorTurntable,
    events: [MessageDef.ITEM_XUNBAOLING, MessageDef.LUCK_TURNTABLE_INFO, MessageDef.LUCK_TURNTABLE_UPDATE],
    isRed: pending,
  },
  luckTurntableTag: {
    id: TagType.luckTurntable,
    unlock: DeblockingType.TYPE_1100,
    children: [TagType.luckDraw, TagType.SeniorTurntable],
  },
  ZhanLingRewardTag: {
    id: TagType.ZhanLingReward,
    unlock: DeblockingType.TYPE_1114,
    events: [
      MessageDef.ZHANLING_INFO_INIT,
      MessageDef.ZHANLING_INFO_UPDATE,
      MessageDef.ZHANLING_LV_GETREWARD,
      MessageDef.ACTIVITY_PEPGROUP,
    ],
    children: [TagType.ZhanLingTask, TagType.ZLDailyExp],
    isRed: pending,
  },
  ZhanLingTag: {
    id: TagType.ZhanLing,
    unlock: DeblockingType.TYPE_1114,
    children: [TagType.ZhanLingReward, TagType.ZhanJiangZhanLingReward],
  },
  ZhanLingTaskTag: {
    id: TagType.ZhanLingTask,
    unlock: DeblockingType.TYPE_1114,
    children: [TagType.ZLDailyTask, TagType.ZLWeekTask, TagType.ZLUpTask],
  },
  ZhanLingZhanJiangTag: {
    id: TagType.ZhanJiangZhanLingReward,
    unlock: DeblockingType.TYPE_1114,
    events: [
      MessageDef.ZHANLING_INFO_INIT,
      MessageDef.ZHANLING_INFO_UPDATE,
      MessageDef.ZHANLING_LV_GETREWARD,
      MessageDef.ZHANLING_COMMON_UPDATE,
      MessageDef.ACTIVITY_PEPGROUP,
      MessageDef.FB_TIANTING_UPDATE,
    ],
    isRed: pending,
  },
  ZLDailyExpTag: {
    id: TagType.ZLDailyExp,
    unlock: DeblockingType.TYPE_1114,
    events: [MessageDef.ZHANLING_INFO_INIT, MessageDef.ZHANLING_INFO_UPDATE],
    isRed: pending,
  },
  ZLDailyTaskTag: {
    id: TagType.ZLDailyTask,
    unlock: DeblockingType.TYPE_1114,
    events: [MessageDef.ZHANLING_INFO_INIT, MessageDef.ZHANLING_TASK_UPDATE],
    isRed: pending,
  },
  ZLUpTaskTag: {
    id: TagType.ZLUpTask,
    unlock: DeblockingType.TYPE_1114,
    events: [MessageDef.ZHANLING_INFO_INIT, MessageDef.ZHANLING_UNLOCK_UPDATE, MessageDef.ZHANLING_TASK_UPDATE],
    isRed: pending,
  },
  ZLWeekTaskTag: {
    id: TagType.ZLWeekTask,
    unlock: DeblockingType.TYPE_1114,
    events: [MessageDef.ZHANLING_INFO_INIT, MessageDef.ZHANLING_TASK_UPDATE],
    isRed: pending,
  },
  XBDTTag: {
    id: TagType.xbdt,
    events: [MessageDef.LUCK_RESULT_UPDATE],
    isRed: pending,
  },
  CrazyLuckDrawTag: {
    id: TagType.CrazyDraw,
    unlock: DeblockingType.TYPE_2127,
    events: [
      MessageDef.LEVEL_CHANGE,
      MessageDef.CRAZY_TENLUCKDRAW_UPDATE,
      MessageDef.CRAZY_TENLUCKDRAW_GEAR_UPDATE,
      MessageDef.CRAZY_TENLUCKDRAW_REWARDS_UPDATE,
    ],
    isRed: pending,
  },
};
