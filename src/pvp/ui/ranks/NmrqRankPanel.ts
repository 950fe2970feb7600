import { GG } from '../../../core/registry/GG';
import { ArenaNewRankMainPanel } from '../../../shared/ranks/ArenaNewRankMainPanel';
import { ArenaRanktemPanle, type RankedPlayer } from '../../../shared/ranks/ArenaRanktemPanle';

/** Somebody who fought against the invasion, with the damage that he did. They come in their order. */
export class NmrqRanktemItem extends ArenaRanktemPanle {
  protected override get rank(): number {
    return this.itemIndex + 1;
  }

  protected override setPower(): void {
    this.lbPower.text = `伤害：${this.data.injure ?? 0}`;
  }
}

/** The ranking of the barbarian invasion. */
export class NmrqRankPanel extends ArenaNewRankMainPanel {
  protected override readonly rowClass = NmrqRanktemItem;

  protected override get players(): readonly RankedPlayer[] {
    return GG.NmrqModel.rankData?.attackinfos ?? [];
  }

  protected override askForRanking(): void {
    GG.NmrqModel.SendGetRank();
  }
}
