/*
 * Frames the turntables as a full view with TurntableTransferPanel as its page, which holds the
 * tabs of the single turntables.
 */
import { skinned } from '../../../../engine/ui/skin';
import { TagType } from '../../../../redpoint/constants/TagType';
import { FubenSkin } from '../../../../ui/framework/FubenSkin';
import { FullView } from '../../../../ui/framework/FullView';
import { tabsOf } from '../../../../ui/framework/TabViewData';
import { TurntableTransferPanel } from './TurntableTransferPanel';

/** The lucky turntables. */
export class TurntableMainPanel extends skinned(FullView, FubenSkin) {
  static override TAG = TagType.luckTurntable;
  /**
   * A function, so the tabs are built when asked for, not on loading.
   */
  static GET_TAB_DATAS = () => tabsOf(TurntableTransferPanel);
}
