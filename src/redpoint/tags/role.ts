import { DeblockingType } from '../../core/deblocking/DeblockingType';
import { MessageDef } from '../../core/events/MessageDef';
import { TagType } from '../constants/TagType';
import { pending, type TagRules } from '../tagRules';

export const roleTags: TagRules = {
  RoleEquipTag: {
    id: TagType.RoleEquip,
    events: [MessageDef.RP_ROLE_HINT, MessageDef.ROLE_HINT, MessageDef.DEITYEQUIP_ALL_NOTICE],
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
    events: [MessageDef.POWER_CHANGE, MessageDef.INIT_ACTOR, MessageDef.EXP_CHANGE],
    isRed: pending,
  },
  RoleSkinAndTitleTag: {
    id: TagType.RoleSkinAndTitle,
    children: [TagType.RoleSkin, TagType.RoleTitle],
  },
  RoleSkinTag: {
    id: TagType.RoleSkin,
    unlock: DeblockingType.TYPE_1065,
    events: [
      MessageDef.ROLE_SKIN_UPDATE_NEW,
      MessageDef.UPDATE_ITEM_ROLE_SKIN,
      MessageDef.ROLE_SKIN_ACTIVR,
      MessageDef.ROLE_SKIN_UPSTAR,
    ],
    isRed: pending,
  },
  roleTitleTag: {
    id: TagType.RoleTitle,
    events: [MessageDef.ROLE_TITLE_UPDATE, MessageDef.ITEM_TITLE, MessageDef.RP_ROLE_HINT, MessageDef.ROLE_HINT],
    isRed: pending,
  },
  RoleEquipsTag: {
    id: TagType.RoleEquips,
    events: [MessageDef.RP_ROLE_HINT, MessageDef.ROLE_HINT, MessageDef.DEITYEQUIP_ALL_NOTICE, MessageDef.CHANGE_EQUIP],
    isRed: pending,
  },
  RoleChengEquipsTag: {
    id: TagType.RoleChengEquips,
    events: [MessageDef.LEVEL_CHANGE, MessageDef.EQUIP_DEBRIS_COUNT_UPTATE],
    isRed: pending,
  },
  rolePositionTag: {
    id: TagType.RolePosition,
    unlock: DeblockingType.TYPE_1004,
    events: [MessageDef.Position_INFO],
    isRed: pending,
  },
  RoleSkillTag: {
    id: TagType.RoleSkill,
    events: [
      MessageDef.ROLE_SKILL_INFO,
      MessageDef.PETSKILL_UP_DATE,
      MessageDef.LEVEL_CHANGE,
      MessageDef.GOLD_CHANGE,
      MessageDef.PETSKILL_ALLUP,
    ],
    isRed: pending,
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
    events: [MessageDef.ZHUANZHI_INFO, MessageDef.ZHUANZHI_EXP],
    children: [TagType.ZZTASK],
    isRed: pending,
  },
  ZhuanZhiTaskMainTag: {
    id: TagType.ZZTASK,
    unlock: DeblockingType.TYPE_2137,
    events: [MessageDef.ZHUANZHI_INFO, MessageDef.ZHUANZHI_TASK_UPDATE],
    isRed: pending,
  },
  DunshuTag: {
    id: TagType.Dunshu,
    unlock: DeblockingType.TYPE_2099,
    events: [MessageDef.DUNSHU_UPDATE, MessageDef.DUNSHU_ITEM],
    isRed: pending,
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
    events: [MessageDef.GENERALSOUL_ITEM, MessageDef.GENERALSOUL_UPDATE_INFO, MessageDef.GENERALSOUL_STOP_UPLEVEL],
    isRed: pending,
  },
  GeneralSoulUpStarTag: {
    id: TagType.GeneralSoulUpStar,
    events: [MessageDef.GENERALSOUL_ITEM, MessageDef.GENERALSOUL_UPDATE_INFO],
    isRed: pending,
  },
  GeneralSoulCastSoulTag: {
    id: TagType.GeneralSoulCastSoul,
    events: [MessageDef.GENERALSOUL_ITEM, MessageDef.GENERALSOUL_UPDATE_INFO],
    isRed: pending,
  },
  GeneralSoulUpTalentTag: {
    id: TagType.GeneralSoulTalent,
    events: [MessageDef.GENERALSOUL_ITEM, MessageDef.GENERALSOUL_UPDATE_INFO],
    isRed: pending,
  },
  GeneralSoulStoneMainTag: {
    id: TagType.GeneralSoulStone,
    events: [MessageDef.GENERALSOUL_ITEM, MessageDef.GENERALSOUL_UPDATE_INFO],
    isRed: pending,
  },
};
