import type { FightTriggerEvent } from '../actions/FightTriggerInfo';
import { TweenBase } from './TweenBase';

/** Waits, then brings the thing somewhere. Without any time it is there at once. */
export abstract class GlideItem extends TweenBase {
  protected delay = 0;
  protected time = 0;
  private _isMoving = false;

  protected setTimes({ delayTime, time }: FightTriggerEvent): void {
    this.delay = delayTime;
    this.time = time as number;
    this._isMoving = false;
  }

  /** Whether waiting counts as moving. */
  protected get countsDelay(): boolean {
    return false;
  }

  step(): void {
    let passed = this.getDiffTimeSum();
    if (!this._isMoving) {
      if (passed < this.delay) return;
      this._isMoving = true;
      if (this.delay && !this.countsDelay) {
        this.refTime();
        passed = 0;
      }
    }
    const part = this.time > 0 ? Math.min(passed / this.time, 1) : 1;
    this.move(part);
    this.moved(part === 1);
    if (part === 1) this.tweenComplete();
  }

  /** `part` of the time is over. */
  protected abstract move(part: number): void;
}
