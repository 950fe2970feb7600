import { skinned } from '../../../../engine/ui/skin';
import { FubenSkin } from '../../../../ui/framework/FubenSkin';
import { FullView } from '../../../../ui/framework/FullView';
import { tabsOf } from '../../../../ui/framework/TabViewData';
import { registeredWindows } from '../../../../ui/framework/windowClasses';
import { MapCustomPanle } from './MapCustomPanle';

/** Other bosses have pages of their own. */
const bosses = ['PersonBossPanel', 'PublicBossPanel', 'VipBossPanel'];

/** The older window of the stage, and of all other bosses. */
export class NewCustomMainOld extends skinned(FullView, FubenSkin) {
  static GET_TAB_DATAS = () => tabsOf(MapCustomPanle, ...bosses.flatMap((name) => registeredWindows().get(name) ?? []));
}
