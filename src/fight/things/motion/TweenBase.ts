import type { ThingViewBase } from '../../../scene/things/ThingViewBase';
import type { EffectHandler } from './EffectHandler';
import { MotionClock } from './MotionClock';

/** What is done to a thing. It has one motion of each kind at a time. */
export enum TweenType {
  None = 0,
  Advance = 1,
  Floating = 2,
  BeatBack = 3,
  Hide = 4,
  Gravitation = 5,
  FlopDown = 6,
}

/** Moves or hides one thing for a while. */
export abstract class TweenBase extends MotionClock {
  abstract readonly type: TweenType;
  protected thing!: ThingViewBase;
  private _util: EffectHandler | undefined;

  begin(util: EffectHandler, thing: ThingViewBase): void {
    this._util = util;
    this.thing = thing;
    this.start(util.ctl);
  }

  /** The next free place beside x, back to where the motion came from. */
  protected getWalkX(x: number, y: number, toRight: boolean, distance: number): number {
    return this.ctl?.mapData?.getWalkX(x, y, toRight, Math.abs(distance)) ?? x;
  }

  protected tweenComplete(): void {
    this._util?.tweenComplete(this.thing, this.type);
  }

  override clean(): void {
    this._util = undefined;
    super.clean();
  }
}
