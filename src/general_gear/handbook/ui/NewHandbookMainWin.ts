import { skinned } from '../../../engine/ui/skin';
import { FubenSkin } from '../../../ui/framework/FubenSkin';
import { FullView } from '../../../ui/framework/FullView';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { NewHandbookMainPanel } from './NewHandbookMainPanel';

/** The handbook of cards. */
export class NewHandbookMainWin extends skinned(FullView, FubenSkin) {
  static GET_TAB_DATAS = () => tabsOf(NewHandbookMainPanel);

  setImgBg(isShown: boolean): void {
    this.commonWindowBg.bgImg.visible = isShown;
  }
}
