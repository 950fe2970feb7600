/*
 * Carries the events of an activity map from its model to the views. The model calls a method of
 * the shared instance, which passes its own name and its arguments on to `doFunc`.
 */
import { BaseNotify } from '../../core/events/BaseNotify';
import type { ThingInfo } from '../records/ThingInfo';
import type { EntityMove } from './CityNotify';

/** What an activity map tells its views. */
export interface ActivityListener {
  /**
   * Comes a moment after the server's message, and not at all when the stay has ended by then;
   * `exitActivityMap` still comes.
   */
  enterActivityMap(): void;
  exitActivityMap(): void;
  addActivityEntitys(things: ThingInfo[]): void;
  /**
   * A change of looks sends this too, with the same figure following at once in
   * `addActivityEntitys`.
   */
  delActivityEntity(message: { mapid?: number; playerid?: number }): void;
  moveActivityEntity(move: EntityMove & { mapid?: number }): void;
  updateActivityStatus(handler: number): void;
}

export class ActivityNotify extends BaseNotify<ActivityListener> implements ActivityListener {
  static get n(): ActivityNotify {
    return ActivityNotify.ins();
  }

  enterActivityMap(): void {
    this.doFunc('enterActivityMap');
  }

  exitActivityMap(): void {
    this.doFunc('exitActivityMap');
  }

  addActivityEntitys(things: ThingInfo[]): void {
    this.doFunc('addActivityEntitys', things);
  }

  delActivityEntity(message: { mapid?: number; playerid?: number }): void {
    this.doFunc('delActivityEntity', message);
  }

  moveActivityEntity(move: EntityMove & { mapid?: number }): void {
    this.doFunc('moveActivityEntity', move);
  }

  updateActivityStatus(handler: number): void {
    this.doFunc('updateActivityStatus', handler);
  }
}
