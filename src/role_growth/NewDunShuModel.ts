import { Deblocking } from '../core/deblocking/Deblocking';
import { DeblockType } from '../core/deblocking/DeblockType';
import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';

/** The new books of battle skills. */
export class NewDunShuModel extends BaseSystem {
  /** The books that the player owns, by id. */
  private readonly _books = new Map<number, Sproto['dunshu_info']>();

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_dunshu_init, ({ list = [] }) => {
      this._books.clear();
      this._take(list);
    });
    this.regNetMsg(S2cProtocol.sc_dunshu_update, ({ data }) => this._take(data ? [data] : []));
  }

  /** Nothing for a book that the player does not own. */
  GetNewDSInfo(id: number): Sproto['dunshu_info'] | undefined {
    return this._books.get(id);
  }

  private _take(books: readonly Sproto['dunshu_info'][]): void {
    for (const book of books) this._books.set(book.id ?? 0, book);
    Deblocking.Update(DeblockType.NewDunShu);
    GG.MessageCenter.dispatch(MessageDef.NEWDUNSHU_INFO);
  }
}
