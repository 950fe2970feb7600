import { GG } from '../../../../core/registry/GG';
import { ArenaNewRankMainPanel } from '../../../../shared/ranks/ArenaNewRankMainPanel';
import { ArenaRanktemPanle, type RankedPlayer } from '../../../../shared/ranks/ArenaRanktemPanle';

/** A player of any server, with his score. */
export class ArenaWorldRankItem extends ArenaRanktemPanle {
  protected override dataChanged(): void {
    super.dataChanged();
    this.lbScore.text = `积分：${this.data.score ?? 0}`;
  }

  /** Here the server puts the place where the ladder has its stage. */
  protected override get rank(): number {
    return (this.data as RankedPlayer & { stage?: number }).stage ?? 0;
  }
}

/** The ranking of the arena of all servers. */
export class ArenaWorldRankPanel extends ArenaNewRankMainPanel {
  protected override readonly rowClass = ArenaWorldRankItem;

  protected override get players(): readonly RankedPlayer[] {
    return GG.ArenaWorldModel.rankList;
  }

  protected override askForRanking(): void {
    GG.ArenaWorldModel.SendRank();
  }
}
