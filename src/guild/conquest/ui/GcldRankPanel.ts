/*
 * Fills the shared ranking page with the conquest's own row, its request for the ranking and the
 * players in `GcldModel.rankList`.
 */
import { GG } from '../../../core/registry/GG';
import { ArenaNewRankMainPanel } from '../../../shared/ranks/ArenaNewRankMainPanel';
import type { RankedPlayer } from '../../../shared/ranks/ArenaRanktemPanle';
import { GcldRankItem } from './GcldRankItem';

/** The best of the conquest by points. */
export class GcldRankPanel extends ArenaNewRankMainPanel {
  protected override readonly rowClass = GcldRankItem;

  /**
   * Copies each player to add `serverid`, so the model's own entries stay unchanged.
   */
  protected override get players(): readonly RankedPlayer[] {
    return GG.GcldModel.rankList.map((player) => ({ ...player, serverid: player.server }));
  }

  protected override askForRanking(): void {
    GG.GcldModel.SendGetRank();
  }
}
