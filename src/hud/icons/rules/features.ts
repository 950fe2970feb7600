import { Deblocking } from '../../../core/deblocking/Deblocking';
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { openHunts } from '../../../shared/trade/openHunts';
import { classNamed } from '../../../ui/framework/windowClasses';
import { open, show } from '../../../ui/navigation/Route';
import { IconEffect } from '../IconEffect';
import { iconClasses } from '../iconRules';

const { LEVEL_CHANGE, GAME_DEBLOCKING, GAME_SERVER_UPDATE_DAY } = MessageDef;
const [, glow] = IconEffect.ActEffect;
const normalHunt = 1;

const isAnyOpen = (...functions: number[]): boolean => functions.some(Deblocking.IsDeblocking);

/** The red dots of the hunts learn in this way that the next draw has become free. */
function tellFreeDraw(): void {
  const isFree = GG.Config.LuckTypeConfig?.[normalHunt] && GG.TreasureHuntModel.GetIsFree(normalHunt);
  if (isFree) GG.MessageCenter.dispatch(MessageDef.LUCK_FREE_UPDATE);
}

/** Functions that are there as soon as the player has them. */
export const featureIcons = iconClasses({
  AchievementRule: {
    unlock: DeblockingType.TYPE_1040,
    updates: [LEVEL_CHANGE, MessageDef.ACHIEVEMENT_ALL, MessageDef.ACHIEVEMENT_ONE, MessageDef.ACHIEVEMENT_REWARD],
    tap: open('AchievementPanle'),
  },
  AdventureLogIconRule: {
    isPaid: true,
    unlock: DeblockingType.TYPE_2035,
    updates: [GAME_SERVER_UPDATE_DAY, GAME_DEBLOCKING, MessageDef.ADVENTURELOG_INFO],
    isShown: () => GG.Config.AdventureConfig?.[GG.AdventureLogModel.m_ActId] !== undefined,
    tap: open('AdventureLogPanel'),
  },
  AuctionIconRule: {
    unlock: DeblockingType.TYPE_112,
    updates: [MessageDef.AUCTION_LIST_UPDATE, MessageDef.AUCTION_RECORD_UPDATE, LEVEL_CHANGE],
    tap: open('AuctionMainPanel'),
  },
  BossIconRule: {
    updates: [LEVEL_CHANGE],
    isShown: () => isAnyOpen(44, 45, 1007, 135, 1013),
    tap: open('BossMainPanel'),
  },
  DispatchIconRule: {
    unlock: DeblockingType.TYPE_2018,
    updates: [LEVEL_CHANGE],
    tap: open('HeroDispatch'),
  },
  DragonTreasureIconRule: {
    isPaid: true,
    unlock: DeblockingType.TYPE_2033,
    updates: [GAME_SERVER_UPDATE_DAY, GAME_DEBLOCKING, MessageDef.DRAGONTREASURE_INFO],
    isShown: () => GG.Config.DragonTreasureConfig?.[GG.DragonTreasureModel.m_ActId] !== undefined,
    tap: open('DragonTreasurePanel'),
  },
  FbIconRule: {
    updates: [LEVEL_CHANGE],
    isShown: () => isAnyOpen(35, 63),
    tap: show('FbLayer'),
  },
  LmzbIconRule: {
    updates: [MessageDef.LMZB_CASTLE_STATUS_UPDATE, MessageDef.LMZB_MOBAI_STATUS_UPDATE],
    isShown: () => GG.GangModel.statusLmzb === 1 && GG.GangModel.guildidLmzb > 0,
    tap: open('lmzbMobaiPanel'),
  },
  MysteryShopRule: {
    unlock: DeblockingType.TYPE_1071,
    tap: () => classNamed('ShopLayer').open(GG.Config.StoreBaseConfig.specialShop),
  },
  NewTreasureIconRule: {
    updates: [LEVEL_CHANGE, MessageDef.LUCK_RESULT_UPDATE],
    isShown: () => openHunts().length > 0,
    tap: () => classNamed('ComTreasureBaseMainWin').open(openHunts()),
  },
  RankIconRule: {
    unlock: DeblockingType.TYPE_86,
    updates: [LEVEL_CHANGE],
    tap: 260001,
  },
  TreasureIconRule: {
    unlock: DeblockingType.TYPE_1066,
    updates: [LEVEL_CHANGE, MessageDef.LUCK_RESULT_UPDATE],
    isShown: () => {
      tellFreeDraw();
      return true;
    },
    effect: glow,
    effectDepth: 0,
    tap: open('TreasureHuntMainPanel'),
  },
  TurntableRule: {
    unlock: DeblockingType.TYPE_1100,
    updates: [MessageDef.LUCK_TURNTABLE_INFO, MessageDef.LUCK_TURNTABLE_UPDATE],
    tap: show('TurntableMainPanel'),
  },
  CrazyLuckDrawIconRule: {
    unlock: DeblockingType.TYPE_2127,
    updates: [
      LEVEL_CHANGE,
      MessageDef.CRAZY_TENLUCKDRAW_UPDATE,
      MessageDef.CRAZY_TENLUCKDRAW_GEAR_UPDATE,
      MessageDef.CRAZY_TENLUCKDRAW_REWARDS_UPDATE,
    ],
    isShown: () => GG.CrazyLuckDrawModel.GetCurGearCfg() !== undefined,
    effect: 'eff_ui_xiandaozuoci_gy',
    tap: open('CrazyLuckDrawPanel'),
  },
  ZhuanZhiTaskNoticeIconRule: {
    updates: [MessageDef.ZHUANZHI_INFO, MessageDef.ZHUANZHI_TASK_UPDATE],
    isShown: (icon) => {
      const { zzBaseConfig, zzBiographyConfig } = GG.Config;
      const profession = GG.ZhuanZhiModel.GetOpenTaskType();
      if (!profession || !Deblocking.IsDeblocking(zzBaseConfig?.open ?? DeblockingType.None)) return false;
      icon.setIcon(zzBiographyConfig?.[profession]?.rukou2 ?? '');
      return true;
    },
    effect: glow,
    tap: open('ZhuanZhiTaskNoticeWin'),
  },
});
