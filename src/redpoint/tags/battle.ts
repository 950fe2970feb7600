import { DeblockingType } from '../../core/deblocking/DeblockingType';
import { MessageDef } from '../../core/events/MessageDef';
import { TagType } from '../constants/TagType';
import { pending, type TagRules } from '../tagRules';

export const battleTags: TagRules = {
  PersonBossTag: {
    id: TagType.PersonBoss,
    unlock: DeblockingType.TYPE_44,
    events: [MessageDef.FB_INFO_UPDATE],
    isRed: pending,
  },
  PublicBossTag: {
    id: TagType.PublicBoss,
    unlock: DeblockingType.TYPE_45,
    events: [MessageDef.FB_INFO_UPDATE, MessageDef.PUBLIC_BOSS_UPDATE],
    isRed: pending,
  },
  VIPBossTag: {
    id: TagType.VipBoss,
    unlock: DeblockingType.TYPE_1007,
    events: [MessageDef.VIP_BOSS_UPDATE],
    isRed: pending,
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
    isRed: pending,
  },
  ArenaRankTag: {
    id: TagType.ArenaRank,
    unlock: DeblockingType.TYPE_42,
    events: [MessageDef.ARENA_INFO_DATA, MessageDef.ARENA_REACHREWARD],
    isRed: pending,
  },
  ArenWeekRecahTag: {
    id: TagType.ArenWeekRecah,
    unlock: DeblockingType.TYPE_42,
    events: [MessageDef.ARENA_INFO_DATA, MessageDef.ARENA_REACHREWARD, MessageDef.AREAN_COUNTINFO],
    isRed: pending,
  },
  UnparalleledTag: {
    id: TagType.Unparalleled,
    unlock: DeblockingType.TYPE_61,
    events: [MessageDef.ZHENG_BA_BASE_INFO, MessageDef.ZHENG_BA_RANK_INFO],
    isRed: pending,
  },
  ArenaWorldTag: {
    id: TagType.ARENAWORLD,
    unlock: DeblockingType.TYPE_2130,
    events: [MessageDef.ARENAWORLD_UPDATE],
    isRed: pending,
  },
  CrossTeamTag: {
    id: TagType.CrossTeam,
    unlock: DeblockingType.TYPE_63,
    events: [MessageDef.TEAM_FUBEN_INFO],
    isRed: pending,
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
    isRed: pending,
  },
  FBCailiaoTag: {
    id: TagType.FBCailiao,
    unlock: DeblockingType.TYPE_2131,
    events: [MessageDef.LEVEL_CHANGE, MessageDef.FB_INFO_UPDATE],
    isRed: pending,
  },
  SYQJTag: {
    id: TagType.SYQJ,
    unlock: DeblockingType.TYPE_1087,
    events: [MessageDef.LEVEL_CHANGE, MessageDef.FB_INFO_UPDATE],
    isRed: pending,
  },
  ExpTag: {
    id: TagType.Exp,
    unlock: DeblockingType.TYPE_1087,
    events: [MessageDef.FB_INFO_UPDATE],
    isRed: pending,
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
    isRed: pending,
  },
  FBGgzjTag: {
    id: TagType.FBGgzj,
    unlock: DeblockingType.TYPE_38,
    events: [MessageDef.FB_TIANTING_UPDATE],
    children: [TagType.ZhanJiangZhanLingReward],
    isRed: pending,
  },
  FBCbtTag: {
    id: TagType.FBCbt,
    unlock: DeblockingType.TYPE_36,
    events: [MessageDef.FB_CBT_UPDATE, MessageDef.FB_CBT_UPDATE_REWARD],
    isRed: pending,
  },
  GcldTag: {
    id: TagType.GCLD,
    unlock: DeblockingType.TYPE_2070,
    events: [MessageDef.GCLD_UPDATE],
    isRed: pending,
  },
  FBStageRewardTag: {
    id: TagType.FBStageReward,
    events: [MessageDef.FB_STAGE_REWARD_UPDATE],
    isRed: pending,
  },
  ActiveTag: {
    id: TagType.Active,
    children: [TagType.Answer, TagType.HuSong, TagType.WorldBossOpen, TagType.TianJiangBox],
  },
  AnswerTag: {
    id: TagType.Answer,
    events: [MessageDef.ANSWER_CHANGE],
    isRed: pending,
  },
  HuSongTag: {
    id: TagType.HuSong,
    unlock: DeblockingType.TYPE_59,
    events: [
      MessageDef.QUJING_UPDATE_BASEINFO,
      MessageDef.QUJING_REFRESHPANEL,
      MessageDef.QUJING_UPDATE_ESCORTLIST,
      MessageDef.QUJING_SHOW_ROBVIEW,
    ],
    isRed: pending,
  },
  WorldBossOpenTag: {
    id: TagType.WorldBossOpen,
    unlock: DeblockingType.TYPE_1019,
    events: [MessageDef.ACTIVITY_OPEN_UPDATE],
    isRed: pending,
  },
  TianJiangBoxTag: {
    id: TagType.TianJiangBox,
    events: [MessageDef.CITY_BOX_REDPOINT],
    isRed: pending,
  },
  JianMenGuanTag: {
    id: TagType.JianMenGuan,
    unlock: 2129,
    events: [MessageDef.JIANMENGUAN_INFO_UPDATE],
    isRed: pending,
  },
  TaoFaMJTag: {
    id: TagType.TaoFaMj,
    unlock: DeblockingType.TYPE_2126,
    events: [MessageDef.TAOFAMJ_INFO],
    isRed: pending,
  },
  BookTowerTag: {
    id: TagType.BookTower,
    unlock: DeblockingType.TYPE_2122,
    events: [MessageDef.TOWER_AWARDSTATE, MessageDef.TOWER_ACTDSID],
    isRed: pending,
  },
  ZhuanZhiTowerTag: {
    id: TagType.ZzTower,
    unlock: DeblockingType.TYPE_2140,
    events: [MessageDef.TOWER_AWARDSTATE, MessageDef.TOWER_ACTDSID],
    isRed: pending,
  },
  NightAttackTag: {
    id: TagType.NightAttack,
    unlock: DeblockingType.TYPE_2021,
    events: [MessageDef.NIGHT_TYPE, MessageDef.GANG_INIT, MessageDef.GANG_EXIT_NOTICE, MessageDef.NIGHT_COUNT],
    isRed: pending,
  },
};
