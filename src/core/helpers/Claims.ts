import { clock } from '../../engine/time/clock';
import { GG } from '../registry/GG';
import type { RewardEntry } from './Util';

/** The rewards of a claim; none until the model's state shows that it succeeded. */
type Gains = () => readonly RewardEntry[];

/** Milliseconds until the same claim may be sent again, and until it is given up. */
const [pause, patience] = [1000, 5000];

/**
 * Requests for rewards that get no reply: the rewards are shown once a push proves that they were given. A second tap
 * meanwhile sends nothing.
 *
 *   this._claims.send(`day${day}`, () => this.Rpc(...), () => (this.isTaken(day) ? rewardsOf(day) : []));
 *   // and at the end of the push's handler
 *   this._claims.check();
 */
export class Claims {
  private readonly _open = new Map<string, { since: number; gains: Gains }>();

  /** `request` answers whether it went out. */
  send(name: string, request: () => boolean, gains: Gains): void {
    const open = this._open.get(name);
    if (open && clock.now - open.since < pause) return;
    if (request()) this._open.set(name, { since: clock.now, gains });
  }

  check(): void {
    const came: RewardEntry[] = [];
    for (const [name, { since, gains }] of this._open) {
      const isLate = clock.now - since >= patience;
      const rewards = isLate ? [] : gains();
      if (rewards.length || isLate) this._open.delete(name);
      came.push(...rewards);
    }
    if (came.length) GG.UserTips.showGetRewardTips(came);
  }

  /** The connection has closed: no answer will come. */
  clear(): void {
    this._open.clear();
  }
}
