import { skinned } from '../../../engine/ui/skin';
import { FubenSkin } from '../../../ui/framework/FubenSkin';
import { FullView } from '../../../ui/framework/FullView';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { GeneralYokeInfoPanel } from './GeneralYokeInfoPanel';

/** One group of generals who strengthen each other: opened with 0 and the group. */
export class GeneralYokeInfoWin extends skinned(FullView, FubenSkin) {
  static GET_TAB_DATAS = () => tabsOf(GeneralYokeInfoPanel);

  override OnOpen(tab = 0, group = 0): void {
    this.showPages(tab, group);
  }
}
