import { DeblockingType } from '../../core/deblocking/DeblockingType';
import { MessageDef } from '../../core/events/MessageDef';
import { TagType } from '../constants/TagType';
import { pending, type TagRules } from '../tagRules';

export const socialTags: TagRules = {
  EmailTag: {
    id: TagType.Email,
    events: [MessageDef.MAIL_DATA_CHANGE],
    isRed: pending,
  },
  NewCityEmailTag: {
    id: TagType.NewCityEmail,
    events: [MessageDef.MAIL_DATA_CHANGE],
    isRed: pending,
  },
  FriendMainTag: {
    id: TagType.FriendMain,
    children: [TagType.Friends, TagType.Fans],
  },
  FriendsTag: {
    id: TagType.Friends,
    events: [MessageDef.FRIEND_RED_POINT_CHANGE, MessageDef.FRIEND_DATA_REFRESH, MessageDef.FRIEND_GIVE],
    isRed: pending,
  },
  FansTag: {
    id: TagType.Fans,
    events: [MessageDef.FRIEND_RED_POINT_CHANGE, MessageDef.FRIEND_DATA_REFRESH, MessageDef.FRIEND_GIVE],
    isRed: pending,
  },
  GangTag: {
    id: TagType.Gang,
    children: [
      TagType.GangSkill,
      TagType.GangTask,
      TagType.GangHome,
      TagType.GangInfo,
      TagType.GangActivity,
      TagType.GangPantaoYuan,
      TagType.GangBoss,
    ],
  },
  GangSkillTag: {
    id: TagType.GangSkill,
    events: [MessageDef.GANG_SKILL_UP, MessageDef.GANG_SKILL_LEARN_UP, MessageDef.GUILD_CONTRIB_UPDATE],
    isRed: pending,
  },
  GangTaskTag: {
    id: TagType.GangTask,
    events: [MessageDef.GANG_UPDATA_PROTECTOR_INFO],
    isRed: pending,
  },
  GangHomeTag: {
    id: TagType.GangHome,
    events: [
      MessageDef.GANG_UPDATA_PROTECTOR_INFO,
      MessageDef.GANGMAP_UPDATE_EXCHANGEINFO,
      MessageDef.GANG_UPDATE_PANTAOINFO,
    ],
    children: [TagType.GangApply],
    isRed: pending,
  },
  GangApplyTag: {
    id: TagType.GangApply,
    events: [MessageDef.GANG_UPDATE_LIST, MessageDef.GANG_UPDATE_APPLICANT_LIST],
    isRed: pending,
  },
  GangInfoTag: {
    id: TagType.GangInfo,
    events: [
      MessageDef.GANG_UPDATA_PROTECTOR_INFO,
      MessageDef.GANGMAP_UPDATE_EXCHANGEINFO,
      MessageDef.GANG_UPDATE_PANTAOINFO,
    ],
    isRed: pending,
  },
  GangActivityTag: {
    id: TagType.GangActivity,
    unlock: DeblockingType.TYPE_52,
    events: [MessageDef.GANG_UPDATA_GANG_BOSS_INFO, MessageDef.GANG_BOSS_DEAD, MessageDef.GANG_UPDATE_CROPS],
    children: [TagType.GangFb],
    isRed: pending,
  },
  GangFbTag: {
    id: TagType.GangFb,
    unlock: DeblockingType.TYPE_52,
    events: [MessageDef.GANG_UPDATA_GANG_BOSS_INFO, MessageDef.GANG_BOSS_DEAD, MessageDef.GANG_UPDATE_CROPS],
    isRed: pending,
  },
  GangPantaoYuanTag: {
    id: TagType.GangPantaoYuan,
    events: [MessageDef.GANG_UPDATE_PANTAOINFO],
    isRed: pending,
  },
  GangBossTag: {
    id: TagType.GangBoss,
    unlock: DeblockingType.TYPE_52,
    events: [
      MessageDef.GANG_UPDATA_GANG_BOSS_INFO,
      MessageDef.GANG_BOSS_DEAD,
      MessageDef.GANG_UPDATE_CROPS,
      MessageDef.GANG_UPDATE_NEW_GANG_BOSS,
    ],
    isRed: pending,
  },
  LmzbMbTag: {
    id: TagType.LmzbMobai,
    events: [MessageDef.LMZB_CASTLE_STATUS_UPDATE, MessageDef.LMZB_MOBAI_STATUS_UPDATE],
    isRed: pending,
  },
  FuliTag: {
    id: TagType.Fuli,
    children: [TagType.SignBoard, TagType.LifeLong, TagType.WSJJ, TagType.Month, TagType.QQ, TagType.JunLinManYue],
  },
  SignBoardTag: {
    id: TagType.SignBoard,
    events: [
      MessageDef.SING_DATA_UPDATE,
      MessageDef.DAILY_ACTIVE_UPDATE,
      MessageDef.GAME_SERVER_UPDATE_DAY,
      MessageDef.RECHARGE_DAILY_UPDATE,
    ],
    isRed: pending,
  },
  MonthTag: {
    id: TagType.Month,
    events: [
      MessageDef.FULI_MONTH_WEEK_CHANGE,
      MessageDef.FULI_GET_GIFT_SUCCEED,
      MessageDef.FULI_INFO,
      MessageDef.RECHARGE_UPDATE,
    ],
    isRed: pending,
  },
  QQTag: {
    id: TagType.QQ,
    events: [
      MessageDef.FULI_MONTH_WEEK_CHANGE,
      MessageDef.FULI_GET_GIFT_SUCCEED,
      MessageDef.FULI_INFO,
      MessageDef.RECHARGE_UPDATE,
    ],
    isRed: pending,
  },
  QuestionnaireTag: {
    id: TagType.Questionnaire,
    events: [MessageDef.ONCLICK_QUESRIONNAIRE],
    isRed: pending,
  },
  NewCityAllRuleTag: {
    id: TagType.NewCityAllRule,
    children: [
      TagType.LoginDay,
      TagType.luckTurntable,
      TagType.QZDB,
      TagType.NewChargeDaily,
      TagType.ShouChong,
      TagType.JunLinManYue,
      TagType.LifeLong,
      TagType.KFCC,
      TagType.OpenSerRank,
      TagType.CrazyDraw,
      TagType.ZhanLing,
      TagType.SevenTheme,
      TagType.DragonTreasure,
      TagType.AdventureLog,
      TagType.xbdt,
    ],
  },
  CityRightBottomTag: {
    id: TagType.NewCityRightBottom,
    children: [TagType.AchievenmentTask, TagType.NewCityEmail, TagType.Daily, TagType.NewHandbook],
  },
  RankingTag: {
    id: TagType.Ranking,
    children: [TagType.Worship],
  },
  WorshipTag: {
    id: TagType.Worship,
    unlock: DeblockingType.TYPE_86,
    events: [MessageDef.PHB_REPOINT_UPDATE],
    isRed: pending,
  },
};
