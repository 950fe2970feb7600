import { DeblockingType } from '../../../../core/deblocking/DeblockingType';
import { skinned } from '../../../../engine/ui/skin';
import { FubenSkin } from '../../../../ui/framework/FubenSkin';
import { FullView } from '../../../../ui/framework/FullView';
import { tabsOf } from '../../../../ui/framework/TabViewData';
import { GeneralGemMainPanel } from './GeneralGemMainPanel';

/** Where all gems of the generals grow. */
export class GeneralGemMainWin extends skinned(FullView, FubenSkin) {
  static override OPENID = DeblockingType.TYPE_2141;
  static GET_TAB_DATAS = () => tabsOf(GeneralGemMainPanel);
}
