import type { Outcome } from '../core/registry/connection';
import { reportError } from '../engine/base/report';
import { clock } from '../engine/time/clock';

/** Milliseconds after which a request counts as unanswered. */
const patience = 5000;

type Follower = (outcome: Outcome) => void;

/** The requests of one frame, which share a heartbeat. */
interface Batch {
  readonly followers: Follower[];
  isRefused: boolean;
  alarm: number;
}

/**
 * Finds out whether requests succeeded, even those without a reply. The server answers in order: once it answers a
 * heartbeat that was sent after the requests, all their answers have arrived.
 */
export class Outcomes {
  /** The oldest first. */
  private readonly _batches: Batch[] = [];
  /** The batch of this frame, whose heartbeat is not sent yet. */
  private _present: Batch | undefined;

  constructor(private readonly _sendHeartbeat: (answered: () => void) => void) {}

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
    const batch: Batch = { followers: [], isRefused: false, alarm: 0 };
    batch.alarm = clock.after(patience, () => this._end(batch, 'lost'));
    clock.onNextFrame(() => {
      if (this._present !== batch) return;
      this._present = undefined;
      this._sendHeartbeat(() => this._end(batch, batch.isRefused ? 'refused' : 'done'));
    });
    this._batches.push(batch);
    return batch;
  }

  private _end(batch: Batch, outcome: Outcome): void {
    const at = this._batches.indexOf(batch);
    if (at < 0) return;
    this._batches.splice(at, 1);
    if (this._present === batch) this._present = undefined;
    clock.cancel(batch.alarm);
    for (const then of batch.followers) {
      try {
        then(outcome);
      } catch (error) {
        reportError(error, 'outcome of a request');
      }
    }
  }
}
