import { Deblocking } from '../../core/deblocking/Deblocking';
import { LocationProperty } from '../../core/host/LocationProperty';
import { GG } from '../../core/registry/GG';
import { SoundManager } from '../../core/sound/SoundManager';
import { Touch, type TouchEvent } from '../../engine/input/touch';
import { BitmapLabel } from '../../engine/ui/BitmapLabel';
import type { Button } from '../../engine/ui/Button';
import { Component } from '../../engine/ui/Component';
import { type ListItemEvent, UIEvent } from '../../engine/ui/events';
import type { Group } from '../../engine/ui/Group';
import { Image } from '../../engine/ui/Image';
import type { ItemRendererClass } from '../../engine/ui/ItemRenderer';
import type { Label } from '../../engine/ui/Label';
import type { Scroller } from '../../engine/ui/Scroller';
import type { TabBar } from '../../engine/ui/TabBar';
import type { BaseEuiView } from './BaseEuiView';
import { pageOfClass } from './BaseListView';
import type { BaseView } from './BaseView';
import { TabEuiView } from './TabEuiView';
import type { TabView } from './TabView';
import type { TabViewData } from './TabViewData';
import type { TabMenuBarItemBase } from './tabItems';
import { WindowTabBarItem } from './tabItems';
import { tabIndexOf, UIViewFactory } from './UIViewFactory';
import { WindowBgType, windowBackgrounds } from './WindowBgType';
import type { AnyClass } from './windowClasses';
import type { PanelName } from './windows';
import { showWithPictures } from './withPictures';

/** A window may keep the frame from closing it: it closes when the answer is 0. */
interface WindowHooks {
  OnBackClick?(kind: number): number;
  UpdateContent?(): void;
  /** Marks a window without pages that wants `UpdateContent` itself. */
  ICommonWindowTitle?: true;
}

/**
 * The frame of a window: tabs, pages, title, help, background, and the buttons that leave. A window binds it in
 * `OnOpen` with `OnAdded(this)`, after it has set its tabs.
 */
export class CommonWindowBase extends Component {
  declare readonly tabBar?: TabBar;
  declare readonly viewStack?: TabView;
  declare readonly returnBtn?: Button;
  declare readonly closeBtn?: Button;
  declare readonly helpBtn?: Button;
  declare readonly nameIcon?: BitmapLabel | Label | Image;
  declare readonly bgImg?: Image;
  declare readonly imgTitle?: Image;
  declare readonly bottomGroup?: Group;
  declare readonly imgBotton?: Image;
  declare readonly scrollTab?: Scroller;
  declare readonly itemsGroup?: Group;

  m_CommonWindow: BaseEuiView | undefined;
  m_OldIndex = -1;
  /** The page that the frame opened last. */
  m_CurShowView: BaseView | undefined;
  protected _Added = false;
  protected _index = 0;
  protected m_Title = '';
  protected mHelpId = 0;
  protected mHelpTitle = '';
  protected mBgImgName = '';
  protected mbgDefault: Image['source'] = null;
  protected skinClzss: ItemRendererClass | undefined;

  set title(value: string) {
    this.m_Title = value;
  }

  /** A picture that takes the place of the frame's own background. */
  set bgImgName(value: string) {
    this.mBgImgName = value;
    if (value) this.setBg(value);
  }

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.touchEnabled = false;
    if (this.viewStack) this.viewStack.touchEnabled = false;
    if (this.tabBar) this.tabBar.itemRenderer = this.skinClzss ?? WindowTabBarItem;
    for (const button of [this.returnBtn, this.closeBtn]) if (button) button.isClose = true;
    if (!this.bgImg) return;
    this.mbgDefault = this.bgImg.source;
    if (this.mBgImgName) this.setBg(this.mBgImgName);
    if (this.closeBtn) this.closeBtn.visible = !LocationProperty.SmallSys();
  }

  /** Binds the frame to its window and shows the first page. */
  OnAdded(window: BaseEuiView, index = 0, data?: unknown): void {
    this._Added = true;
    this.m_CommonWindow = window;
    this._index = index;
    const first = this.GetTabIndex() ?? 0;
    this.m_OldIndex = first;
    this.TabBarSetData(this.tabBar, this.viewStack);
    this.tabBar?.validateNow();
    if (this.viewStack) this.viewStack.selectedIndex = first;
    if (this.tabBar) this.tabBar.selectedIndex = first;
    for (const button of [this.returnBtn, this.helpBtn, this.closeBtn]) {
      button?.addEventListener(Touch.TAP, this._onButton, this);
    }
    this.tabBar?.addEventListener(UIEvent.ITEM_TAP, this._onTabTap, this);
    this.tabBar?.addEventListener(UIEvent.CHANGE, this._onTabChange, this);
    this._changeTab(true, data);
  }

  /** Lets go of the window; its page closes. */
  OnRemoved(): void {
    if (!this._Added) return;
    this._Added = false;
    for (const button of [this.returnBtn, this.helpBtn, this.closeBtn]) {
      button?.removeEventListener(Touch.TAP, this._onButton, this);
    }
    if (this.tabBar) {
      this.tabBar.removeEventListener(UIEvent.ITEM_TAP, this._onTabTap, this);
      this.tabBar.removeEventListener(UIEvent.CHANGE, this._onTabChange, this);
      this.TabBarSetData(this.tabBar, undefined);
      this.tabBar.itemRenderer = this.skinClzss ?? WindowTabBarItem;
    }
    this._closePage();
    this.m_CommonWindow = undefined;
  }

  OnDestroy(): void {
    this.viewStack?.destroyPages?.();
    if (this.viewStack instanceof TabEuiView) this.viewStack.CloseView();
    this.mbgDefault = null;
  }

  SetTabView(tabs: TabViewData[]): void {
    if (this.viewStack && 'tabChildren' in this.viewStack) this.viewStack.tabChildren = tabs;
    else console.error('not tabview !!!');
  }

  /** Goes to a tab that may be shown. Forced, an open page closes and opens again. */
  SetTabIndex(index: number, isForced = false): void {
    if (!this._passes(index)) return;
    if (this.viewStack) this.viewStack.selectedIndex = index;
    this._changeTab(isForced);
  }

  /** Where the window begins when it is asked for again. */
  aimAt(index: number): void {
    this._index = index;
  }

  /** The tab at which the window was aimed, else the one given at binding. Nothing while unbound. */
  GetTabIndex(): number | undefined {
    const window = this.m_CommonWindow;
    if (!window) return undefined;
    const target = window.__tar_cls_cache__;
    const stack = this.viewStack;
    // Some windows have further tabs before those that their class names.
    const own = target ? (stack?.FindTabIndex(target) ?? -1) : -1;
    const known = Math.max(0, UIViewFactory.getIndex(window, target ?? this._index));
    const index = own >= 0 ? own : known;
    return stack && !stack.CheckIsShow(index) && stack.length ? stack.GetBeginIndex() : index;
  }

  GetSelectIndex(): number {
    return this.viewStack?.selectedIndex ?? 0;
  }

  GetCurViewStackElement(): BaseView | undefined {
    return this.GetViewStackElementByIndex(this.GetSelectIndex());
  }

  GetViewStackElementByIndex(index: number): BaseView | undefined {
    return this.viewStack?.getElementAt(index);
  }

  /** The page of a class if there is one, also where it is a tab of a page. */
  GetViewByClassType<T extends BaseView>(tab: AnyClass<T>): T | undefined {
    const stack = this.viewStack;
    if (!stack || !this.m_CommonWindow) return undefined;
    const made = stack.childrenList.find(({ obj }) => obj instanceof tab)?.obj as T | undefined;
    return made ?? pageOfClass(stack, tabIndexOf(this.m_CommonWindow, tab), tab);
  }

  updateTabShowState(index: number, isHidden: boolean): void {
    const stack = this.viewStack;
    if (!stack?.UpdateTabShowState(index, isHidden) || !this._Added) return;
    this.TabBarSetData(this.tabBar, undefined);
    this.TabBarSetData(this.tabBar, stack);
    this.SetTabIndex(stack.CheckIsShow(stack.selectedIndex) ? stack.selectedIndex : stack.GetBeginIndex());
  }

  updateTabShowStateByName(tab: AnyClass | PanelName, isHidden: boolean): void {
    if (this.viewStack) this.updateTabShowState(this.viewStack.FindTabIndexAll(tab), isHidden);
  }

  /** The red dot of a tab. */
  GetTalRedTarget(index: number): Component | undefined {
    return (this.tabBar?.getElementAt(index) as TabMenuBarItemBase | undefined)?.redPoint;
  }

  GetTagRed(tab: AnyClass | PanelName): Component | undefined {
    return this.GetTalRedTarget(this.viewStack?.FindTabIndex(tab) ?? -1);
  }

  changeBg(type: WindowBgType): void {
    const picture = type === WindowBgType.Default ? this.mbgDefault : windowBackgrounds[type];
    if (picture) this.setBg(picture);
  }

  setBg(picture: Image['source']): void {
    if (this.bgImg) this.bgImg.source = picture;
  }
  SetBg(picture: Image['source']): void {
    this.setBg(picture);
  }
  setBgImgVisible(isVisible: boolean): void {
    if (this.bgImg) this.bgImg.visible = isVisible;
  }

  /** The button is there while the table has a text for it. */
  setHelp(id: number, title?: string): void {
    this.mHelpId = id;
    if (title) this.mHelpTitle = title;
    if (this.helpBtn) this.helpBtn.visible = Boolean(this._help);
  }

  private get _help(): string | undefined {
    return this.mHelpId ? GG.Config.HelpInfoConfig?.[this.mHelpId]?.text : undefined;
  }

  /** Shows the title as text or, where the frame has a picture for it, by the picture's name. */
  SetTitle(text: string): void {
    const at = this.nameIcon;
    if (at instanceof Image) at.source = text;
    else if (at) at.text = text;
    // The letters of the picture font have wide borders.
    if (at instanceof BitmapLabel) at.letterSpacing = text.length > 2 ? -20 : 10;
  }

  SetImgTitle(picture: string): void {
    if (picture && this.imgTitle) this.imgTitle.source = picture;
  }

  showReturnBtn(isVisible: boolean): void {
    if (this.returnBtn) this.returnBtn.visible = isVisible;
  }
  showCloseBtn(isVisible: boolean): void {
    if (this.closeBtn) this.closeBtn.visible = isVisible;
  }
  showBottomGrp(isVisible: boolean): void {
    if (this.bottomGroup) this.bottomGroup.visible = isVisible;
  }
  showBottomGrpWithoutReturn(isVisible: boolean): void {
    if (this.imgBotton) this.imgBotton.visible = isVisible;
    if (this.scrollTab) this.scrollTab.visible = isVisible;
  }
  SetBarVisible(isVisible: boolean): void {
    if (this.tabBar) this.tabBar.visible = isVisible;
  }

  /** Chooses how the tabs look; see `tabItems`. */
  setTabItemSkin(renderer: ItemRendererClass): void {
    this.skinClzss = renderer;
    if (this.tabBar) this.tabBar.itemRenderer = renderer;
  }

  /** Gives the bar its tabs; the choice of each follows the other's. */
  TabBarSetData(bar: TabBar | undefined, tabs: TabView | undefined): void {
    if (bar) bar.dataProvider = tabs;
  }

  private _changeTab(isForced: boolean, data?: unknown): void {
    const index = this.GetSelectIndex();
    if (index === this.m_OldIndex && !isForced) return;
    this.m_OldIndex = index;
    const page = this.GetCurViewStackElement();
    const cls = page?.panelClass;
    this._showTitle(cls ? cls.TITLE || this.m_Title || page?.name || '' : this.m_Title);
    this.setHelp(cls ? cls.HELP : this.mHelpId);
    this._switchPage(page, isForced && data !== undefined ? [data] : []);
    this._updateContent(page);
    const window = this.m_CommonWindow;
    if (window?.commonWindowBg) window.follow(window.ShowItems);
    this.scrollTab?.validateNow();
    this.bringInSight();
    if (page) showWithPictures(page);
  }

  /** The chosen tab may lie beyond the end of the bar. */
  protected bringInSight(): void {
    const { tabBar: bar, scrollTab } = this;
    const tab = scrollTab && bar?.getElementAt(this.m_OldIndex);
    if (!scrollTab || !bar || !tab) return;
    bar.scrollH = Math.max(tab.x + tab.width - scrollTab.width, Math.min(tab.x, bar.scrollH));
  }

  protected _showTitle(title: string): void {
    if (title) this.SetTitle(title);
  }

  private _switchPage(page: BaseView | undefined, args: unknown[]): void {
    this._closePage();
    if (!page) return;
    this.m_CurShowView = page;
    page.__tar_cls_cache__ = this.m_CommonWindow?.__tar_cls_cache__;
    page.DoOpen(args);
  }

  private _updateContent(page: BaseView | undefined): void {
    const window = this.m_CommonWindow as (BaseEuiView & WindowHooks) | undefined;
    if (page) {
      const { UpdateContent } = page as BaseView & WindowHooks;
      if (UpdateContent && !page.isFollowing(UpdateContent)) UpdateContent.call(page);
      const { BG } = page.panelClass;
      if (!BG && this.mBgImgName) this.setBg(this.mBgImgName);
      else this.changeBg(BG);
    } else if (window?.ICommonWindowTitle) window.UpdateContent?.();
  }

  private _closePage(): void {
    const page = this.m_CurShowView;
    this.m_CurShowView = undefined;
    page?.DoClose();
  }

  private _passes(index: number): boolean {
    const window = this.m_CommonWindow;
    if (!window) throw new Error('皮肤组件包含本组件子组件,却未执行OnAdded方法!!!!');
    const { OPENID } = window.panelClass;
    if (OPENID && !Deblocking.Check(OPENID)) return false;
    const cls = this.viewStack?.GetElementCls(index);
    const openid = this.viewStack?.getItemAt(index)?.openid ?? 0;
    const isLocked = Boolean(cls && openid && !Deblocking.Check(openid, true));
    const isRefused = cls?.CHECK_IS_CLOSE();
    if (isLocked) this._explainLock(openid);
    if (isLocked || isRefused) return false;
    window.CHECK_CLOSE(index);
    return true;
  }

  private _explainLock(openid: number): void {
    const notice = GG.ViewManager.getView('FuncOpenTipsView');
    if (notice?.openId !== openid) GG.ViewManager.open('FuncOpenTipsView', openid);
  }

  /** Comes before the bar takes over the choice, so that a refused tab never shows. */
  private _onTabTap(event: ListItemEvent): void {
    if (event.itemIndex !== this.m_OldIndex) SoundManager.ins().PlayEffect('paging');
    if (!this._passes(event.itemIndex) && this.tabBar) this.tabBar.selectedIndex = this.m_OldIndex;
  }

  private _onTabChange(): void {
    this._changeTab(false);
  }

  private _onButton(event: TouchEvent): void {
    if (event.currentTarget === this.helpBtn) this._showHelp();
    else this._leave(event.currentTarget === this.returnBtn ? 0 : 1);
  }

  private _showHelp(): void {
    if (this._help) GG.ViewManager.open('TipView', this._help, this.mHelpTitle);
  }

  private _leave(kind: number): void {
    const window = this.m_CommonWindow as (BaseEuiView & WindowHooks) | undefined;
    if (!window || (window.OnBackClick && window.OnBackClick(kind) !== 0)) return;
    this._closePage();
    GG.ViewManager.close(window);
  }
}
