/*
 * Gives a conquest window the map as its one tab, built on call.
 */
import { tabsOf } from '../../../ui/framework/TabViewData';
import { ConquestWindow } from './ConquestWindow';
import { GcldMapPanel } from './GcldMapPanel';

/** The eleven cities. */
export class GcldMapWin extends ConquestWindow {
  static GET_TAB_DATAS = () => tabsOf(GcldMapPanel);
}
