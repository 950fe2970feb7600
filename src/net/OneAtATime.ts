import type { Outcome } from '../core/registry/connection';
import { presentTap } from '../engine/input/touch';
import { clock } from '../engine/time/clock';
import { kindOf } from './kinds';

/** How long the player looks at what came of it. The second tap of a double one comes within 300 ms. */
const look = 300;

interface Transaction {
  tap: number | undefined;
  /** When a tap may do the same again. */
  until: number;
}

/** A tap does what costs something once: the next one counts after the player has seen what came of the first. */
export class OneAtATime {
  /** The latest of each kind. */
  private readonly _latest = new Map<string, Transaction>();

  constructor(private readonly _follow: (then: (outcome: Outcome) => void) => void) {}

  /**
   * Sends a request unless it has to wait, and answers whether it went out. What no tap has begun never waits, but taps
   * wait for it. The requests of one tap belong together.
   */
  send(id: number, record: object | null | undefined, send: () => boolean): boolean {
    const kind = kindOf(id, record);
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
