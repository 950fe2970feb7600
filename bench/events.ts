/** The event bus and the game clock's alarms. */
import { MessageCenter } from '../src/core/events/MessageCenter';
import type { MessageDef } from '../src/core/events/MessageDef';
import { Clock } from '../src/engine/time/clock';

export function bus() {
  const center = new MessageCenter();
  // Both `on` and `off` pass this one owner, so a listener is taken off with the same three values
  // that put it on.
  const owner = {};
  return {
    on: (name: unknown, listener: (value: number) => void) => center.addListener(name as MessageDef, listener, owner),
    off: (name: unknown, listener: (value: number) => void) =>
      center.removeListener(name as MessageDef, listener, owner),
    post: (name: unknown, value: number) => center.dispatch(name as MessageDef, value),
    flush: () => center.deliverAll(),
  };
}

/**
 * A fresh clock for each call, so alarms set on one do not pile up on another.
 */
export const clock = () => new Clock();
