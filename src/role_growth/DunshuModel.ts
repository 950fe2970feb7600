import { Deblocking } from '../core/deblocking/Deblocking';
import { DeblockType } from '../core/deblocking/DeblockType';
import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';

export interface Godbook {
  /** -1 until it is activated. */
  level: number;
}

/** The books of battle skills. */
export class DunshuModel extends BaseSystem {
  private readonly _books = new Map<number, Godbook>();

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_godbook_init_info, ({ list = [] }) => this._take(list));
    this.regNetMsg(S2cProtocol.sc_godbook_update, ({ info }) => this._take(info ? [info] : []));
  }

  override InitConfig(): void {
    super.InitConfig();
    for (const id of Object.keys(GG.Config.dunshuListConfig ?? {})) this._books.set(Number(id), { level: -1 });
  }

  /** Nothing for an id without a row. */
  GetInfo(id: number): Godbook | undefined {
    return this._books.get(id);
  }

  private _take(books: readonly Sproto['godbook_info'][]): void {
    for (const { id = 0, levelData } of books) {
      const book = this._books.get(id);
      if (book) book.level = levelData?.level ?? 0;
    }
    Deblocking.Update(DeblockType.DunShu);
    GG.MessageCenter.dispatch(MessageDef.DUNSHU_UPDATE);
  }
}
