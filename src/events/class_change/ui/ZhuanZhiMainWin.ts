/*
 * Full window around the profession panel, which gets the number of the profession handed on
 * through showPages.
 */
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { skinned } from '../../../engine/ui/skin';
import { FubenSkin } from '../../../ui/framework/FubenSkin';
import { FullView } from '../../../ui/framework/FullView';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { ZhuanZhiMainPanel } from './ZhuanZhiMainPanel';

/** The professions. Opens at the one that it is given. */
export class ZhuanZhiMainWin extends skinned(FullView, FubenSkin) {
  static override OPENID = DeblockingType.TYPE_2137;
  static GET_TAB_DATAS = () => tabsOf(ZhuanZhiMainPanel);

  override OnOpen(profession = 0): void {
    // The tab list holds a single panel, so 0 is the one page index that fits here.
    this.showPages(0, profession);
    this.commonWindowBg.SetBarVisible(false);
  }
}
