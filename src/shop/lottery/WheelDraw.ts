/**
 * A draw that a wheel shows. The server draws at once and keeps the prize until it is claimed: when the wheel stands,
 * or as soon as nobody looks at it any more. It is claimed once.
 */
export class WheelDraw {
  /** The prize waits on the server. */
  isPrizeHeld = false;
  private _isWatched = false;

  constructor(private readonly _claim: () => void) {}

  /** The player has asked for it, and looks. */
  begin(): void {
    this._isWatched = true;
  }

  answered(isPrizeHeld = true): void {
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
