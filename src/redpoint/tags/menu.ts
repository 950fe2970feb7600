import { rowsOf } from '../../config/tables';
import { DeblockingType } from '../../core/deblocking/DeblockingType';
import { GG } from '../../core/registry/GG';
import { canAnyGainStar } from '../../general/starUp';
import { BagType } from '../../items/constants/BagType';
import { ItemType, ItemUseType } from '../../items/constants/itemKinds';
import type { BaGuaPInfo } from '../../role_growth/bagua/BaGuaPInfo';
import type { ItemData } from '../../shared/items/ItemData';
import { TagType } from '../constants/TagType';
import type { TagRules } from '../tagRules';

const isForUse = (item: ItemData): boolean => {
  const { type, useType } = item.itemConfig;
  return (type === ItemType.MATERIAL && useType === ItemUseType.TYPE04) || item.getCanbeUsed();
};

/** Whether the test holds for one of the player's bagua cards. */
const hasCard = (isSo: (card: BaGuaPInfo) => boolean): boolean =>
  rowsOf(GG.Config.baguapaiTypeConfig).some(({ type }) => {
    const card = GG.BaGuaPModel.GetBaGuaInfo(type);
    return Boolean(card?.type) && isSo(card!);
  });

/** The buttons of the main screens, the bag and the bagua cards. Most only show what is beneath them. */

export const menuTags: TagRules = {
  MenuMainTag: {
    id: TagType.MenuMain,
    unlock: DeblockingType.TYPE_201,
    children: [TagType.Role, TagType.RoleRide, TagType.Gang, TagType.CityGeneralPosition, TagType.General, TagType.Bag],
  },
  MenuAssistTag: {
    id: TagType.MenuAssist,
    unlock: DeblockingType.TYPE_201,
    children: [TagType.City, TagType.Hang, TagType.Target, TagType.FriendMain],
  },
  CityTag: {
    id: TagType.City,
    unlock: DeblockingType.TYPE_95,
    children: [
      TagType.RightButtonsSet,
      TagType.AchievenmentTask,
      TagType.Ranking,
      TagType.LmzbMobai,
      TagType.FBStageReward,
      TagType.QZDB,
      TagType.NewChargeDaily,
      TagType.ShouChong,
      TagType.JunLinManYue,
      TagType.luckTurntable,
      TagType.NewCityRightBottom,
      TagType.NewCityAllRule,
    ],
  },
  HangTag: {
    id: TagType.Hang,
    children: [
      TagType.KaiFuTarget,
      TagType.LoginDay,
      TagType.VIP,
      TagType.KFCC,
      TagType.DailyFirstCharge,
      TagType.ShouChong,
      TagType.KaiFuCrazy,
      TagType.EquipShop,
      TagType.Questionnaire,
      TagType.Stronger,
      TagType.RightButtonsSet,
      TagType.TopButtonsSet,
      TagType.HeroDispatch,
      TagType.KSSD,
      TagType.Subscribe,
      TagType.DesktopAdded,
      TagType.VideoAward,
      TagType.AntiFraud,
      TagType.InviteFriend,
    ],
  },
  TargetTag: {
    id: TagType.Target,
    children: [TagType.VIP, TagType.VIPPreview, TagType.SpecGifg, TagType.CashRechargeShop],
  },
  RightButtonsSetTag: {
    id: TagType.RightButtonsSet,
    children: [
      TagType.Boss,
      TagType.Zhengzhan,
      TagType.Arenas,
      TagType.Instance,
      TagType.Daily,
      TagType.GeneralComp,
      TagType.CrossTeam,
    ],
  },
  TopButtonsSetTag: {
    id: TagType.TopButtonsSet,
    children: [
      TagType.DailyTotalRecharge,
      TagType.OneYuanSuperGift,
      TagType.KingRechargeGift,
      TagType.DailyFirstCharge,
      TagType.ConditionGift,
      TagType.TenYuanGift,
      TagType.Fuli,
      TagType.LoginDay,
      TagType.Treasure,
      TagType.KFCC,
      TagType.OpenSerRank,
      TagType.CrazyDraw,
      TagType.AchievenmentTask,
      TagType.QZDB,
      TagType.NewChargeDaily,
      TagType.TotalRecharge,
      TagType.JunLinManYue,
      TagType.luckTurntable,
      TagType.ZhanLing,
      TagType.SevenTheme,
      TagType.DragonTreasure,
      TagType.AdventureLog,
      TagType.HeroTargetGift,
      TagType.ShopMystery,
      TagType.ActivityType9,
      TagType.LimitFirstCharge,
      TagType.KFHD,
    ],
  },
  RoleTag: {
    id: TagType.Role,
    children: [TagType.RoleSkill, TagType.RoleEquip, TagType.Forging],
  },
  RoleRideTag: {
    id: TagType.RoleRide,
    unlock: DeblockingType.TYPE_9,
    children: [TagType.Ride, TagType.RoleGuard, TagType.RoleGuanghuan, TagType.RoleGodSoldier, TagType.ZhenFa],
  },
  GeneralTag: {
    id: TagType.General,
    children: [TagType.GeneralMainList, TagType.GeneralHandbook, TagType.GeneralRecommend, TagType.mjl],
  },
  BagTag: {
    id: TagType.Bag,
    children: [TagType.BagBox, TagType.BagItem, TagType.BAGGENERALDEBRIS, TagType.HeroBw],
  },
  ForgingTag: {
    id: TagType.Forging,
    children: [TagType.Strengthen, TagType.Refine, TagType.Gem],
  },
  BaGuaPTag: {
    id: TagType.BaGuaP,
    unlock: DeblockingType.TYPE_2128,
    children: [TagType.BaGuaPAwake, TagType.BaGuaPStre, TagType.BaGuaFuYin, TagType.BaGuaQiMen],
  },
  GeneralCompTag: {
    id: TagType.GeneralComp,
    isRed: canAnyGainStar,
  },
  BagBoxTag: {
    id: TagType.BagBox,
    isRed: () => GG.UserBag.getBagGoodsBySort().some(({ itemConfig }) => itemConfig.type === ItemType.BOX),
  },
  BagItemTag: {
    id: TagType.BagItem,
    isRed: () => GG.UserBag.getItemListConcat(BagType.OTHTER).some(isForUse),
  },
  BagGenDebrisTag: {
    id: TagType.BAGGENERALDEBRIS,
    isRed: () => GG.UserBag.getItemListConcat(BagType.GENERAL_DEBRIS).some((item) => GG.UserBag.IsGeneralDebris(item)),
  },
  BaGuaPAwakeTag: {
    id: TagType.BaGuaPAwake,
    isRed: () => rowsOf(GG.Config.baguapaiTypeConfig).some(({ type }) => GG.BaGuaPModel.IsNoAwake(type)),
  },
  BaGuaPStreTag: {
    id: TagType.BaGuaPStre,
    unlock: DeblockingType.TYPE_2128,
    isRed: () => hasCard((card) => card.IsStrength()),
  },
  BaGuaPFuYinTag: {
    id: TagType.BaGuaFuYin,
    unlock: DeblockingType.TYPE_2128,
    isRed: () => hasCard((card) => card.IsFuYin()),
  },
  BaGuaPSpecialTag: {
    id: TagType.BaGuaQiMen,
    unlock: DeblockingType.TYPE_2128,
    isRed: () => hasCard((card) => card.IsSpeical()),
  },
  BagMenuTag: {
    id: TagType.BagMenu,
    children: [TagType.PetBag, TagType.PetUpLvBag, TagType.ConditionGift],
  },
};
