import { DeblockingType } from '../../core/deblocking/DeblockingType';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { TagType } from '../constants/TagType';
import { pending, type TagRules } from '../tagRules';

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
    isRed: pending,
  },
  HeroBwUpQua: {
    id: TagType.HeroBwUpQua,
    events: [MessageDef.HERO_TREASURE_UPDATE, MessageDef.BAOWU_REDPOINT, MessageDef.GOLD_CHANGE],
    isRed: pending,
  },
  HeroBwRecoin: {
    id: TagType.HeroBwRecoin,
    events: [MessageDef.BAOWU_REDPOINT],
    isRed: pending,
  },
  HeroTreaChangeTag: {
    id: TagType.HeroTreaChange,
    events: [MessageDef.HERO_TREASURE_UPDATE],
    isRed: pending,
  },
  HeroTreasureTag: {
    id: TagType.HeroTreasure,
    children: [TagType.HeroTreaChange],
  },
  GeneralEquipTag: {
    id: TagType.GeneralEquipStre,
    events: [MessageDef.GENERAL_EQUIP_INIT, MessageDef.HERO_EQUIP_UPDATE],
    isRed: pending,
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
    isRed: pending,
  },
  GeneralZhenRongBattleTag: {
    id: TagType.PositionBattle,
    events: [
      MessageDef.PET_ACTIVE,
      MessageDef.PET_BATTLE,
      MessageDef.PET_ASSISTBATTLE_CHANGE,
      MessageDef.PET_INIT_INFO,
    ],
    isRed: pending,
  },
  GeneralRecommendTag: {
    id: TagType.GeneralRecommend,
    events: [
      MessageDef.PET_INIT_INFO,
      MessageDef.GENERAL_GET_FIRST_ACT_REWARD,
      MessageDef.GENERAL_ZHENRONG_RECOMMEND_REWARD,
      MessageDef.GENERAL_ZHENRONG_RECOMMEND_TEXING_REWARD,
    ],
    isRed: pending,
  },
  StarTag: {
    id: TagType.Star,
    unlock: DeblockingType.TYPE_1016,
    events: [MessageDef.JIANG_XING_INFO_UPDATE, MessageDef.SEE_STAR_ONEKEY_RED, MessageDef.STAR_REWARD],
    isRed: pending,
  },
  TagGeneralGem: {
    id: TagType.TagGeneralGem,
    unlock: () => GG.Config.baoshiBaseConfig?.openId,
    events: [MessageDef.GENERAL_GEM_iNIT, MessageDef.GENERAL_COM_INFO, MessageDef.GENERAL_GEM_UPDATE],
    isRed: pending,
  },
  GeneralCombSkillTag: {
    id: TagType.GeneralCombSkill,
    unlock: DeblockingType.TYPE_2123,
    events: [MessageDef.GENERAL_COMBSKILL_LIST_UPDATE, MessageDef.GENERAL_COMBSKILL_OUTBOUNDLIST_UPDATE],
    isRed: pending,
  },
  MagicWeaponUpgradeTag: {
    id: TagType.MagicWeaponUpgrade,
    unlock: DeblockingType.TYPE_2135,
    events: [MessageDef.MAGIC_WEAPON_INIT, MessageDef.MAGIC_WEAPON_UPDATE],
    isRed: pending,
  },
  MjlTag: {
    id: TagType.mjl,
    unlock: () => GG.Config.petbaseConfig?.mjopen,
    events: [MessageDef.MINGJIANGLU_UPDATE],
    isRed: pending,
  },
  NewHandbookTag: {
    id: TagType.NewHandbook,
    unlock: DeblockingType.TYPE_2109,
    events: [MessageDef.NEW_HANDBOOK_INFO, MessageDef.NEW_HANDBOOK_UPDATE, MessageDef.NEW_HANDBOOK_ITEM],
    isRed: pending,
  },
};
