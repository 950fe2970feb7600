import { rowsOf } from '../../config/tables';
import { Checker } from '../../core/checks/Checker';
import { DeblockingType } from '../../core/deblocking/DeblockingType';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { BagType } from '../../items/constants/BagType';
import { TagType } from '../constants/TagType';
import type { TagRules } from '../tagRules';

/** So many treasures of one quality become one of the next. */
const forPromotion = 5;
const promoted = [1, 2, 3];
const battleLine = [0, 1, 2, 3, 4];
/** Stars have numbers of their own for the places of the formation. */
const starPlaces = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10];

const treasuresInBag = () => GG.UserBag.getItemListConcat(BagType.HERO_TREASURE);

function canIdentifyTreasure(): boolean {
  return treasuresInBag().some((item) => {
    const costs = GG.Config.baowuBaseConfig?.appraisalCost[item.itemConfig.quality];
    return !GG.HeroTreasureModel.IsIdentify(item) && Checker.Datas(costs, false);
  });
}

function canPromoteTreasure(): boolean {
  const qualities = treasuresInBag().map(({ itemConfig }) => itemConfig.quality);
  return promoted.some((quality) => {
    const count = qualities.filter((one) => one === quality).length;
    return count >= forPromotion && Checker.Datas(GG.Config.baowuBaseConfig?.promotionCost[quality - 1], false);
  });
}

function canRecastTreasure(): boolean {
  if (!treasuresInBag().length && !GG.HeroTreasureModel.getDressBwInfos().length) return false;
  const { recastCost1, recastCost2 } = GG.Config.baowuBaseConfig ?? {};
  return Checker.Datas(recastCost1, false) || Checker.Datas(recastCost2, false);
}

const canAwakenSkill = (): boolean =>
  rowsOf(GG.Config.PetCombinationConfig).some(({ skill }) =>
    GG.GeneralModel.mGeneralCombSkillModel.CheckIsCanAwake(skill?.[0] ?? 0),
  );

function canTrainShownWeapon(): boolean {
  const { shownId } = GG.MagicWeaponModel;
  return GG.MagicWeaponModel.IsRedByUpgrade(shownId) || GG.MagicWeaponModel.IsRedByIntersify(shownId);
}

const hasHandbookWork = (): boolean => {
  const { generalHandbookModel: handbook } = GG.GeneralModel;
  return handbook.IsShowRpGeneralHandbook() || handbook.IsRedMagicWeaponBy();
};

export const generalTags: TagRules = {
  CityGeneralPositionTag: {
    id: TagType.CityGeneralPosition,
    children: [TagType.PositionTap, TagType.GeneralCombSkill, TagType.Star],
  },
  PositionTapTag: {
    id: TagType.PositionTap,
    children: [TagType.HeroTreasure, TagType.GeneralEquipStre, TagType.PositionBattle, TagType.TagGeneralGem],
  },
  HeroBwTag: {
    id: TagType.HeroBw,
    unlock: DeblockingType.TYPE_2103,
    children: [TagType.HeroBwIdentify, TagType.HeroBwUpQua, TagType.HeroBwRecoin],
  },
  HeroBwIdentify: {
    id: TagType.HeroBwIdentify,
    events: [MessageDef.BAOWU_IDENTIFY_UPDATE, MessageDef.BAOWU_REDPOINT, MessageDef.GOLD_CHANGE],
    isRed: canIdentifyTreasure,
  },
  HeroBwUpQua: {
    id: TagType.HeroBwUpQua,
    events: [MessageDef.HERO_TREASURE_UPDATE, MessageDef.BAOWU_REDPOINT, MessageDef.GOLD_CHANGE],
    isRed: canPromoteTreasure,
  },
  HeroBwRecoin: {
    id: TagType.HeroBwRecoin,
    events: [MessageDef.BAOWU_REDPOINT],
    isRed: canRecastTreasure,
  },
  HeroTreaChangeTag: {
    id: TagType.HeroTreaChange,
    // The first treasure of the bag, and whoever takes a place, light it as well.
    events: [
      MessageDef.HERO_TREASURE_UPDATE,
      MessageDef.BAOWU_REDPOINT,
      MessageDef.PET_BATTLE,
      MessageDef.GAME_DEBLOCKING,
    ],
    isRed: () => battleLine.some((place) => GG.HeroTreasureModel.CheckZWTreasureRp(place)),
  },
  HeroTreasureTag: {
    id: TagType.HeroTreasure,
    children: [TagType.HeroTreaChange],
  },
  GeneralEquipTag: {
    id: TagType.GeneralEquipStre,
    events: [MessageDef.GENERAL_EQUIP_INIT, MessageDef.HERO_EQUIP_UPDATE],
    isRed: () => GG.HeroEquipModel.IsAllPosEquipStre(),
  },
  GeneralMainListTag: {
    id: TagType.GeneralMainList,
    events: [
      MessageDef.PET_INIT_INFO,
      MessageDef.PET_ACTIVE,
      MessageDef.PET_UPJINJIE,
      MessageDef.PET_UPATE_EXP,
      MessageDef.PET_BAG_UPDATE,
      MessageDef.GENERAL_COM_INFO,
      MessageDef.GENERAL_GET_FIRST_ACT_REWARD,
    ],
  },
  GeneralHandbookTag: {
    id: TagType.GeneralHandbook,
    events: [
      MessageDef.PET_INIT_INFO,
      MessageDef.PET_ACTIVE,
      MessageDef.GENERAL_GET_FIRST_ACT_REWARD,
      MessageDef.GENERAL_MAGICCRYSTAL_ACTIVE,
      MessageDef.MAGIC_WEAPON_UPDATE,
      MessageDef.MAGIC_WEAPON_VIEWCLOSE,
    ],
    children: [TagType.MagicWeaponUpgrade],
    isRed: hasHandbookWork,
  },
  GeneralZhenRongBattleTag: {
    id: TagType.PositionBattle,
    events: [
      MessageDef.PET_ACTIVE,
      MessageDef.PET_BATTLE,
      MessageDef.PET_ASSISTBATTLE_CHANGE,
      MessageDef.PET_INIT_INFO,
      // Another place of the formation may have opened.
      MessageDef.GAME_DEBLOCKING,
    ],
    isRed: () => GG.GeneralModel.IsCheckZhenRongCanBattle(),
  },
  GeneralRecommendTag: {
    id: TagType.GeneralRecommend,
    events: [
      MessageDef.PET_INIT_INFO,
      MessageDef.GENERAL_GET_FIRST_ACT_REWARD,
      MessageDef.GENERAL_ZHENRONG_RECOMMEND_REWARD,
      MessageDef.GENERAL_ZHENRONG_RECOMMEND_TEXING_REWARD,
      MessageDef.LEVEL_CHANGE,
    ],
    isRed: () => GG.GeneralModel.generalExtraInfo.IsShowRpGeneralRecommend(),
  },
  StarTag: {
    id: TagType.Star,
    unlock: DeblockingType.TYPE_1016,
    events: [MessageDef.JIANG_XING_INFO_UPDATE, MessageDef.SEE_STAR_ONEKEY_RED, MessageDef.STAR_REWARD],
    isRed: () => starPlaces.some((place) => GG.JiangXingModel.IsCanEquip(place)),
  },
  TagGeneralGem: {
    id: TagType.TagGeneralGem,
    unlock: () => GG.Config.baoshiBaseConfig?.openId,
    events: [MessageDef.GENERAL_GEM_iNIT, MessageDef.GENERAL_COM_INFO, MessageDef.GENERAL_GEM_UPDATE],
    isRed: () => GG.genGemModel.isAllGeneralGemRedPoint(),
  },
  GeneralCombSkillTag: {
    id: TagType.GeneralCombSkill,
    unlock: DeblockingType.TYPE_2123,
    events: [
      MessageDef.GENERAL_COMBSKILL_LIST_UPDATE,
      MessageDef.GENERAL_COMBSKILL_OUTBOUNDLIST_UPDATE,
      // Its second general has come.
      MessageDef.GENERAL_GET_FIRST_ACT_REWARD,
    ],
    isRed: canAwakenSkill,
  },
  MagicWeaponUpgradeTag: {
    id: TagType.MagicWeaponUpgrade,
    unlock: DeblockingType.TYPE_2135,
    events: [MessageDef.MAGIC_WEAPON_INIT, MessageDef.MAGIC_WEAPON_UPDATE],
    isRed: canTrainShownWeapon,
  },
  MagicWeaponUpStarTag: {
    id: TagType.MagicWeaponUpStar,
    unlock: DeblockingType.TYPE_2135,
    events: [MessageDef.MAGIC_WEAPON_INIT, MessageDef.MAGIC_WEAPON_UPDATE],
    isRed: () => GG.MagicWeaponModel.IsRedUpStar(GG.MagicWeaponModel.shownId),
  },
  MagicWeaponShenDuanTag: {
    id: TagType.MagicWeaponSD,
    unlock: DeblockingType.TYPE_2135,
    events: [MessageDef.MAGIC_WEAPON_INIT, MessageDef.MAGIC_WEAPON_UPDATE],
    isRed: () => GG.MagicWeaponModel.IsRedShenDuan(GG.MagicWeaponModel.shownId),
  },
  MjlTag: {
    id: TagType.mjl,
    unlock: () => GG.Config.petbaseConfig?.mjopen,
    events: [MessageDef.MINGJIANGLU_UPDATE],
    isRed: () => [...GG.MingjiangluModel.getInfos().values()].some((info) => info.canUplv()),
  },
  NewHandbookTag: {
    id: TagType.NewHandbook,
    unlock: DeblockingType.TYPE_2109,
    events: [MessageDef.NEW_HANDBOOK_INFO, MessageDef.NEW_HANDBOOK_UPDATE, MessageDef.NEW_HANDBOOK_ITEM],
    isRed: () => GG.NewHandbookModel.IsRed(),
  },
};
