import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { MessageDef } from '../../../core/events/MessageDef';
import { LocationProperty } from '../../../core/host/LocationProperty';
import { hostPage } from '../../../core/host/page';
import { GG } from '../../../core/registry/GG';
import { PlatAwardState, PlatformAwardType } from '../../../recharge/host/PlatformAwardModel';
import { open, show } from '../../../ui/navigation/Route';
import { iconClasses } from '../iconRules';

const { PLATAWARD_STATE_CHANGE, SHARE_FOCUSE_INFO, LEVEL_CHANGE, FULI_GET_GIFT_SUCCEED } = MessageDef;

const isLeft = (kind: PlatformAwardType): boolean => GG.PlatformAwardModel.GetState(kind) !== PlatAwardState.Gained;

/** Rewards and services of the page around the game; each needs something that the page may not offer. */
export const platformIcons = iconClasses({
  AddDesktopIcon: {
    updates: [PLATAWARD_STATE_CHANGE],
    isShown: () => Boolean(hostPage().__addDesktopMethod__) && isLeft(PlatformAwardType.AddDesktop),
    tap: open('AddDesktopWin'),
  },
  CollectGameIconRule: {
    updates: [SHARE_FOCUSE_INFO],
    isShown: () => LocationProperty.IsStore() && !GG.FuliModel.collect,
    tap: open('FuliCollectGame'),
  },
  FocusIconRule: {
    updates: [SHARE_FOCUSE_INFO],
    isShown: () => LocationProperty.IsShowFollow() && !GG.FuliModel.followwx,
    tap: open('FuliFocusPanel'),
  },
  FocusShareIconRule: {
    updates: [SHARE_FOCUSE_INFO],
    isShown: () => LocationProperty.IsShowInvitation(),
    tap: open('FuliSharePanel'),
  },
  InviteFriendIcon: {
    updates: [PLATAWARD_STATE_CHANGE],
    isShown: () => Boolean(hostPage().__shareAppMsg__),
    tap: () => GG.ViewManager.open(GG.InviteFriendModel.isFirstAwardTaken ? 'InviteFriendWin' : 'InviteFriendFirstWin'),
  },
  JoinGroupIconRule: {
    unlock: DeblockingType.TYPE_1104,
    updates: [FULI_GET_GIFT_SUCCEED],
    isShown: () => LocationProperty.IsShowQQGroup() && !GG.FuliModel.FuliData?.JoinAuth,
    tap: show('FuliWin', 'FuliJoinGroupPanel'),
  },
  OnlineSerIconRule: {
    isShown: () => LocationProperty.IsOnline(),
    tap: () => LocationProperty.Online(),
  },
  PhoneBoundRule: {
    unlock: DeblockingType.TYPE_1102,
    updates: [LEVEL_CHANGE, FULI_GET_GIFT_SUCCEED],
    isShown: () => LocationProperty.IsShowBindPhone() && !GG.FuliModel.FuliData?.BindPhone,
    tap: open('FuliphoneBoundPanel'),
  },
  RealNameIconRule: {
    unlock: DeblockingType.TYPE_1101,
    updates: [LEVEL_CHANGE, FULI_GET_GIFT_SUCCEED],
    isShown: () => LocationProperty.IsShowRealName() && !GG.FuliModel.FuliData?.RealNameAuth,
    tap: open('FuliRealNamePanel'),
  },
  ShareRule: {
    isShown: () => LocationProperty.IsShowShare(),
    tap: () => LocationProperty.Share(),
  },
  SubscribeIcon: {
    updates: [PLATAWARD_STATE_CHANGE],
    isShown: () => Boolean(hostPage().__subscribeFunc__) && isLeft(PlatformAwardType.Subscribe),
    tap: open('SubscribeWin'),
  },
  VideoAwardIcon: {
    updates: [PLATAWARD_STATE_CHANGE],
    isShown: () => Boolean(hostPage().__videoRewardMethod__) && isLeft(PlatformAwardType.VideoAward),
    tap: open('VideoAwardWin'),
  },
});
