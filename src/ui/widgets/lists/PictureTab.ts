import { ItemRenderer } from '../../framework/ItemRenderer';

/** A tab with another picture while it is chosen: `dataChanged` shows it, and runs then, too. */
export class PictureTab<T> extends ItemRenderer<T> {
  override get selected(): boolean {
    return super.selected;
  }
  override set selected(value: boolean) {
    super.selected = value;
    if (this.data !== undefined) this.dataChanged();
  }
}
