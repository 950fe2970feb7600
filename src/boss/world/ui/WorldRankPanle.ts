import { GG } from '../../../core/registry/GG';
import { RankPage } from '../../../shared/ranks/RankPage';

/** The damage to the world boss, the most first. */
export class WorldRankPanle extends RankPage {
  override OnOpen(): void {
    this.follow(() => this.showRanks(GG.BossModel.WorldList));
  }
}
