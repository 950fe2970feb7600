import { DeblockingType } from '../../core/deblocking/DeblockingType';
import { MessageDef } from '../../core/events/MessageDef';
import { TagType } from '../constants/TagType';
import { pending, type TagRules } from '../tagRules';

export const shopTags: TagRules = {
  EquiptShopTag: {
    id: TagType.EquipShop,
    events: [MessageDef.POWER_CHANGE, MessageDef.SHOP_CHANGE],
    isRed: pending,
  },
  ShopMysteryTag: {
    id: TagType.ShopMystery,
    unlock: DeblockingType.TYPE_1071,
    events: [MessageDef.SHOP_CHANGE],
    isRed: pending,
  },
  ConditionGiftTag: {
    id: TagType.ConditionGift,
    events: [MessageDef.CONDITION_GIFT_UPDATE],
    isRed: pending,
  },
  DailyFirstChargeTag: {
    id: TagType.DailyFirstCharge,
    events: [MessageDef.RECHARGE_DAILY_UPDATE],
    isRed: pending,
  },
  DailyTotalRechargeTag: {
    id: TagType.DailyTotalRecharge,
    events: [MessageDef.ACTIVITY_UPDATE],
    isRed: pending,
  },
  KingRecharegeGiftTag: {
    id: TagType.KingRechargeGift,
    events: [MessageDef.ACTIVITY_UPDATE],
    isRed: pending,
  },
  LimitFirstChargeTag: {
    id: TagType.LimitFirstCharge,
    events: [MessageDef.ACTIVITY_UPDATE],
    isRed: pending,
  },
  OneYuanSuperGiftTag: {
    id: TagType.OneYuanSuperGift,
    events: [MessageDef.ACTIVITY_UPDATE],
    isRed: pending,
  },
  TenYuanGiftTag: {
    id: TagType.TenYuanGift,
    events: [MessageDef.ACTIVITY_UPDATE],
    isRed: pending,
  },
  ShouChongTag: {
    id: TagType.ShouChong,
    events: [MessageDef.LOGIN_REWARD, MessageDef.GAME_SERVER_UPDATE_DAY],
    children: [TagType.ShouChongBasic, TagType.ShouChongThirty, TagType.ShouChongMax, TagType.ShouChong200],
  },
  ShouChongBasicTag: {
    id: TagType.ShouChongBasic,
    events: [MessageDef.LOGIN_REWARD, MessageDef.GAME_SERVER_UPDATE_DAY],
    isRed: pending,
  },
  ShouChongThirtyTag: {
    id: TagType.ShouChongThirty,
    events: [MessageDef.LOGIN_REWARD, MessageDef.GAME_SERVER_UPDATE_DAY],
    isRed: pending,
  },
  ShouChongMaxTag: {
    id: TagType.ShouChongMax,
    events: [MessageDef.LOGIN_REWARD, MessageDef.GAME_SERVER_UPDATE_DAY],
    isRed: pending,
  },
  ShouChong200Tag: {
    id: TagType.ShouChong200,
    events: [MessageDef.LOGIN_REWARD, MessageDef.GAME_SERVER_UPDATE_DAY],
    isRed: pending,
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
    isRed: pending,
  },
  RefineTag: {
    id: TagType.Refine,
    unlock: DeblockingType.TYPE_5,
    events: [MessageDef.RP_FORGE, MessageDef.LEVEL_CHANGE, MessageDef.REFINE_ITEM, MessageDef.FORGE_GEM_UPDATE],
    isRed: pending,
  },
  GemTag: {
    id: TagType.Gem,
    unlock: DeblockingType.TYPE_7,
    events: [MessageDef.GEMREDUPDATE],
    isRed: pending,
  },
  PetBagTag: {
    id: TagType.PetBag,
    events: [MessageDef.PET_BAG_GIFT_UPDATE],
    isRed: pending,
  },
  PetUpLvBagTag: {
    id: TagType.PetUpLvBag,
    events: [MessageDef.PET_UPLV_BAG_GIFT_UPDATE],
    isRed: pending,
  },
};
