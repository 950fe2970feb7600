/*
 * Draws a row of a tower's ranking from the server's entry, with the layer as the score and 0 for
 * absent numbers.
 */
import { CommonUtils } from '../../../../core/helpers/CommonUtils';
import type { Sproto } from '../../../../net/schema';
import { RankRow } from '../../../../shared/ranks/RankRow';

/** A player in the ranking of a tower. */
export class BooktowerRankRender extends RankRow {
  protected override dataChanged(): void {
    const { rank = 0, name, layer = 0, power = 0 }: Sproto['tower_rank'] = this.data;
    this.showRank(rank, name, `${layer}关`, CommonUtils.overLengthTwo(power));
  }
}
