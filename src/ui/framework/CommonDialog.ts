import { GG } from '../../core/registry/GG';
import type { Container } from '../../engine/display/Container';
import { Touch } from '../../engine/input/touch';
import { button } from '../../engine/ui/Button';
import { image, label } from '../../engine/ui/parts';
import { part, skin, skinned } from '../../engine/ui/skin';
import { tabBar } from '../../engine/ui/TabBar';
import type { BaseEuiView } from './BaseEuiView';
import { enclosingWindow } from './BaseView';
import { CommonWindowBase } from './CommonWindowBase';
import { tabView } from './TabView';

/** Frame of a popup: a dark mask around a parchment panel with its title and a way out. */
export const CommonDialogSkin = skin(
  'CommonDialogSkin',
  { left: 0, right: 0, top: 0, bottom: 0 },
  image('dialogMask', {
    source: 'ui_tyzy_hd',
    alpha: 0.65,
    left: -1000,
    right: -1000,
    top: -1000,
    bottom: -1000,
    touchEnabled: true,
  }),
  image('imgBg', { source: 'ui_dialog_bg', left: 0, right: 0, top: 0, bottom: 0, touchEnabled: true }),
  image({ source: 'ui_dialog_title', horizontalCenter: 0, top: -14, width: 360, height: 64 }),
  label('titleLabel', { look: 'title', horizontalCenter: 0, top: -2 }),
  tabView('viewStack', { left: 24, right: 24, top: 64, bottom: 24 }),
  tabBar('tabBar', { gap: 6, horizontalCenter: 0, bottom: -64 }),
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
    if (!this.m_HideBtn && !this.notClickMask && this.m_Target) GG.ViewManager.close(this.m_Target);
  }
}

export const commonDialog = part(CommonDialog);
