import { DeblockingType } from '../../core/deblocking/DeblockingType';
import { MessageDef } from '../../core/events/MessageDef';
import { LocationProperty } from '../../core/host/LocationProperty';
import { GG } from '../../core/registry/GG';
import { TagType } from '../constants/TagType';
import type { TagRules } from '../tagRules';

/** Whoever opens the questionnaire clears this. */
export const QuestionnaireTag = { isFirstOpenView: true };

function canGiveCoin(): boolean {
  const { curCoinNum, friendsDate } = GG.FriendModel.FriendData;
  return curCoinNum < (GG.Config.FriendBaseConfig?.givecoin ?? 0) && friendsDate.some(({ gift }) => !gift);
}

function canTakeCoin(): boolean {
  const { takeCoinNum, fansData } = GG.FriendModel.FriendData;
  const most = GG.Config.FriendBaseConfig?.receivecoin ?? 0;
  return takeCoinNum < most && fansData.some(({ gift, receive }) => gift && !receive);
}

/** The player has joined a guild, or left it. */
const membership = [MessageDef.GANG_INIT, MessageDef.GANG_EXIT_NOTICE];

const isInGuild = (): boolean => Boolean(GG.GangModel.myGangInfo?.mGangName);

const hasPeaches = (): boolean => isInGuild() && (GG.GangModel.HasPantao() || GG.GangModel.HasPanTaoAward());

/** Whether the guild has done enough together for the next level. */
function canProtectorRise(): boolean {
  const { protectorInfo } = GG.GangModel;
  const next = GG.Config.GuildActiveConfig?.[(protectorInfo?.protectorLv ?? 0) + 1];
  return protectorInfo !== undefined && next !== undefined && protectorInfo.totalActive >= next.exp;
}

/** After the battle for the castle all can worship the winners, who have a reward of their own. */
function canWorshipAtCastle(): boolean {
  const { statusLmzb, guildidLmzb, hasworshipLmzb, hasrewardLmzb } = GG.GangModel;
  if (statusLmzb !== 1 || guildidLmzb <= 0) return false;
  return !hasworshipLmzb || (GG.actorModel.guildID === guildidLmzb && !hasrewardLmzb);
}

export const socialTags: TagRules = {
  EmailTag: {
    id: TagType.Email,
    events: [MessageDef.MAIL_DATA_CHANGE],
    isRed: () => GG.MailModel.getUnreadMail(),
  },
  NewCityEmailTag: {
    id: TagType.NewCityEmail,
    events: [MessageDef.MAIL_DATA_CHANGE],
    isRed: () => GG.MailModel.getUnreadMail(),
  },
  FriendMainTag: {
    id: TagType.FriendMain,
    children: [TagType.Friends, TagType.Fans],
  },
  FriendsTag: {
    id: TagType.Friends,
    events: [MessageDef.FRIEND_RED_POINT_CHANGE, MessageDef.FRIEND_DATA_REFRESH, MessageDef.FRIEND_GIVE],
    isRed: canGiveCoin,
  },
  FansTag: {
    id: TagType.Fans,
    events: [
      MessageDef.FRIEND_RED_POINT_CHANGE,
      MessageDef.FRIEND_DATA_REFRESH,
      MessageDef.FANS_DATA_REFRESH,
      MessageDef.FRIEND_GIVE,
    ],
    isRed: canTakeCoin,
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
    events: [...membership, MessageDef.GANG_SKILL_UP, MessageDef.GANG_SKILL_LEARN_UP, MessageDef.GUILD_CONTRIB_UPDATE],
    isRed: () => isInGuild() && GG.GangModel.CanGangSkillUpgrade(),
    start: () => GG.GangModel.sendGetSkillInfos(),
  },
  GangTaskTag: {
    id: TagType.GangTask,
    events: [...membership, MessageDef.GANG_UPDATA_PROTECTOR_INFO],
    isRed: () => isInGuild() && canProtectorRise(),
    start: () => GG.GangModel.sendGetSkillInfos(),
  },
  GangHomeTag: {
    id: TagType.GangHome,
    events: [
      ...membership,
      MessageDef.GANG_UPDATA_PROTECTOR_INFO,
      MessageDef.GANGMAP_UPDATE_EXCHANGEINFO,
      MessageDef.GANG_UPDATE_PANTAOINFO,
    ],
    children: [TagType.GangApply],
    isRed: hasPeaches,
  },
  GangApplyTag: {
    id: TagType.GangApply,
    events: [
      MessageDef.GANG_EXIT_NOTICE,
      MessageDef.GANG_UPDATE_LIST,
      MessageDef.GANG_UPDATE_APPLICANT_LIST,
      MessageDef.GANG_UPDATE_MEMBER_INFO,
    ],
    isRed: () => isInGuild() && GG.GangModel.HasApplicant(),
    start: () => GG.GangModel.SendGetApplyList(),
  },
  GangInfoTag: {
    id: TagType.GangInfo,
    events: [
      ...membership,
      MessageDef.GANG_UPDATA_PROTECTOR_INFO,
      MessageDef.GANGMAP_UPDATE_EXCHANGEINFO,
      MessageDef.GANG_UPDATE_PANTAOINFO,
      MessageDef.NEW_MINUTE,
    ],
    isRed: () => isInGuild() && GG.GangModel.IsGangMapAssembledTIme(),
  },
  GangActivityTag: {
    id: TagType.GangActivity,
    unlock: DeblockingType.TYPE_52,
    events: [
      MessageDef.GANG_EXIT_NOTICE,
      MessageDef.GANG_UPDATA_GANG_BOSS_INFO,
      MessageDef.GANG_BOSS_DEAD,
      MessageDef.GANG_UPDATE_CROPS,
    ],
    children: [TagType.GangFb],
    isRed: () => isInGuild() && GG.GangModel.CanChallenge(),
    start: () => GG.GangModel.sendGetSkillInfos(),
  },
  GangFbTag: {
    id: TagType.GangFb,
    unlock: DeblockingType.TYPE_52,
    events: [
      MessageDef.GANG_EXIT_NOTICE,
      MessageDef.GANG_UPDATA_GANG_BOSS_INFO,
      MessageDef.GANG_BOSS_DEAD,
      MessageDef.GANG_UPDATE_CROPS,
      MessageDef.GANG_UPDATE_FBCOUNT,
    ],
    isRed: () => isInGuild() && GG.GuildTeamModel.GetProfitCount() > 0,
  },
  GangPantaoYuanTag: {
    id: TagType.GangPantaoYuan,
    events: [...membership, MessageDef.GANG_UPDATE_PANTAOINFO],
    isRed: hasPeaches,
    start: () => GG.GangModel.SendGetPanTaoHuiInfo(),
  },
  GangBossTag: {
    id: TagType.GangBoss,
    unlock: DeblockingType.TYPE_52,
    events: [
      MessageDef.GANG_EXIT_NOTICE,
      MessageDef.GANG_UPDATA_GANG_BOSS_INFO,
      MessageDef.GANG_BOSS_DEAD,
      MessageDef.GANG_UPDATE_CROPS,
      MessageDef.GANG_UPDATE_NEW_GANG_BOSS,
    ],
    isRed: () => GG.GangModel.canFightChief(),
  },
  LmzbMbTag: {
    id: TagType.LmzbMobai,
    events: [MessageDef.LMZB_CASTLE_STATUS_UPDATE, MessageDef.LMZB_MOBAI_STATUS_UPDATE],
    isRed: canWorshipAtCastle,
  },
  FuliTag: {
    id: TagType.Fuli,
    children: [
      TagType.SignBoard,
      TagType.LifeLong,
      TagType.WSJJ,
      TagType.Month,
      TagType.QQ,
      TagType.JunLinManYue,
      TagType.AntiFraud,
    ],
  },
  SignBoardTag: {
    id: TagType.SignBoard,
    events: [
      MessageDef.SING_DATA_UPDATE,
      MessageDef.DAILY_ACTIVE_UPDATE,
      MessageDef.GAME_SERVER_UPDATE_DAY,
      MessageDef.RECHARGE_DAILY_UPDATE,
    ],
    isRed: () => GG.FuliModel.signShowRedPoint(),
  },
  MonthTag: {
    id: TagType.Month,
    events: [
      MessageDef.FULI_MONTH_WEEK_CHANGE,
      MessageDef.FULI_GET_GIFT_SUCCEED,
      MessageDef.FULI_INFO,
      MessageDef.RECHARGE_UPDATE,
    ],
    isRed: () => GG.FuliModel.moonCardRed() || GG.FuliModel.moonSuperCardRed(),
  },
  QQTag: {
    id: TagType.QQ,
    events: [
      MessageDef.FULI_MONTH_WEEK_CHANGE,
      MessageDef.FULI_GET_GIFT_SUCCEED,
      MessageDef.FULI_GET_QQ_SUCCEED,
      MessageDef.FULI_INFO,
      MessageDef.RECHARGE_UPDATE,
    ],
    isRed: () => LocationProperty.IsShowQQGroup() && GG.FuliModel.QQRed(),
  },
  QuestionnaireTag: {
    id: TagType.Questionnaire,
    events: [MessageDef.ONCLICK_QUESRIONNAIRE],
    isRed: () => QuestionnaireTag.isFirstOpenView,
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
    isRed: () => GG.RankingModel.isRedPoint(),
  },
};
