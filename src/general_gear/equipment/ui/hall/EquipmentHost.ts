import { GG } from '../../../../core/registry/GG';
import type { NewGeneralInfo } from '../../../../general/NewGeneralInfo';

/** The window around the pages on which worn equipment grows: what they are about. */
export interface EquipmentHost {
  /** The place of the formation, from 0 to 9. */
  readonly battleId: number;
  /** The chosen slot there. */
  placeId: number;
  /** The kind of general who stands on the place, 0 for nobody. */
  readonly heroId: number;
  /** Shows the places beside the page, which calls it whenever it shows itself. */
  showPlaces?(): void;
}

export const generalOn = (place: number): NewGeneralInfo | undefined =>
  GG.GeneralModel.GetActPetInfo(GG.GeneralModel.GetDbidByPos(place));

/** The place, or while nobody stands there, the first that is taken. */
export function takenPlace(place: number): number {
  if (generalOn(place)) return place;
  const [row, index] = GG.GeneralModel.GetBattleIdx();
  return row === 2 ? index + 5 : index;
}

const places = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9];

/** Where a general of this kind stands; there is only one of each in the formation. */
export const placeOfKind = (id: number): number | undefined => places.find((place) => generalOn(place)?.mPetId === id);
