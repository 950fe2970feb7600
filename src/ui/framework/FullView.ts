import { skin } from '../../engine/ui/skin';
import { BaseEuiView } from './BaseEuiView';
import { type CommonWindowBg, commonWindowBg } from './CommonWindowBg';
import { LayerManager } from './LayerManager';

/** For windows that are nothing but their pages; others put `commonWindowBg('commonWindowBg')` first in a skin of their own. */
export const FullSkin = skin('FullSkin', {}, commonWindowBg('commonWindowBg'));

/**
 * Base of full windows. Their pages are panels whose statics say how the tab looks.
 *
 *   class BossPage extends skinned(BaseView, BossPageSkin) {
 *     static override NAME = '首领';
 *   }
 *   class BossWin extends skinned(FullView, FullSkin) {
 *     static GET_TAB_DATAS = () => tabsOf(BossPage, RankPage);
 *   }
 */
export class FullView extends BaseEuiView {
  static override LAYER_LEVEL = LayerManager.UI_Main;
  declare readonly commonWindowBg: CommonWindowBg;

  override OnOpen(..._args: unknown[]): void {
    this.commonWindowBg.SetTabView(this.panelClass.GET_TAB_DATAS?.(this) ?? []);
    this.commonWindowBg.OnAdded(this);
  }
}
