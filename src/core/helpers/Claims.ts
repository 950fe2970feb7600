import { GG } from '../registry/GG';
import type { RewardEntry } from './Util';

interface Claim {
  isTrue: () => boolean;
  then: () => void;
}

/**
 * For requests without a reply: the player hears of his success once a push proves it, and of nothing after a refusal.
 *
 *   this._claims.send(`day${day}`, () => this.Rpc(...), () => (this.isTaken(day) ? rewardsOf(day) : []));
 *   this._claims.tell(`friend${id}`, () => this.Rpc(...), () => this.isFriend(id), () => GG.UserTips.InfoTip('添加成功'));
 *   // and at the end of the push's handler
 *   this._claims.check();
 */
export class Claims {
  private readonly _open = new Map<string, Claim>();

  /** Shows the rewards as soon as there are some. `request` answers whether it went out. */
  send(name: string, request: () => boolean, gains: () => readonly RewardEntry[]): void {
    this.tell(
      name,
      request,
      () => gains().length > 0,
      () => GG.UserTips.showGetRewardTips(gains()),
    );
  }

  /** Answers whether the request went out. What is true already proves nothing: the server will refuse it. */
  tell(name: string, request: () => boolean, isTrue: () => boolean, then: () => void): boolean {
    const isKnown = isTrue();
    if (!request()) return false;
    if (!isKnown) this._expect(name, { isTrue, then });
    return true;
  }

  check(): void {
    for (const [name, { isTrue, then }] of [...this._open]) {
      if (!isTrue()) continue;
      this._open.delete(name);
      then();
    }
  }

  private _expect(name: string, claim: Claim): void {
    this._open.set(name, claim);
    GG.GameSocket.follow((outcome) => {
      if (outcome !== 'done' && this._open.get(name) === claim) this._open.delete(name);
    });
  }
}
