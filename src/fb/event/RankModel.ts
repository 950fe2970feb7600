/*
 * Stores the night attack rankings that the server pushes and announces each by its type. A push
 * goes through receiveRank, which has RankUtil find or create the entry in rankMap. RankUtil
 * reaches that map through GG.rankModel, so the model must be registered there before a ranking
 * arrives.
 */
import { MessageDef } from '../../core/events/MessageDef';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { RankType, RankUtil, type RankVO } from './RankUtil';

/** Keeps the rankings of timed battles. */
export class RankModel extends BaseSystem {
  readonly rankMap = new Map<RankType, RankVO>();

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_nightattackwc_person_rank, (ranks) =>
      this.receiveRank(RankType.NightPersonRank, ranks),
    );
    this.regNetMsg(S2cProtocol.sc_nightattackwc_ally_rank, (ranks) => this.receiveRank(RankType.NightAllyRank, ranks));
  }

  receiveRank(type: RankType, ranks: Sproto['sc_nightattackwc_person_rank_request'] | undefined): void {
    if (!ranks) return;
    const { selfdata: data, selfRank: rank = 0, datas: rankArr = [] } = ranks;
    // Fills the entry in place, so whoever holds it sees the new values; an absent rank becomes 0.
    Object.assign(RankUtil.getRankVOByType(type), { data, rank, rankArr });
    GG.MessageCenter.dispatch(MessageDef.COMMON_RANK, type);
  }
}
