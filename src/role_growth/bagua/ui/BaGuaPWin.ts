import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { skinned } from '../../../engine/ui/skin';
import { FubenSkin } from '../../../ui/framework/FubenSkin';
import { FullView } from '../../../ui/framework/FullView';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { BaGuaPMainPanel } from './BaGuaPMainPanel';

/** The bagua cards. */
export class BaGuaPWin extends skinned(FullView, FubenSkin) {
  static override OPENID = DeblockingType.TYPE_2128;
  static override ICON = 'ui_fuben_lymj';
  static GET_TAB_DATAS = () => tabsOf(BaGuaPMainPanel);
}
