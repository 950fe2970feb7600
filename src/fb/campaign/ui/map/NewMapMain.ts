/*
 * Gives a full view its tab data, built from `MapMainPanle` alone and only once `GET_TAB_DATAS` is
 * called.
 */
import { skinned } from '../../../../engine/ui/skin';
import { FubenSkin } from '../../../../ui/framework/FubenSkin';
import { FullView } from '../../../../ui/framework/FullView';
import { tabsOf } from '../../../../ui/framework/TabViewData';
import { MapMainPanle } from './MapMainPanle';

/** The world of the campaign. */
export class NewMapMain extends skinned(FullView, FubenSkin) {
  static GET_TAB_DATAS = () => tabsOf(MapMainPanle);
}
