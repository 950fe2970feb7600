import { CommonUtils } from '../../core/helpers/CommonUtils';
import type { Sproto } from '../../net/schema';
import { RankRow } from './RankRow';

/** A guild or a player, and the points of the night. */
export class NightAttackRankRender extends RankRow {
  protected override dataChanged(): void {
    const { pos = 0, name, count = 0 }: Sproto['rank_data_list'] = this.data;
    this.showRank(pos, name, '', CommonUtils.overLengthTwo(count));
  }
}
