import { Checker } from '../core/checks/Checker';
import { GG } from '../core/registry/GG';
import type { NewGeneralInfo } from './NewGeneralInfo';
import { fillSlot, StarMaterialSlot, slotsFor, spareForStars } from './starMaterials';

/** Whether the general can gain a star with what the player has, using up others that nobody needs. */
export function IsUpStar(general: NewGeneralInfo, spare: readonly NewGeneralInfo[] = spareForStars()): boolean {
  return canRise(general, spare);
}

/** Those of several for whom it is so. */
export function whoCanRise(generals: readonly NewGeneralInfo[]): ReadonlySet<NewGeneralInfo> {
  const spare = spareForStars();
  return new Set(generals.filter((general) => canRise(general, spare)));
}

/** The same for any of the player's generals. */
export function canAnyGainStar(): boolean {
  const spare = spareForStars();
  return GG.GeneralModel.mCompoundModel.GetGenComList(0).some((general) => canRise(general, spare));
}

function canRise(general: NewGeneralInfo, spare: readonly NewGeneralInfo[]): boolean {
  const { consumption = [], range, starcost } = general.GetStarConfigByLv(general.mstar) ?? {};
  // The server refuses requests without other generals.
  if (!range?.length || (starcost && !Checker.Datas(starcost, false))) return false;
  const { mAddGeneralsList: chosen } = GG.GeneralModel.mCompoundModel;
  const further = consumption.slice(1).map((needs) => new StarMaterialSlot(general, needs, true, 1));
  const slots = [...slotsFor(general), ...further].sort((one, other) => one.sortId - other.sortId);
  const taken = new Set([general.mPetDbid, ...chosen.keys()]);
  return slots.every((slot) => fillSlot(slot, spare, taken));
}
