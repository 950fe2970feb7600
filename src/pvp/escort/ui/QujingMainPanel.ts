import { skinned } from '../../../engine/ui/skin';
import { FubenSkin } from '../../../ui/framework/FubenSkin';
import { FullView } from '../../../ui/framework/FullView';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { QujingPanel } from './QujingPanel';

/** Convoys with grain, the player's own and those of others. */
export class QujingMainPanel extends skinned(FullView, FubenSkin) {
  static GET_TAB_DATAS = () => tabsOf(QujingPanel);
}
