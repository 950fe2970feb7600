import { DeblockingType } from '../../../core/deblocking/DeblockingType';
import { skinned } from '../../../engine/ui/skin';
import { FubenSkin } from '../../../ui/framework/FubenSkin';
import { FullView } from '../../../ui/framework/FullView';
import { tabsOf } from '../../../ui/framework/TabViewData';
import { DunshuPanel } from './DunshuPanel';

/** `kind` of the close button; the other is the back button. */
const toClose = 1;

/** The holy swords. */
export class DunshuWin extends skinned(FullView, FubenSkin) {
  static override OPENID = DeblockingType.TYPE_2099;
  static GET_TAB_DATAS = () => tabsOf(DunshuPanel);

  /** May be told with which sword to begin. */
  override OnOpen(tab?: number, sword?: number): void {
    this.showPages(tab, sword);
  }

  /** Answers 1 where the page had something to close. */
  OnBackClick(kind: number): number {
    const page = this.commonWindowBg.GetCurViewStackElement();
    return kind !== toClose && page instanceof DunshuPanel && page.hideList() ? 1 : 0;
  }
}
