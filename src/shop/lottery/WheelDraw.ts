/**
 * A draw with a wheel. The server draws at once and keeps the prize until it is claimed: when the wheel stops, or as
 * soon as the window closes. It is claimed once.
 */
export class WheelDraw {
  /** The prize waits on the server. */
  isPrizeHeld = false;
  private _isWatched = false;

  constructor(private readonly _claim: () => void) {}

  /** The player has started a draw, and the window is open. */
  begin(): void {
    this._isWatched = true;
  }

  answered(isPrizeHeld = true): void {
    this.isPrizeHeld ||= isPrizeHeld;
    if (!this._isWatched) this.stop();
  }

  /** The wheel has stopped. */
  stop(): void {
    if (!this.isPrizeHeld) return;
    this.isPrizeHeld = false;
    this._claim();
  }

  /** The window has closed. */
  leave(): void {
    this._isWatched = false;
    this.stop();
  }
}
