/*
 * Frames the list of chapters as the single tab of a full window. It has the same OPENID as
 * TaoFaMJChallengeWin, the window that a tapped chapter opens, so both depend on the same
 * unlocking condition.
 */
import { DeblockingType } from '../../../../core/deblocking/DeblockingType';
import { skinned } from '../../../../engine/ui/skin';
import { TagType } from '../../../../redpoint/constants/TagType';
import { FubenSkin } from '../../../../ui/framework/FubenSkin';
import { FullView } from '../../../../ui/framework/FullView';
import { tabsOf } from '../../../../ui/framework/TabViewData';
import { TaoFaMJMainPanel } from './TaoFaMJMainPanel';

/** The chapters of the campaign against the demon generals. */
export class TaoFaMJWin extends skinned(FullView, FubenSkin) {
  static override OPENID = DeblockingType.TYPE_2126;
  static override ICON = 'ui_fuben_lymj';
  static override TAG = TagType.TaoFaMj;
  static GET_TAB_DATAS = () => tabsOf(TaoFaMJMainPanel);
}
