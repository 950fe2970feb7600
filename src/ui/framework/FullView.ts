import { BaseEuiView } from './BaseEuiView';
import type { CommonWindowBg } from './CommonWindowBg';
import { LayerManager } from './LayerManager';

/** Base of full windows that are opened with something of their own, not with a tab. */
export class FullFrame extends BaseEuiView {
  static override LAYER_LEVEL = LayerManager.UI_Main;
  declare readonly commonWindowBg: CommonWindowBg;

  protected showPages(tab = 0, data?: unknown): void {
    this.commonWindowBg.SetTabView(this.panelClass.GET_TAB_DATAS?.(this) ?? []);
    this.commonWindowBg.OnAdded(this, tab, data);
  }
}

/**
 * Base of full windows. Their pages are panels whose statics say how the tab looks. A window that shows more than its
 * pages has a skin of its own, with `commonWindowBg('commonWindowBg')` first.
 *
 *   class BossPage extends skinned(BaseView, BossPageSkin) {
 *     static override NAME = '首领';
 *   }
 *   class BossWin extends skinned(FullView, FubenSkin) {
 *     static GET_TAB_DATAS = () => tabsOf(BossPage, RankPage);
 *   }
 */
export class FullView extends FullFrame {
  /** May be told where to begin. Windows that hand something to that page say what, and call `showPages`. */
  override OnOpen(tab = 0): void {
    this.showPages(tab);
  }
}
