import { EventDispatcher, GameEvent } from '../../engine/base/events';
import type { ThingViewBase } from '../things/ThingViewBase';
import { FightEventData, type FightEvents, type FightEventType, type FightSupplyParam } from './FightEventData';

/** The event bus between the things of one map and its battle. Listeners are called at once. */
export class FightDispatcher extends EventDispatcher {
  static readonly EventCall = 'Callback';

  dispatch<Type extends FightEventType>(
    type: Type,
    data: FightEvents[Type],
    sender?: ThingViewBase,
    outside = false,
    supplyParam?: FightSupplyParam,
    bubbles = false,
    cancelable = false,
    force = false,
  ): void {
    const event = new FightEventData(type, sender, data, outside, supplyParam, force);
    this.dispatchEvent(new GameEvent(FightDispatcher.EventCall, bubbles, event, cancelable));
  }
}
