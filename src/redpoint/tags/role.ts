import { hasBetterForSale } from '../../actor/equipmentExchange';
import { Checker } from '../../core/checks/Checker';
import { DeblockingType } from '../../core/deblocking/DeblockingType';
import { GG } from '../../core/registry/GG';
import { TagType } from '../constants/TagType';
import type { TagRules } from '../tagRules';

function canRiseByHand(): boolean {
  const { level, exp } = GG.actorModel;
  const { ExpConfig: levels } = GG.Config;
  return levels?.[level + 1] !== undefined && exp >= (levels[level]?.exp ?? Infinity);
}

const hasNewTitle = (): boolean =>
  GG.UserTitle.GetSkinConfig().some((row) => GG.UserTitle.HasItem(row) && !GG.UserTitle.HasDress(row.skinid));

const hasBetterEquipment = (): boolean =>
  GG.SubRoles.GetRoleData() !== undefined && GG.UserRole.canChangeEquips.some(Boolean);

const canExchangeEquipment = (): boolean =>
  (GG.SubRoles.GetRoleData()?.equipsData ?? []).some(({ item }) => hasBetterForSale(item.configID));

/** The salary of the day, the reward of each rank, and the next rank. */
function hasRankWork(): boolean {
  const { lv, isSalary, rewardNum, actNum } = GG.UserPosition;
  if ((lv > 0 && !isSalary) || rewardNum < lv) return true;
  const { [lv]: rank, [lv + 1]: next } = GG.Config.officialProConfig ?? {};
  return next !== undefined && actNum >= (rank?.needactive ?? Infinity) && Checker.Datas(rank?.cost, false);
}

export const roleTags: TagRules = {
  RoleEquipTag: {
    id: TagType.RoleEquip,
    children: [
      TagType.RoleLevelUp,
      TagType.RoleSkinAndTitle,
      TagType.Dunshu,
      TagType.RoleEquips,
      TagType.NewDeityEquip,
      TagType.GeneralSoulMain,
      TagType.RoleChengEquips,
      TagType.NewDunShu,
      TagType.BaGuaP,
      TagType.ZhuanZhi,
    ],
  },
  roleLevelUpTag: {
    id: TagType.RoleLevelUp,
    isRed: canRiseByHand,
  },
  RoleSkinAndTitleTag: {
    id: TagType.RoleSkinAndTitle,
    children: [TagType.RoleSkin, TagType.RoleTitle],
  },
  RoleSkinTag: {
    id: TagType.RoleSkin,
    unlock: DeblockingType.TYPE_1065,
    isRed: () => GG.roleSkinModel.ghAllSkinRed(),
  },
  roleTitleTag: {
    id: TagType.RoleTitle,
    isRed: hasNewTitle,
  },
  RoleEquipsTag: {
    id: TagType.RoleEquips,
    isRed: hasBetterEquipment,
  },
  RoleChengEquipsTag: {
    id: TagType.RoleChengEquips,
    isRed: canExchangeEquipment,
  },
  rolePositionTag: {
    id: TagType.RolePosition,
    unlock: DeblockingType.TYPE_1004,
    isRed: hasRankWork,
  },
  RoleSkillTag: {
    id: TagType.RoleSkill,
    isRed: () => GG.RoleSkillData.DoSkillRedPoint(),
  },
  BecomeStrongTag: {
    id: TagType.Stronger,
    children: [
      TagType.RoleSkill,
      TagType.Strengthen,
      TagType.Refine,
      TagType.Gem,
      TagType.RoleRideUp,
      TagType.RoleGhUpStep,
      TagType.GuardUpStep,
      TagType.RoleGSUpStep,
      TagType.RoleEquips,
      TagType.RoleChengEquips,
      TagType.RoleRideSkill,
      TagType.RideAttrDan,
      TagType.RoleGhSkill,
      TagType.RoleGhAttrDan,
      TagType.GuardSkill,
      TagType.GuardAttrDan,
      TagType.RoleGSSkill,
      TagType.RoleGSAttrDan,
    ],
  },
  ZhuanZhiTag: {
    id: TagType.ZhuanZhi,
    unlock: DeblockingType.TYPE_2137,
    children: [TagType.ZZTASK],
    isRed: () => GG.ZhuanZhiModel.canRise(),
  },
  ZhuanZhiTaskMainTag: {
    id: TagType.ZZTASK,
    unlock: DeblockingType.TYPE_2137,
    isRed: () => GG.ZhuanZhiModel.CheckTaskRedPoint(),
  },
  DunshuTag: {
    id: TagType.Dunshu,
    unlock: DeblockingType.TYPE_2099,
    isRed: () => GG.DunshuModel.IsRed(),
  },
  GeneralSoulTag: {
    id: TagType.GeneralSoulMain,
    unlock: DeblockingType.TYPE_2101,
    children: [
      TagType.GeneralSoulUpLevel,
      TagType.GeneralSoulUpStar,
      TagType.GeneralSoulCastSoul,
      TagType.GeneralSoulTalent,
      TagType.GeneralSoulStone,
    ],
  },
  GeneralSoulUpLevelTag: {
    id: TagType.GeneralSoulUpLevel,
    isRed: () => GG.GeneralSoulModel.IsUpLevelPanelRedPoint(),
  },
  GeneralSoulUpStarTag: {
    id: TagType.GeneralSoulUpStar,
    isRed: () => GG.GeneralSoulModel.IsUpStarPanelRedPoint(),
  },
  GeneralSoulCastSoulTag: {
    id: TagType.GeneralSoulCastSoul,
    isRed: () => GG.GeneralSoulModel.IsUpCastSoulPanelRedPoint(),
  },
  GeneralSoulUpTalentTag: {
    id: TagType.GeneralSoulTalent,
    isRed: () => GG.GeneralSoulModel.IsCanTalentPanelRedPoint(),
  },
  GeneralSoulStoneMainTag: {
    id: TagType.GeneralSoulStone,
    isRed: () => GG.GeneralSoulModel.IsCanStonePanelRedPoint(),
  },
};
