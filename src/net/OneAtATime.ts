import type { Outcome } from '../core/registry/connection';
import { presentTap } from '../engine/input/touch';
import { clock } from '../engine/time/clock';
import { c2sMessages } from './protocol';
import { kindOf } from './schema';

/**
 * Milliseconds after a result in which a further tap is ignored. The second tap of a double tap comes within 300 ms.
 */
const look = 300;

interface Transaction {
  tap: number | undefined;
  /** Until then, further taps must not send the same kind. */
  until: number;
}

/**
 * Keeps double taps from sending a costly request twice: the next tap counts only after the player has seen the result
 * of the first.
 */
export class OneAtATime {
  /** The latest request of each kind. */
  private readonly _latest = new Map<string, Transaction>();

  constructor(private readonly _follow: (then: (outcome: Outcome) => void) => void) {}

  /**
   * Sends a request unless it has to wait, and answers whether it went out. Only requests that a tap has begun have to
   * wait, and never for others of the same tap.
   */
  send(id: number, record: object | null | undefined, send: () => boolean): boolean {
    const kind = kindOf(c2sMessages.nameOf(id), record);
    if (!kind) return send();
    const tap = presentTap();
    const latest = this._latest.get(kind);
    if (tap && latest && latest.tap !== tap && clock.now < latest.until) return false;
    if (!send()) return false;
    const sent: Transaction = { tap, until: Infinity };
    this._latest.set(kind, sent);
    this._follow((outcome) => {
      sent.until = outcome === 'lost' ? 0 : clock.now + look;
    });
    return true;
  }
}
