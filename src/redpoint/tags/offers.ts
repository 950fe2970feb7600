import { DeblockingType } from '../../core/deblocking/DeblockingType';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { TagType } from '../constants/TagType';
import { pending, type TagRules } from '../tagRules';

export const offersTags: TagRules = {
  HeroDispatchTag: {
    id: TagType.HeroDispatch,
    unlock: DeblockingType.TYPE_50,
    events: [MessageDef.HERO_DISPATCH_DATAUPDATE, MessageDef.HERO_DISPATCH_REDPOINT],
    isRed: pending,
  },
  KaiFuCrazyTag: {
    id: TagType.KaiFuCrazy,
    events: [MessageDef.ACTIVITY_ADVANCED_INFO],
    children: [TagType.CrazyJinJie],
  },
  CrazyJinJieTag: {
    id: TagType.CrazyJinJie,
    events: [
      MessageDef.ACTIVITY_ADVANCED_INFO,
      MessageDef.ROLE_RIDE_UPDATE,
      MessageDef.ROLE_RIDE_INIT,
      MessageDef.ACTIVITY_UPDATE,
      MessageDef.RIDE_UPLEVEL,
      MessageDef.POWER_CHANGE,
    ],
    isRed: pending,
  },
  KaiFuTargetTag: {
    id: TagType.KaiFuTarget,
    children: [TagType.KaiFuPower, TagType.KaiFuUpLevel, TagType.KaiFuTeamBuy],
  },
  KaiFuPowerTag: {
    id: TagType.KaiFuPower,
    events: [MessageDef.POWER_CHANGE, MessageDef.ACTIVITY_UPDATE],
    isRed: pending,
  },
  KaiFuUpLevelTag: {
    id: TagType.KaiFuUpLevel,
    events: [MessageDef.ACTIVITY_UPDATE],
    isRed: pending,
  },
  KaiFuTeamBuyTag: {
    id: TagType.KaiFuTeamBuy,
    events: [MessageDef.ACTIVITY_UPDATE],
  },
  FirstChargeTag: {
    id: TagType.Firstcharge,
    events: [MessageDef.RECHARGE_FIRST_UPDATE, MessageDef.ACTIVITY_UPDATE],
    isRed: pending,
  },
  LianXuTag: {
    id: TagType.LianXu,
    events: [MessageDef.FULI_GET_GIFT_SUCCEED, MessageDef.PLAYER_RECHARGE_UPDATE, MessageDef.FULI_GET_RECHARGEREWARD],
    isRed: pending,
  },
  NewDeityEquipTag: {
    id: TagType.NewDeityEquip,
    unlock: DeblockingType.TYPE_32,
    events: [MessageDef.NEWDEITY_EQUIP_INFO, MessageDef.NEWDEITY_EQUIP_ITEM],
    isRed: pending,
  },
  NewDunShuTag: {
    id: TagType.NewDunShu,
    unlock: DeblockingType.TYPE_2122,
    events: [MessageDef.NEWDUNSHU_INFO, MessageDef.NEWDUNSHU_ITEM],
    children: [TagType.NewDunShuSre, TagType.NewDunShuRefine, TagType.NewDunShuZhuLing],
    isRed: pending,
  },
  NewDunShuStreTag: {
    id: TagType.NewDunShuSre,
    events: [MessageDef.NEWDUNSHU_INFO, MessageDef.NEWDUNSHU_ITEM],
    isRed: pending,
  },
  NewDunShuRefineTag: {
    id: TagType.NewDunShuRefine,
    events: [MessageDef.NEWDUNSHU_INFO, MessageDef.NEWDUNSHU_ITEM],
    isRed: pending,
  },
  NewDunShuZhuLingTag: {
    id: TagType.NewDunShuZhuLing,
    events: [MessageDef.NEWDUNSHU_INFO, MessageDef.NEWDUNSHU_ITEM],
    isRed: pending,
  },
  BossTag: {
    id: TagType.Boss,
    unlock: DeblockingType.TYPE_44,
    children: [TagType.VipBoss, TagType.PublicBoss, TagType.PersonBoss],
  },
  InviteFriendTag: {
    id: TagType.InviteFriend,
    events: [MessageDef.INVITE_FRIEND_UPDATE],
    isRed: pending,
  },
  SubscribeTag: {
    id: TagType.Subscribe,
    events: [MessageDef.PLATAWARD_STATE_CHANGE],
    isRed: pending,
  },
  DesktopAddedTag: {
    id: TagType.DesktopAdded,
    events: [MessageDef.PLATAWARD_STATE_CHANGE],
    isRed: pending,
  },
  VideoAwardTag: {
    id: TagType.VideoAward,
    events: [MessageDef.PLATAWARD_STATE_CHANGE],
    isRed: pending,
  },
  AntiFraudTag: {
    id: TagType.AntiFraud,
    events: [MessageDef.PLATAWARD_STATE_CHANGE],
    isRed: pending,
  },
  RedCliffTag: {
    id: TagType.RedCliff,
    unlock: DeblockingType.TYPE_2066,
    events: [MessageDef.REDCLIFF_UPDATE],
    isRed: pending,
  },
  VIPPreviewTag: {
    id: TagType.VIPPreview,
    unlock: DeblockingType.TYPE_1079,
    events: [MessageDef.UPDATA_VIP_AWARDS, MessageDef.VIP_FRIST_TAP],
    isRed: pending,
  },
  VIPTag: {
    id: TagType.VIP,
    unlock: () => GG.Config.ArtifactBaseConfig?.openid,
    events: [MessageDef.GS_ACTIVE_UPDATE, MessageDef.GS_DATA_UPDATE, MessageDef.GS_TARGET_UPDATE],
    isRed: pending,
  },
  CashRechargeShopTag: {
    id: TagType.CashRechargeShop,
    unlock: () => GG.Config.ArtifactBaseConfig?.openid,
    events: [MessageDef.PLAYER_RECHARGE_UPDATE, MessageDef.CASH_RECHARGE_SHOP_DATA_REFRESH],
    isRed: pending,
  },
  VipSpecGiftTag: {
    id: TagType.SpecGifg,
    events: [MessageDef.VIP_SPECGIFT_INIT, MessageDef.VIP_SPECGIFT_UPDATE],
    isRed: pending,
  },
};
