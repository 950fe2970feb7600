import { TimerManager } from '../core/timer/TimerManager';

const LOOK_EVERY = 1000;

/** Notices a line that died without closing, as in a tunnel or after a change of network. */
export class SilenceWatch {
  private _silence = 0;
  private _patience = 0;

  constructor(private readonly _onDead: () => void) {}

  /** Watches anew: the line counts as dead after so many milliseconds without a word. */
  start(patience: number): void {
    this._silence = 0;
    this._patience = patience;
    TimerManager.ins().doTimer(LOOK_EVERY, 0, this._look, this);
  }

  /** To be called for everything that is received. */
  hear(): void {
    this._silence = 0;
  }

  stop(): void {
    TimerManager.ins().remove(this._look, this);
  }

  /** Time in which the page was asleep does not count: received data may still wait to be read. */
  private _look(elapsed: number): void {
    this._silence += Math.min(elapsed, 2 * LOOK_EVERY);
    if (this._silence >= this._patience) this._onDead();
  }
}
