import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { skinned } from '../../../engine/ui/skin';
import { FubenSkin } from '../../../ui/framework/FubenSkin';
import { FullView } from '../../../ui/framework/FullView';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { NewFashionSkinPanel } from './NewFashionSkinPanel';

/** The player's wardrobe. */
export class ShiZhuanMainPanel extends skinned(FullView, FubenSkin) {
  static override OPENID = DeblockingType.TYPE_1065;
  static GET_TAB_DATAS = () => tabsOf(NewFashionSkinPanel);
}
