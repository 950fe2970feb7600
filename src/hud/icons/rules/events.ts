import { ActNoticeType } from '../../../activity/constants/ActNoticeType';
import { FightType } from '../../../battle/constants/FightType';
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { iconClasses, never } from '../iconRules';

const { LEVEL_CHANGE } = MessageDef;
const running = 1;
const worldBossOver = 3;

/** Events at certain times of the day. */
export const eventIcons = iconClasses({
  answerIconRule: {
    event: ActNoticeType.question,
    unlock: DeblockingType.TYPE_60,
    updates: [LEVEL_CHANGE, MessageDef.ANSWER_CHANGE],
    tap: 2002,
  },
  worldBossIconRule: {
    event: ActNoticeType.worldBoss,
    unlock: DeblockingType.TYPE_1019,
    updates: [
      MessageDef.WORLD_BOSSPVP_UPDATE,
      LEVEL_CHANGE,
      MessageDef.ACTIVITY_LIST_INFO,
      MessageDef.ACTIVITY_OPEN_UPDATE,
      MessageDef.WORLD_BOSS_UPDATE,
    ],
    isShown: () => GG.BoPvPModel.State < worldBossOver,
    tap: 2006,
  },
  boxIconRule: {
    event: ActNoticeType.tjBox,
    unlock: DeblockingType.TYPE_1070,
    updates: [LEVEL_CHANGE, MessageDef.CITY_BOX_REDPOINT],
    tap: 2009,
  },
  legionIconRule: {
    event: ActNoticeType.guildDL,
    unlock: DeblockingType.TYPE_1080,
    updates: [LEVEL_CHANGE, MessageDef.GANG_UPDATE_CROPS],
    tap: 2011,
  },
  unionBossIconRule: {
    event: ActNoticeType.guildBoss,
    unlock: DeblockingType.TYPE_1082,
    updates: [LEVEL_CHANGE, MessageDef.GANG_BOSS_DEAD, MessageDef.GANG_UPDATA_GANG_BOSS_INFO],
    isShown: () => GG.GangModel.mGangBossInfo.mStatus === running,
    tap: 1043,
  },
  EscortBtnRule: {
    event: ActNoticeType.escort,
    hasOwnHours: true,
    unlock: DeblockingType.TYPE_59,
    updates: [MessageDef.QUJING_UPDATE_BASEINFO],
    isShown: () => GG.QujingModel.IsDoudleAwardTime(),
    tap: 2003,
  },
  adouIconRule: {
    event: ActNoticeType.guardDou,
    unlock: DeblockingType.TYPE_1027,
    updates: [LEVEL_CHANGE, MessageDef.FB_GUARD, MessageDef.GAME_SERVER_UPDATE_DAY],
    tap: 2007,
  },
  bgmzIconRule: {
    event: ActNoticeType.bgmz,
    updates: [LEVEL_CHANGE, MessageDef.BGMZ_BOSS_DATA_UPDATE],
    isShown: never,
    tap: 2013,
  },
  GuildWarIconRule: {
    event: ActNoticeType.guildWar,
    unlock: DeblockingType.TYPE_2016,
    updates: [LEVEL_CHANGE, MessageDef.GUILDWAR_STATUS_UPDATE],
    isShown: () => GG.GuildWarModel.IsGuildWarOpen(),
    tap: 2020,
  },
  wszbIconRule: {
    event: ActNoticeType.wszb,
    unlock: DeblockingType.TYPE_61,
    updates: [LEVEL_CHANGE, MessageDef.ZHENG_BA_BASE_INFO],
    tap: 1036,
  },
  TianXiaWuHuiIconRule: {
    event: ActNoticeType.txwh,
    updates: [MessageDef.ARENAWORLD_UPDATE],
    tap: 3231,
  },
  NmrqIconRule: {
    event: ActNoticeType.nmrq,
    updates: [MessageDef.NMRQ_INFO_UPDATE, LEVEL_CHANGE],
    tap: () => GG.ActivityCityModel.getMapType() !== FightType.Nmrq && GG.NmrqModel.SendJoinMap(),
  },
  lmghIconRule: {
    event: ActNoticeType.lmgh,
    hasOwnHours: true,
    updates: [MessageDef.GANG_FIRE],
    isShown: () => GG.GangModel.FireState,
    tap: () => GG.GangModel.enterAutoExpOpen(),
  },
});
