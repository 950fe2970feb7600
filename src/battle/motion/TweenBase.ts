import { followThrow } from '../reports/sites';
import type { ThingViewBase } from '../things/ThingViewBase';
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
  private _begun = 0;
  private _told = 0;

  begin(util: EffectHandler, thing: ThingViewBase): void {
    this._util = util;
    this.thing = thing;
    this.start(util.ctl);
    this._begun = this._told = util.ctl.now;
  }

  /** The thing was put elsewhere meanwhile. */
  shift(_dx: number, _dy: number): void {}

  /** To be called when the motion has moved the thing: reports its place to other clients, once a frame. */
  protected moved(isOver: boolean): void {
    const { ctl } = this;
    if (!ctl || (!isOver && ctl.now === this._told)) return;
    this._told = ctl.now;
    followThrow(ctl, this.thing, this._begun, isOver);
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
