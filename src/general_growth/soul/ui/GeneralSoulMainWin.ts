/*
 * The full window around the souls, with GeneralSoulMainInfoPanel as its single tab. Both carry
 * the same opening condition, TYPE_2101, so a change to one has to be made in the other.
 */
import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { skinned } from '../../../engine/ui/skin';
import { FubenSkin } from '../../../ui/framework/FubenSkin';
import { FullView } from '../../../ui/framework/FullView';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { GeneralSoulMainInfoPanel } from './GeneralSoulMainInfoPanel';

/** The souls of heroes of old. */
export class GeneralSoulMainWin extends skinned(FullView, FubenSkin) {
  static override OPENID = DeblockingType.TYPE_2101;
  static GET_TAB_DATAS = () => tabsOf(GeneralSoulMainInfoPanel);
}
