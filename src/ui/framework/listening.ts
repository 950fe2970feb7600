import type { EventDispatcher, Listener } from '../../engine/base/events';
import { Touch } from '../../engine/input/touch';
import type { Component as UIComponent } from '../../engine/ui/Component';
import { UIEvent } from '../../engine/ui/events';
import { EventList } from './EventListenerData';

// biome-ignore lint/suspicious/noExplicitAny: a mixin takes any constructor
type Constructor<T> = new (...args: any[]) => T;

/** Adds the ways in which panels and list items listen to their controls; `getEventList().clear()` drops all. */
export function listening<B extends Constructor<UIComponent>>(base: B) {
  return class Listening extends base {
    m_EventList: EventList | undefined;

    getEventList(): EventList {
      this.m_EventList ??= new EventList(this);
      return this.m_EventList;
    }

    /** Calls the method when the control is tapped. */
    AddClick(target: EventDispatcher | null | undefined, listener: Listener, owner: unknown = this): void {
      this.AddEvent(Touch.TAP, listener, owner, target);
    }

    /** Calls the method when a row of the list is tapped. */
    AddItemClick(target: EventDispatcher | null | undefined, listener: Listener, owner: unknown = this): void {
      this.AddEvent(UIEvent.ITEM_TAP, listener, owner, target);
    }

    AddChange(target: EventDispatcher | null | undefined, listener: Listener, owner: unknown = this): void {
      this.AddEvent(UIEvent.CHANGE, listener, owner, target);
    }

    /** At most one listener stays on each control: a new method takes the place of the earlier one. */
    AddEvent(type: string, listener: Listener, owner: unknown, target: EventDispatcher | null | undefined): void {
      this.getEventList().add(type, listener, owner ?? this, target);
    }
  };
}

/** The same for what lives as long as it is on screen: it listens in `addEvents`, and leaving drops everything. */
export function stageListening<B extends Constructor<UIComponent>>(base: B) {
  return class StageListening extends listening(base) {
    _clearEvents(): void {
      this.m_EventList?.clear();
    }

    /** Hook: on screen; runs at every return. */
    protected addEvents(): void {}

    /** Hook: off screen, listeners are dropped already. */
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
  };
}
