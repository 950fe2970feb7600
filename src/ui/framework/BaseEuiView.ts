import type { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import type { Container } from '../../engine/display/Container';
import { isTapHeld } from '../../engine/input/touch';
import { Ease, Tween } from '../../engine/time/tween';
import { Component } from '../../engine/ui/Component';
import { TopShowItemsUtil } from '../widgets/TopShowItemsUtil';
import { BaseListView } from './BaseListView';
import type { BaseView, PanelClass } from './BaseView';
import type { CommonDialog } from './CommonDialog';
import type { CommonWindowBg } from './CommonWindowBg';
import { LayerManager, ViewLayerLevel } from './LayerManager';
import { scaleFromMiddle } from './scaleFromMiddle';

/** What a window's class says of itself beyond what every panel says. */
export interface WindowClass extends PanelClass {
  // biome-ignore lint/suspicious/noExplicitAny: as for every panel
  new (...args: any[]): BaseEuiView;
  LAYER_LEVEL: Container | undefined;
  VIEW_LAYER_LEVEL: ViewLayerLevel | undefined;
  /** False refuses to open the window with these arguments. */
  openCheck?(...args: unknown[]): boolean;
}

/** One entry of the currency bar: type 0 is a currency, 1 an item. */
export interface TopItem {
  type: number;
  id: number;
}

/** What a page can say of the currency bar. */
interface WithCosts {
  GetCostData?(): TopItem[];
}

const levelOf = (view: object) => (view.constructor as Partial<WindowClass>).VIEW_LAYER_LEVEL ?? ViewLayerLevel.MIDDLE;

/** Base of every window. The window manager opens and closes it. */
export class BaseEuiView extends BaseListView {
  /** The layer on which the window opens. */
  static LAYER_LEVEL: Container | undefined;
  static VIEW_LAYER_LEVEL: ViewLayerLevel | undefined;

  readonly isWindow = true;
  /** Lies in front of the game without covering it, whatever else opens and closes. */
  readonly isOverlay: boolean = false;
  /** Leaves in sight what lies behind it, on the layer of full windows too. */
  readonly isDialog: boolean = false;
  /** Opened again with something, the open window takes it up in `OnResume`. Others start anew. */
  readonly resumes: boolean = false;
  /** Shows what the player has just gained, which no lines need to tell then. */
  readonly showsGains: boolean = false;
  override mIsAutoSkin = false;
  /** Frame of a full window, when its skin has one. */
  declare readonly commonWindowBg?: CommonWindowBg;
  /** Frame of a popup; it makes itself known here. */
  declare commonDialog?: CommonDialog;
  mRefBaseView = new Map<number, BaseView>();
  topItems: TopItem[] = [
    { type: 0, id: 1 },
    { type: 0, id: 2 },
  ];
  /** Further events after which the bar is built anew; it follows what it shows by itself. */
  topItemMsgs: MessageDef[] = [];
  private _isInit = false;

  constructor() {
    super();
    this.percentWidth = 100;
    this.percentHeight = 100;
  }

  isInit(): boolean {
    return this._isInit;
  }

  isShow(): boolean {
    return GG.ViewManager.isShow(this);
  }

  /** Not by a tap whose request did not go out: the player can try again. */
  CloseSelf(): void {
    if (!isTapHeld()) GG.ViewManager.close(this);
  }

  /** For windows that any tap closes. */
  closeOnTap(): void {
    this.AddClick(this, this.CloseSelf);
  }

  /** Whether the open window goes on when it is opened with this, instead of starting anew. */
  goesOn(args: readonly unknown[]): boolean {
    return this.resumes || args.every((arg) => arg === undefined);
  }

  setVisible(isVisible: boolean): void {
    this.visible = isVisible;
  }

  /** Hook for a window that chooses its layer when it opens. */
  GetLayerLevel(): Container | undefined {
    return undefined;
  }

  /** Hooks: once for each object, before it opens for the first time. */
  protected initUI(): void {}
  initData(): void {}

  /** Puts the window above those of its level that stand on the layer, and beneath those of a higher one. */
  addToParent(layer: Container): void {
    if (LayerManager.isOverMap(layer)) this.touchEnabled = false;
    const level = levelOf(this);
    const others = layer.children.filter((child) => child !== this);
    const below = others.findLastIndex((child) => levelOf(child) <= level);
    layer.addChildAt(this, below + 1);
  }

  DoInit(): void {
    this._isInit = true;
    const isPopup = (this.panelClass as WindowClass).LAYER_LEVEL === LayerManager.UI_Popup;
    if (isPopup && this.commonDialog) this._popUp();
    this.initUI();
  }

  OnShowTopItems(): void {
    if (!this.commonWindowBg) return;
    for (const event of this.topItemMsgs) this.observe(event, this.ShowItems);
    this.follow(this.ShowItems);
  }

  /** Builds the currency bar anew; a page may have its own currencies. */
  ShowItems(): void {
    const page = this.commonWindowBg?.GetCurViewStackElement() as (BaseView & WithCosts) | undefined;
    TopShowItemsUtil.SetItems(page?.GetCostData?.() ?? this.topItems, this.commonWindowBg?.itemsGroup);
  }

  override OnResume(...args: unknown[]): void {
    super.OnResume(...args);
    const frame = this.commonWindowBg ?? this.commonDialog;
    if (!frame) return;
    // Fails where `OnOpen` forgot to bind the frame.
    frame.SetTabIndex(frame.GetTabIndex() ?? 0, this.__tar_base_eui_cls_cache__ !== this.__tar_cls_cache__);
    this.__tar_base_eui_cls_cache__ = this.__tar_cls_cache__;
  }

  override DoClose(): void {
    this.commonWindowBg?.OnRemoved();
    this.commonDialog?.OnRemoved();
    Tween.removeTweens(this);
    if (this.commonDialog?.parent) Tween.removeTweens(this.commonDialog.parent);
    // What it has shown may still be on its way, and what is given for closing it.
    if (this.showsGains) GG.ViewManager.getView('TipsView')?.hushGains();
    super.DoClose();
  }

  override destoryView(): void {
    super.destoryView();
    GG.ViewManager.destroy(this.hashCode);
    (this.commonWindowBg ?? this.commonDialog)?.OnDestroy();
    for (const panel of [...this.mRefBaseView.values()]) panel.destoryView();
    this.mRefBaseView.clear();
  }

  /** A panel came into the window: it is destroyed with it. */
  RefBaseView(panel: BaseView): void {
    panel.mIsAutoSkin = false;
    this.mRefBaseView.set(panel.hashCode, panel);
  }

  UnRefBaseView(panel: BaseView): void {
    panel.mIsAutoSkin = true;
    this.mRefBaseView.delete(panel.hashCode);
    panel.CheckUnrefSkin();
  }

  private _popUp(): void {
    const body = this.commonDialog!.parent;
    if (!body) return;
    this.validateNow();
    scaleFromMiddle(body);
    if (body instanceof Component) body.horizontalCenter = body.verticalCenter = 0;
    body.scaleX = body.scaleY = 0.2;
    body.alpha = 0;
    // At its full size it can lie on whole pixels, which keeps its texts sharp.
    Tween.get(body).to({ scaleX: 1, scaleY: 1, alpha: 1 }, 200, Ease.backOut).call(this.invalidateLayout, this);
  }
}
