import { CallList } from '../base/CallList';
import { clock } from '../time/clock';

/** An armature, a frame clip, or whatever else keeps such time. */
export interface Clocked {
  /** Set by the clock that advances it. */
  clock: ArmatureClock | null;
  advance(seconds: number): void;
}

/** Time for a group of armatures. Whoever owns it advances it. */
export class ArmatureClock {
  timeScale = 1;
  private readonly _armatures = new CallList<Clocked>();
  private _step = 0;

  /** An armature is on one clock at a time. */
  add(armature: Clocked): void {
    if (armature.clock === this) return;
    armature.clock?.remove(armature);
    armature.clock = this;
    this._armatures.add(armature);
  }

  remove(armature: Clocked): void {
    if (armature.clock !== this) return;
    armature.clock = null;
    this._armatures.remove(armature);
  }

  clear(): void {
    this._armatures.forEach(this._drop);
  }

  get isEmpty(): boolean {
    return this._armatures.isEmpty;
  }

  /**
   * Moves everyone on by some seconds and tells their events at once. Listeners may add and remove armatures; a new
   * one begins with the next step.
   */
  advance(seconds: number): void {
    this._step = seconds * this.timeScale;
    this._armatures.forEach(this._advanceOne);
  }

  private readonly _drop = (armature: Clocked): void => this.remove(armature);
  private readonly _advanceOne = (armature: Clocked): void => armature.advance(this._step);
}

/** Follows the frames of the client by itself, as long as there is someone on it. */
export class SelfDrivenClock extends ArmatureClock {
  private _last = 0;

  override add(armature: Clocked): void {
    if (this.isEmpty) this._last = clock.now;
    super.add(armature);
    clock.addFrame(this._onFrame, this);
  }

  private _onFrame(now: number): void {
    const elapsed = Math.max(0, now - this._last);
    this._last = now;
    if (this.isEmpty) clock.removeFrame(this._onFrame, this);
    else this.advance(elapsed / 1000);
  }
}
