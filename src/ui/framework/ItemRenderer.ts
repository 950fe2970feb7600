import { ItemRenderer as ListItem } from '../../engine/ui/ItemRenderer';
import { stageListening } from './listening';

/**
 * Base of every list item. Take listeners in `addEvents`, through `AddClick` and its like: they are gone when the
 * item leaves the screen, and `addEvents` runs again when it is back.
 */
// biome-ignore lint/suspicious/noExplicitAny: the class that derives says what it shows
export class ItemRenderer<T = any> extends stageListening(ListItem) {
  override get data(): T {
    return super.data;
  }
  override set data(value: T) {
    super.data = value;
  }
}
