import { DeblockingType } from '../../core/deblocking/DeblockingType';
import { MessageDef } from '../../core/events/MessageDef';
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
    events: [
      MessageDef.ITEM_ZHEN_FA,
      MessageDef.NEWZHENFA_UPLEVEL,
      MessageDef.NEWFA_MODEL_INIT,
      MessageDef.ITEM_ZHEN_FA_EQUIP,
      MessageDef.NEWZHENFAEQUIP_CHANGE,
      MessageDef.NEWZHENFASKILL_UP,
      MessageDef.NEWZHENFA_UPLEVEL_UPDATE,
    ],
    children: [TagType.ZhenFaAttrDan, TagType.ZhenFaSkinAct, TagType.ZhenFaUpLvDan],
    isRed: canGrowFormation,
  },
  RoleRideUpTag: {
    id: TagType.RoleRideUp,
    unlock: DeblockingType.TYPE_9,
    events: [MessageDef.ITEM_RIDE_SKILL, MessageDef.RIDE_UPLEVEL_UPDATE, MessageDef.RIDE_MODEL_INIT],
    isRed: () => GG.RideModel.CheckAnyCanUpLv(),
  },
  RoleRideEquipTag: {
    id: TagType.RoleRideEquip,
    events: [
      MessageDef.ITEM_RIDE_EQUIP,
      MessageDef.RIDEEQUIP_CHANGE,
      MessageDef.RIDE_UPLEVEL,
      MessageDef.RIDE_MODEL_INIT,
    ],
    isRed: () => GG.RideModel.CheckIsHasEquip(),
  },
  RoleRideSkillTag: {
    id: TagType.RoleRideSkill,
    unlock: DeblockingType.TYPE_9,
    events: [MessageDef.ITEM_RIDE_SKILL, MessageDef.RIDESKILL_UP, MessageDef.RIDE_MODEL_INIT],
    isRed: () => GG.RideModel.CheckAnySKillCanUp(),
  },
  RideAttrDanTag: {
    id: TagType.RideAttrDan,
    unlock: DeblockingType.TYPE_9,
    events: [MessageDef.RIDE_DANUSE, MessageDef.UPDATE_DANNUM],
    isRed: () => GG.RideModel.CheckIsHasAttrDan(),
  },
  RideSkinTag: {
    id: TagType.RideSkinAct,
    unlock: DeblockingType.TYPE_9,
    events: [
      MessageDef.RIDE_ACTIVE_ITEM,
      MessageDef.RIDE_ACTIVE,
      MessageDef.RIDE_SKINUPSTAR,
      MessageDef.RIDE_MODEL_INIT,
    ],
    isRed: () => GG.RideModel.CheckAnyCanActive(),
  },
  RideUpLvDanTag: {
    id: TagType.RideUpLvDan,
    unlock: DeblockingType.TYPE_9,
    events: [MessageDef.RIDE_DANUSE],
    isRed: () => GG.RideModel.CheckUpLvDanRp(UpLvDanType.ride),
  },
  RoleGhUpStepTag: {
    id: TagType.RoleGhUpStep,
    unlock: DeblockingType.TYPE_1035,
    events: [MessageDef.UPDATE_DATA_GH, MessageDef.UPDATE_ITEM_GH],
    isRed: () => GG.ghModel.ghStepRed(),
  },
  RoleGhSkillTag: {
    id: TagType.RoleGhSkill,
    unlock: DeblockingType.TYPE_1035,
    events: [MessageDef.UPDATE_DATA_GH, MessageDef.UPDATE_SKILL_GH],
    isRed: () => haloSlots.some((slot) => GG.ghModel.ghSkillRed(slot)),
  },
  RoleGhEquipTag: {
    id: TagType.RoleGhEquip,
    unlock: DeblockingType.TYPE_1035,
    events: [MessageDef.UPDATE_DATA_GH, MessageDef.UPDATE_EQUIP_GH],
    isRed: () => haloSlots.some((slot) => GG.ghModel.ghEquipRed(slot)),
  },
  RoleGhAttrDanTag: {
    id: TagType.RoleGhAttrDan,
    unlock: DeblockingType.TYPE_1035,
    events: [MessageDef.UPDATE_DATA_GH, MessageDef.RIDE_DANUSE, MessageDef.UPDATE_DANNUM],
    isRed: () => GG.ghModel.ghAttrDanRp(),
  },
  RoleGhSkinTag: {
    id: TagType.RoleGuanghuanSkin,
    unlock: DeblockingType.TYPE_1035,
    events: [MessageDef.UPDATE_DATA_GH, MessageDef.UPDATE_SKINSTAR_GH, MessageDef.UPDATE_SKIN_GH],
    isRed: () => GG.ghModel.ghAllSkinRed(),
  },
  RoleGhUpLvDanTag: {
    id: TagType.HaloLvDan,
    unlock: DeblockingType.TYPE_1035,
    events: [MessageDef.RIDE_DANUSE],
    isRed: () => GG.RideModel.CheckUpLvDanRp(UpLvDanType.halo),
  },
  GuardUpStepTag: {
    id: TagType.GuardUpStep,
    unlock: DeblockingType.TYPE_1036,
    events: [MessageDef.GUARD_INFO, MessageDef.GUARD_UPLEVEL, MessageDef.GUARD_UPLVITEM],
    isRed: () => GG.GuardModel.CheckUpLvRp(),
  },
  GuardSkillTag: {
    id: TagType.GuardSkill,
    unlock: DeblockingType.TYPE_1036,
    events: [MessageDef.GUARD_INFO, MessageDef.GUARD_UPLEVEL, MessageDef.GUARD_SKILLUP, MessageDef.GUARD_SKILLITEM],
    isRed: () => GG.GuardModel.CheckAnySkillRp(),
  },
  GuardEquipTag: {
    id: TagType.GuardEquip,
    unlock: DeblockingType.TYPE_1036,
    events: [MessageDef.GUARD_INFO, MessageDef.GUARD_UPLEVEL, MessageDef.GUARD_EQUIPCHANGE, MessageDef.GUARD_EQUIPITEM],
    isRed: () => GG.GuardModel.CheckAnyEquipRp(),
  },
  GuardAttrDanTag: {
    id: TagType.GuardAttrDan,
    unlock: DeblockingType.TYPE_1036,
    events: [MessageDef.GUARD_INFO, MessageDef.UPDATE_DANNUM, MessageDef.RIDE_DANUSE],
    isRed: () => GG.GuardModel.CheckAttrDanRp(),
  },
  GuardSkinTag: {
    id: TagType.GuardSkin,
    unlock: DeblockingType.TYPE_1036,
    events: [MessageDef.GUARD_INFO, MessageDef.GUARD_ACTIVE, MessageDef.GUARD_SKINITEM, MessageDef.GUARD_SKINUPSTAR],
    isRed: () => GG.GuardModel.CheckAnySkinRp(),
  },
  GuardUpLvDanTag: {
    id: TagType.GuardUpLvDan,
    unlock: DeblockingType.TYPE_1036,
    events: [MessageDef.RIDE_DANUSE],
    isRed: () => GG.RideModel.CheckUpLvDanRp(UpLvDanType.guard),
  },
  RoleGSUpStepTag: {
    id: TagType.RoleGSUpStep,
    unlock: DeblockingType.TYPE_121,
    events: [MessageDef.ROLEGS_INFO, MessageDef.ROLEGS_UPDATE_CHANGE, MessageDef.ROLE_GOD_EQUIP],
    isRed: () => GG.RoleGodSoldierModel.DoStage(),
  },
  RoleGSEquipTag: {
    id: TagType.RoleGSEquip,
    unlock: DeblockingType.TYPE_121,
    events: [
      MessageDef.ROLEGS_INFO,
      MessageDef.ROLEGS_UPONESTAGE,
      MessageDef.ROLEGS_WEAREQUIP,
      MessageDef.ROLE_GOD_EQUIP,
    ],
    isRed: () => GG.RoleGodSoldierModel.DoEquip(),
  },
  RoleGSSkillTag: {
    id: TagType.RoleGSSkill,
    unlock: DeblockingType.TYPE_121,
    events: [
      MessageDef.ROLEGS_INFO,
      MessageDef.ROLEGS_UPONESTAGE,
      MessageDef.GODSOLDIER_SPIRIT_UPSKILL,
      MessageDef.ROLE_GOD_EQUIP,
    ],
    isRed: () => GG.RoleGodSoldierModel.DoSkill(),
  },
  RoleGSAttrDanTag: {
    id: TagType.RoleGSAttrDan,
    unlock: DeblockingType.TYPE_121,
    events: [MessageDef.ROLEGS_INFO, MessageDef.RIDE_DANUSE, MessageDef.UPDATE_DANNUM],
    isRed: () => GG.RoleGodSoldierModel.DoAttributeDan(),
  },
  RoleGSSkinTag: {
    id: TagType.RoleGSSkin,
    unlock: DeblockingType.TYPE_121,
    events: [
      MessageDef.ROLEGS_INFO,
      MessageDef.ROLEGS_SKINACTIVE,
      MessageDef.ROLEGS_SKINUPSTAR,
      MessageDef.ROLE_GOD_EQUIP,
      MessageDef.ROLEGS_INFO_ACT_ITEM,
    ],
    isRed: () => GG.RoleGodSoldierModel.CheckAnySkinRp(),
  },
  RoleGSUpLvDanTag: {
    id: TagType.RoleGSUpLvDan,
    unlock: DeblockingType.TYPE_121,
    events: [MessageDef.RIDE_DANUSE],
    isRed: () => GG.RideModel.CheckUpLvDanRp(UpLvDanType.roleGS),
  },
  NewZhenFaAttrDanTag: {
    id: TagType.ZhenFaAttrDan,
    unlock: DeblockingType.TYPE_1009,
    events: [MessageDef.RIDE_DANUSE, MessageDef.UPDATE_DANNUM],
    isRed: () => GG.NewZhenFaModel.CheckIsHasAttrDan(),
  },
  NewZhenFaSkinTag: {
    id: TagType.ZhenFaSkinAct,
    unlock: DeblockingType.TYPE_1009,
    events: [
      MessageDef.NEWZHENFA_ACTIVE_ITEM,
      MessageDef.NEWZHENFA_ACTIVE,
      MessageDef.NEWZHENFA_SKINUPSTAR,
      MessageDef.NEWFA_MODEL_INIT,
      MessageDef.NEWZHENFA_ITEM_SKIN,
    ],
    isRed: () => GG.NewZhenFaModel.CheckAnyCanActive(),
  },
  NewZhenFaUpLvDanTag: {
    id: TagType.ZhenFaUpLvDan,
    unlock: DeblockingType.TYPE_1009,
    events: [MessageDef.RIDE_DANUSE],
    isRed: () => GG.RideModel.CheckUpLvDanRp(UpLvDanType.zhenFa),
  },
};
