import { VipBossState } from '../../boss/VipBossModel';
import { DeblockingType } from '../../core/deblocking/DeblockingType';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { NightEnum } from '../../fb/event/nightPhases';
import { TagType } from '../constants/TagType';
import type { TagRules } from '../tagRules';

/** The only VIP boss that shows a red dot. */
const firstVipBoss = 2000300;

function hasReachedStageTarget(): boolean {
  const target = GG.Config.MilestonesConfig?.[GG.UserFb.stageTargetId];
  return target !== undefined && GG.UserFb.guanqiaID > target.condition;
}

function canGoOnAtThePass(): boolean {
  const { JianMenGuanModel: pass } = GG;
  return pass.isKnown && (!pass.lv || !pass.id || pass.hasReward() || pass.hasLivePet());
}

function canAttackAtNight(): boolean {
  const { curType, cCount, robCount } = GG.nightAttackModel;
  if (!GG.GangModel.HasGang() || curType === NightEnum.Wait) return false;
  return (curType === NightEnum.Boss ? cCount : robCount) > 0;
}

export const battleTags: TagRules = {
  PersonBossTag: {
    id: TagType.PersonBoss,
    unlock: DeblockingType.TYPE_44,
    events: [MessageDef.FB_INFO_UPDATE],
    isRed: () => GG.PersonalBossModel.IsPersonBossNotice(),
  },
  PublicBossTag: {
    id: TagType.PublicBoss,
    unlock: DeblockingType.TYPE_45,
    events: [MessageDef.FB_INFO_UPDATE, MessageDef.PUBLIC_BOSS_UPDATE],
    isRed: () => GG.BossModel.IsPublicBossNotice(),
  },
  VIPBossTag: {
    id: TagType.VipBoss,
    unlock: DeblockingType.TYPE_1007,
    events: [MessageDef.VIP_BOSS_UPDATE, MessageDef.VIP_LEVEL_CHANGE, MessageDef.LEVEL_CHANGE],
    isRed: () => GG.VipBossModel.getBossState(firstVipBoss) === VipBossState.Waiting,
  },
  ArenaTag: {
    id: TagType.Arenas,
    children: [TagType.ArenaOne, TagType.Unparalleled, TagType.ARENAWORLD],
  },
  ArenaOneTag: {
    id: TagType.ArenaOne,
    unlock: DeblockingType.TYPE_42,
    events: [
      MessageDef.ARENA_INFO_DATA,
      MessageDef.ARENA_BUY_RESULT,
      MessageDef.ARENA_REACHREWARD,
      MessageDef.AREAN_COUNTINFO,
    ],
    children: [TagType.ArenaRank, TagType.ArenWeekRecah],
    isRed: () => (GG.Arena.getArenaInfoRsp()?.pkcount ?? 0) > 0,
  },
  ArenaRankTag: {
    id: TagType.ArenaRank,
    unlock: DeblockingType.TYPE_42,
    events: [MessageDef.ARENA_INFO_DATA, MessageDef.ARENA_REACHREWARD],
    isRed: () => GG.Arena.getArenaInfoRsp() !== undefined && GG.Arena.IsReachReward(),
  },
  ArenWeekRecahTag: {
    id: TagType.ArenWeekRecah,
    unlock: DeblockingType.TYPE_42,
    events: [MessageDef.ARENA_INFO_DATA, MessageDef.ARENA_REACHREWARD, MessageDef.AREAN_COUNTINFO],
    isRed: () => GG.Arena.getArenaInfoRsp() !== undefined && GG.Arena.IsWeekReachReward(),
  },
  UnparalleledTag: {
    id: TagType.Unparalleled,
    unlock: DeblockingType.TYPE_61,
    events: [MessageDef.ZHENG_BA_BASE_INFO, MessageDef.ZHENG_BA_RANK_INFO],
    isRed: () => GG.Arena.CheckWSZBOpen() && GG.Arena.getWSZBSurpCount() > 0,
  },
  ArenaWorldTag: {
    id: TagType.ARENAWORLD,
    unlock: DeblockingType.TYPE_2130,
    events: [MessageDef.ARENAWORLD_UPDATE],
    isRed: () => GG.ArenaWorldModel.isOpen && GG.ArenaWorldModel.challenge > 0,
  },
  CrossTeamTag: {
    id: TagType.CrossTeam,
    unlock: DeblockingType.TYPE_63,
    events: [MessageDef.TEAM_FUBEN_INFO],
    isRed: () => GG.CrossTeamModel.mCount > 0,
  },
  InstanceTag: {
    id: TagType.Instance,
    unlock: DeblockingType.TYPE_35,
    children: [
      TagType.FBJinjie,
      TagType.FBCailiao,
      TagType.SYQJ,
      TagType.Exp,
      TagType.Wild,
      TagType.JianMenGuan,
      TagType.TaoFaMj,
    ],
  },
  FBJinjieTag: {
    id: TagType.FBJinjie,
    unlock: DeblockingType.TYPE_35,
    events: [MessageDef.LEVEL_CHANGE, MessageDef.FB_INFO_UPDATE],
    isRed: () => GG.MaterialFbModel.IsJinjieNotice(),
  },
  FBCailiaoTag: {
    id: TagType.FBCailiao,
    unlock: DeblockingType.TYPE_2131,
    events: [MessageDef.LEVEL_CHANGE, MessageDef.FB_INFO_UPDATE],
    isRed: () => GG.MaterialFbModel.IsCailiaoNotice(),
  },
  SYQJTag: {
    id: TagType.SYQJ,
    unlock: DeblockingType.TYPE_1087,
    events: [MessageDef.LEVEL_CHANGE, MessageDef.FB_INFO_UPDATE],
    isRed: () => GG.MaterialFbModel.IsSyqjNotice(),
  },
  ExpTag: {
    id: TagType.Exp,
    unlock: DeblockingType.TYPE_1087,
    events: [MessageDef.FB_INFO_UPDATE],
    isRed: () => GG.ExpFbModel.getExpCount() > 0,
  },
  ZhengzhanTag: {
    id: TagType.Zhengzhan,
    children: [
      TagType.FBQL,
      TagType.FBGgzj,
      TagType.FBCbt,
      TagType.GCLD,
      TagType.BookTower,
      TagType.ZzTower,
      TagType.NightAttack,
      TagType.RedCliff,
    ],
  },
  FBQLTag: {
    id: TagType.FBQL,
    unlock: DeblockingType.TYPE_37,
    isRed: () => true,
  },
  FBGgzjTag: {
    id: TagType.FBGgzj,
    unlock: DeblockingType.TYPE_38,
    events: [MessageDef.FB_TIANTING_UPDATE],
    children: [TagType.ZhanJiangZhanLingReward],
    isRed: () => GG.GGZJModel.drawsLeft > 0,
  },
  FBCbtTag: {
    id: TagType.FBCbt,
    unlock: DeblockingType.TYPE_36,
    events: [MessageDef.FB_CBT_UPDATE, MessageDef.FB_CBT_UPDATE_REWARD],
    isRed: () => GG.SCYWModel.scywRewards.some(({ id }) => GG.SCYWModel.canTakeReward(id)),
  },
  GcldTag: {
    id: TagType.GCLD,
    unlock: DeblockingType.TYPE_2070,
    events: [MessageDef.GCLD_UPDATE],
    isRed: () => GG.GcldModel.HasReward() || GG.GcldModel.HasWeekReward(),
  },
  FBStageRewardTag: {
    id: TagType.FBStageReward,
    events: [MessageDef.FB_STAGE_REWARD_UPDATE],
    isRed: hasReachedStageTarget,
  },
  ActiveTag: {
    id: TagType.Active,
    children: [TagType.Answer, TagType.HuSong, TagType.WorldBossOpen, TagType.TianJiangBox],
  },
  AnswerTag: {
    id: TagType.Answer,
    events: [MessageDef.ANSWER_CHANGE],
    isRed: () => GG.AnswerManage.CheckAnswerRedPoint(),
  },
  HuSongTag: {
    id: TagType.HuSong,
    unlock: DeblockingType.TYPE_59,
    events: [
      MessageDef.QUJING_UPDATE_BASEINFO,
      MessageDef.QUJING_REFRESHPANEL,
      MessageDef.QUJING_UPDATE_ESCORTLIST,
      MessageDef.QUJING_SHOW_ROBVIEW,
      MessageDef.NEW_MINUTE,
    ],
    isRed: () => GG.QujingModel.CheckHuSongRedPoint(),
  },
  WorldBossOpenTag: {
    id: TagType.WorldBossOpen,
    unlock: DeblockingType.TYPE_1019,
    events: [MessageDef.ACTIVITY_OPEN_UPDATE],
    isRed: () => GG.BossModel.IsWorldBossNotice(),
  },
  TianJiangBoxTag: {
    id: TagType.TianJiangBox,
    events: [MessageDef.CITY_BOX_REDPOINT],
    isRed: () => GG.CityModel.BoxActState === 1,
  },
  JianMenGuanTag: {
    id: TagType.JianMenGuan,
    unlock: 2129,
    events: [MessageDef.JIANMENGUAN_INFO_UPDATE],
    isRed: canGoOnAtThePass,
  },
  TaoFaMJTag: {
    id: TagType.TaoFaMj,
    unlock: DeblockingType.TYPE_2126,
    events: [MessageDef.TAOFAMJ_INFO],
    isRed: () => GG.TaoFaMJModel.fristReward.length > 0,
  },
  BookTowerTag: {
    id: TagType.BookTower,
    unlock: DeblockingType.TYPE_2122,
    events: [MessageDef.TOWER_AWARDSTATE, MessageDef.TOWER_ACTDSID],
    isRed: () => GG.bookTowerModel.canGetMap.size > 0 || GG.bookTowerModel.hasTrial(),
  },
  ZhuanZhiTowerTag: {
    id: TagType.ZzTower,
    unlock: DeblockingType.TYPE_2140,
    events: [MessageDef.TOWER_AWARDSTATE, MessageDef.TOWER_ACTDSID],
    isRed: () => GG.ZhuanZhiTowerModel.canGetMap.size > 0,
  },
  NightAttackTag: {
    id: TagType.NightAttack,
    unlock: DeblockingType.TYPE_2021,
    events: [MessageDef.NIGHT_TYPE, MessageDef.GANG_INIT, MessageDef.GANG_EXIT_NOTICE, MessageDef.NIGHT_COUNT],
    isRed: canAttackAtNight,
  },
};
