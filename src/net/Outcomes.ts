import type { Outcome } from '../core/registry/connection';
import { reportError } from '../engine/base/report';
import { clock } from '../engine/time/clock';

/** Milliseconds after which the player must see that he waits. */
const patience = 2000;

type Follower = (outcome: Outcome) => void;

/** The requests of one frame, which share a heartbeat. */
interface Batch {
  readonly followers: Follower[];
  isRefused: boolean;
}

/**
 * Finds out whether requests succeeded, even those without a reply. The server answers in order: once it answers a
 * heartbeat that was sent after the requests, all their answers have arrived. However long that takes, the server may
 * still carry them out: only the end of the connection, after which it tells everything anew, makes them lost.
 */
export class Outcomes {
  /** The oldest first. */
  private readonly _batches: Batch[] = [];
  /** The batch of this frame, whose heartbeat is not sent yet. */
  private _present: Batch | undefined;
  private _alarm = 0;
  private _isLate = false;

  /** `sendHeartbeat` answers whether it went out, `tellLate` hears when the oldest batch waits for long, or no more. */
  constructor(
    private readonly _sendHeartbeat: (answered: () => void) => boolean,
    private readonly _tellLate: (isLate: boolean) => void,
  ) {}

  follow(then: Follower): void {
    this._present ??= this._begin();
    this._present.followers.push(then);
  }

  /** The server has refused something: this counts for the oldest batch without an answer. */
  refuse(): void {
    if (this._batches[0]) this._batches[0].isRefused = true;
  }

  /** The connection has closed. */
  clear(): void {
    for (const batch of [...this._batches]) this._end(batch, 'lost');
  }

  private _begin(): Batch {
    const batch: Batch = { followers: [], isRefused: false };
    clock.onNextFrame(() => {
      if (this._present !== batch) return;
      this._present = undefined;
      const isSent = this._sendHeartbeat(() => this._end(batch, batch.isRefused ? 'refused' : 'done'));
      if (!isSent) this._end(batch, 'lost');
    });
    this._batches.push(batch);
    if (this._batches.length === 1) this._watch();
    return batch;
  }

  private _end(batch: Batch, outcome: Outcome): void {
    const at = this._batches.indexOf(batch);
    if (at < 0) return;
    this._batches.splice(at, 1);
    if (this._present === batch) this._present = undefined;
    if (!at) this._watch();
    for (const then of batch.followers) {
      try {
        then(outcome);
      } catch (error) {
        reportError(error, 'outcome of a request');
      }
    }
  }

  /** There is another oldest batch, or none. */
  private _watch(): void {
    clock.cancel(this._alarm);
    this._setLate(false);
    if (this._batches.length) this._alarm = clock.after(patience, () => this._setLate(true));
  }

  private _setLate(isLate: boolean): void {
    if (this._isLate === isLate) return;
    this._isLate = isLate;
    this._tellLate(isLate);
  }
}
