import { Checker } from '../../core/checks/Checker';
import { Deblocking } from '../../core/deblocking/Deblocking';
import { DeblockType } from '../../core/deblocking/DeblockType';
import { MessageDef } from '../../core/events/MessageDef';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { bookSlots } from './bookRules';
import { NewDunShuInfo } from './NewDunShuInfo';

/** The books of battle skills. The server answers each request with the new state of the book. */
export class NewDunShuModel extends BaseSystem {
  /** The books that the player owns, by id. */
  readonly mNewDunShuList = new Map<number, NewDunShuInfo>();
  /** Those that go into battle, by slot. */
  mEquiplist: readonly Sproto['dunshu_equip_data'][] = [];

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_dunshu_init, ({ list = [], equiplist = [] }) => {
      this.mNewDunShuList.clear();
      this.mEquiplist = equiplist;
      for (const record of list) this._take(record);
      Deblocking.Update(DeblockType.NewDunShu);
      GG.MessageCenter.dispatch(MessageDef.NEWDUNSHU_INFO);
    });
    this.regNetMsg(S2cProtocol.sc_dunshu_update, ({ data }) => {
      if (!data) return;
      const book = this._take(data);
      if (book.GetRefineCfg() && book.isRefined) GG.MessageCenter.dispatch(MessageDef.NEWDUNSHU_ZHULING);
      Deblocking.Update(DeblockType.NewDunShu);
      GG.MessageCenter.dispatch(MessageDef.NEWDUNSHU_INFO);
    });
    // An empty list is not sent: then no book goes into battle.
    this.regNetMsg(S2cProtocol.sc_dunshu_equip_update, ({ data = [] }) => {
      this.mEquiplist = data;
      GG.MessageCenter.dispatch(MessageDef.NEWDUNSHU_INFO);
    });
  }

  // Requests

  SendActive(id: number): void {
    this.Rpc(C2sProtocol.cs_dunshu_activate, { id });
  }
  SendStrength(id: number): void {
    this.Rpc(C2sProtocol.cs_dunshu_strengthen, { id });
  }
  SendRefine(id: number): void {
    this.Rpc(C2sProtocol.cs_dunsh_refine, { id });
  }
  SendZhuLing(id: number): void {
    this.Rpc(C2sProtocol.cs_dunsh_inject, { id });
  }
  /** Rerolls all attributes but those that are locked; they count from 1. */
  SendXilian(id: number, attrlist: number[]): void {
    this.Rpc(C2sProtocol.cs_dunshu_hone, { id, attrlist });
  }
  /** The books that go into battle, by slot. */
  SendWearEquip(id: number[]): void {
    this.Rpc(C2sProtocol.cs_dunshu_equip, { id });
  }

  // What is known of a book

  /** Nothing for a book that the player does not own. */
  GetNewDSInfo(id: number): NewDunShuInfo | undefined {
    return this.mNewDunShuList.get(id);
  }

  /** Whether the player can pay for a book. */
  IsNoAwake(id: number): boolean {
    return Checker.Datas(GG.Config.newdunshuListConfig?.[id]?.actreward, false);
  }

  /** 0 for none. */
  GetSkillId(id: number): number {
    const book = this.GetNewDSInfo(id);
    return book ? book.GetSkillId() : (GG.Config.newdunshuListConfig?.[id]?.skill ?? 0);
  }

  /** Whether the player owns a book that could go into battle, too. */
  HasFreeSlot(): boolean {
    return this.mEquiplist.length < Math.min(this.mNewDunShuList.size, bookSlots);
  }

  private _take(record: Sproto['dunshu_info']): NewDunShuInfo {
    const { id = 0 } = record;
    const book = this.GetNewDSInfo(id) ?? new NewDunShuInfo();
    book.UpdateInfo(record);
    this.mNewDunShuList.set(id, book);
    return book;
  }
}
