/*
 * Decides about the icons for recharges and sign-in rewards. Most hang on `isPaid`, an unlock or a
 * model; the card for life is offered between two open days of the server and counts down to the
 * end of the last. Rules with `never` stay hidden whatever else they say.
 */
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { launcher } from '../../../core/host/launcher';
import { GG } from '../../../core/registry/GG';
import { GameServer } from '../../../core/time/GameServer';
import { open, show } from '../../../ui/navigation/Route';
import { IconEffect } from '../IconEffect';
import { iconClasses, never } from '../iconRules';

const [, glow] = IconEffect.ActEffect;

/** The first and the last open day of the card for life, and today. */
function lifeCardDays() {
  // Without the config the range is 1 to 0, which no day can fulfil, so nothing is offered.
  const [first, last] = GG.Config.WelfareBaseConfig?.maillifetime ?? [1, 0];
  return { first, last, today: GameServer.serverOpenDay ?? 0 };
}

/** The midnight that ends its last day, in server seconds. */
function endOfLifeCard(): number {
  const { last, today } = lifeCardDays();
  // `setHours` carries hours beyond 24 into later days. With today 5 and last 7 it gets 72 hours,
  // counted from today's midnight, which is the end of day 7. It answers milliseconds, hence the
  // division.
  return new Date(GameServer.serverTimeMilli).setHours(24 * (1 + last - today), 0, 0, 0) / 1000;
}

function isLifeCardOffered(): boolean {
  const { first, last, today } = lifeCardDays();
  // Both ends belong to the range. Until the player's data is there, the card counts as not
  // bought.
  return first <= today && today <= last && !GG.FuliModel.FuliData?.lifelong;
}

const [shopOfTheThird, elsewhere] = ['ui_A_yysc', 'ui_A_sczgl'];

/** Recharges and what comes with them, and the rewards for signing in. */
export const offerIcons = iconClasses({
  ChongZhiRule: { isPaid: true, tap: open('ZhuzaiMainWin') },
  DailyChargeIconRule: {
    isShown: never,
    tap: open('DailyFirstChargeWin'),
  },
  DayFirstRechargeIconRule: {
    isShown: never,
    tap: open('NewRechargeDailyPanel'),
  },
  FirstRechargeIconRule: {
    isPaid: true,
    unlock: DeblockingType.TYPE_1093,
    isShown: (icon) => {
      icon.setIcon(launcher().WindowData._GetPlatformId() === 3 ? shopOfTheThird : elsewhere);
      return GG.RechargeModel.IsFinishFirstReward();
    },
    // A function, so that the glow goes once the first recharge is done, without a new icon.
    effect: () => (GG.RechargeModel.IsFinishFirstRecharged() ? undefined : glow),
    tap: open('NewRechargeAwardPanel'),
  },
  FuliIconRule: {
    isPaid: true,
    unlock: DeblockingType.TYPE_1038,
    tap: open('FuliWin'),
  },
  GodPieIconRule: {
    isPaid: true,
    // An empty list hides the icon.
    isShown: () => GG.GodPieModel.TopDataProvider().length > 0,
    tap: open('GodPieWin'),
  },
  GrowUpGiftRule: {
    isPaid: true,
    isShown: () => GG.GrowUpGiftModel.hasOffer(),
    tap: open('GrowUpGiftPanel'),
  },
  HaoliIconRule: {
    isShown: never,
    effect: glow,
    tap: open('FirstChargePanel'),
  },
  MingmenIconRule: {
    isPaid: true,
    unlock: DeblockingType.TYPE_1091,
    isShown: isLifeCardOffered,
    endTime: endOfLifeCard,
    tap: 80011,
  },
  QZDBBtnRule: {
    isShown: never,
    tap: open('QZDBMainPanel'),
  },
  SevenDayIconRule: {
    isShown: (icon) => {
      // The picture is fixed, but set here, so it replaces whatever the row gave.
      icon.setIcon('ui_A_qrdl7');
      return GG.OpenDayGifModel.IsShowDay(true);
    },
    effect: 'eff_ui_huodongtubiao',
    tap: open('OpenDayGifWin'),
  },
  TeQuanRule: { isPaid: true, tap: show('ZhuzaiMainWin', 'VipSpecGiftPanel') },
  ZhanLingIconRule: {
    isPaid: true,
    tap: 80015,
  },
});
