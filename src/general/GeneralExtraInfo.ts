import { rowsOf } from '../config/tables';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import type { GeneralModel } from './GeneralModel';

const traitsFromLevel = 37;

/** What generals gain apart from their own levels. */
export class GeneralExtraInfo extends BaseSystem {
  /** Recommended line-ups, and traits of camps, whose rewards were taken. */
  mActZhenRongRewards: readonly number[] = [];
  mActZhenRongTeXingRewards: readonly number[] = [];

  constructor(protected readonly generals: GeneralModel) {
    super();
  }

  /** Whether the player once had every general of a recommended line-up. */
  CheckIsActZhenRongRecommendByIndex(id: number): boolean {
    const row = rowsOf(GG.Config.PetRecommendationConfig).find((one) => one.id === id);
    const { generalHandbookModel } = this.generals;
    return row?.team.every((kind) => generalHandbookModel.CheckIsActByGeneralId(kind)) ?? false;
  }

  IsShowRpGeneralRecommendTeXing(camp: number): boolean {
    return GG.actorModel.level >= traitsFromLevel && !this.mActZhenRongTeXingRewards.includes(camp);
  }

  /** Whether a line-up or a trait has a reward to be taken. */
  IsShowRpGeneralRecommend(): boolean {
    return rowsOf(GG.Config.PetRecommendationConfig).some(({ id, zhenying }) => {
      if (zhenying && this.IsShowRpGeneralRecommendTeXing(zhenying)) return true;
      return !this.mActZhenRongRewards.includes(id) && this.CheckIsActZhenRongRecommendByIndex(id);
    });
  }
}
