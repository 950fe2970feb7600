import { Checker } from '../../core/checks/Checker';
import { Deblocking } from '../../core/deblocking/Deblocking';
import { DeblockType } from '../../core/deblocking/DeblockType';
import { MessageDef } from '../../core/events/MessageDef';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { NewDunShuInfo } from './NewDunShuInfo';

/** The new books of battle skills. */
export class NewDunShuModel extends BaseSystem {
  /** The books that the player owns, by id. */
  readonly mNewDunShuList = new Map<number, NewDunShuInfo>();
  /** Those that he uses, by slot. */
  mEquiplist: readonly Sproto['dunshu_slot'][] = [];

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_dunshu_init, ({ list = [], equiplist = [] }) => {
      this.mNewDunShuList.clear();
      this.mEquiplist = equiplist;
      this._take(list);
    });
    this.regNetMsg(S2cProtocol.sc_dunshu_update, ({ data }) => {
      if (!data) return;
      this._take([data]);
      if (this.GetNewDSInfo(data.id ?? 0)?.isRefined) GG.MessageCenter.dispatch(MessageDef.NEWDUNSHU_ZHULING);
    });
  }

  /** The new state comes by itself. */
  SendZhuLing(id: number): void {
    this.Rpc(C2sProtocol.cs_dunsh_inject, { id });
  }

  /** Nothing for a book that the player does not own. */
  GetNewDSInfo(id: number): NewDunShuInfo | undefined {
    return this.mNewDunShuList.get(id);
  }

  /** Whether the player can pay for a book. */
  IsNoAwake(id: number): boolean {
    return Checker.Datas(GG.Config.newdunshuListConfig?.[id]?.actreward, false);
  }

  private _take(books: readonly Sproto['dunshu_info'][]): void {
    for (const record of books) {
      const book = this.GetNewDSInfo(record.id ?? 0) ?? new NewDunShuInfo();
      book.UpdateInfo(record);
      this.mNewDunShuList.set(book.id, book);
    }
    Deblocking.Update(DeblockType.NewDunShu);
    GG.MessageCenter.dispatch(MessageDef.NEWDUNSHU_INFO);
  }
}
