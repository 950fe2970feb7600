import type { Container } from '../../engine/display/Container';
import { Touch } from '../../engine/input/touch';
import { button } from '../../engine/ui/Button';
import { group } from '../../engine/ui/Group';
import { image, label } from '../../engine/ui/parts';
import { scroller } from '../../engine/ui/Scroller';
import { part, skin, skinned } from '../../engine/ui/skin';
import { tabBar } from '../../engine/ui/TabBar';
import type { BaseEuiView } from './BaseEuiView';
import { enclosingWindow } from './BaseView';
import { CommonWindowBase } from './CommonWindowBase';
import { redPoint, whole } from './skinParts';
import { tabView } from './TabView';

/** Leads to the tabs that do not fit. */
const MoreTabsSkin = skin(
  'MoreTabsSkin',
  { width: 56, height: 64 },
  image('background', { source: 'ui_jiantou_you', width: 44, height: 44, horizontalCenter: 0, verticalCenter: 0 }),
  redPoint({ right: 2, top: 4 }),
).withStates({ down: { background: { alpha: 0.8 } } });

/** Frame of a popup: a dark mask around a panel with its title and a way out; tabs hang from its lower edge. */
const CommonDialogSkin = skin(
  'CommonDialogSkin',
  whole,
  image('dialogMask', {
    source: 'ui_tyzy_hd',
    alpha: 0.65,
    left: -1000,
    right: -1000,
    top: -1000,
    bottom: -1000,
    touchEnabled: true,
  }),
  image('imgBg', { source: 'ui_dialog_bg', ...whole, touchEnabled: true }),
  group(
    { horizontalCenter: 0, top: -14, minWidth: 360, height: 64 },
    image({ source: 'ui_dialog_title', ...whole }),
    label('titleLabel', {
      look: 'title',
      left: 78,
      right: 78,
      verticalCenter: 0,
      textAlign: 'center',
      wordWrap: false,
    }),
  ),
  tabView('viewStack', { left: 24, right: 24, top: 64, bottom: 24 }),
  group(
    { left: 0, right: 0, bottom: 0, height: 0 },
    scroller('scrollTab', { horizontalCenter: 0, top: 8, maxWidth: 520 }, tabBar('tabBar', { gap: 6 })),
    button('scrollBtn', { skinName: MoreTabsSkin.name, horizontalCenter: 292, top: 24, visible: false }),
  ),
  button('closeBtn', { skinName: 'CloseButtonSkin', right: -14, top: -14 }),
);

export class CommonDialog extends skinned(CommonWindowBase, CommonDialogSkin) {
  private m_Target: BaseEuiView | undefined;
  private m_HideBtn = false;
  /** A tap beside the panel does not close the window. */
  notClickMask = false;

  set hideBtn(_value: unknown) {
    this.m_HideBtn = true;
  }

  set hideMask(_value: unknown) {
    this.dialogMask.visible = false;
  }

  override set title(value: string) {
    this.m_Title = value;
    if (this.stage) this.titleLabel.text = value;
  }

  override SetTitle(text: string): void {
    this.title = text;
  }

  setImgBg(picture: string): void {
    this.imgBg.source = picture;
  }

  override OnAdded(window: BaseEuiView, index = 0, data?: unknown): void {
    super.OnAdded(window, index, data);
    this.m_Target = window;
    this.dialogMask.addEventListener(Touch.TAP, this._onMask, this);
  }

  /** For windows without tabs that stay when the mask is tapped. */
  noClickBg(window: BaseEuiView): void {
    this.m_Target = window;
    this.m_CommonWindow = window;
    this._showTitle();
  }

  override OnRemoved(): void {
    if (this._Added) this.dialogMask.removeEventListener(Touch.TAP, this._onMask, this);
    super.OnRemoved();
  }

  protected override _showTitle(): void {
    if (this.stage) this.titleLabel.text = this.m_Title;
  }

  protected override onParentChanged(from: Container | null, to: Container | null): void {
    super.onParentChanged(from, to);
    const window = enclosingWindow(to) as BaseEuiView | undefined;
    if (window) window.commonDialog = this;
  }

  private _onMask(): void {
    if (!this.m_HideBtn && !this.notClickMask) this.m_Target?.CloseSelf();
  }
}

export const commonDialog = part(CommonDialog);
