import { TagType } from '../../redpoint/constants/TagType';
import { NewActivityShowConfig } from '../../shared/activities/NewActivityShowConfig';
import { groupRow } from '../city/ui/cityIcons';
import type { IconRow } from '../icons/iconHost';
import { activityIcons } from '../icons/rules/activities';
import { featureIcons } from '../icons/rules/features';
import { offerIcons } from '../icons/rules/offers';
import { platformIcons } from '../icons/rules/platform';

/** The icons over the field, in their order. */

export const topIcons: readonly IconRow[] = [
  { cls: featureIcons.RankIconRule, icon: 'ui_A_phb', tag: TagType.Worship },
  { cls: featureIcons.DispatchIconRule, icon: 'ui_zjm_icon_xcsf', tag: TagType.HeroDispatch },
  { cls: featureIcons.BossIconRule, icon: 'ui_A_shouling', tag: TagType.Boss },
];

/** What the page around the game offers. */
export const rightIcons: readonly IconRow[] = [
  { cls: activityIcons.RedbagRule, icon: 'ui_zjm_xjhb_xjhb' },
  { cls: platformIcons.CollectGameIconRule, icon: 'ui_A_scyx' },
  { cls: platformIcons.FocusIconRule, icon: 'ui_A_gzyl' },
  { cls: platformIcons.SubscribeIcon, icon: 'ui_A_dyyl', tag: TagType.Subscribe },
  { cls: platformIcons.AddDesktopIcon, icon: 'ui_zjm_tjzm', tag: TagType.DesktopAdded },
  { cls: platformIcons.VideoAwardIcon, icon: 'ui_zjm_bt_gkyl', tag: TagType.VideoAward },
  { cls: platformIcons.InviteFriendIcon, icon: 'ui_A_yqhy', tag: TagType.InviteFriend },
  { cls: platformIcons.FocusShareIconRule, icon: 'ui_A_yqhy' },
];

/** Offers and activities. The dot of the card for life is that of another icon. */
export const leftIcons = (): IconRow[] => [
  { cls: offerIcons.FirstRechargeIconRule, icon: 'ui_A_shouchong', tag: TagType.ShouChong },
  { cls: offerIcons.TeQuanRule, icon: 'ui_A_tq', tag: TagType.SpecGifg },
  { cls: offerIcons.MingmenIconRule, icon: 'ui_A_jj', tag: TagType.HeroDispatch },
  { cls: featureIcons.ZhuanZhiTaskNoticeIconRule, tag: TagType.ZZTASK },
  ...NewActivityShowConfig.playFunLeftGroup.map(groupRow),
];
