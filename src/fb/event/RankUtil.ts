import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import type { Sproto } from '../../net/schema';

export enum RankType {
  NightPersonRank = 1,
  NightAllyRank = 2,
}

type Entry = Sproto['rank_data_list'];

/** A ranking as the server last told it. */
export interface RankVO {
  /** The player's own place, 0 for none, and what he has reached. */
  rank: number;
  data: Entry | undefined;
  rankArr: readonly Entry[];
}

/** The rankings of timed battles. */
export const RankUtil = {
  getRankVOByType(type: RankType): RankVO {
    const { rankMap } = GG.rankModel;
    const known = rankMap.get(type) ?? { rank: 0, data: undefined, rankArr: [] };
    rankMap.set(type, known);
    return known;
  },

  /** The best ones. */
  getThreeRank: (type: RankType, count = 3): readonly Entry[] => RankUtil.getRankVOByType(type).rankArr.slice(0, count),

  reqRankByType(ranktype: RankType): void {
    GG.GameSocket.Rpc(C2sProtocol.cs_nightattackwc_rank, { ranktype });
  },
};
