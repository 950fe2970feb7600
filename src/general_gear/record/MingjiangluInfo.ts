import { ItemConfig } from '../../config/ItemConfig';
import type { Attribute } from '../../core/attr/AttributeData';
import { GG } from '../../core/registry/GG';
import type { PetBiographyRow } from '../../general/tables';
import type { Sproto } from '../../net/schema';
import { sum } from '../../shared/growth/attributeSums';
import { costOf, isFull, levelRow } from './recordRules';
import type { RecordRow } from './tables';

/** What the record of famous generals says of one kind. */
export class MingjiangluInfo {
  lv = 0;
  /** What the player's cards of the general are worth. */
  mjNum = 0;
  /** Activated; the level may still be 0. */
  act = false;

  constructor(readonly id: number) {}

  parse({ lv = -1, num = 0 }: Sproto['mingjianglu_info']): void {
    this.lv = Math.max(0, lv);
    this.act = lv >= 0;
    this.mjNum = num;
  }

  get generakCfg(): PetBiographyRow | undefined {
    return GG.Config.petBiographyConfig?.[this.id];
  }

  get quality(): number {
    return this.generakCfg?.quality ?? 0;
  }

  get camp(): number {
    return this.generakCfg?.atttype ?? 0;
  }

  get baseCfg(): { cost: number } | undefined {
    return GG.Config.PetMjConfig?.[this.quality];
  }

  get power(): number {
    return ItemConfig.CalcAttrScoreValue(this.getShowAttrs());
  }

  /** The row of its level, or of the next one if there is one. */
  getLvCfg(next = false): RecordRow | undefined {
    return levelRow(GG.Config, this, next && !this.isLvFull() ? 1 : 0);
  }

  isLvFull(): boolean {
    return isFull(GG.Config, this);
  }

  /** Whether it can be activated, or rise. */
  canUplv(): boolean {
    return !this.isLvFull() && this.mjNum >= (costOf(GG.Config, this) ?? Number.POSITIVE_INFINITY);
  }

  getShowCost(): number {
    return costOf(GG.Config, this) ?? 0;
  }

  getShowAttrs(next = false): Attribute[] {
    return sum(this.getLvCfg(next)?.lvproatter);
  }

  getShowSW(next = false): number {
    return this.getLvCfg(next)?.fame ?? 0;
  }
}
