import { rowsOf } from '../../config/tables';
import { MessageDef } from '../../core/events/MessageDef';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { ArrayCollection } from '../../engine/ui/ArrayCollection';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { rankKinds } from './rankKinds';

type RankList = Sproto['sc_rank_data_request'];

/** A ranking that can be chosen, or something else that lists in the same way. */
export interface RankKey {
  type: number;
  name: string;
  /** Its place among the rankings. */
  num?: number;
  /** A type of the gifts for stages. */
  notRank?: boolean;
}

/** The ranking lists. */
export class RankingModel extends BaseSystem {
  // What lists can go by, as the server numbers it: first of all power and level.
  static readonly RANK_TYPE_ZDL = 1;
  static readonly RANK_TYPE_DJ = 2;
  static readonly RANK_TYPE_CW = 3;
  static readonly RANK_TYPE_XL = 4;
  static readonly RANK_TYPE_ZQ = 5;
  static readonly RANK_TYPE_CB = 6;
  static readonly RANK_TYPE_TX = 7;
  static readonly RANK_TYPE_SB = 8;
  static readonly RANK_TYPE_TN = 9;
  static readonly RANK_TYPE_TS = 10;
  static readonly RANK_TYPE_FZ = 11;
  static readonly RANK_TYPE_XW = 12;
  static readonly RANK_TYPE_TL = 13;
  static readonly RANK_TYPE_SH = 14;
  static readonly RANK_TYPE_HN = 15;
  static readonly RANK_TYPE_LQ = 16;
  /** By stages of the campaign. */
  static readonly RANK_TYPE_FB = 17;
  static readonly RANK_TYPE_LLT = 18;
  /** By floors of the heaven dungeon. */
  static readonly RANK_TYPE_TT = 19;
  static readonly RANK_TYPE_ZL = 30;
  /** By souls won at the red cliff. */
  static readonly RANK_TYPE_REDC = 48;

  /** The last answer of each type. */
  readonly ranks = new Map<number, RankList>();
  /** The player himself in the list that came last, whatever its type. */
  myRankData: RankList['selfdata'];
  /** 0 while the player may still worship the first of the ranking today. */
  status = 0;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_rank_data, this._takeList);
    this.regNetMsg(S2cProtocol.sc_rank_worship, (push) => {
      this.status = push?.status ?? 0;
      GG.MessageCenter.dispatch(MessageDef.PHB_REPOINT_UPDATE);
    });
  }

  sendRank(type: number): void {
    this.Rpc(C2sProtocol.cs_rank_req, { type });
  }

  sendWorship(): void {
    this.Rpc(C2sProtocol.cs_rank_worship);
  }

  /** Those that the player's level has opened. */
  getKeyItemData(): ArrayCollection<RankKey> {
    const open = rowsOf(GG.Config.RankLvConfig).filter(({ level }) => level <= GG.actorModel.level);
    const keys = open.sort((one, other) => one.num - other.num).map(({ type, name, num }) => ({ type, name, num }));
    return new ArrayCollection<RankKey>(keys);
  }

  /** The strongest player, once the list is known. */
  getMaxPower(): { id: number } | undefined {
    const first = this.ranks.get(RankingModel.RANK_TYPE_ZDL)?.datas?.[0];
    return first?.id ? { id: first.id } : undefined;
  }

  /** The player's own value in a ranking. */
  getPetStar(type: number): number {
    return this.ranks.get(type)?.value ?? 0;
  }

  /** What a ranking goes by. */
  getType(type: number): string | undefined {
    return rankKinds[type]?.measure;
  }

  /** What its stages are called. */
  getTypeName(type: number): string | undefined {
    return rankKinds[type]?.stage;
  }

  /** The player's own value, where the client knows it by itself. */
  getTypePower(type: number): number | undefined {
    return rankKinds[type]?.own?.();
  }

  /** Whether the player may worship. */
  isRedPoint(): boolean {
    return !this.status;
  }

  private _takeList(list: RankList | undefined): void {
    if (!list) return;
    this.ranks.set(list.type ?? 0, list);
    this.myRankData = list.selfdata;
    GG.MessageCenter.dispatch(MessageDef.UPDATE_PAIHANGBANG_DATA);
  }
}
