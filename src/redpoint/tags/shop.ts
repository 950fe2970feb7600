import type { ActivityBaseData } from '../../activity/data/ActivityBaseData';
import { Checker, type Cost } from '../../core/checks/Checker';
import { DeblockingType } from '../../core/deblocking/DeblockingType';
import { LocationProperty } from '../../core/host/LocationProperty';
import { GG } from '../../core/registry/GG';
import { ForgeType } from '../../items/constants/ForgeType';
import { ITEM_QUALITY } from '../../items/constants/itemKinds';
import { isMasterDue } from '../../items/forge/masters';
import { RechargeModel } from '../../recharge/RechargeModel';
import { NewActivityShowConfig } from '../../shared/activities/NewActivityShowConfig';
import { TagType } from '../constants/TagType';
import type { TagRules } from '../tagRules';

const hasReward = (activity: ActivityBaseData | undefined): boolean =>
  Boolean(activity?.isOpenActivity() && activity.hasReward());

/** Offers with a window of their own are alone in their group. */
function hasOffer(group: number): boolean {
  const [id = 0] = NewActivityShowConfig.GetActIds(group);
  return hasReward(GG.NewActivityModel.GetActivityDataById(id));
}

function hasDailyRechargeReward(): boolean {
  const { mDailyrechareyb, mDailyrecharerec } = GG.RechargeModel;
  const needed = GG.Config.WelfareBaseConfig?.dailychargeval ?? Infinity;
  return mDailyrechareyb >= needed && mDailyrecharerec !== 1;
}

/** By the place of the first recharge among all, the smallest being 1. */
function hasFirstRechargeReward(place: number): boolean {
  const offer = RechargeModel.GetFirstRechargeList()[place - 1];
  return offer !== undefined && GG.RechargeModel.FirstRechargeRed(offer.id);
}

/** Whether a pack for generals has a part that was bought and not taken. */
function hasPetBagReward(): boolean {
  const packs = Object.entries(GG.Config.AssistancePackConfig ?? {});
  return packs.some(([quality, types]) =>
    types!.some((_pack, index) => GG.PetBagModel.hasRewardByType(Number(quality), index + 1)),
  );
}

function hasStarBagReward(): boolean {
  const bags = [...GG.PetBagModel.info2.values()];
  return bags.some(({ id, buyindex }) => Boolean(buyindex) && GG.PetBagModel.hasUpLvBagGetRward(id));
}

type ForgeCosts = typeof GG.Config.EnhanceCostConfig | undefined;

/** Whether the slot that has come least far can rise, or the whole body has reached its next stage. */
function canForge(type: ForgeType, costs: ForgeCosts): boolean {
  const next = lowestLevel(type) + 1;
  const row = costs?.[next];
  if (!row || next > GG.actorModel.level) return false;
  const [cost] = [row.cost].flat() as Cost[];
  return Checker.Data(cost, false) || isMasterDue(type);
}

/** Nothing is low enough before the role is known. */
const lowestLevel = (type: ForgeType): number =>
  GG.SubRoles.GetRoleData()?.GetMinEquipIndexAndLevel(type)[1] ?? Number.NEGATIVE_INFINITY;

export const shopTags: TagRules = {
  EquiptShopTag: {
    id: TagType.EquipShop,
    isRed: () => GG.UserBag.getBagEquipByLevelSort(ITEM_QUALITY.ORANGE_QUALITY).length > 0,
  },
  ShopMysteryTag: {
    id: TagType.ShopMystery,
    unlock: DeblockingType.TYPE_1071,
    isRed: () => (GG.Config.MysterystoreBaseConfig?.refresh1 ?? 0) > GG.ShopManage.freeTimes,
  },
  ConditionGiftTag: {
    id: TagType.ConditionGift,
    isRed: () => !LocationProperty.UnRecharge() && GG.ConditionGiftModel.IsRed(),
  },
  DailyFirstChargeTag: {
    id: TagType.DailyFirstCharge,
    isRed: hasDailyRechargeReward,
  },
  DailyTotalRechargeTag: {
    id: TagType.DailyTotalRecharge,
    isRed: () => hasOffer(NewActivityShowConfig.ACT_DAILYREC_1003),
  },
  KingRecharegeGiftTag: {
    id: TagType.KingRechargeGift,
    isRed: () => hasOffer(NewActivityShowConfig.KINGRECHARGE_1004),
  },
  LimitFirstChargeTag: {
    id: TagType.LimitFirstCharge,
    isRed: () => hasOffer(NewActivityShowConfig.ACT_GROUP_1002),
  },
  OneYuanSuperGiftTag: {
    id: TagType.OneYuanSuperGift,
    isRed: () => hasReward(GG.NewActivityModel.GetActivityDataByType(3)),
  },
  TenYuanGiftTag: {
    id: TagType.TenYuanGift,
    isRed: () => hasReward(GG.NewActivityModel.GetActivityDataByType(19)),
  },
  ShouChongTag: {
    id: TagType.ShouChong,
    children: [TagType.ShouChongBasic, TagType.ShouChongThirty, TagType.ShouChongMax, TagType.ShouChong200],
  },
  ShouChongBasicTag: {
    id: TagType.ShouChongBasic,
    isRed: () => hasFirstRechargeReward(1),
  },
  ShouChongThirtyTag: {
    id: TagType.ShouChongThirty,
    isRed: () => hasFirstRechargeReward(2),
  },
  ShouChongMaxTag: {
    id: TagType.ShouChongMax,
    isRed: () => hasFirstRechargeReward(3),
  },
  ShouChong200Tag: {
    id: TagType.ShouChong200,
    isRed: () => hasFirstRechargeReward(4),
  },
  StrengthTag: {
    id: TagType.Strengthen,
    unlock: DeblockingType.TYPE_4,
    isRed: () => canForge(ForgeType.BOOST, GG.Config.EnhanceCostConfig),
  },
  RefineTag: {
    id: TagType.Refine,
    unlock: DeblockingType.TYPE_5,
    isRed: () => canForge(ForgeType.REFINE, GG.Config.RefineCostConfig),
  },
  GemTag: {
    id: TagType.Gem,
    unlock: DeblockingType.TYPE_7,
    isRed: () => GG.ForgeModel.getGemRed() || isMasterDue(ForgeType.GEM),
  },
  PetBagTag: {
    id: TagType.PetBag,
    isRed: hasPetBagReward,
  },
  PetUpLvBagTag: {
    id: TagType.PetUpLvBag,
    isRed: hasStarBagReward,
  },
};
