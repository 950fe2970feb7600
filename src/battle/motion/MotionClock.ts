import type { Cleanable } from '../../core/pool/PoolUtil';
import type { FightCtrlInfo } from '../engine/FightCtrlInfo';

/** Measures how long something has been moving, in the time of its battle: slow motion slows it down too. */
export abstract class MotionClock implements Cleanable {
  protected ctl: FightCtrlInfo | undefined;
  private _last = 0;
  private _delta = 0;
  private _sum = 0;

  protected start(ctl: FightCtrlInfo): void {
    this.ctl = ctl;
    this.refTime();
  }

  /** Restarts the time for the next phase. */
  protected refTime(): void {
    this._last = this.ctl?.now ?? 0;
    this._sum = this._delta = 0;
  }

  /** The time since the last call. It is not added to the phase. */
  protected refDiffTime(): number {
    if (!this.ctl) return 0;
    const { now, stcl } = this.ctl;
    this._delta = (now - this._last) * stcl.PlaySpeed;
    this._last = now;
    return this._delta;
  }

  protected getDiffTime(): number {
    return this._delta;
  }

  /** The time in this phase. */
  protected getDiffTimeSum(): number {
    this._sum += this.refDiffTime();
    return this._sum;
  }

  abstract step(): void;

  clean(): void {
    this.ctl = undefined;
  }
}
