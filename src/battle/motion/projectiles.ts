import { Ease, type Easing } from '../../engine/time/ease';
import type { EmitterInfo } from '../actions/EmitterInfo';
import { EmitterSendType, EmitterType } from '../constants/battle';
import type { ThingViewBase } from '../things/ThingViewBase';
import type { EmitterHandler } from './EmitterHandler';
import { MotionClock } from './MotionClock';

/** Rounds up, but forgives rounding errors just above a whole number. */
const ceil = (value: number): number => Math.ceil(value - 1e-6);

/** Lets one thing fly until its time is over. */
export abstract class EmitterBase extends MotionClock {
  abstract readonly type: EmitterType;
  protected thing!: ThingViewBase;
  protected distance = 0;
  protected startX = 0;
  protected startY = 0;
  private _time = 0;
  private _utl: EmitterHandler | undefined;

  /** Reads each value of the emitter once, since ranges are drawn anew at each read. */
  init(utl: EmitterHandler, thing: ThingViewBase, emitter: EmitterInfo, toRight: boolean): void {
    this._utl = utl;
    this.thing = thing;
    this.distance = emitter.space;
    this._time = emitter.time;
    this.updateData(emitter, toRight);
    this.startX = thing.x;
    this.startY = thing.y;
    this.start(utl.ctl);
  }

  /** Hook: reads what only this way of flying needs. */
  protected abstract updateData(emitter: EmitterInfo, toRight: boolean): void;

  /** `part` of the time is over. */
  protected abstract move(part: number): void;

  step(): void {
    const passed = this.getDiffTimeSum();
    const part = this._time > 0 ? Math.min(passed / this._time, 1) : 1;
    this.move(part);
    if (part === 1) this._utl?.lifecycleOver(this.thing);
  }

  override clean(): void {
    this._utl = undefined;
    super.clean();
  }
}

const easings: Partial<Record<EmitterSendType, Easing>> = {
  [EmitterSendType.Accelerate]: Ease.circIn,
  [EmitterSendType.Deceleration]: Ease.circOut,
};

/** Flies straight ahead. */
export class ShotItem extends EmitterBase {
  readonly type = EmitterType.Shot;
  private _ease: Easing = Ease.sineIn;

  protected updateData({ sendType }: EmitterInfo, toRight: boolean): void {
    if (!toRight) this.distance *= -1;
    this._ease = easings[sendType] ?? Ease.sineIn;
  }

  protected move(part: number): void {
    this.thing.updateX(this.startX + this._ease(part) * this.distance);
  }
}

/** Falls from rest. */
export class Stone extends EmitterBase {
  readonly type = EmitterType.Rockfall;

  protected updateData({ sendPoint }: EmitterInfo): void {
    this.thing.updateX(this.thing.x + sendPoint);
  }

  protected move(part: number): void {
    this.thing.updateY(this.startY + ceil(this.distance * part * part));
  }
}

/** Flies off at an angle, faster and faster. */
export class Potshot extends EmitterBase {
  readonly type = EmitterType.Potshot;
  private _angle = 0;

  protected updateData({ sendPointAngle }: EmitterInfo): void {
    this._angle = (sendPointAngle / 180) * Math.PI;
  }

  protected move(part: number): void {
    const way = this.distance * part * part;
    const x = this.startX + ceil(way * Math.cos(this._angle));
    this.thing.updateSite(x, this.startY + ceil(way * Math.sin(this._angle)));
  }
}
