import { GG } from '../../../../core/registry/GG';
import { skinned } from '../../../../engine/ui/skin';
import { FubenSkin } from '../../../../ui/framework/FubenSkin';
import { FullView } from '../../../../ui/framework/FullView';
import { tabsOf } from '../../../../ui/framework/TabViewData';
import { JianMenGuanPanel } from './JianMenGuanPanel';

/** The pass of Jianmen. */
export class JianMenGuanMainPanel extends skinned(FullView, FubenSkin) {
  static GET_TAB_DATAS = () => tabsOf(JianMenGuanPanel);

  override OnOpen(tab = 0): void {
    super.OnOpen(tab);
    GG.ViewManager.close('JianMenGuanChoosePanel');
  }
}
