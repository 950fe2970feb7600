import { BaseSystem } from '../core/registry/BaseSystem';
import type { GeneralModel } from './GeneralModel';
import type { NewGeneralInfo } from './NewGeneralInfo';

/** Generals that rise by using up others. */
export class GeneralCompoundModel extends BaseSystem {
  /** Those that the player has chosen to be used up, by instance id. */
  readonly mAddGeneralsList = new Map<number, { dbid: number; isMainCond: boolean }>();

  constructor(protected readonly generals: GeneralModel) {
    super();
  }

  /** Those of a camp, 0 being all, with at least so many stars, in the order of lists. */
  GetGenComList(camp: number, minStar = 4): NewGeneralInfo[] {
    const { generals } = this;
    const fitting = [...generals.mActGeneralList.values()].filter(
      (general) => general.mstar >= minStar && (!camp || general.GetCampType() === camp),
    );
    return fitting.sort((a, b) => generals._getWeight(a) - generals._getWeight(b));
  }
}
