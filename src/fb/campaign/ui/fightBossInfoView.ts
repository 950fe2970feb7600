/*
 * A window with the stage page as its one tab; other code opens and closes it by the name of this
 * class.
 */
import { skinned } from '../../../engine/ui/skin';
import { FubenSkin } from '../../../ui/framework/FubenSkin';
import { FullView } from '../../../ui/framework/FullView';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { fightBossInfoPanel } from './fightBossInfoPanel';

/** The stage of the campaign. */
export class fightBossInfoView extends skinned(FullView, FubenSkin) {
  /**
   * A function, so the tabs are built when asked for and not while the module loads.
   */
  static GET_TAB_DATAS = () => tabsOf(fightBossInfoPanel);
}
