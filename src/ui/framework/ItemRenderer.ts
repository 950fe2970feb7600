import { ItemRenderer as ListItem } from '../../engine/ui/ItemRenderer';
import { listening } from './listening';

/**
 * Base of every list item. Take listeners in `addEvents`, through `AddClick` and its like: they are gone when the
 * item leaves the screen, and `addEvents` runs again when it is back.
 */
export class ItemRenderer extends listening(ListItem) {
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
