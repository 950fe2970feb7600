/*
 * Requests the ladder's ranking and shows the entries that reach kingScore, with the player's own
 * standing set apart through showOwn. The request goes out on opening, and _show reads whatever
 * GG.Arena holds when it runs, an absent list being empty.
 */
import { GG } from '../../../../core/registry/GG';
import { skinned } from '../../../../engine/ui/skin';
import { PopupView, popupSkin } from '../../../../ui/framework/PopupView';
import { LadderRequest } from '../../SeasonLadder';
import { ladderRanking } from './LadderRanking';

const UnparalleledScoreRankSkin = popupSkin(
  'UnparalleledScoreRankSkin',
  { title: '积分排名', width: 644 },
  ladderRanking('ranking', { height: 780 }),
);

/** Those who have reached the highest stage in this season. */
export class UnparalleledScoreRankWin extends skinned(PopupView, UnparalleledScoreRankSkin) {
  override OnOpen(): void {
    super.OnOpen();
    this.commonDialog.showReturnBtn(false);
    GG.Arena.sendGetZhengBaOP(LadderRequest.Ranking);
    this.follow(this._show);
  }

  private _show(): void {
    const { zhanBaRankLisk = [], kingScore } = GG.Arena;
    // The bound is inclusive: with a kingScore of 2000, a score of 2000 stays and 1999 goes.
    this.ranking.show(zhanBaRankLisk.filter(({ score = 0 }) => score >= kingScore));
    this.ranking.showOwn(GG.Arena.IsWSZBKingGrade(), GG.Arena.zhanBaBaseInfo?.score);
  }
}
