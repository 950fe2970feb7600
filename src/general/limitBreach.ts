import { rowsOf } from '../config/tables';
import { GG } from '../core/registry/GG';
import type { NewGeneralInfo } from './NewGeneralInfo';
import type { LimitBreachRow } from './tables';

/** What breaking a limit takes: first by the general's stars, then by the quality of his treasures. */
export function breachSteps(kind: number): readonly (readonly LimitBreachRow[])[] {
  const groups = GG.Config.petjiexianConfig?.[kind];
  return [rowsOf(groups?.[0]), rowsOf(groups?.[1])];
}

/** The star of the step that a general has reached, 0 for none. */
export function reachedStar({ mPetId, mstar }: NewGeneralInfo): number {
  const [steps = []] = breachSteps(mPetId);
  return steps.findLast(({ star }) => star <= mstar)?.star ?? 0;
}

/** The best quality among the treasures of his own camp that he wears on his place. */
export function treasureQuality(general: NewGeneralInfo): number {
  const worn = GG.HeroTreasureModel.GetHeroTreaData(GG.GeneralModel.GetBattlePos(general.mPetDbid)) ?? [];
  const own = worn.flatMap((treasure) => (treasure?.camp === general.GetCamp() ? treasure.quality : []));
  return Math.max(0, ...own);
}
