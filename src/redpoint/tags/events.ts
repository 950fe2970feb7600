import { rowsOfToday } from '../../activity/open_server/today';
import { findHeroTargets, heroTargets } from '../../activity/types/targets/heroTargets';
import { rowsOf } from '../../config/tables';
import { DeblockingType } from '../../core/deblocking/DeblockingType';
import { MessageDef } from '../../core/events/MessageDef';
import { LocationProperty } from '../../core/host/LocationProperty';
import { GG } from '../../core/registry/GG';
import { GameServer } from '../../core/time/GameServer';
import { ADRewardType } from '../../events/task_events/rewardKinds';
import type { TaskEventModel } from '../../events/task_events/TaskEventModel';
import { AllPeopleFund } from '../../recharge/constants/AllPeopleFund';
import { vipSpecType } from '../../recharge/constants/vipSpecType';
import { hasBuyersReward } from '../../recharge/welfare/funds/fundRewards';
import { isMoonFundShown } from '../../recharge/welfare/funds/moonDays';
import { activityChanges } from '../../shared/activities/activityChanges';
import { NewActivityShowConfig } from '../../shared/activities/NewActivityShowConfig';
import { isFundShown } from '../../shared/trade/openingPages';
import { TagType } from '../constants/TagType';
import type { TagRules } from '../tagRules';

const { gameCityTop1Group: groups } = NewActivityShowConfig;
/** The page with the day's ranks is there for so many days. */
const lastRankDay = 7;

/** The button of the quick sweep has a dot until it was looked at once. */
const sweep = { isFirstLook: false };

/** Whether the next one costs nothing. When all are done, the last one counts. */
function isSweepFree(): boolean {
  const { isFirstLook } = sweep;
  sweep.isFirstLook = false;
  const { can_sweep: allowed = 0, has_sweep: used = 0 } = GG.VipModel.sweepInfo ?? {};
  const row = GG.Config.ChapterssweepeConfig?.[Math.min(used + 1, allowed)];
  const costs = GG.VipModel.isVipSpecEffect(vipSpecType.addTime) ? row?.cost2 : row?.cost1;
  return isFirstLook || (costs?.[0]?.count ?? 1) < 1;
}

/** Boxes and payments have the numbers 1 and 2 in both events. */
const hasEventReward = (event: TaskEventModel): boolean =>
  event.DoTaskRedPoint() || event.DoRedPointByType(ADRewardType.LEVEL) || event.DoRedPointByType(ADRewardType.Pay);

function hasTargetReward(): boolean {
  const data = findHeroTargets();
  const targets = data?.GetConfig().slice(0, heroTargets.count) ?? [];
  return targets.some((_row, at) => data!.GetRecordByIndex(at + 1) && !data!.isGetReward(at + 1));
}

function isWaiting(id: number): boolean {
  const activity = GG.NewActivityModel.GetActivityDataById(id);
  return Boolean(activity?.isOpenActivity() && activity.hasReward());
}

const hasGroupReward = (group: number): boolean => NewActivityShowConfig.GetActIds(group).some(isWaiting);
const weekCards = () => NewActivityShowConfig.GetActIds(NewActivityShowConfig.ACT_GROUP_1001);

const hasRechargeReward = (): boolean =>
  rowsOf(GG.Config.FirstRechargeConfig).some(({ id }) => GG.RechargeModel.CheckFirstChargeRedPoint(id));

/** Whether enough was recharged today for a reward of the race, which ends on a certain day. */
function hasRaceRechargeReward(): boolean {
  const { serverOpenDay: day = 0 } = GameServer;
  const { advancedInfo } = GG.ActivityKaiFuModel;
  if (day >= (GG.Config.ProgressCrazyBaseConfig?.overday ?? 0)) return false;
  return rowsOfToday(GG.Config.ProgressCrazyRechargeConfig).some(
    ({ id, money }) => advancedInfo.dayChargeValue >= money && !advancedInfo.GetChargeReward(id),
  );
}

/** A dot that leads to no page would never go out. */
function hasFundReward(): boolean {
  if (LocationProperty.UnRecharge() || !isFundShown()) return false;
  if (GG.PeopleGroupModel.IsGroupRed(AllPeopleFund.WELFAREFUND)) return true;
  const { active, lvreward = [] } = GG.FuliModel.growfund ?? {};
  if (!active) return false;
  return rowsOf(GG.Config.Fund198Config?.[1]).some(
    ({ index, level }) => level <= GG.actorModel.level && !lvreward.includes(index),
  );
}

function isRankPageNew(): boolean {
  const { serverOpenDay: day = Infinity } = GameServer;
  return day <= lastRankDay && GG.ActivityKaiFuModel.fristTip;
}

export const eventsTags: TagRules = {
  AchievenmentRewardTag: {
    id: TagType.AchievenmentTaskReward,
    unlock: DeblockingType.TYPE_1040,
    events: [MessageDef.ACHIEVEMENT_REWARD, MessageDef.ACHIEVEMENT_ALL, MessageDef.ACHIEVEMENT_ONE],
    isRed: () => GG.userAchievement.hasLevelReward(),
  },
  AchievenmentTaskTag: {
    id: TagType.AchievenmentTask,
    unlock: DeblockingType.TYPE_1040,
    events: [MessageDef.ACHIEVEMENT_REWARD, MessageDef.ACHIEVEMENT_ALL, MessageDef.ACHIEVEMENT_ONE],
    children: [TagType.AchievenmentTaskReward],
    isRed: () => GG.userAchievement.hasReward(),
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
    isRed: () => hasEventReward(GG.AdventureLogModel),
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
    isRed: () => hasEventReward(GG.DragonTreasureModel),
  },
  HeroTargetGiftTag: {
    id: TagType.HeroTargetGift,
    events: activityChanges,
    isRed: hasTargetReward,
  },
  JunLinManYueTag: {
    id: TagType.JunLinManYue,
    events: [MessageDef.RECHARGE_MOON_REWARD, ...activityChanges],
    isRed: () => isMoonFundShown() && GG.JLMYModel.isRedPoint(),
  },
  KSSDTag: {
    id: TagType.KSSD,
    unlock: DeblockingType.TYPE_2041,
    events: [MessageDef.SWEEP_HANG],
    isRed: isSweepFree,
    start: () => {
      sweep.isFirstLook = true;
    },
  },
  LoginDayTag: {
    id: TagType.LoginDay,
    events: [
      MessageDef.FULI_GET_GIFT_SUCCEED,
      MessageDef.ACTIVITY_UPDATE,
      MessageDef.LOGINDAYGIF,
      MessageDef.GAME_SERVER_UPDATE_DAY,
    ],
    isRed: () => GG.OpenDayGifModel.OpenDayPointRed(),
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
    isRed: () => GG.SevenDayThemeModel.hasReward(),
  },
  TotalRechargeTag: {
    id: TagType.TotalRecharge,
    unlock: DeblockingType.TYPE_1103,
    events: [MessageDef.PLAYER_RECHARGE_UPDATE, MessageDef.RECHARGE_FIRST_UPDATE],
    isRed: hasRechargeReward,
  },
  WildTag: {
    id: TagType.Wild,
    unlock: DeblockingType.TYPE_1000,
    events: [MessageDef.WILDUP],
    isRed: () => GG.WildModel.leftcount > 0,
  },
  PracticeTag: {
    id: TagType.Practice,
    unlock: DeblockingType.TYPE_94,
    events: [
      // The first word about a day tells of nothing else.
      MessageDef.DAILY_FOMALHAUT_MONSTERID,
      MessageDef.DAILY_TASKLIST_UPDATE,
      MessageDef.DAILY_UPDATE_RETREVE_VIEW,
      MessageDef.DAILY_MEDAL_UPDATE,
      MessageDef.DAILY_ACTIVE_UPDATE,
    ],
    isRed: () => GG.DailyModel.CanMedalUpgrade() || GG.DailyModel.HasBoxReward() || GG.DailyModel.TaskCanGetRewardRp(),
  },
  ActivityGroupTag: {
    id: TagType.KFHD,
    events: [...activityChanges, MessageDef.LUCK_TURNTABLE_INFO],
    isRedByKey: () => Object.fromEntries(groups.map((group) => [`actGroup_${group}`, hasGroupReward(group)])),
  },
  DailyRankTag: {
    id: TagType.OpenSerRank,
    children: [TagType.DailyLeiChong, TagType.DailyCompliance, TagType.DailyRank],
  },
  KFCCTag: {
    id: TagType.KFCC,
    events: activityChanges,
    children: [TagType.LvGiftBag, TagType.Firstcharge, TagType.LianXu],
    isRed: () => hasGroupReward(NewActivityShowConfig.KFHD_5),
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
    isRed: () => GG.ActivityKaiFuModel.ShowRed(),
  },
  DailyLeiChongTag: {
    id: TagType.DailyLeiChong,
    events: [
      MessageDef.GAME_SERVER_UPDATE_DAY,
      MessageDef.ACTIVITY_ADVANCED_INFO,
      MessageDef.ACTIVITY_ADVANCED_ICON_SHOW,
    ],
    isRed: hasRaceRechargeReward,
  },
  JJEQTag: {
    id: TagType.JJEQ,
    events: [
      MessageDef.FULI_GET_FUND_REWARD,
      MessageDef.PLAYER_RECHARGE_UPDATE,
      MessageDef.LEVEL_CHANGE,
      MessageDef.GROWFUND_UPDATE,
      MessageDef.ACTIVITY_PEPGROUP,
      MessageDef.GAME_SERVER_UPDATE_DAY,
    ],
    isRed: hasFundReward,
  },
  LifeLongTag: {
    id: TagType.LifeLong,
    events: [MessageDef.FULI_GET_GIFT_SUCCEED, MessageDef.FULI_GET_LIFECARD_REWARD, MessageDef.LEVEL_CHANGE],
  },
  LvGiftBagTag: {
    id: TagType.LvGiftBag,
    events: [MessageDef.LEVEL_CHANGE, MessageDef.FULI_GET_GIFT_SUCCEED, MessageDef.FULI_GET_LVGIFT_SUCCEED],
    isRed: () => GG.FuliModel.lvShowRedPoint(),
  },
  QMFLTag: {
    id: TagType.QMFL,
    events: [MessageDef.GROWFUND_UPDATE, MessageDef.FULI_GET_FUND_REWARD],
    isRed: hasBuyersReward,
  },
  WSJJTag: {
    id: TagType.WSJJ,
    children: [TagType.JJEQ],
  },
  KaiFuJinJieRankTag: {
    id: TagType.DailyRank,
    events: [MessageDef.ACTIVITY_ADVANCED_INFO, MessageDef.ACTIVITY_OPEN_DAILYRANK, MessageDef.ACTIVITY_UPDATE],
    isRed: isRankPageNew,
  },
  ActivityType9Tag: {
    id: TagType.ActivityType9,
    events: activityChanges,
    isRedByKey: () => Object.fromEntries(weekCards().map((id) => [`activityid_${id}`, isWaiting(id)])),
  },
};
