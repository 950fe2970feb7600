import { GG } from '../../core/registry/GG';
import type { Sproto } from '../../net/schema';
import { ActivityBaseData } from './ActivityBaseData';

export type Ranked = Sproto['activity_rank_data_list'];

/** Base of activities with a ranking, which the model keeps apart from the rest. */
export class RankedActivityData<Row = unknown> extends ActivityBaseData<Row> {
  /** The player's place, 0 for none, and what he is ranked by. */
  GetMyRankAndValue(): [rank: number, value: number] {
    const { selfRank = 0, value = [] } = GG.NewActivityModel.GetRankData(this.id) ?? {};
    return [selfRank, value[0] ?? 0];
  }

  GetRankDatas(): readonly Ranked[] {
    return GG.NewActivityModel.GetRankData(this.id)?.datas ?? [];
  }
}
