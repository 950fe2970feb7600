import { Checker } from '../core/checks/Checker';
import { GG } from '../core/registry/GG';
import type { NewGeneralInfo } from './NewGeneralInfo';
import type { StarMaterial } from './tables';

/** Better ones are only used up when the player says so. */
const bestSpent = 3;

interface Place extends StarMaterial {
  isSameKind: boolean;
}

/** Whether the general can gain a star with what the player has, using up others that nobody needs. */
export function IsUpStar(general: NewGeneralInfo): boolean {
  const row = GG.Config.HandBookStarConfig?.[general.mPetId]?.[general.mstar];
  // The server takes no request without generals of any kind.
  if (!row?.range?.length) return false;
  if (row.starcost && !Checker.Datas(row.starcost, false)) return false;
  const places: Place[] = [
    ...(row.consumption ?? []).map((place) => ({ ...place, isSameKind: true })),
    ...row.range.map((place) => ({ ...place, isSameKind: false })),
  ];
  for (const other of GG.GeneralModel.mCompoundModel.GetGenComList(0, 3)) {
    if (!isSpare(other) || other === general) continue;
    const place = places.find((candidate) => candidate.count > 0 && fits(other, candidate, general));
    if (place) place.count--;
  }
  return places.every(({ count }) => count === 0);
}

function isSpare({ mLock, mPetDbid }: NewGeneralInfo): boolean {
  const { mBattleList, mSZAssistBattleList, mCompoundModel } = GG.GeneralModel;
  const isPlaced = mBattleList.includes(mPetDbid) || mSZAssistBattleList.includes(mPetDbid);
  return !mLock && !isPlaced && !mCompoundModel.mAddGeneralsList.has(mPetDbid);
}

function fits(other: NewGeneralInfo, { type, id, isSameKind }: Place, general: NewGeneralInfo): boolean {
  if (other.mstar !== id || (type && other.GetCampType() !== general.GetCampType())) return false;
  return isSameKind ? other.mPetId === general.mPetId : other.GetQuality() <= bestSpent;
}
