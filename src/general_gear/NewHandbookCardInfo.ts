/*
 * Tells whether one card can be activated or gain a star, from its own state and the configured
 * costs; activation comes first.
 */
import { Checker } from '../core/checks/Checker';
import { GG } from '../core/registry/GG';

/** A card of the handbook. */
export class NewHandbookCardInfo {
  starLv = 0;
  /** The player has activated it. */
  isActive = false;

  constructor(readonly id: number) {}

  get cardType(): number {
    return GG.Config.tujianListConfig[this.id]?.type ?? 0;
  }

  IsMaxUpStarLevel(): boolean {
    const { quality = 0 } = GG.Config.tujianListConfig[this.id] ?? {};
    // Quality counts from 1; an unknown card has 0, finds no limit and counts as full.
    const most = GG.Config.tujianBaseConfig?.maxLv[quality - 1] ?? 0;
    // At star 2, row 3 must exist, though the cost is read from row 2.
    return this.starLv >= most || !GG.Config.tujianLvproConfig?.[this.starLv + 1];
  }

  IsCanActive(): boolean {
    return !this.isActive && Checker.Datas(GG.Config.tujianListConfig[this.id]?.actreward, false);
  }

  IsCanUpStar(): boolean {
    if (!this.isActive || this.IsMaxUpStarLevel()) return false;
    return Checker.Datas(GG.Config.tujianLvproConfig[this.starLv]?.cost, false);
  }

  IsRed(): boolean {
    return this.IsCanActive() || this.IsCanUpStar();
  }
}
