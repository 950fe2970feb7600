import { FightConst } from '../constants/FightConst';

/** Notices a fighter who is hit so often that he can hardly act. */
export class ThingForceProtectCheck {
  private readonly _window = FightConst.ForceProtectCheckTimeSum;
  private readonly _share = FightConst.ForceProtectCheckTime / FightConst.ForceProtectCheckTimeSum;
  private _times: number[] = [];
  private _isReacting = false;
  /** Length of the measured period so far, and the part of it that was spent in reactions. */
  private _sum = 0;
  private _reacting = 0;

  /** How long such a fighter is protected. */
  getProtectTime(): number {
    return FightConst.ForceProtectTime;
  }

  /** Asked whenever the fighter changes what it does; answers whether it needs protection now. */
  checkProtect(isReacting: boolean, now: number): boolean {
    const last = this._times[this._times.length - 1];
    this._times.push(now);
    if (last !== undefined) {
      if (this._isReacting) this._reacting += now - last;
      this._sum += now - last;
    }
    this._isReacting = isReacting;
    if (this._sum <= this._window) return false;
    if (this._reacting / this._sum > this._share) {
      this.init();
      return true;
    }
    while (this._sum > this._window) this._sum -= this._times[1] - this._times.shift()!;
    return false;
  }

  init(): void {
    this._times = [];
    this._isReacting = false;
    this._sum = this._reacting = 0;
  }
}
