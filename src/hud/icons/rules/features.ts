/*
 * Shows the icons of game functions, mostly by `unlock` alone. Where one function number is not
 * enough, `isShown` asks several numbers, a config entry or a model. Taps open a window by name,
 * or call the window class itself when it needs arguments.
 */
import { Deblocking } from '../../../core/deblocking/Deblocking';
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { openHunts } from '../../../shared/trade/openHunts';
import { classNamed } from '../../../ui/framework/windowClasses';
import { open, show } from '../../../ui/navigation/Route';
import { IconEffect } from '../IconEffect';
import { iconClasses } from '../iconRules';

const [, glow] = IconEffect.ActEffect;
const normalHunt = 1;

/**
 * `some` hands `IsDeblocking` over detached from its class and passes index and array as well, so
 * that method must need neither `this` nor a second argument.
 */
const isAnyOpen = (...functions: number[]): boolean => functions.some(Deblocking.IsDeblocking);

/** Tells that the next draw has become free. */
function tellFreeDraw(): void {
  // Sent at each asking while the draw is free, not just when it becomes so. A listener that
  // updates this icon at once would come back here.
  const isFree = GG.Config.LuckTypeConfig?.[normalHunt] && GG.TreasureHuntModel.GetIsFree(normalHunt);
  if (isFree) GG.MessageCenter.dispatch(MessageDef.LUCK_FREE_UPDATE);
}

/** Functions that are there as soon as the player has them. */
export const featureIcons = iconClasses({
  AchievementRule: {
    unlock: DeblockingType.TYPE_1040,
    tap: open('AchievementPanle'),
  },
  AdventureLogIconRule: {
    isPaid: true,
    unlock: DeblockingType.TYPE_2035,
    // The current activity counts as open when the config has an entry for it.
    isShown: () => GG.Config.AdventureConfig?.[GG.AdventureLogModel.m_ActId] !== undefined,
    tap: open('AdventureLogPanel'),
  },
  AuctionIconRule: {
    unlock: DeblockingType.TYPE_112,
    tap: open('AuctionMainPanel'),
  },
  BossIconRule: {
    isShown: () => isAnyOpen(44, 45, 1007, 135, 1013),
    tap: open('BossMainPanel'),
  },
  DispatchIconRule: {
    unlock: DeblockingType.TYPE_2018,
    tap: open('HeroDispatch'),
  },
  DragonTreasureIconRule: {
    isPaid: true,
    unlock: DeblockingType.TYPE_2033,
    isShown: () => GG.Config.DragonTreasureConfig?.[GG.DragonTreasureModel.m_ActId] !== undefined,
    tap: open('DragonTreasurePanel'),
  },
  FbIconRule: {
    isShown: () => isAnyOpen(35, 63),
    tap: show('FbLayer'),
  },
  LmzbIconRule: {
    isShown: () => GG.GangModel.statusLmzb === 1 && GG.GangModel.guildidLmzb > 0,
    tap: open('lmzbMobaiPanel'),
  },
  MysteryShopRule: {
    unlock: DeblockingType.TYPE_1071,
    // The shop to open is read from the config at the tap.
    tap: () => classNamed('ShopLayer').open(GG.Config.StoreBaseConfig.specialShop),
  },
  NewTreasureIconRule: {
    isShown: () => openHunts().length > 0,
    // The list is asked again, so the window gets the hunts open at the tap and not those of the
    // last update.
    tap: () => classNamed('ComTreasureBaseMainWin').open(openHunts()),
  },
  RankIconRule: {
    unlock: DeblockingType.TYPE_86,
    tap: 260001,
  },
  TreasureIconRule: {
    unlock: DeblockingType.TYPE_1066,
    // Hides nothing; it is used for the message. As `unlock` is checked first, a player without
    // the function causes none.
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
    tap: show('TurntableMainPanel'),
  },
  CrazyLuckDrawIconRule: {
    unlock: DeblockingType.TYPE_2127,
    isShown: () => GG.CrazyLuckDrawModel.GetCurGearCfg() !== undefined,
    effect: 'eff_ui_xiandaozuoci_gy',
    tap: open('CrazyLuckDrawPanel'),
  },
  ZhuanZhiTaskNoticeIconRule: {
    isShown: (icon) => {
      const { zzBaseConfig, zzBiographyConfig } = GG.Config;
      const profession = GG.ZhuanZhiModel.GetOpenTaskType();
      // The function to unlock comes from the config, so it is asked here and not through
      // `unlock`. Without an open task the icon is hidden before that.
      if (!profession || !Deblocking.IsDeblocking(zzBaseConfig?.open ?? DeblockingType.None)) return false;
      icon.setIcon(zzBiographyConfig?.[profession]?.rukou2 ?? '');
      return true;
    },
    effect: glow,
    tap: open('ZhuanZhiTaskNoticeWin'),
  },
});
