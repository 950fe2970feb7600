import { Deblocking } from '../../core/deblocking/Deblocking';
import type { ListItemEvent } from '../../engine/ui/events';
import type { List } from '../../engine/ui/List';
import { TextRow } from '../../engine/ui/TextRow';
import { BaseView, type PanelClass } from './BaseView';
import { TabEuiView } from './TabEuiView';
import type { TabView } from './TabView';
import type { TabViewData } from './TabViewData';
import { ButtonListItem } from './tabItems';
import { UIViewFactory } from './UIViewFactory';
import type { AnyClass } from './windowClasses';
import type { PanelName } from './windows';

/** A panel with tab pages of its own. Call `SetTabView` in `childrenCreated`. */
export class BaseListView extends BaseView {
  /** The bar of tabs, when the skin has one; its rows are `ButtonListItem`s unless the skin says otherwise. */
  declare readonly tabList?: List;
  mTabView: TabEuiView | undefined;
  /** Place of the pages among the panel's children; 0 puts them beneath the skin. */
  mOrder = 0;
  /** The last index that was accepted. */
  mOldTabIndex: number | undefined;

  /** The tabs' descriptions and pages. */
  get m_TabDatas(): TabEuiView | undefined {
    return this.mTabView;
  }

  getTabView(): TabEuiView {
    if (this.mTabView) return this.mTabView;
    const view = new TabEuiView();
    view.percentWidth = view.percentHeight = 100;
    this.addChildAt(view, this.mOrder);
    this.mTabView = view;
    return view;
  }

  SetTabView(tabs: TabViewData[]): void {
    this.getTabView().tabChildren = tabs;
    if (this.tabList) {
      if (this.tabList.itemRenderer === TextRow) this.tabList.itemRenderer = ButtonListItem;
      this.tabList.dataProvider = this.getTabView();
    }
    this.SetTabIndex(0);
  }

  /** Chooses a tab, unless it is locked or refuses: then the one before stays, or the first that passes. */
  SetTabIndex(index: number): void {
    const view = this.mTabView;
    if (!view) return;
    const chosen = this._passes(index) ? index : (this.mOldTabIndex ?? this._firstOpen());
    if (chosen === undefined) return;
    this.mOldTabIndex = chosen;
    if (view.selectedIndex !== chosen) {
      view.selectedIndex = chosen;
      this.__tar_base_eui_cls_cache__ = view.getItemAt(chosen)?.cls;
    }
    if (this.tabList && this.tabList.selectedIndex !== chosen) this.tabList.selectedIndex = chosen;
  }

  SetTabIndexByCls(tab?: AnyClass): void {
    if (this.mTabView) this.SetTabIndex(this.GetTabIndex(tab));
  }

  /** Index of a page's tab, of the tab that this opening aims at, or 0. */
  GetTabIndex(tab: AnyClass | undefined = this.__tar_cls_cache__): number {
    if (!this.mTabView) return 0;
    const index = UIViewFactory.getIndex(this, tab);
    return this.tabList && !this.mTabView.CheckIsShow(index) ? this.mTabView.GetBeginIndex() : index;
  }

  SetTabListVisible(isVisible: boolean): void {
    if (this.tabList) this.tabList.visible = isVisible;
  }

  GetTabContent(): List | undefined {
    return this.tabList;
  }

  updateTabShowState(index: number, isHidden: boolean): void {
    const view = this.mTabView;
    if (!view?.UpdateTabShowState(index, isHidden) || !this.tabList) return;
    this.tabList.dataProvider = undefined;
    this.tabList.dataProvider = view;
    // A closed panel chooses when it opens; a page must not open before it.
    if (!this.m_IsOpen && view.selectedIndex < 0) return;
    this.SetTabIndex(view.CheckIsShow(view.selectedIndex) ? view.selectedIndex : view.GetBeginIndex());
  }

  updateTabShowStateByName(tab: AnyClass | PanelName, isHidden: boolean): void {
    if (this.mTabView) this.updateTabShowState(this.mTabView.FindTabIndexAll(tab), isHidden);
  }

  /** The page of a class, also where it is a tab of one of the pages. */
  GetViewByClassType<T extends BaseView>(tab: AnyClass<T>): T | undefined {
    return this.mTabView && pageOfClass(this.mTabView, this.GetTabIndex(tab), tab);
  }

  GetCurViewStackElement(): BaseView | undefined {
    return this.mTabView?.getElementAt(this.mTabView.selectedIndex);
  }

  override get __tar_base_eui_cls_cache__(): AnyClass | undefined {
    return super.__tar_base_eui_cls_cache__;
  }
  /** A nested panel tells the panel around it which of its tabs was aimed at last. */
  override set __tar_base_eui_cls_cache__(value: AnyClass | undefined) {
    if (value === super.__tar_base_eui_cls_cache__) return;
    super.__tar_base_eui_cls_cache__ = value;
    if ('isWindow' in this) return;
    let at = this.parent;
    while (at && at !== this.stage && !(at instanceof BaseView)) at = at.parent;
    if (at instanceof BaseView) at.__tar_base_eui_cls_cache__ = value;
  }

  override OnOpen(..._args: unknown[]): void {
    if (!this.mTabView) return;
    if (this.tabList) this.AddItemClick(this.tabList, this._onTabTap);
    this.SetTabIndex(this.GetTabIndex());
  }

  override OnResume(..._args: unknown[]): void {
    this.SetTabIndexByCls();
  }

  override DoClose(): void {
    super.DoClose();
    const view = this.mTabView;
    if (!view) return;
    for (const page of [...view.children].reverse()) {
      if (!(page instanceof BaseView) || !page.visible) continue;
      page.DoClose();
      page.visible = false;
    }
    view.resetSelection();
  }

  override destoryView(): void {
    super.destoryView();
    this.mTabView?.destroyPages();
  }

  private _onTabTap(event: ListItemEvent): void {
    this.SetTabIndex(event.itemIndex);
  }

  private _firstOpen(): number | undefined {
    const tabs = this.mTabView?.childrenDatas ?? [];
    const index = tabs.findIndex((tab, at) => !tab.notShow && this._passes(at, true));
    return index < 0 ? undefined : index;
  }

  private _passes(index: number, isSilent = false): boolean {
    const cls: PanelClass | undefined = this.mTabView?.getItemAt(index)?.cls;
    if (!cls) return Boolean(this.mTabView?.getItemAt(index));
    return !cls.CHECK_IS_CLOSE() && (!cls.OPENID || Deblocking.Check(cls.OPENID, isSilent));
  }
}

/** The page at an index if it is of the class, else the page of that class inside it. */
export function pageOfClass<T extends BaseView>(tabs: TabView, index: number, tab: AnyClass<T>): T | undefined {
  const page = tabs.getElementAt(index);
  if (page instanceof tab) return page;
  return page instanceof BaseListView ? page.GetViewByClassType(tab) : undefined;
}
