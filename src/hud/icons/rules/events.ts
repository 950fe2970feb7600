/*
 * Ties icons to timed events. The schedule of `event` shows and times an icon, `unlock` is asked
 * before it, and `isShown` adds what only a model knows, such as a boss that is already beaten.
 * Most taps are go-to ids for `ViewManager.Guide`; two act on a model directly.
 */
import { ActNoticeType } from '../../../activity/constants/ActNoticeType';
import { FightType } from '../../../battle/constants/FightType';
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { GG } from '../../../core/registry/GG';
import { iconClasses, never } from '../iconRules';

const running = 1;
const worldBossOver = 3;

/** Events at certain times of the day. */
export const eventIcons = iconClasses({
  answerIconRule: {
    event: ActNoticeType.question,
    unlock: DeblockingType.TYPE_60,
    tap: 2002,
  },
  worldBossIconRule: {
    event: ActNoticeType.worldBoss,
    unlock: DeblockingType.TYPE_1019,
    // States 0 to 2 keep the icon; from 3 on it is hidden, even if the schedule still runs.
    isShown: () => GG.BoPvPModel.State < worldBossOver,
    tap: 2006,
  },
  boxIconRule: {
    event: ActNoticeType.tjBox,
    unlock: DeblockingType.TYPE_1070,
    tap: 2009,
  },
  legionIconRule: {
    event: ActNoticeType.guildDL,
    unlock: DeblockingType.TYPE_1080,
    tap: 2011,
  },
  unionBossIconRule: {
    event: ActNoticeType.guildBoss,
    unlock: DeblockingType.TYPE_1082,
    isShown: () => GG.GangModel.mGangBossInfo.mStatus === running,
    tap: 1043,
  },
  EscortBtnRule: {
    event: ActNoticeType.escort,
    hasOwnHours: true,
    unlock: DeblockingType.TYPE_59,
    // With `hasOwnHours` the schedule does not hide the icon, so this model alone decides once the
    // function is unlocked.
    isShown: () => GG.QujingModel.IsDoudleAwardTime(),
    tap: 2003,
  },
  adouIconRule: {
    event: ActNoticeType.guardDou,
    unlock: DeblockingType.TYPE_1027,
    tap: 2007,
  },
  bgmzIconRule: {
    event: ActNoticeType.bgmz,
    isShown: never,
    tap: 2013,
  },
  GuildWarIconRule: {
    event: ActNoticeType.guildWar,
    unlock: DeblockingType.TYPE_2016,
    isShown: () => GG.GuildWarModel.IsGuildWarOpen(),
    tap: 2020,
  },
  wszbIconRule: {
    event: ActNoticeType.wszb,
    unlock: DeblockingType.TYPE_61,
    tap: 1036,
  },
  TianXiaWuHuiIconRule: {
    event: ActNoticeType.txwh,
    tap: 3231,
  },
  NmrqIconRule: {
    event: ActNoticeType.nmrq,
    // Joins only from another map; a player who is already there sends nothing.
    tap: () => GG.ActivityCityModel.getMapType() !== FightType.Nmrq && GG.NmrqModel.SendJoinMap(),
  },
  lmghIconRule: {
    event: ActNoticeType.lmgh,
    hasOwnHours: true,
    isShown: () => GG.GangModel.FireState,
    tap: () => GG.GangModel.enterAutoExpOpen(),
  },
});
