import { DeblockingType } from '../../core/deblocking/DeblockingType';
import { MessageDef } from '../../core/events/MessageDef';
import { TagType } from '../constants/TagType';
import { pending, type TagRules } from '../tagRules';

export const eventsTags: TagRules = {
  AchievenmentRewardTag: {
    id: TagType.AchievenmentTaskReward,
    unlock: DeblockingType.TYPE_1040,
    events: [MessageDef.ACHIEVEMENT_REWARD, MessageDef.ACHIEVEMENT_ALL, MessageDef.ACHIEVEMENT_ONE],
    isRed: pending,
  },
  AchievenmentTaskTag: {
    id: TagType.AchievenmentTask,
    unlock: DeblockingType.TYPE_1040,
    events: [MessageDef.ACHIEVEMENT_REWARD, MessageDef.ACHIEVEMENT_ALL, MessageDef.ACHIEVEMENT_ONE],
    children: [TagType.AchievenmentTaskReward],
    isRed: pending,
  },
  AdventureLogTag: {
    id: TagType.AdventureLog,
    unlock: DeblockingType.TYPE_2033,
    events: [
      MessageDef.ADVENTURELOG_INFO,
      MessageDef.ADVENTURELOG_TASK_UPDATE,
      MessageDef.ADVENTURELOG_BOX_UPDATE,
      MessageDef.ADVENTURELOG_RECHAR_UPDATE,
    ],
    isRed: pending,
  },
  DailyTag: {
    id: TagType.Daily,
    unlock: DeblockingType.TYPE_48,
    children: [TagType.Active, TagType.Practice, TagType.RolePosition],
  },
  DragonTreasureTag: {
    id: TagType.DragonTreasure,
    unlock: DeblockingType.TYPE_2033,
    events: [
      MessageDef.DRAGONTREASURE_INFO,
      MessageDef.DRAGONTREASURE_TASK_UPDATE,
      MessageDef.DRAGONTREASURE_BOX_UPDATE,
      MessageDef.DRAGONTREASURE_RECHAR_UPDATE,
    ],
    isRed: pending,
  },
  HeroTargetGiftTag: {
    id: TagType.HeroTargetGift,
    events: [MessageDef.ACTIVITY_UPDATE],
    isRed: pending,
  },
  JunLinManYueTag: {
    id: TagType.JunLinManYue,
    events: [MessageDef.RECHARGE_MOON_REWARD],
    isRed: pending,
  },
  KSSDTag: {
    id: TagType.KSSD,
    unlock: DeblockingType.TYPE_2041,
    events: [MessageDef.SWEEP_HANG],
    isRed: pending,
  },
  LoginDayTag: {
    id: TagType.LoginDay,
    events: [MessageDef.ACTIVITY_UPDATE, MessageDef.LOGINDAYGIF, MessageDef.GAME_SERVER_UPDATE_DAY],
    isRed: pending,
  },
  NewChargeDailyTag: {
    id: TagType.NewChargeDaily,
    unlock: DeblockingType.TYPE_1099,
    events: [MessageDef.FULI_GET_GIFT_SUCCEED],
  },
  SevenThemeTag: {
    id: TagType.SevenTheme,
    unlock: DeblockingType.TYPE_2032,
    events: [MessageDef.SEVENDAY_THEME_UPDATE, MessageDef.SEVENDAY_THEME_INFO, MessageDef.LEVEL_CHANGE],
    isRed: pending,
  },
  TotalRechargeTag: {
    id: TagType.TotalRecharge,
    unlock: DeblockingType.TYPE_1103,
    events: [MessageDef.PLAYER_RECHARGE_UPDATE, MessageDef.RECHARGE_FIRST_UPDATE],
    isRed: pending,
  },
  WildTag: {
    id: TagType.Wild,
    unlock: DeblockingType.TYPE_1000,
    events: [MessageDef.WILDUP],
    isRed: pending,
  },
  PracticeTag: {
    id: TagType.Practice,
    unlock: DeblockingType.TYPE_94,
    events: [
      MessageDef.DAILY_TASKLIST_UPDATE,
      MessageDef.DAILY_UPDATE_RETREVE_VIEW,
      MessageDef.DAILY_MEDAL_UPDATE,
      MessageDef.DAILY_ACTIVE_UPDATE,
    ],
    isRed: pending,
  },
  ActivityGroupTag: {
    id: TagType.KFHD,
    events: [MessageDef.ACTIVITY_UPDATE],
    isRed: pending,
  },
  DailyRankTag: {
    id: TagType.OpenSerRank,
    children: [TagType.DailyLeiChong, TagType.DailyCompliance, TagType.DailyRank],
  },
  KFCCTag: {
    id: TagType.KFCC,
    events: [MessageDef.ACTIVITY_UPDATE],
    children: [TagType.LvGiftBag, TagType.Firstcharge, TagType.LianXu],
    isRed: pending,
  },
  DailyComplianceTag: {
    id: TagType.DailyCompliance,
    events: [
      MessageDef.GAME_SERVER_UPDATE_DAY,
      MessageDef.SPECIASKILL_UPLEVEL,
      MessageDef.FORGE_GEM_UPDATE,
      MessageDef.ACTIVITY_ADVANCED_INFO,
      MessageDef.ACTIVITY_ADVANCED_ICON_SHOW,
      MessageDef.PET_ACTIVE,
      MessageDef.RIDE_UPLEVEL,
      MessageDef.ROLEGS_UPONESTAGE,
      MessageDef.GUARD_UPONELEVEL,
      MessageDef.POWER_CHANGE,
      MessageDef.UPDATE_STEP_GH,
    ],
    isRed: pending,
  },
  DailyLeiChongTag: {
    id: TagType.DailyLeiChong,
    events: [
      MessageDef.GAME_SERVER_UPDATE_DAY,
      MessageDef.ACTIVITY_ADVANCED_INFO,
      MessageDef.ACTIVITY_ADVANCED_ICON_SHOW,
    ],
    isRed: pending,
  },
  JJEQTag: {
    id: TagType.JJEQ,
    events: [
      MessageDef.FULI_GET_FUND_REWARD,
      MessageDef.PLAYER_RECHARGE_UPDATE,
      MessageDef.LEVEL_CHANGE,
      MessageDef.GROWFUND_UPDATE,
      MessageDef.ACTIVITY_PEPGROUP,
    ],
    isRed: pending,
  },
  LifeLongTag: {
    id: TagType.LifeLong,
    events: [MessageDef.FULI_GET_GIFT_SUCCEED, MessageDef.FULI_GET_LIFECARD_REWARD, MessageDef.LEVEL_CHANGE],
  },
  LvGiftBagTag: {
    id: TagType.LvGiftBag,
    events: [MessageDef.LEVEL_CHANGE, MessageDef.FULI_GET_GIFT_SUCCEED, MessageDef.FULI_GET_LVGIFT_SUCCEED],
    isRed: pending,
  },
  WSJJTag: {
    id: TagType.WSJJ,
    children: [TagType.JJEQ],
  },
  KaiFuJinJieRankTag: {
    id: TagType.DailyRank,
    events: [MessageDef.ACTIVITY_ADVANCED_INFO, MessageDef.ACTIVITY_OPEN_DAILYRANK, MessageDef.ACTIVITY_UPDATE],
    isRed: pending,
  },
  ActivityType9Tag: {
    id: TagType.ActivityType9,
    events: [MessageDef.ACTIVITY_UPDATE],
    isRed: pending,
  },
};
