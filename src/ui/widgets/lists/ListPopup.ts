/*
 * Shows rows from a callback in a scrolling list inside a popup frame, all set up by one call to
 * `open`.
 */
import type { ItemRendererClass } from '../../../engine/ui/ItemRenderer';
import { list } from '../../../engine/ui/List';
import { scroller } from '../../../engine/ui/Scroller';
import { skinned } from '../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../framework/PopupView';

const ListPopupSkin = popupSkin(
  'ListPopupSkin',
  { width: 680 },
  scroller({ width: 616, height: 740 }, list('list', { gap: 8 })),
);

/** A popup with nothing but a list, whose rows the server is asked for whenever it opens. */
export abstract class ListPopup extends skinned(PopupView, ListPopupSkin) {
  /**
   * Runs `super.OnOpen()` itself, so an `OnOpen` that uses it must not call the base as well.
   */
  protected open(title: string, row: ItemRendererClass, whenEmpty: string, rows: () => readonly unknown[]): void {
    super.OnOpen();
    this.commonDialog.title = title;
    this.commonDialog.showReturnBtn(false);
    this.list.itemRenderer = row;
    this.list.whenEmpty = whenEmpty;
    // The row source goes in as a function, so that it can be asked again.
    this.follow(() => {
      this.list.dataProvider = rows();
    });
  }
}
