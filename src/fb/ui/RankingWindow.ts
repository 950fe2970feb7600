import { GG } from '../../core/registry/GG';
import { RankWindow } from './RankWindow';

/** One of the rankings that the server keeps for everybody. */
export abstract class RankingWindow extends RankWindow {
  /** One of those in `RankingModel`. */
  protected abstract readonly rankType: number;

  override OnOpen(): void {
    super.OnOpen();
    GG.RankingModel.sendRank(this.rankType);
    this.follow(this._showRanks);
  }

  /** How far the player is. */
  protected abstract ownScore(): string;

  private _showRanks(): void {
    const { datas = [], selfRank = 0 } = GG.RankingModel.ranks.get(this.rankType) ?? {};
    this.showPlayers(datas);
    const isRanked = datas.some(({ id }) => id === GG.actorModel.actorID);
    this.showOwn(isRanked ? selfRank : 0, this.ownScore());
  }
}
