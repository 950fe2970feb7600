import { clock } from '../../engine/time/clock';

/** Milliseconds after which a request counts as unanswered. */
const usualPatience = 5000;

/**
 * Requests without a reply, by id, until a push confirms them. The same id is not requested twice meanwhile, and
 * `confirm` tells whether the push answers a request of this player, who then hears of his success.
 *
 *   this._gifts.ask(id, () => this.Rpc(...));
 *   // and with the push that proves it
 *   if (this._gifts.confirm(id)) GG.UserTips.InfoTip('赠送成功');
 */
export class Asked<Id = number> {
  private readonly _since = new Map<Id, number>();

  constructor(private readonly _patience = usualPatience) {}

  /** How many are still open. */
  get count(): number {
    return [...this._since.keys()].filter((id) => this.has(id)).length;
  }

  has(id: Id): boolean {
    const since = this._since.get(id);
    return since !== undefined && clock.now - since < this._patience;
  }

  /** Asks unless it waits for an answer already. `send` answers whether the request went out, and so does this. */
  ask(id: Id, send: () => boolean): boolean {
    if (this.has(id)) return false;
    this._since.set(id, clock.now);
    const isSent = send();
    if (!isSent) this.confirm(id);
    return isSent;
  }

  /** Ends the request and answers whether there was one. Call it after a refusal, too. */
  confirm(id: Id): boolean {
    return this._since.delete(id);
  }

  /** The connection has closed: no answer will come. */
  clear(): void {
    this._since.clear();
  }
}
