/*
 * Fills a ranking row from its `data`, taking a missing position, stage or power as 0 and passing
 * the power through `CommonUtils.overLength`.
 */
import { CommonUtils } from '../../../../core/helpers/CommonUtils';
import type { Sproto } from '../../../../net/schema';
import { RankRow } from '../../../../shared/ranks/RankRow';

/** A player in the ranking by stages. */
export class GuanQiaRankItem extends RankRow {
  protected override dataChanged(): void {
    const { pos = 0, name, chapterlevel = 0, power = 0 }: Sproto['rank_data_list'] = this.data;
    this.showRank(pos, name, `第${chapterlevel}关`, CommonUtils.overLength(power));
  }
}
