/*
 * Decides which activity icons are shown, with what picture and end time, and what a tap opens.
 * Activities are looked up by id, by type or through the groups of `NewActivityShowConfig`, anew
 * at each asking, as the server can change them. Several rules choose an activity in `isShown` and
 * leave its id in `actId`, where the tap finds it later. The classes at the end extend a made
 * class where more is needed, such as static entries for callers that have no icon.
 */
import type { ActivityBaseData } from '../../../activity/data/ActivityBaseData';
import { ActivityType19Data } from '../../../activity/types/gifts/ActivityType19Data';
import { ActivityType1Data } from '../../../activity/types/packs/ActivityType1Data';
import { Deblocking } from '../../../core/deblocking/Deblocking';
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { LocationProperty } from '../../../core/host/LocationProperty';
import { GG } from '../../../core/registry/GG';
import { GameServer } from '../../../core/time/GameServer';
import { NewActivityJumpAssist } from '../../../shared/activities/NewActivityJumpAssist';
import { NewActivityShowConfig } from '../../../shared/activities/NewActivityShowConfig';
import { isLianXuRechargeShown, isTotalRechargeShown } from '../../../shared/trade/openingPages';
import type { WindowName } from '../../../ui/framework/windows';
import { open, show } from '../../../ui/navigation/Route';
import { iconClass, iconClasses, never } from '../iconRules';
import type { RuleIconBase } from '../RuleIconBase';

const glow = 'eff_ui_huodongtubiao';
const heroTargets = 95;
/**
 * These are types, for `firstOfType`; `heroTargets` is the id of a single activity.
 */
const [oneYuan, tenYuan] = [3, 19];

const activity = (id: number): ActivityBaseData | undefined => GG.NewActivityModel.GetActivityDataById(id);
const firstOfType = (type: number): ActivityBaseData | undefined => GG.NewActivityModel.GetActivityDataByType(type);
const isOpen = (id: number): boolean => activity(id)?.isOpenActivity() ?? false;
/**
 * False for an activity that is unknown, closed, or has nothing left to take.
 */
const hasOffer = (data: ActivityBaseData | undefined): boolean => Boolean(data?.isOpenActivity() && !data.allGet());
/**
 * Keeps the order of the group, so the first entry is the one that rules pick.
 */
const openIds = (group: number): number[] => NewActivityShowConfig.GetActIds(group).filter(isOpen);

/** The first activity of a group, if it is open; the window that the icon opens is told which it is. */
function takeFirst(icon: RuleIconBase, group: number): boolean {
  // Only the first id counts: if it is closed, the group gives nothing, even when the second is
  // open. `actId` then keeps its former value.
  const [id = 0] = NewActivityShowConfig.GetActIds(group);
  if (isOpen(id)) icon.actId = id;
  return isOpen(id);
}

/**
 * Reads `actId` at the tap and not when the rule is made, so the icon must have its id by then.
 */
const openActivity =
  (window: WindowName) =>
  ({ actId }: RuleIconBase) =>
    GG.ViewManager.open(window, actId);

/** What the server sets up, for some days or for ever. */
export const activityIcons = iconClasses({
  /** Its id is that of a group. */
  ActivityGroupIcon: {
    isShown: (icon) => {
      // `actId` holds the group here and must not be overwritten with the activity found, because
      // the next asking and the tap both need the group.
      const [id] = openIds(icon.actId);
      if (!id) return false;
      icon.setIcon(NewActivityShowConfig.GetMainIcon(id));
      // The activity is there, since `openIds` has just found it open. A time of 0 is set for
      // those that do not show their end.
      icon.setTime(NewActivityShowConfig.IsShowEndtime(id) ? activity(id)!.endTime : 0);
      return true;
    },
    tap: ({ actId }) => GG.ViewManager.open('ActivityGroupWin', 0, actId),
  },
  ActivityType9IconRule: {
    isPaid: true,
    isShown: (icon) => {
      icon.setIcon(NewActivityShowConfig.GetMainIcon(icon.actId));
      return isOpen(icon.actId);
    },
    effect: glow,
    tap: openActivity('ActivityType9Win'),
  },
  DailyRankRule: {
    unlock: DeblockingType.TYPE_1096,
    isShown: (icon) => {
      const day = GameServer.serverOpenDay ?? 0;
      // The picture stops changing on day 5: day 1 takes entry 0, day 5 and day 9 both take entry
      // 4. Day 0, also used while the day is unknown, finds no entry and gives an empty name.
      icon.setIcon(GG.Config.ProgressCrazyBaseConfig?.mainIcon[Math.min(day, 5) - 1] ?? '');
      // Here the day is not capped, so the icon goes once the shop has no entry for the real day.
      return GG.Config.ProgressCrazynewShopConfig?.[day] !== undefined;
    },
    effect: glow,
    tap: show('DailyRankMainWin', 'KaiFuJiJieRankPanel'),
  },
  DailyTotalRechargeRule: {
    isPaid: true,
    isShown: (icon) => takeFirst(icon, NewActivityShowConfig.ACT_DAILYREC_1003),
    tap: openActivity('DailyTotalRechargeWin'),
  },
  HeroTargetGiftRule: {
    isPaid: true,
    isShown: () => hasOffer(activity(heroTargets)),
    // Asked only after `isShown` has found the activity open; a hidden icon gets 0 without this
    // call.
    endTime: () => activity(heroTargets)?.endTime ?? 0,
    effect: 'eff_ui_chibihuoshen_gy',
    tap: open('HeroTargetGift'),
  },
  KingRechargeGiftRule: {
    isPaid: true,
    isShown: (icon) => {
      const [id = 0] = NewActivityShowConfig.GetActIds(NewActivityShowConfig.KINGRECHARGE_1004);
      icon.actId = id;
      // The function to unlock depends on the activity, so it cannot stand in `unlock`. An
      // activity that names none is asked about as `DeblockingType.None`.
      if (!Deblocking.IsDeblocking(NewActivityShowConfig.GetParam(id).openId ?? DeblockingType.None)) return false;
      icon.setIcon(NewActivityShowConfig.GetMainIcon(id));
      return hasOffer(activity(id));
    },
    tap: openActivity('KingRechargeGiftWin'),
  },
  LimitFirstChargeRule: {
    isPaid: true,
    isShown: (icon) => {
      // Must come first, as the picture is chosen by the `actId` that it sets.
      if (!takeFirst(icon, NewActivityShowConfig.ACT_GROUP_1002)) return false;
      icon.setIcon(NewActivityShowConfig.GetMainIcon(icon.actId));
      return true;
    },
    tap: openActivity('LimitFirstChargeWin'),
  },
  LingyuanRmbGiftIconRule: {
    isPaid: true,
    isShown: (icon) => {
      const ids = NewActivityShowConfig.GetActIds(NewActivityShowConfig.LINGYUANGIFT_1005);
      // The first activity of the right class that wants its icon shown. The class check also
      // drops ids without data.
      const offered = ids.map(activity).find((data) => data instanceof ActivityType1Data && data.IsShowIcon());
      // With nothing on offer the former id stays; the icon is hidden then.
      icon.actId = offered?.id ?? icon.actId;
      return offered !== undefined;
    },
    effect: glow,
    tap: openActivity('LingyuanRMBGiftWin'),
  },
  OneYuanSuperGiftRule: {
    isPaid: true,
    isShown: () => hasOffer(firstOfType(oneYuan)),
    tap: open('OneYuanSuperGiftWin'),
  },
  OpenServerAcRule: {
    unlock: DeblockingType.TYPE_1113,
    isShown: (icon) => {
      const [id] = openIds(NewActivityShowConfig.KFHD_5);
      // The icon can also be there for one of the other three reasons below. Without an open
      // activity it keeps the picture it has.
      if (id) icon.setIcon(NewActivityShowConfig.GetMainIcon(id));
      return Boolean(id) || isTotalRechargeShown() || isLianXuRechargeShown() || GG.FuliModel.hasLevelGift();
    },
    effect: glow,
    tap: open('KFCCMainPanel'),
  },
  RedbagRule: {
    isPaid: true,
    // Types again, not ids; one open activity of either type is enough.
    isShown: () => [5, 6].some((type) => firstOfType(type)?.isOpenActivity()),
    tap: open('RedbagWin'),
  },
  RushTopIconRule: {
    isPaid: true,
    isShown: () =>
      openIds(NewActivityShowConfig.MOUTH_GIFT).some((id) => NewActivityShowConfig.GetParam(id).typeText === 'RushTop'),
    tap: () => NewActivityJumpAssist.JumpToWin(4021),
  },
});

/** Not in use. */
export class OperateActivityRule extends iconClass({
  isShown: never,
  effect: 'eff_ui_ton_chaoji',
  effectDepth: 5,
}) {
  override effX = 47;
  override effY = 38;
}

/**
 * Shared by the icon and `OpenWin`, so both agree on when the event is on.
 */
const isThemeOpen = (): boolean => GG.Config.WeekActiveConfig?.[GG.SevenDayThemeModel.activeid] !== undefined;

/** The event of the first seven days. */
export class SevenDayThemeRule extends iconClass({
  isPaid: true,
  unlock: DeblockingType.TYPE_2032,
  isShown: isThemeOpen,
  effect: glow,
  tap: open('SevenDayThemePanel'),
}) {
  static OpenWin(): void {
    // Repeats `isPaid` and `unlock` of the rule above, which are checked only for an icon. A
    // change to one has to be made in both places.
    const isAllowed = !LocationProperty.UnRecharge() && Deblocking.IsDeblocking(DeblockingType.TYPE_2032);
    if (isAllowed && isThemeOpen()) GG.ViewManager.open('SevenDayThemePanel');
    else GG.UserTips.showTips('活动未开启');
  }
}

/** The gift for ten yuan. */
export class TenYuanRmbGiftIconRule extends iconClass({
  isShown: (icon) => {
    const data = firstOfType(tenYuan);
    if (!data?.isOpenActivity()) return false;
    // Data of another class, a missing config and an empty picture all end in an empty name.
    icon.setIcon((data instanceof ActivityType19Data && data.GetCurConfig()?.icon) || '');
    return true;
  },
  tap: open('TenYuanRMBGiftWin'),
}) {
  static OpenTenYuanRmbGift(): void {
    // The same test as in `isShown`, for callers that do not come through the icon.
    if (firstOfType(tenYuan)?.isOpenActivity()) GG.ViewManager.open('TenYuanRMBGiftWin');
    else GG.UserTips.showTips('活动未开启');
  }
}
