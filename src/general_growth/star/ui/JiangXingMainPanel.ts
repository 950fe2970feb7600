import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { skinned } from '../../../engine/ui/skin';
import { FubenSkin } from '../../../ui/framework/FubenSkin';
import { FullView } from '../../../ui/framework/FullView';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { JiangXingDropPanel } from './JiangXingDropPanel';

/** Where stars for the generals are gained. */
export class JiangXingMainPanel extends skinned(FullView, FubenSkin) {
  static override OPENID = DeblockingType.TYPE_1016;
  static GET_TAB_DATAS = () => tabsOf(JiangXingDropPanel);
}
