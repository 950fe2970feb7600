import type { Component } from '../../engine/ui/Component';
import type { SkinNode } from '../../engine/ui/skin';
import { BaseEuiView } from '../../ui/framework/BaseEuiView';
import { enclosingWindow } from '../../ui/framework/BaseView';
import { type CommonDialog, commonDialog } from '../../ui/framework/CommonDialog';
import { LayerManager } from '../../ui/framework/LayerManager';
import { pageSkin } from '../../ui/framework/pageSkin';

/** Where the content begins: beneath the title of the frame, or the tabs of the page around it. */
export const pageTop = 84;

/** The skin of a window on `PageWindow`: its content stands at the same place with and without the frame. */
export const pageWindowSkin = <C extends SkinNode[]>(name: string, title: string, ...content: C) =>
  pageSkin(name, commonDialog('commonDialog', { title, left: 4, right: 4, top: 20, bottom: 0 }), ...content);

/** Room above and below the frame. */
const margin = 105;

/** A window that is also a page of the guild's own window, where it does without its frame. */
export class PageWindow extends BaseEuiView {
  static override LAYER_LEVEL = LayerManager.UI_Main;
  declare commonDialog: CommonDialog;

  protected get isPage(): boolean {
    return enclosingWindow(this.parent) !== undefined;
  }

  override OnOpen(..._args: unknown[]): void {
    this.commonDialog.visible = !this.isPage;
    const content = this.commonDialog.parent as Component;
    content.top = content.bottom = this.isPage ? 0 : margin;
    // The frame is as wide as the screen.
    this.commonDialog.closeBtn.right = 0;
    this.commonDialog.OnAdded(this);
  }
}
