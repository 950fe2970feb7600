/*
 * Shows icons for what the surrounding page offers: adding to the desktop, sharing, binding a
 * phone and the like. A rule first asks whether the page has the ability, by a function on
 * `hostPage()` or a check of `LocationProperty`, and then, for rewards, whether the player still
 * lacks it. Taps open a window or hand over to the page.
 */
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { LocationProperty } from '../../../core/host/LocationProperty';
import { hostPage } from '../../../core/host/page';
import { GG } from '../../../core/registry/GG';
import { PlatAwardState, PlatformAwardType } from '../../../recharge/host/PlatformAwardModel';
import { open, show } from '../../../ui/navigation/Route';
import { iconClasses } from '../iconRules';

/**
 * Whatever state is not `Gained` counts as left, so the icon stays until the reward has been
 * taken.
 */
const isLeft = (kind: PlatformAwardType): boolean => GG.PlatformAwardModel.GetState(kind) !== PlatAwardState.Gained;

/** Rewards and services of the page around the game; each needs something that the page may not offer. */
export const platformIcons = iconClasses({
  AddDesktopIcon: {
    isShown: () => Boolean(hostPage().__addDesktopMethod__) && isLeft(PlatformAwardType.AddDesktop),
    tap: open('AddDesktopWin'),
  },
  CollectGameIconRule: {
    isShown: () => LocationProperty.IsStore() && !GG.FuliModel.collect,
    tap: open('FuliCollectGame'),
  },
  FocusIconRule: {
    isShown: () => LocationProperty.IsShowFollow() && !GG.FuliModel.followwx,
    tap: open('FuliFocusPanel'),
  },
  FocusShareIconRule: {
    isShown: () => LocationProperty.IsShowInvitation(),
    tap: open('FuliSharePanel'),
  },
  InviteFriendIcon: {
    isShown: () => Boolean(hostPage().__shareAppMsg__),
    // Chosen at the tap, so the window changes as soon as the first award is taken.
    tap: () => GG.ViewManager.open(GG.InviteFriendModel.isFirstAwardTaken ? 'InviteFriendWin' : 'InviteFriendFirstWin'),
  },
  JoinGroupIconRule: {
    unlock: DeblockingType.TYPE_1104,
    // While `FuliData` is missing, the player counts as not having joined and the icon can show.
    // The phone and real-name rules below work alike.
    isShown: () => LocationProperty.IsShowQQGroup() && !GG.FuliModel.FuliData?.JoinAuth,
    tap: show('FuliWin', 'FuliJoinGroupPanel'),
  },
  OnlineSerIconRule: {
    isShown: () => LocationProperty.IsOnline(),
    // Wrapped, because a tap passes the icon along, which `Online` would otherwise receive as an
    // argument. `Share` is wrapped the same way.
    tap: () => LocationProperty.Online(),
  },
  PhoneBoundRule: {
    unlock: DeblockingType.TYPE_1102,
    isShown: () => LocationProperty.IsShowBindPhone() && !GG.FuliModel.FuliData?.BindPhone,
    tap: open('FuliphoneBoundPanel'),
  },
  RealNameIconRule: {
    unlock: DeblockingType.TYPE_1101,
    isShown: () => LocationProperty.IsShowRealName() && !GG.FuliModel.FuliData?.RealNameAuth,
    tap: open('FuliRealNamePanel'),
  },
  ShareRule: {
    isShown: () => LocationProperty.IsShowShare(),
    tap: () => LocationProperty.Share(),
  },
  SubscribeIcon: {
    // `Boolean` turns the page's function, or its absence, into the plain answer that `isShown`
    // must give; the function is not called here.
    isShown: () => Boolean(hostPage().__subscribeFunc__) && isLeft(PlatformAwardType.Subscribe),
    tap: open('SubscribeWin'),
  },
  VideoAwardIcon: {
    isShown: () => Boolean(hostPage().__videoRewardMethod__) && isLeft(PlatformAwardType.VideoAward),
    tap: open('VideoAwardWin'),
  },
});
