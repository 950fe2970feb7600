import { GameEvent } from '../base/events';

/** What an armature tells while its clock advances. Each event names the animation that it belongs to. */
export class ArmatureEvent extends GameEvent {
  /** An animation begins; told at the first step after `play`. */
  static readonly START = 'start';
  /** An animation has played as often as it should. */
  static readonly COMPLETE = 'complete';
  /** A marked frame was reached: `name` and `numbers` as the skeleton gives them. */
  static readonly FRAME = 'frame';
  /** A frame with a sound was reached: `name` is the sound's. */
  static readonly SOUND = 'sound';

  constructor(
    type: string,
    readonly animation: string,
    readonly name = '',
    readonly numbers: readonly number[] = [],
  ) {
    super(type);
  }
}
