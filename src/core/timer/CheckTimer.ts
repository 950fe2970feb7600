import { clock } from '../../engine/time/clock';
import { TimerManager } from './TimerManager';

/** How much later than a gap the deferred check runs. */
const margin = 200;

/** Lets a costly check run once in a gap; when it was asked for more often, it runs once more after that. */
export class CheckTimer {
  private _end = 0;
  private _isDeferred = false;

  constructor(
    private _check: (() => unknown) | undefined,
    private _owner: object | undefined,
    private _gap = 800,
  ) {}

  /** Whether the check may run now. The check asks this itself, first of all, also when it was deferred. */
  CanCheck(): boolean {
    const now = clock.now;
    if (now < this._end) {
      this._defer();
      return false;
    }
    this._end = now + this._gap;
    if (this._isDeferred) TimerManager.ins().remove(this._run, this);
    this._isDeferred = false;
    return true;
  }

  private _defer(): void {
    if (this._isDeferred) return;
    this._isDeferred = true;
    TimerManager.ins().doTimer(this._gap + margin, 1, this._run, this);
  }

  private _run(): void {
    if (this._owner) this._check?.call(this._owner);
  }
}
