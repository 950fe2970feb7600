import { skinned } from '../../../../engine/ui/skin';
import { FubenSkin } from '../../../../ui/framework/FubenSkin';
import { FullView } from '../../../../ui/framework/FullView';
import { tabsOf } from '../../../../ui/framework/TabViewData';
import { DailyFomalhautTaskPanel } from './DailyFomalhautTaskPanel';

/** One of the bounties, by its place in the list from 0. */
export class DailyFomalhautMain extends skinned(FullView, FubenSkin) {
  static GET_TAB_DATAS = () => tabsOf(DailyFomalhautTaskPanel);

  override OnOpen(place = 0): void {
    this.showPages(0, place);
  }
}
