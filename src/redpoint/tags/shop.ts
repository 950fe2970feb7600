import type { ActivityBaseData } from '../../activity/data/ActivityBaseData';
import { Checker, type Cost } from '../../core/checks/Checker';
import { DeblockingType } from '../../core/deblocking/DeblockingType';
import { MessageDef } from '../../core/events/MessageDef';
import { LocationProperty } from '../../core/host/LocationProperty';
import { GG } from '../../core/registry/GG';
import { ForgeType } from '../../items/constants/ForgeType';
import { ITEM_QUALITY } from '../../items/constants/itemKinds';
import { isMasterDue } from '../../items/forge/masters';
import { RechargeModel } from '../../recharge/RechargeModel';
import { activityChanges } from '../../shared/activities/activityChanges';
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
    events: [MessageDef.POWER_CHANGE, MessageDef.SHOP_CHANGE, MessageDef.ITEM_COUNT_CHANGE],
    isRed: () => GG.UserBag.getBagEquipByLevelSort(ITEM_QUALITY.ORANGE_QUALITY).length > 0,
  },
  ShopMysteryTag: {
    id: TagType.ShopMystery,
    unlock: DeblockingType.TYPE_1071,
    events: [MessageDef.SHOP_CHANGE],
    isRed: () => (GG.Config.MysterystoreBaseConfig?.refresh1 ?? 0) > GG.ShopManage.freeTimes,
  },
  // Gifts have a dot no more if they are gone at the next sign-in, of which nothing is told.
  ConditionGiftTag: {
    id: TagType.ConditionGift,
    events: [MessageDef.CONDITION_GIFT_UPDATE, MessageDef.INIT_ACTOR],
    isRed: () => !LocationProperty.UnRecharge() && GG.ConditionGiftModel.IsRed(),
  },
  DailyFirstChargeTag: {
    id: TagType.DailyFirstCharge,
    events: [MessageDef.RECHARGE_DAILY_UPDATE],
    isRed: hasDailyRechargeReward,
  },
  DailyTotalRechargeTag: {
    id: TagType.DailyTotalRecharge,
    events: activityChanges,
    isRed: () => hasOffer(NewActivityShowConfig.ACT_DAILYREC_1003),
  },
  KingRecharegeGiftTag: {
    id: TagType.KingRechargeGift,
    events: activityChanges,
    isRed: () => hasOffer(NewActivityShowConfig.KINGRECHARGE_1004),
  },
  LimitFirstChargeTag: {
    id: TagType.LimitFirstCharge,
    events: activityChanges,
    isRed: () => hasOffer(NewActivityShowConfig.ACT_GROUP_1002),
  },
  OneYuanSuperGiftTag: {
    id: TagType.OneYuanSuperGift,
    events: activityChanges,
    isRed: () => hasReward(GG.NewActivityModel.GetActivityDataByType(3)),
  },
  TenYuanGiftTag: {
    id: TagType.TenYuanGift,
    events: activityChanges,
    isRed: () => hasReward(GG.NewActivityModel.GetActivityDataByType(19)),
  },
  ShouChongTag: {
    id: TagType.ShouChong,
    events: [MessageDef.LOGIN_REWARD, MessageDef.GAME_SERVER_UPDATE_DAY],
    children: [TagType.ShouChongBasic, TagType.ShouChongThirty, TagType.ShouChongMax, TagType.ShouChong200],
  },
  ShouChongBasicTag: {
    id: TagType.ShouChongBasic,
    events: [MessageDef.LOGIN_REWARD, MessageDef.GAME_SERVER_UPDATE_DAY],
    isRed: () => hasFirstRechargeReward(1),
  },
  ShouChongThirtyTag: {
    id: TagType.ShouChongThirty,
    events: [MessageDef.LOGIN_REWARD, MessageDef.GAME_SERVER_UPDATE_DAY],
    isRed: () => hasFirstRechargeReward(2),
  },
  ShouChongMaxTag: {
    id: TagType.ShouChongMax,
    events: [MessageDef.LOGIN_REWARD, MessageDef.GAME_SERVER_UPDATE_DAY],
    isRed: () => hasFirstRechargeReward(3),
  },
  ShouChong200Tag: {
    id: TagType.ShouChong200,
    events: [MessageDef.LOGIN_REWARD, MessageDef.GAME_SERVER_UPDATE_DAY],
    isRed: () => hasFirstRechargeReward(4),
  },
  StrengthTag: {
    id: TagType.Strengthen,
    unlock: DeblockingType.TYPE_4,
    events: [
      MessageDef.FORGE_UPDATE,
      MessageDef.GOLD_CHANGE,
      MessageDef.LEVEL_CHANGE,
      MessageDef.SUB_ROLE_CHANGE,
      MessageDef.FORGE_GEM_UPDATE,
    ],
    isRed: () => canForge(ForgeType.BOOST, GG.Config.EnhanceCostConfig),
  },
  RefineTag: {
    id: TagType.Refine,
    unlock: DeblockingType.TYPE_5,
    events: [MessageDef.RP_FORGE, MessageDef.LEVEL_CHANGE, MessageDef.REFINE_ITEM, MessageDef.FORGE_GEM_UPDATE],
    isRed: () => canForge(ForgeType.REFINE, GG.Config.RefineCostConfig),
  },
  GemTag: {
    id: TagType.Gem,
    unlock: DeblockingType.TYPE_7,
    events: [MessageDef.GEMREDUPDATE],
    isRed: () => GG.ForgeModel.getGemRed() || isMasterDue(ForgeType.GEM),
  },
  PetBagTag: {
    id: TagType.PetBag,
    events: [MessageDef.PET_BAG_GIFT_UPDATE, MessageDef.INIT_ACTOR],
    isRed: hasPetBagReward,
  },
  PetUpLvBagTag: {
    id: TagType.PetUpLvBag,
    events: [MessageDef.PET_UPLV_BAG_GIFT_UPDATE, MessageDef.INIT_ACTOR],
    isRed: hasStarBagReward,
  },
};
