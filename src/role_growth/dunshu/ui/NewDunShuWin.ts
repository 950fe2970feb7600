import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { skinned } from '../../../engine/ui/skin';
import { FubenSkin } from '../../../ui/framework/FubenSkin';
import { FullView } from '../../../ui/framework/FullView';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { NewDunShuMainPanel } from './NewDunShuMainPanel';

/** The books whose arts are used in battle. */
export class NewDunShuWin extends skinned(FullView, FubenSkin) {
  static override OPENID = DeblockingType.TYPE_2122;
  static GET_TAB_DATAS = () => tabsOf(NewDunShuMainPanel);
}
