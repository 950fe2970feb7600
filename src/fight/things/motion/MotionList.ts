import { clock } from '../../../engine/time/clock';
import type { ThingViewBase } from '../../../scene/things/ThingViewBase';

const PERIOD = 10;

/** Steps what moves the things of one map. Time is asked for only while something moves. */
export class MotionList<Motion extends { step(): void }> {
  private readonly _motions = new Map<string, Motion>();
  private _timer: number | undefined;
  private _isPaused = false;

  get(thing: ThingViewBase, kind: number): Motion | undefined {
    return this._motions.get(keyOf(thing, kind));
  }

  /** There must be none of that kind for the thing. */
  add(thing: ThingViewBase, kind: number, motion: Motion): void {
    this._motions.set(keyOf(thing, kind), motion);
    this._updateTimer();
  }

  delete(thing: ThingViewBase, kind: number): Motion | undefined {
    const key = keyOf(thing, kind);
    const motion = this._motions.get(key);
    if (motion) this._motions.delete(key);
    this._updateTimer();
    return motion;
  }

  takeAll(): Motion[] {
    const motions = [...this._motions.values()];
    this._motions.clear();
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
    for (const motion of this._motions.values()) motion.step();
  }
}

const keyOf = (thing: ThingViewBase, kind: number): string => `${thing.hashCode}_${kind}`;
