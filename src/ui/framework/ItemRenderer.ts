import { ItemRenderer as ListItem } from '../../engine/ui/ItemRenderer';
import { listening } from './listening';

/**
 * Base of every list item. Take listeners in `addEvents`, through `AddClick` and its like: they are gone when the
 * item leaves the screen, and `addEvents` runs again when it is back.
 */
// biome-ignore lint/suspicious/noExplicitAny: the class that derives says what it shows
export class ItemRenderer<T = any> extends listening(ListItem) {
  override get data(): T {
    return super.data;
  }
  override set data(value: T) {
    super.data = value;
  }

  _clearEvents(): void {
    this.m_EventList?.clear();
  }

  protected addEvents(): void {}

  protected delEvents(): void {}

  protected override onAddedToStage(): void {
    super.onAddedToStage();
    this.addEvents();
  }

  protected override onRemovedFromStage(): void {
    super.onRemovedFromStage();
    this._clearEvents();
    this.delEvents();
  }
}
