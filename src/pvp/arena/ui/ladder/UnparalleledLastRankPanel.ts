/*
 * Shows the final ranking of the previous ladder season. Opening asks the server for it and
 * follows the state in GG.Arena, from which the shared ranking view is filled.
 */
import { GG } from '../../../../core/registry/GG';
import { skin, skinned } from '../../../../engine/ui/skin';
import { BaseView } from '../../../../ui/framework/BaseView';
import { whole } from '../../../../ui/framework/skinParts';
import { LadderRequest } from '../../SeasonLadder';
import { ladderRanking } from './LadderRanking';

const UnparalleledLastRankSkin = skin('UnparalleledLastRankSkin', { width: 580 }, ladderRanking('ranking', whole));

/** How the last season ended. */
export class UnparalleledLastRankPanel extends skinned(BaseView, UnparalleledLastRankSkin) {
  static override NAME = '上周排名';
  static override TITLE = '上周排名';

  override OnOpen(): void {
    GG.Arena.sendGetZhengBaOP(LadderRequest.LastRanking);
    this.follow(this._show);
  }

  private _show(): void {
    this.ranking.show(GG.Arena.zhanBaHistoryRankList);
    // lastscore is undefined until the ladder state is there, and showOwn then shows 0.
    this.ranking.showOwn(GG.Arena.zhanBaLastRankInfo, GG.Arena.zhanBaBaseInfo?.lastscore);
  }
}
