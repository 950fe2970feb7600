import { rowsUpTo } from '../../config/tables';
import { Checker, type Cost } from '../../core/checks/Checker';
import { GG } from '../../core/registry/GG';
import type { PetStageRow } from '../tables';
import { KindRecord } from './KindRecord';
import { mergeCosts } from './mergeCosts';

const atOnce = 5;
const untrained: readonly number[] = [1, 1, 1, 1, 1];

/**
 * How far a general has grown, what the next step costs, and what he has cost so far. He gains levels until the next
 * stage is due, then he must advance. His stars limit the levels throughout.
 */
export class GrowthRecord extends KindRecord {
  /** His own id, by which formations name him; 0 for one who is only shown. */
  mPetDbid = 0;
  mLevel = 0;
  mstar = 0;
  /** The stage. */
  mSteps = 0;
  /** Levels of his skills, which follow the stage. */
  skillLevelArry: readonly number[] = untrained;

  // Limits

  GetMaxUpLevel(): number {
    return this.GetStarConfigByLv(this.mstar)?.levelmax ?? 0;
  }

  IsMaxUpLevel(): boolean {
    return this.mLevel >= this.GetMaxUpLevel();
  }

  CanUpLevel(): boolean {
    return !this.IsMaxUpLevel() && !this.CanUpJinJie();
  }

  /** Whether the next stage is due. */
  CanUpJinJie(): boolean {
    const due = this.GetJinJieConfig()?.levelmax;
    return Boolean(due && due <= this.mLevel && this.GetJinJieConfig(true));
  }

  /** Whether he has room for five levels, and the player can pay for them. */
  CheckIsCanUp5Level(): boolean {
    const highest = Math.min(this.GetJinJieConfig()?.levelmax ?? 0, this.GetMaxUpLevel());
    return highest >= this.mLevel + atOnce && Checker.Datas(this.GetUp5LevelCost(), false);
  }

  /** The row of his stage, or of the next one. */
  GetJinJieConfig(isNext = false): PetStageRow | undefined {
    return this.GetJinJieConfigBuLevel(this.mSteps + Number(isNext));
  }

  CheckIsMaxSkillLevel(index: number): boolean {
    return (this.skillLevelArry[index] ?? 0) >= (this.GetMaxSkillLevel()[index] ?? 0);
  }

  /** The skill that the next stage raises. */
  GetIdxByCurSteps(): number {
    return this.mSteps % this.GetMaxSkillLevel().length;
  }

  /** A stage was reached. */
  setStage(stage: number): void {
    this.mSteps = stage;
    this.skillLevelArry = this.GetJinJieConfig()?.skillLv ?? untrained;
  }

  // Costs

  GetUpLevelCost(): readonly Cost[] {
    return this.levels[this.mLevel - 1]?.cost ?? [];
  }

  GetUp5LevelCost(): Cost[] {
    const steps = this.levels.slice(Math.max(0, this.mLevel - 1), this.mLevel - 1 + atOnce);
    const kinds = this.levels[0]?.cost ?? [];
    return kinds.map(({ type, id }, place) => {
      const count = steps.reduce((sum, { cost }) => sum + (cost?.[place]?.count ?? 0), 0);
      return { type, id, count };
    });
  }

  GetJinJieCost(): readonly Cost[] | undefined {
    return this.GetJinJieConfig()?.stageitem;
  }

  // What comes back of what he has cost

  static CostAddition(first: readonly Cost[], second: readonly Cost[]): Cost[] {
    return mergeCosts(first, second);
  }

  GetResetUpgradeMaterial(): Cost[] {
    return mergeCosts(...this.levels.slice(0, Math.max(0, this.mLevel - 1)).map(({ cost }) => cost));
  }

  GetResetJinJieMaterial(): Cost[] {
    return mergeCosts(...rowsUpTo(this.stages, this.mSteps - 1).map(({ stageitem }) => stageitem));
  }

  GetReturnPotentialMaterial(): Cost[] {
    const levels = GG.Config.PotentialConfig?.[this.GetQuality()];
    const reached = GG.GeneralModel.generalExtraInfo.GetPotentialLevel(this.mPetDbid);
    return mergeCosts(...rowsUpTo(levels, reached - 1).map(({ itemid }) => itemid));
  }

  GetReturnRebirthMaterial(): readonly Cost[] {
    return this.GetStarConfigByLv(this.mstar)?.reborn ?? [];
  }
}
