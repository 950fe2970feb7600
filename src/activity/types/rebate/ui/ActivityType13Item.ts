/*
 * Turns a wheel of digits with just two labels, the current digit and the next one below it, in a
 * column behind a mask one digit high. Each step slides the column up by one digit, then
 * `SetDigit` moves the digits on and puts the column back, which looks like one endless strip. The
 * end of a turn is announced by a message.
 */
import { MessageDef } from '../../../../core/events/MessageDef';
import { GG } from '../../../../core/registry/GG';
import { Rectangle } from '../../../../engine/display/geometry';
import { Tween } from '../../../../engine/time/tween';
import { Component } from '../../../../engine/ui/Component';
import { group } from '../../../../engine/ui/Group';
import { label } from '../../../../engine/ui/parts';
import { part, skin, skinned } from '../../../../engine/ui/skin';
import { panel } from '../../../../ui/widgets/small/panel';

const [width, height] = [130, 160];
const digit = { look: 'title', size: 110, width, textAlign: 'center', height, verticalAlign: 'middle' } as const;

const ActivityType13ItemSkin = skin(
  'ActivityType13ItemSkin',
  { width, height, touchEnabled: false },
  panel({ width, height }),
  group('column', { width, height: 2 * height }, label('shown', digit), label('next', { ...digit, y: height })),
);

/** A wheel with the digits from 0 to 9, of which one can be seen. */
export class ActivityType13Item extends skinned(Component, ActivityType13ItemSkin) {
  isTurning = false;
  private _digit = 0;

  protected override childrenCreated(): void {
    super.childrenCreated();
    this.mask = new Rectangle(0, 0, width, height);
    this.SetDigit(0);
  }

  SetDigit(value: number): void {
    // The remainder lets a step simply add one: after 9 comes 10, which is shown as 0.
    this._digit = value % 10;
    this.shown.text = this._digit;
    this.next.text = (this._digit + 1) % 10;
    this.column.y = 0;
  }

  /** Turns on to a digit, after so many whole rounds; a step takes some milliseconds. */
  Start(target: number, rounds: number, stepTime: number): void {
    this.Clean();
    this.isTurning = true;
    // Steps go upwards only. From 7 to 2 with 6 rounds it takes 60 + (2 - 7 + 10) % 10 = 65 steps.
    const steps = 10 * rounds + ((target - this._digit + 10) % 10);
    const turn = Tween.get(this.column);
    for (let step = 0; step < steps; step++) {
      // `SetDigit` has to put the column back to 0 after each slide, or the next one would start
      // at its goal and not move.
      turn.to({ y: -height }, stepTime).call(() => this.SetDigit(this._digit + 1));
    }
    turn.call(this._stop, this);
  }

  /**
   * Breaks a turn off without the end message, and leaves the digit reached so far.
   */
  Clean(): void {
    Tween.removeTweens(this.column);
    this.column.y = 0;
    this.isTurning = false;
  }

  private _stop(): void {
    // Cleared before the message goes out, since listeners ask `isTurning` to learn whether the
    // other wheel still runs.
    this.isTurning = false;
    GG.MessageCenter.dispatch(MessageDef.ACTIVITY_TURN_END_UPDATE);
  }
}

export const digitWheel = part(ActivityType13Item);
