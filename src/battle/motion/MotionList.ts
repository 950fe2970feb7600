import { clock } from '../../engine/time/clock';
import type { ThingViewBase } from '../things/ThingViewBase';

const PERIOD = 10;

/** Steps what moves the things of one map. Time is asked for only while something moves. */
export class MotionList<Motion extends { step(): void }> {
  /** In the order in which they began. */
  private readonly _motions = new Set<Motion>();
  /** Those of each thing, by kind. */
  private readonly _byThing = new Map<ThingViewBase, (Motion | undefined)[]>();
  private _timer: number | undefined;
  private _isPaused = false;

  has(thing: ThingViewBase): boolean {
    return this._byThing.has(thing);
  }

  get(thing: ThingViewBase, kind: number): Motion | undefined {
    return this._byThing.get(thing)?.[kind];
  }

  /** There must be none of that kind for the thing. */
  add(thing: ThingViewBase, kind: number, motion: Motion): void {
    const own = this._byThing.get(thing) ?? [];
    own[kind] = motion;
    this._byThing.set(thing, own);
    this._motions.add(motion);
    this._updateTimer();
  }

  delete(thing: ThingViewBase, kind: number): Motion | undefined {
    const own = this._byThing.get(thing);
    const motion = own?.[kind];
    if (!own || !motion) return undefined;
    own[kind] = undefined;
    if (!own.some(Boolean)) this._byThing.delete(thing);
    this._motions.delete(motion);
    this._updateTimer();
    return motion;
  }

  takeAll(): Motion[] {
    const motions = [...this._motions];
    this._motions.clear();
    this._byThing.clear();
    this._updateTimer();
    return motions;
  }

  /** Time goes on meanwhile: afterwards everything is where it would be without the pause. */
  pause(): void {
    this._isPaused = true;
    this._updateTimer();
  }

  resume(): void {
    this._isPaused = false;
    this._updateTimer();
  }

  private _updateTimer(): void {
    const isNeeded = this._motions.size > 0 && !this._isPaused;
    if (isNeeded === (this._timer !== undefined)) return;
    if (!isNeeded) clock.cancel(this._timer);
    this._timer = isNeeded ? clock.every(PERIOD, () => this._step()) : undefined;
  }

  private _step(): void {
    for (const motion of this._motions) motion.step();
  }
}
