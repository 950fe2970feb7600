import { DeblockingType } from '../../../../core/deblocking/DeblockingType';
import { skinned } from '../../../../engine/ui/skin';
import { FubenSkin } from '../../../../ui/framework/FubenSkin';
import { FullView } from '../../../../ui/framework/FullView';
import { tabsOf } from '../../../../ui/framework/TabViewData';
import { SiShuiGuanMainPanel } from './SiShuiGuanMainPanel';

/** The pass of Sishui. */
export class SiShuiGuanWin extends skinned(FullView, FubenSkin) {
  static override NAME = '汜水关';
  static override ICON = 'ui_fuben_ssg';
  static override OPENID = DeblockingType.TYPE_2132;
  static GET_TAB_DATAS = () => tabsOf(SiShuiGuanMainPanel);
}
