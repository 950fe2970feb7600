import type { Button } from '../../engine/ui/Button';
import { UIHelper } from '../widgets/UIHelper';
import { BaseEuiView } from './BaseEuiView';

/** So many tabs fit beside each other. */
const mostInSight = 4;

/**
 * A popup with many tabs: a button beside them leads to those that do not fit, and tells when one of them waits for
 * the player. Call the base's `OnOpen` after the tabs are set.
 */
export class BaseEuiView2 extends BaseEuiView {
  get scrollBtn(): Button | undefined {
    return this.commonDialog?.scrollBtn;
  }

  override OnOpen(..._args: unknown[]): void {
    super.OnOpen();
    const { commonDialog: frame, scrollBtn } = this;
    if (!frame || !scrollBtn) return;
    scrollBtn.visible = frame.tabBar.numElements > mostInSight;
    if (!scrollBtn.visible) return;
    this.AddClick(scrollBtn, this._scrollToEnd);
    this.AddChange(frame.scrollTab, this._showButton);
    frame.scrollTab.validateNow();
    this._showButton();
  }

  private get _end(): number {
    const { scrollTab, tabBar } = this.commonDialog!;
    return tabBar.contentWidth - scrollTab.width;
  }

  private _scrollToEnd(): void {
    const { scrollTab, tabBar } = this.commonDialog!;
    if (tabBar.scrollH < this._end) scrollTab.touchScrollH.throwTo(this._end);
  }

  private _showButton(): void {
    const { commonDialog: frame, scrollBtn } = this;
    scrollBtn!.visible = frame!.tabBar.scrollH < this._end;
    if (!scrollBtn!.visible) return;
    const hidden = Array.from({ length: frame!.tabBar.numElements }, (_, index) => index).slice(mostInSight);
    UIHelper.ShowRedPoint(
      scrollBtn,
      hidden.some((index) => frame!.GetTalRedTarget(index)?.visible),
    );
  }
}
