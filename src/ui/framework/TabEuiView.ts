import { part } from '../../engine/ui/skin';
import { BaseView, type PanelClass } from './BaseView';
import { TabView } from './TabView';

/** Pages that open and close as the choice moves. */
export class TabEuiView extends TabView {
  /** What the page of one index is told when it opens. */
  private m_TmpIndex: number | undefined;
  private m_TmpData: unknown;

  constructor() {
    super();
    this.touchEnabled = false;
  }

  /** Chooses a tab whose page gets the data each time it shows. */
  OpenIndex(index: number, data: unknown): void {
    this.m_TmpIndex = index;
    this.m_TmpData = data;
    this.selectedIndex = index;
  }

  /** Closes the page and leaves nothing chosen. */
  CloseView(): void {
    this.getElementAt(this.selectedIndex)?.DoClose();
    this.m_TmpIndex = undefined;
    this.m_TmpData = undefined;
    this.resetSelection();
  }

  override ShowOrHide(index: number, isShown: boolean): BaseView | undefined {
    const page = super.ShowOrHide(index, isShown);
    if (!(page instanceof BaseView)) return page;
    if (isShown) page.DoOpen(index === this.m_TmpIndex ? [this.m_TmpData] : []);
    else page.DoClose();
    return page;
  }

  override Replace(cls: PanelClass): void {
    for (const tab of this.childrenList) tab.obj?.DoClose();
    super.Replace(cls);
  }
}

export const tabEuiView = part(TabEuiView);
