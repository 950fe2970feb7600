import { GG } from '../../../core/registry/GG';
import { ArenaNewRankMainPanel } from '../../../shared/ranks/ArenaNewRankMainPanel';
import { GcldRankItem } from './GcldRankItem';

/** The best of the conquest by points. */
export class GcldRankPanel extends ArenaNewRankMainPanel {
  override OnOpen(): void {
    super.OnOpen();
    this.list.itemRenderer = GcldRankItem;
  }

  override UpdateInfo(): void {
    this.showPlayers(GG.GcldModel.rankList.map((player) => ({ ...player, serverid: player.server })));
  }

  protected override askForRanking(): void {
    GG.GcldModel.SendGetRank();
  }
}
