import { rowsOf } from '../../config/tables';
import { Checker } from '../../core/checks/Checker';
import { DeblockingType } from '../../core/deblocking/DeblockingType';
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
    isRed: canIdentifyTreasure,
  },
  HeroBwUpQua: {
    id: TagType.HeroBwUpQua,
    isRed: canPromoteTreasure,
  },
  HeroBwRecoin: {
    id: TagType.HeroBwRecoin,
    isRed: canRecastTreasure,
  },
  HeroTreaChangeTag: {
    id: TagType.HeroTreaChange,
    isRed: () => battleLine.some((place) => GG.HeroTreasureModel.CheckZWTreasureRp(place)),
  },
  HeroTreasureTag: {
    id: TagType.HeroTreasure,
    children: [TagType.HeroTreaChange],
  },
  GeneralEquipTag: {
    id: TagType.GeneralEquipStre,
    isRed: () => GG.HeroEquipModel.IsAllPosEquipStre(),
  },
  GeneralMainListTag: {
    id: TagType.GeneralMainList,
  },
  GeneralHandbookTag: {
    id: TagType.GeneralHandbook,
    children: [TagType.MagicWeaponUpgrade],
    isRed: hasHandbookWork,
  },
  GeneralZhenRongBattleTag: {
    id: TagType.PositionBattle,
    isRed: () => GG.GeneralModel.IsCheckZhenRongCanBattle(),
  },
  GeneralRecommendTag: {
    id: TagType.GeneralRecommend,
    isRed: () => GG.GeneralModel.generalExtraInfo.IsShowRpGeneralRecommend(),
  },
  StarTag: {
    id: TagType.Star,
    unlock: DeblockingType.TYPE_1016,
    isRed: () => starPlaces.some((place) => GG.JiangXingModel.IsCanEquip(place)),
  },
  TagGeneralGem: {
    id: TagType.TagGeneralGem,
    unlock: () => GG.Config.baoshiBaseConfig?.openId,
    isRed: () => GG.genGemModel.isAllGeneralGemRedPoint(),
  },
  GeneralCombSkillTag: {
    id: TagType.GeneralCombSkill,
    unlock: DeblockingType.TYPE_2123,
    isRed: canAwakenSkill,
  },
  MagicWeaponUpgradeTag: {
    id: TagType.MagicWeaponUpgrade,
    unlock: DeblockingType.TYPE_2135,
    isRed: canTrainShownWeapon,
  },
  MagicWeaponUpStarTag: {
    id: TagType.MagicWeaponUpStar,
    unlock: DeblockingType.TYPE_2135,
    isRed: () => GG.MagicWeaponModel.IsRedUpStar(GG.MagicWeaponModel.shownId),
  },
  MagicWeaponShenDuanTag: {
    id: TagType.MagicWeaponSD,
    unlock: DeblockingType.TYPE_2135,
    isRed: () => GG.MagicWeaponModel.IsRedShenDuan(GG.MagicWeaponModel.shownId),
  },
  MjlTag: {
    id: TagType.mjl,
    unlock: () => GG.Config.petbaseConfig?.mjopen,
    isRed: () => [...GG.MingjiangluModel.getInfos().values()].some((info) => info.canUplv()),
  },
  NewHandbookTag: {
    id: TagType.NewHandbook,
    unlock: DeblockingType.TYPE_2109,
    isRed: () => GG.NewHandbookModel.IsRed(),
  },
};
