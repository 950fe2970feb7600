import { tabsOf } from '../../../ui/framework/TabViewData';
import { ConquestWindow } from './ConquestWindow';
import { GcldCityPanel } from './GcldCityPanel';

/** A city of the conquest from within. */
export class GcldCityWin extends ConquestWindow {
  static GET_TAB_DATAS = () => tabsOf(GcldCityPanel);
}
