import { ArenaRanktemPanle } from '../../../shared/ranks/ArenaRanktemPanle';

/** A player in the ranking of the conquest, with his points. */
export class GcldRankItem extends ArenaRanktemPanle {
  protected override dataChanged(): void {
    super.dataChanged();
    this.lbScore.text = `积分：${this.data.score ?? 0}`;
  }
}
