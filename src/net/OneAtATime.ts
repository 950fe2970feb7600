import type { Outcome } from '../core/registry/connection';
import { doubleTap } from '../engine/display/Stage';
import { holdTap, presentTap } from '../engine/input/touch';
import { clock } from '../engine/time/clock';
import { Button } from '../engine/ui/Button';
import { c2sMessages } from './protocol';
import { kindOf } from './schema';

interface Transaction {
  tap: number | undefined;
  /** Until then, further taps must not send the same kind. */
  until: number;
  /** Were tapped before the answer came. */
  readonly buttons: Set<Button>;
}

/**
 * Keeps double taps from sending a costly request twice: the next tap counts only after the player has seen the result
 * of the first. Whoever taps on and on, such as for one level after the other, waits for the answers only.
 */
export class OneAtATime {
  /** The latest request of each kind. */
  private readonly _latest = new Map<string, Transaction>();

  constructor(private readonly _follow: (then: (outcome: Outcome) => void) => void) {}

  /** Whether something that a tap has begun still waits for its answer. */
  get isWaiting(): boolean {
    return [...this._latest.values()].some(({ tap, until }) => tap !== undefined && until === Infinity);
  }

  /**
   * Sends a request unless it has to wait, and answers whether it went out. Only requests that a tap has begun have to
   * wait, and never for others of the same tap. If the answer is missing yet, the tapped button looks disabled until it
   * can be tapped again.
   */
  send(id: number, record: object | null | undefined, send: () => boolean): boolean {
    const kind = kindOf(c2sMessages.nameOf(id), record);
    if (!kind) return send();
    const tap = presentTap();
    const latest = this._latest.get(kind);
    if (tap && latest && latest.tap !== tap.id && clock.now < latest.until) {
      const tapped = holdTap();
      if (tapped instanceof Button && latest.until === Infinity) {
        tapped.isWaiting = true;
        latest.buttons.add(tapped);
      }
      return false;
    }
    if (!send()) {
      holdTap();
      return false;
    }
    const sent: Transaction = { tap: tap?.id, until: Infinity, buttons: new Set() };
    this._latest.set(kind, sent);
    // Two quick taps may be one that was meant; whoever taps a third time wants more.
    const pause = tap && tap.count > 2 ? 0 : doubleTap;
    this._follow((outcome) => {
      const rest = outcome === 'lost' ? 0 : pause;
      sent.until = clock.now + rest;
      clock.after(rest, () => {
        for (const button of sent.buttons) button.isWaiting = false;
      });
    });
    return true;
  }
}
