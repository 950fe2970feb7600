import { skinned } from '../../../../engine/ui/skin';
import { FubenSkin } from '../../../../ui/framework/FubenSkin';
import { FullView } from '../../../../ui/framework/FullView';
import { tabsOf } from '../../../../ui/framework/TabViewData';
import { MapCustomPanle } from './MapCustomPanle';

/** The older window of the stage, and of all other bosses. */
export class NewCustomMainOld extends skinned(FullView, FubenSkin) {
  static GET_TAB_DATAS = () => tabsOf(MapCustomPanle, 'PersonBossPanel', 'PublicBossPanel', 'VipBossPanel');
}
