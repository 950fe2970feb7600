/*
 * Ranks players by the number of passes taken. The window chooses the ranking by rankType, has
 * each row drawn by TianshilianRankItem, and supplies the player's own score from the same
 * ranking.
 */
import { CommonUtils } from '../../../../core/helpers/CommonUtils';
import { GG } from '../../../../core/registry/GG';
import type { Sproto } from '../../../../net/schema';
import { RankingModel } from '../../../../pvp/ranking/RankingModel';
import { RankRow } from '../../../../shared/ranks/RankRow';
import { RankingWindow } from '../../../ui/RankingWindow';

/** A player who has taken passes. */
export class TianshilianRankItem extends RankRow {
  protected override dataChanged(): void {
    // The number of passes travels in chapterlevel; absent numbers are shown as 0.
    const { pos = 0, name, chapterlevel = 0, power = 0 }: Sproto['rank_data_list'] = this.data;
    this.showRank(pos, name, `${chapterlevel}关`, CommonUtils.overLengthTwo(power));
  }
}

/** Who has taken how many passes. */
export class GGZJRankPanel extends RankingWindow {
  protected readonly rankType = RankingModel.RANK_TYPE_TT;

  /**
   * The list and the label belong to the window's children, so they are set up after the base
   * class has finished with them.
   */
  protected override childrenCreated(): void {
    super.childrenCreated();
    this.list.itemRenderer = TianshilianRankItem;
    this.lbScoreName.text = '关数';
  }

  protected override ownScore(): string {
    // Before the ranking has arrived, or without an entry of one's own, this gives 0关.
    return `${GG.RankingModel.ranks.get(this.rankType)?.selfdata?.chapterlevel ?? 0}关`;
  }
}
