import { GameEvent } from '../base/events';
import type { ItemRenderer } from './ItemRenderer';

export const UIEvent = {
  /**
   * The player changed a value, a selection or a text; setting the same in code raises nothing. A scroller raises it
   * whenever its content moves.
   */
  CHANGE: 'change',
  /** A scroller came to rest after a drag or a throw. */
  CHANGE_END: 'changeEnd',
  /** A member that others may be bound to has another value, whoever set it; the event's data is its name. */
  PROPERTY_CHANGE: 'propertyChange',
  /** An entry of a list was tapped, the selected one too. */
  ITEM_TAP: 'itemTap',
  FOCUS_IN: 'focusIn',
  FOCUS_OUT: 'focusOut',
} as const;

/** The event `ITEM_TAP`. It comes before listeners of the list get the end of the touch. */
// biome-ignore lint/suspicious/noExplicitAny: the listener knows what its list holds
export class ListItemEvent<T = any> extends GameEvent {
  constructor(
    readonly item: T,
    readonly itemIndex: number,
    readonly itemRenderer: ItemRenderer,
    /** What the finger touched within the row. A button there may have a use of its own. */
    readonly touched?: unknown,
  ) {
    super(UIEvent.ITEM_TAP);
  }
}
