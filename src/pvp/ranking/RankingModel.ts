import { MessageDef } from '../../core/events/MessageDef';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';

type RankList = Sproto['sc_rank_data_request'];

/** The ranking lists. */
export class RankingModel extends BaseSystem {
  /** By combat power. */
  static readonly RANK_TYPE_ZDL = 1;
  /** By stages of the campaign. */
  static readonly RANK_TYPE_FB = 17;
  /** By floors of the heaven dungeon. */
  static readonly RANK_TYPE_TT = 19;
  /** By souls won at the red cliff. */
  static readonly RANK_TYPE_REDC = 48;

  /** The last answer of each type. */
  readonly ranks = new Map<number, RankList>();
  /** The player himself in the list that came last, whatever its type. */
  myRankData: RankList['selfdata'];

  /** Whether the player has worshipped the first of the ranking today. */
  protected hasWorshipped = false;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_rank_data, this._takeList);
  }

  sendRank(type: number): void {
    this.Rpc(C2sProtocol.cs_rank_req, { type });
  }

  /** The strongest player, once the list is known. */
  getMaxPower(): { id: number } | undefined {
    const first = this.ranks.get(RankingModel.RANK_TYPE_ZDL)?.datas?.[0];
    return first?.id ? { id: first.id } : undefined;
  }

  isRedPoint(): boolean {
    return !this.hasWorshipped;
  }

  private _takeList(list: RankList): void {
    this.ranks.set(list.type ?? 0, list);
    this.myRankData = list.selfdata;
    GG.MessageCenter.dispatch(MessageDef.UPDATE_PAIHANGBANG_DATA);
  }
}
