import type { Cost } from '../core/checks/Checker';
import { GG } from '../core/registry/GG';
import type { NewGeneralInfo } from './NewGeneralInfo';

/** What raises a general next: a stage, levels, or a star; nothing once he is fully grown. */
export type GrowthStep =
  | { kind: 'stage'; cost: readonly Cost[] }
  | { kind: 'level'; levels: 1 | 5; cost: readonly Cost[] }
  | { kind: 'star' | 'none' };

export function growthStep(general: NewGeneralInfo): GrowthStep {
  if (general.CanUpJinJie()) return { kind: 'stage', cost: general.GetJinJieCost() ?? [] };
  if (general.CanUpLevel()) {
    return general.CheckIsCanUp5Level()
      ? { kind: 'level', levels: 5, cost: general.GetUp5LevelCost() }
      : { kind: 'level', levels: 1, cost: general.GetUpLevelCost() };
  }
  return { kind: general.mstar < GG.GeneralModel.GetMaxStarById(general.mPetId) ? 'star' : 'none' };
}
