import { Checker } from '../../core/checks/Checker';
import { DeblockingType } from '../../core/deblocking/DeblockingType';
import { LocationProperty } from '../../core/host/LocationProperty';
import { GG } from '../../core/registry/GG';
import { GameServer } from '../../core/time/GameServer';
import { PassTaskType } from '../../events/battle_pass/PassTaskType';
import { CommonZhanLingType } from '../../events/constants/CommonZhanLingType';
import { AllPeopleFund } from '../../recharge/constants/AllPeopleFund';
import { openHunts } from '../../shared/trade/openHunts';
import { TreasureType } from '../../shop/constants/TreasureType';
import { TurntableType } from '../../shop/constants/TurntableType';
import { TagType } from '../constants/TagType';
import type { TagRules } from '../tagRules';

function canRecruit(): boolean {
  const { TreasureHuntModel: hunts } = GG;
  const isFree = hunts.CheckTreasureRp(TreasureType.normal) || hunts.CheckTreasureRp(TreasureType.high);
  return isFree || hunts.CanDraw();
}

const hasTurntableWork = (type: TurntableType): boolean =>
  GG.LuckturntableModel.DoRemainTimes(type) || GG.LuckturntableModel.DoProRedPoint(type);

/** Nothing can be taken once the season is over. */
function hasPassReward(): boolean {
  if (GG.ZhanLingModel.seasonEndTime <= GameServer.serverTime) return false;
  return GG.ZhanLingModel.CheckLvRewardRp() || GG.PeopleGroupModel.IsGroupRed(AllPeopleFund.PUTONGZHANLING);
}

function hasTowerPassReward(): boolean {
  if (LocationProperty.UnRecharge()) return false;
  const { GGZJ1, GGZJ2 } = CommonZhanLingType;
  const present = GG.ZhanLingModel.isGetAllReward(GGZJ1) ? GGZJ2 : GGZJ1;
  return (
    GG.PeopleGroupModel.IsGroupRed(AllPeopleFund.ZHANJIANGZHANLING) ||
    GG.ZhanLingModel.CheckCommonOrderLvRewardRp(present)
  );
}

export const lotteryTags: TagRules = {
  QZDBDrawTag: {
    id: TagType.QZDBDraw,
    unlock: DeblockingType.TYPE_1100,
    isRed: () => GG.QZDBModel.isDrawRedPoint() || GG.QZDBModel.isWeekRedPoint(),
  },
  QZDBTag: {
    id: TagType.QZDB,
    unlock: DeblockingType.TYPE_1100,
    children: [TagType.QZDBDraw],
  },
  HighTreasureTag: {
    id: TagType.HighTreasure,
    unlock: DeblockingType.TYPE_1067,
    isRed: () => Checker.Data(GG.TreasureHuntModel.GetDrawCost(TreasureType.qxlw, 1), false),
  },
  NormalTreasureTag: {
    id: TagType.NormalTreasure,
    unlock: DeblockingType.TYPE_1066,
    isRed: canRecruit,
  },
  RideTreasureTag: {
    id: TagType.RideTreasure,
    unlock: DeblockingType.TYPE_2064,
  },
  TreasureTag: {
    id: TagType.Treasure,
    children: [TagType.NormalTreasure, TagType.HighTreasure, TagType.RideTreasure],
  },
  luckDrawTag: {
    id: TagType.luckDraw,
    isRed: () => hasTurntableWork(TurntableType.LuckTB),
  },
  SeniorTurntableTag: {
    id: TagType.SeniorTurntable,
    isRed: () => hasTurntableWork(TurntableType.SeniorTB),
  },
  luckTurntableTag: {
    id: TagType.luckTurntable,
    unlock: DeblockingType.TYPE_1100,
    children: [TagType.luckDraw, TagType.SeniorTurntable],
  },
  ZhanLingRewardTag: {
    id: TagType.ZhanLingReward,
    unlock: DeblockingType.TYPE_1114,
    children: [TagType.ZhanLingTask, TagType.ZLDailyExp],
    isRed: hasPassReward,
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
    isRed: hasTowerPassReward,
  },
  ZhanLingDrawTag: {
    id: TagType.ZhanLingDraw,
    unlock: DeblockingType.TYPE_1114,
    isRed: () => GG.ZhanLingModel.CheckDrawRp(),
  },
  ZLDailyExpTag: {
    id: TagType.ZLDailyExp,
    unlock: DeblockingType.TYPE_1114,
    isRed: () => GG.ZhanLingModel.CheckDailyExpRp(),
  },
  ZLDailyTaskTag: {
    id: TagType.ZLDailyTask,
    unlock: DeblockingType.TYPE_1114,
    isRed: () => GG.ZhanLingModel.CheckTaskRewardRp(PassTaskType.Daily),
  },
  ZLUpTaskTag: {
    id: TagType.ZLUpTask,
    unlock: DeblockingType.TYPE_1114,
    isRed: () => GG.ZhanLingModel.CheckTaskRewardRp(PassTaskType.Season),
  },
  ZLWeekTaskTag: {
    id: TagType.ZLWeekTask,
    unlock: DeblockingType.TYPE_1114,
    isRed: () => GG.ZhanLingModel.CheckTaskRewardRp(PassTaskType.Weekly),
  },
  XBDTTag: {
    id: TagType.xbdt,
    isRed: () => openHunts().some((kind) => GG.TreasureHuntModel.IsShowRp(kind)),
  },
  CrazyLuckDrawTag: {
    id: TagType.CrazyDraw,
    unlock: DeblockingType.TYPE_2127,
    isRed: () => GG.CrazyLuckDrawModel.hasWork(),
  },
};
