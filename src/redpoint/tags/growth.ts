import { DeblockingType } from '../../core/deblocking/DeblockingType';
import { GG } from '../../core/registry/GG';
import { UpLvDanType } from '../../role_growth/constants/UpLvDanType';
import { TagType } from '../constants/TagType';
import type { TagRules } from '../tagRules';

const haloSlots = [1, 2, 3, 4];

function canGrowFormation(): boolean {
  const { NewZhenFaModel: formation } = GG;
  return formation.CheckAnyCanUpLv() || formation.CheckIsHasEquip() || formation.CheckAnySKillCanUp();
}

export const growthTags: TagRules = {
  RideTag: {
    id: TagType.Ride,
    unlock: DeblockingType.TYPE_9,
    children: [
      TagType.RoleRideUp,
      TagType.RoleRideEquip,
      TagType.RoleRideSkill,
      TagType.RideAttrDan,
      TagType.RideSkinAct,
      TagType.RideUpLvDan,
    ],
  },
  RoleGuanghuanTag: {
    id: TagType.RoleGuanghuan,
    unlock: DeblockingType.TYPE_1035,
    children: [
      TagType.RoleGhUpStep,
      TagType.RoleGhSkill,
      TagType.RoleGhEquip,
      TagType.RoleGhAttrDan,
      TagType.RoleGuanghuanSkin,
      TagType.HaloLvDan,
    ],
  },
  RoleGuardTag: {
    id: TagType.RoleGuard,
    unlock: DeblockingType.TYPE_1036,
    children: [
      TagType.GuardUpStep,
      TagType.GuardSkill,
      TagType.GuardEquip,
      TagType.GuardAttrDan,
      TagType.GuardSkin,
      TagType.GuardUpLvDan,
    ],
  },
  RoleGodSoldierTag: {
    id: TagType.RoleGodSoldier,
    unlock: DeblockingType.TYPE_121,
    children: [
      TagType.RoleGSUpStep,
      TagType.RoleGSEquip,
      TagType.RoleGSSkill,
      TagType.RoleGSAttrDan,
      TagType.RoleGSSkin,
      TagType.RoleGSUpLvDan,
    ],
  },
  NewZhenFaTag: {
    id: TagType.ZhenFa,
    unlock: DeblockingType.TYPE_1009,
    children: [TagType.ZhenFaAttrDan, TagType.ZhenFaSkinAct, TagType.ZhenFaUpLvDan],
    isRed: canGrowFormation,
  },
  RoleRideUpTag: {
    id: TagType.RoleRideUp,
    unlock: DeblockingType.TYPE_9,
    isRed: () => GG.RideModel.CheckAnyCanUpLv(),
  },
  RoleRideEquipTag: {
    id: TagType.RoleRideEquip,
    isRed: () => GG.RideModel.CheckIsHasEquip(),
  },
  RoleRideSkillTag: {
    id: TagType.RoleRideSkill,
    unlock: DeblockingType.TYPE_9,
    isRed: () => GG.RideModel.CheckAnySKillCanUp(),
  },
  RideAttrDanTag: {
    id: TagType.RideAttrDan,
    unlock: DeblockingType.TYPE_9,
    isRed: () => GG.RideModel.CheckIsHasAttrDan(),
  },
  RideSkinTag: {
    id: TagType.RideSkinAct,
    unlock: DeblockingType.TYPE_9,
    isRed: () => GG.RideModel.CheckAnyCanActive(),
  },
  RideUpLvDanTag: {
    id: TagType.RideUpLvDan,
    unlock: DeblockingType.TYPE_9,
    isRed: () => GG.RideModel.CheckUpLvDanRp(UpLvDanType.ride),
  },
  RoleGhUpStepTag: {
    id: TagType.RoleGhUpStep,
    unlock: DeblockingType.TYPE_1035,
    isRed: () => GG.ghModel.ghStepRed(),
  },
  RoleGhSkillTag: {
    id: TagType.RoleGhSkill,
    unlock: DeblockingType.TYPE_1035,
    isRed: () => haloSlots.some((slot) => GG.ghModel.ghSkillRed(slot)),
  },
  RoleGhEquipTag: {
    id: TagType.RoleGhEquip,
    unlock: DeblockingType.TYPE_1035,
    isRed: () => haloSlots.some((slot) => GG.ghModel.ghEquipRed(slot)),
  },
  RoleGhAttrDanTag: {
    id: TagType.RoleGhAttrDan,
    unlock: DeblockingType.TYPE_1035,
    isRed: () => GG.ghModel.ghAttrDanRp(),
  },
  RoleGhSkinTag: {
    id: TagType.RoleGuanghuanSkin,
    unlock: DeblockingType.TYPE_1035,
    isRed: () => GG.ghModel.ghAllSkinRed(),
  },
  RoleGhUpLvDanTag: {
    id: TagType.HaloLvDan,
    unlock: DeblockingType.TYPE_1035,
    isRed: () => GG.RideModel.CheckUpLvDanRp(UpLvDanType.halo),
  },
  GuardUpStepTag: {
    id: TagType.GuardUpStep,
    unlock: DeblockingType.TYPE_1036,
    isRed: () => GG.GuardModel.CheckUpLvRp(),
  },
  GuardSkillTag: {
    id: TagType.GuardSkill,
    unlock: DeblockingType.TYPE_1036,
    isRed: () => GG.GuardModel.CheckAnySkillRp(),
  },
  GuardEquipTag: {
    id: TagType.GuardEquip,
    unlock: DeblockingType.TYPE_1036,
    isRed: () => GG.GuardModel.CheckAnyEquipRp(),
  },
  GuardAttrDanTag: {
    id: TagType.GuardAttrDan,
    unlock: DeblockingType.TYPE_1036,
    isRed: () => GG.GuardModel.CheckAttrDanRp(),
  },
  GuardSkinTag: {
    id: TagType.GuardSkin,
    unlock: DeblockingType.TYPE_1036,
    isRed: () => GG.GuardModel.CheckAnySkinRp(),
  },
  GuardUpLvDanTag: {
    id: TagType.GuardUpLvDan,
    unlock: DeblockingType.TYPE_1036,
    isRed: () => GG.RideModel.CheckUpLvDanRp(UpLvDanType.guard),
  },
  RoleGSUpStepTag: {
    id: TagType.RoleGSUpStep,
    unlock: DeblockingType.TYPE_121,
    isRed: () => GG.RoleGodSoldierModel.DoStage(),
  },
  RoleGSEquipTag: {
    id: TagType.RoleGSEquip,
    unlock: DeblockingType.TYPE_121,
    isRed: () => GG.RoleGodSoldierModel.DoEquip(),
  },
  RoleGSSkillTag: {
    id: TagType.RoleGSSkill,
    unlock: DeblockingType.TYPE_121,
    isRed: () => GG.RoleGodSoldierModel.DoSkill(),
  },
  RoleGSAttrDanTag: {
    id: TagType.RoleGSAttrDan,
    unlock: DeblockingType.TYPE_121,
    isRed: () => GG.RoleGodSoldierModel.DoAttributeDan(),
  },
  RoleGSSkinTag: {
    id: TagType.RoleGSSkin,
    unlock: DeblockingType.TYPE_121,
    isRed: () => GG.RoleGodSoldierModel.CheckAnySkinRp(),
  },
  RoleGSUpLvDanTag: {
    id: TagType.RoleGSUpLvDan,
    unlock: DeblockingType.TYPE_121,
    isRed: () => GG.RideModel.CheckUpLvDanRp(UpLvDanType.roleGS),
  },
  NewZhenFaAttrDanTag: {
    id: TagType.ZhenFaAttrDan,
    unlock: DeblockingType.TYPE_1009,
    isRed: () => GG.NewZhenFaModel.CheckIsHasAttrDan(),
  },
  NewZhenFaSkinTag: {
    id: TagType.ZhenFaSkinAct,
    unlock: DeblockingType.TYPE_1009,
    isRed: () => GG.NewZhenFaModel.CheckAnyCanActive(),
  },
  NewZhenFaUpLvDanTag: {
    id: TagType.ZhenFaUpLvDan,
    unlock: DeblockingType.TYPE_1009,
    isRed: () => GG.RideModel.CheckUpLvDanRp(UpLvDanType.zhenFa),
  },
};
