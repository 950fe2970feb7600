import type { Cost } from '../core/checks/Checker';
import { addItems } from '../ui/widgets/item/itemSums';
import type { NewGeneralInfo } from './NewGeneralInfo';
import { mergeCosts } from './record/mergeCosts';

type Maybe = NewGeneralInfo | undefined;

/** What comes back of a general's levels, stages and potential when he starts anew. */
export function GetGeneralResetReturnMaterial(general: Maybe): Cost[] {
  if (!general) return [];
  const levels = general.GetResetUpgradeMaterial();
  return mergeCosts(levels, general.GetResetJinJieMaterial(), general.GetReturnPotentialMaterial());
}

/** With a rebirth his stars come back, too. */
export function GetGeneralRebirthReturnMaterial(general: Maybe): Cost[] {
  return general ? mergeCosts(GetGeneralResetReturnMaterial(general), general.GetReturnRebirthMaterial()) : [];
}

/** What is left of a general who is dismissed. */
export function GetGeneralResolveReturnMaterial(general: Maybe): Cost[] {
  if (!general) return [];
  return mergeCosts(general.GetStarConfigByLv(general.mstar)?.decompose, GetGeneralResetReturnMaterial(general));
}

/** Of several, in the order in which each kind of goods is met first. */
export const returnOfAll = (generals: Iterable<NewGeneralInfo>): Cost[] =>
  addItems([], [...generals].flatMap(GetGeneralResolveReturnMaterial));
