import { Ease } from '../../engine/time/ease';
import type { FightTriggerEvent } from '../actions/FightTriggerInfo';
import { FightConst } from '../constants/FightConst';
import type { FightAvatarViewBase } from '../things/FightAvatarViewBase';
import type { ThingViewBase } from '../things/ThingViewBase';
import { TweenBase, TweenType } from './TweenBase';

enum Phase {
  Delay = 0,
  Rise = 2,
  Fall = 3,
}

/** Parts of the height: the first is jumped at once, the second is risen. */
const LIFT = 0.4;
const RISE = 0.6;
/** Parts of the flight's time and sideways distance. */
const RISING = { time: 0.4, space: 0.3 };
const FALLING = { time: 0.6, space: 0.7 };
/** When the thing touches the ground, as parts of its fall. */
const TOUCHES = [0.37, 0.73, 0.91];

/** Knocks a thing up; it flies on to the side, comes down and bounces. */
export class FloatingItem extends TweenBase {
  readonly type = TweenType.Floating;
  private _sender: ThingViewBase | undefined;
  private _key = '';
  private _phase = Phase.Delay;
  private _delay = 0;
  private _riseTime = 0;
  private _fallTime = 0;
  /** Its height when this motion began, if it was in the air already. */
  private _lead = 0;
  private _height = 0;
  /** To the side, in pixels a millisecond. */
  private _riseSpeed = 0;
  private _fallSpeed = 0;
  /** Sideways movement below one pixel, kept for the next step. */
  private _rest = 0;
  private _touches = 0;
  /** Milliseconds left for which it hangs still. */
  private _framing = 0;

  init(sender: ThingViewBase | undefined, trigger: FightTriggerEvent, toRight: boolean, key: string): void {
    this.thing.initY ??= Math.trunc(this.thing.y);
    this._sender = sender;
    this._key = key;
    this._setTimes(trigger);
    const scale = sender?.getScaleRelative() ?? 1;
    this._height = trigger.height * scale;
    this._lead = Math.max(0, Math.trunc(this._ground - LIFT * this._height - this.thing.y));
    if (this._height > 0) this._riseTime *= Math.max(0, 1 - (this._lead / this._height) * RISE);
    this._setDrift(trigger.space * scale, this._goesRight(trigger, toRight) ? 1 : -1);
  }

  /** Whether it has touched the ground again. */
  checkIsEnd(): boolean {
    return this._touches > 0;
  }

  /** Hangs still for a moment, because it was hit again. */
  restFraming(): void {
    this._framing = FightConst.FightFrameTime;
  }

  step(): void {
    if (this._framing > 0) {
      this._framing -= this.refDiffTime();
      return;
    }
    const passed = this.getDiffTimeSum();
    if (this._phase === Phase.Delay) this._lift(passed);
    else if (this._phase === Phase.Rise) this._rise(passed);
    else this._fall(passed);
  }

  private get _ground(): number {
    return this.thing.initY ?? this.thing.y;
  }

  private _setTimes({ delayTime, time }: FightTriggerEvent): void {
    this._delay = delayTime;
    if (typeof time === 'number') {
      this._riseTime = time * RISING.time;
      this._fallTime = time * FALLING.time;
    } else {
      this._riseTime = time[Phase.Rise] ?? 0;
      this._fallTime = time[Phase.Fall] ?? 0;
    }
  }

  private _setDrift(space: number, side: number): void {
    if (space <= 0) return;
    this._riseSpeed = this._riseTime ? (side * Math.trunc(space * RISING.space)) / this._riseTime : 0;
    this._fallSpeed = this._fallTime ? (side * Math.trunc(space * FALLING.space)) / this._fallTime : 0;
  }

  private _goesRight({ isFollowSend }: FightTriggerEvent, toRight: boolean): boolean {
    const sender = this._sender;
    if (isFollowSend || !sender || sender.mapX === this.thing.x) return toRight;
    return sender.mapX < this.thing.x;
  }

  /** Up at once, where it hangs for a moment. What has neither height nor time is on the ground already. */
  private _lift(passed: number): void {
    if (passed < this._delay) return;
    if (this._height <= 0 || this._riseTime + this._fallTime <= 0) {
      this._land();
      return;
    }
    this._phase = Phase.Rise;
    this.thing.updateY(this._ground - this._lead + Math.trunc(-LIFT * this._height));
    this.restFraming();
  }

  private _rise(passed: number): void {
    const part = this._riseTime > 0 ? Math.min(passed / this._riseTime, 1) : 1;
    const bottom = this._ground - this._lead + Math.trunc(-LIFT * this._height);
    const way = Math.trunc(-RISE * this._height + this._lead);
    this.thing.updateY(Math.trunc(bottom + way * Ease.circOut(part)));
    this._drift(this._riseSpeed);
    this.moved(false);
    if (part < 1) return;
    this._phase = Phase.Fall;
    this.refTime();
  }

  private _fall(passed: number): void {
    const part = this._fallTime > 0 ? Math.min(passed / this._fallTime, 1) : 1;
    this.thing.updateY(Math.trunc(this._ground - this._height + this._height * Ease.bounceOut(part)));
    this._drift(this._fallSpeed);
    this.moved(part === 1);
    while (this._touches < TOUCHES.length && part >= TOUCHES[this._touches]) {
      this._touches++;
      this._tell(false);
    }
    if (part === 1) this._land();
  }

  /** Things stand on whole pixels; what is left over counts in the next step. */
  private _drift(speed: number): void {
    if (!speed) return;
    const way = speed * this.getDiffTime() + this._rest;
    const step = Math.trunc(way);
    this._rest = way - step;
    if (step) this.thing.updateX(this.getWalkX(this.thing.x + step, this._ground, speed < 0, step));
  }

  private _land(): void {
    this.thing.updateY(this._ground);
    this._tell(true);
    this.thing.initY = undefined;
    this.tweenComplete();
  }

  private _tell(isOver: boolean): void {
    const sender = this._sender as FightAvatarViewBase | undefined;
    this.ctl?.floatingAction(sender, this.thing as FightAvatarViewBase, this._key, isOver, true);
  }
}
