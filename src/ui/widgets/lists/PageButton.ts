/*
 * Keeps a current page and a last page and draws both as a text between two arrows. Taps and
 * outside calls go through the same clamping in `setPage`, and each change is drawn by `_show`.
 * Only a tap is announced, so a listener may call `setPage` in answer without starting a loop.
 */
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { Touch } from '../../../engine/input/touch';
import { button } from '../../../engine/ui/Button';
import { Component } from '../../../engine/ui/Component';
import { image, label } from '../../../engine/ui/parts';
import { part, skin, skinned } from '../../../engine/ui/skin';
import { pictures } from '../../../engine/ui/theme';
import './arrowButtons';

export const PageButtonSkin = skin(
  'PageButtonSkin',
  { width: 260, height: 64 },
  button('leftBtn', { skinName: 'LeftButtonSkin', left: 0, verticalCenter: 0 }),
  image({ source: pictures.input, left: 70, right: 70, top: 10, bottom: 10 }),
  label('pageTxt', { look: 'light', horizontalCenter: 0, verticalCenter: 0 }),
  button('rightBtn', { skinName: 'RightButtonSkin', right: 0, verticalCenter: 0 }),
);

/** Chooses a page between two buttons and tells everybody by `PAGE_BUTTON_UPDATE`. */
export class PageButton extends skinned(Component, PageButtonSkin) {
  /** -1 until they are set. */
  private _page = -1;
  /**
   * While it is -1, `setPage` has no upper bound, and both arrows stay disabled.
   */
  private _maximum = -1;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.leftBtn.addEventListener(Touch.TAP, () => this._turn(-1));
    this.rightBtn.addEventListener(Touch.TAP, () => this._turn(1));
  }

  setPage(page: number): void {
    const most = this._maximum > -1 ? this._maximum : Number.POSITIVE_INFINITY;
    this._page = Math.min(most, Math.max(1, page));
    this._show();
  }

  setMax(maximum: number): void {
    this._maximum = Math.max(1, maximum);
    // Lowers a page beyond the new end but leaves an unset -1 alone.
    this._page = Math.min(this._page, this._maximum);
    this._show();
  }

  private _turn(step: number): void {
    // An unset page counts as 1, as in the text, so the first tap to the right leads to 2.
    this.setPage(Math.max(1, this._page) + step);
    GG.MessageCenter.dispatch(MessageDef.PAGE_BUTTON_UPDATE, this._page);
  }

  private _show(): void {
    this.pageTxt.text = `${Math.max(1, this._page)}/${Math.max(1, this._maximum)}`;
    this.leftBtn.enabled = this._maximum > 1 && this._page > 1;
    this.rightBtn.enabled = this._maximum > 1 && this._page < this._maximum;
  }
}

export const pageButton = part(PageButton);
