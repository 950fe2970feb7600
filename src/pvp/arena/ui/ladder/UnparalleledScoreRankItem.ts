import { ArenaRanktemPanle } from '../../../../shared/ranks/ArenaRanktemPanle';

/** Somebody in a ranking of the ladder. They come in their order. */
export class UnparalleledScoreRankItem extends ArenaRanktemPanle {
  protected override get rank(): number {
    return this.itemIndex + 1;
  }

  protected override get nameText(): string {
    return this.data.name ?? '';
  }

  protected override setPower(power: number): void {
    this.lbPower.text = `战力：${power}`;
    this.lbScore.text = `积分：${this.data.score ?? 0}`;
  }
}
