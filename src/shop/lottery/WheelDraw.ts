import { Asked } from '../../core/helpers/Asked';

/** There is one draw at a time. */
const draw = 0;

/**
 * A draw that a wheel shows. The server draws at once and keeps the prize until it is claimed: when the wheel stands,
 * or as soon as nobody looks at it any more. It is claimed once.
 */
export class WheelDraw {
  /** The prize waits on the server. */
  isPrizeHeld = false;
  private readonly _asked = new Asked();
  private _isWatched = false;

  constructor(private readonly _claim: () => void) {}

  /** From the request until the wheel stands. */
  get isBusy(): boolean {
    return this.isPrizeHeld || this._asked.has(draw);
  }

  /** `send` answers whether the request went out. */
  ask(send: () => boolean): void {
    if (this.isBusy) return;
    this._isWatched = true;
    this._asked.ask(draw, send);
  }

  /** Refused, or the connection has closed: the player may try again. */
  release(): void {
    this._asked.clear();
  }

  answered(isPrizeHeld = true): void {
    this._asked.clear();
    this.isPrizeHeld ||= isPrizeHeld;
    if (!this._isWatched) this.stop();
  }

  /** The wheel stands. */
  stop(): void {
    if (!this.isPrizeHeld) return;
    this.isPrizeHeld = false;
    this._claim();
  }

  /** Nobody looks any more. */
  leave(): void {
    this._isWatched = false;
    this.stop();
  }
}
