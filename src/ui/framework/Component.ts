import { Component as UIComponent } from '../../engine/ui/Component';
import { listening } from './listening';

/** Base of free components such as show panels and small buttons. Take listeners in `addEvents`. */
export class Component extends listening(UIComponent) {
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
}
