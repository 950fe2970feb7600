import { DisplayEvent } from '../../engine/display/DisplayObject';
import { COLLECTION_CHANGE, type Collection } from '../../engine/ui/ArrayCollection';
import { Component } from '../../engine/ui/Component';
import { UIEvent } from '../../engine/ui/events';
import { Group } from '../../engine/ui/Group';
import { part } from '../../engine/ui/skin';
import type { BaseView, PanelClass } from './BaseView';
import { CreateTabViewData, type TabViewData } from './TabViewData';
import { classOf, type PanelRef } from './windowClasses';

type Members = Record<string, unknown>;

/**
 * The pages of a tabbed panel. A page is made when its tab is chosen for the first time; one is shown at a time. A
 * tab bar takes the container as its data.
 */
export class TabView extends Group implements Collection<TabViewData> {
  /** All tabs, in order. */
  childrenDatas: TabViewData[] = [];
  /** The working copy: hidden tabs stay in it, the tab bar hides them. */
  childrenList: TabViewData[] = [];
  protected proposedSelectedIndex: number | undefined;
  protected _selectedIndex = -1;

  constructor() {
    super();
    this.addEventListener(DisplayEvent.RESIZE, this._resizePages, this);
  }

  /** Names of the extra properties that the tab's description put on the page. */
  static findTabViewParam(tabs: readonly TabViewData[], page: object): string[] | undefined {
    return tabs.find((tab) => tab.cls === page.constructor)?.__args__;
  }

  get tabChildren(): TabViewData[] {
    return this.childrenDatas;
  }
  set tabChildren(value: TabViewData[]) {
    this.childrenDatas = value;
    this.childrenList = [...value];
    this.dispatchEventWith(COLLECTION_CHANGE);
  }

  /** The chosen index, also before the page shows; it takes effect in the next validation pass. */
  get selectedIndex(): number {
    return this.proposedSelectedIndex ?? this._selectedIndex;
  }
  set selectedIndex(value: number) {
    this.setSelectedIndex(Math.trunc(value) || 0);
  }

  get length(): number {
    return this.childrenList.length;
  }

  getItemAt(index: number): TabViewData | undefined {
    return this.childrenList[index];
  }

  getItemIndex(item: unknown): number {
    const name = typeof item === 'object' && item ? (item as TabViewData).name : item;
    return this.childrenList.findIndex((tab) => tab.name === name);
  }

  /** The page of a tab, if it was ever chosen. */
  getElementAt(index: number): BaseView | undefined {
    return this.childrenList[index]?.obj;
  }

  GetElementCls(index: number): PanelClass | undefined {
    return this.getElementAt(index)?.panelClass ?? this.childrenList[index]?.cls;
  }

  FindTabIndex(page: PanelRef): number {
    const wanted = classOf(page);
    return this.childrenList.findIndex(({ cls }) => cls === wanted);
  }

  FindTabIndexAll(page: PanelRef): number {
    const wanted = classOf(page);
    return this.childrenDatas.findIndex(({ cls }) => cls === wanted);
  }

  /** Hides or shows a tab; answers whether that changed anything. */
  UpdateTabShowState(index: number, isHidden: boolean): boolean {
    const tab = this.childrenDatas[index];
    if (!tab || Boolean(tab.notShow) === isHidden) return false;
    tab.notShow = isHidden;
    this.childrenList = [...this.childrenDatas];
    return true;
  }

  GetBeginIndex(): number {
    return this.childrenList.findIndex((tab) => !tab.notShow);
  }

  CheckIsShow(index: number): boolean {
    const tab = this.childrenList[index];
    return Boolean(tab && !tab.notShow);
  }

  ShowOrHide(index: number, isShown: boolean): BaseView | undefined {
    const page = this.getElementAt(index);
    if (!page) return undefined;
    page.visible = isShown;
    page.includeInLayout = isShown;
    return page;
  }

  /** Leaves one page alone, of the given class. */
  Replace(cls: PanelClass): void {
    this.RemoveAll();
    this.childrenList[0] = CreateTabViewData(cls);
    this.setSelectedIndex(0);
  }

  RemoveAll(): void {
    this.resetSelection();
    this.removeChildren();
    for (const tab of this.childrenList) if (tab.id) (this as unknown as Members)[tab.id] = undefined;
    this.childrenList = [];
  }

  /** Nothing is chosen any more; the next choice opens its page again. */
  resetSelection(): void {
    this.proposedSelectedIndex = undefined;
    this._selectedIndex = -1;
  }

  /** Destroys the pages and takes back what their descriptions had put on them. */
  destroyPages(): void {
    for (const page of [...this.children].reverse() as BaseView[]) {
      page.destoryView?.();
      const given = page as unknown as Members;
      for (const name of TabView.findTabViewParam(this.childrenDatas, page) ?? []) {
        delete given[name];
      }
      delete given['obj'];
    }
  }

  protected setSelectedIndex(index: number): void {
    if (index === this.selectedIndex || !this.childrenList.length) return;
    this.NewChild(index);
    this.proposedSelectedIndex = index;
    this.invalidateProperties();
    this.dispatchEventWith(UIEvent.PROPERTY_CHANGE, false, 'selectedIndex');
  }

  protected override commitProperties(): void {
    super.commitProperties();
    const next = this.proposedSelectedIndex;
    if (next === undefined) return;
    this.proposedSelectedIndex = undefined;
    const before = this._selectedIndex;
    const isInside = next >= 0 && next < this.childrenList.length;
    if (isInside && before !== next) this.ShowOrHide(before, false);
    this._selectedIndex = isInside ? next : -1;
    if (isInside) this.ShowOrHide(next, true);
    this.invalidateSize();
    this.invalidateLayout();
  }

  /** Makes the page of a tab that is chosen for the first time. */
  protected NewChild(index: number): void {
    const tab = this.childrenList[index];
    if (!tab) return;
    if (!tab.obj && tab.cls) {
      const page = new tab.cls();
      tab.obj = page;
      this._handOver(tab, page);
      this.addChild(page);
      page.visible = false;
      page.includeInLayout = false;
    }
    tab.obj?.resetSize?.();
  }

  /** Everything that the description holds becomes the page's. */
  private _handOver(tab: TabViewData, page: BaseView): void {
    const given = page as unknown as Members;
    for (const [name, value] of Object.entries(tab)) {
      if (name === 'id') (this as unknown as Members)[value as string] = page;
      else if (value && !name.includes('$')) given[name] = value;
    }
  }

  private _resizePages(): void {
    for (const tab of this.childrenList) if (tab.obj instanceof Component) tab.obj.resetSize();
  }
}

export const tabView = part(TabView);
