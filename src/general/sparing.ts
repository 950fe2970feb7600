import { GG } from '../core/registry/GG';
import type { NewGeneralInfo } from './NewGeneralInfo';

/** Actions that cannot be undone: dismissing, using up for another's star, rebirth and transformation. */
export type Deed = '遣散' | '消耗' | '重生' | '置换';

/** Why the general must be spared; undefined if he need not be. */
export function refusalOf(general: NewGeneralInfo, deed: Deed): string | undefined {
  const { mLock, mPetDbid } = general;
  if (mLock) return `该武将锁定中不能${deed}`;
  if (general.HasBattleOrAssistBattle()) return `该武将上阵中不能${deed}`;
  const isLost = deed === '遣散' || deed === '消耗';
  if (isLost && general.isJMGBattle()) return `该武将剑门关上阵中不能${deed}`;
  if (isLost && GG.SiShuiGuanModel.GetOutGenrData(mPetDbid)?.count) return `该武将汜水关上阵中不能${deed}`;
  const isPotent = deed === '置换' && GG.GeneralModel.generalExtraInfo.CheckIsHasUpPotential(mPetDbid);
  return isPotent ? GG.Config.petbaseConfig?.tips6 || '潜能不是初始等级,无法置换' : undefined;
}

/** The chosen general as he is now, while he is still on offer and need not be spared. */
export function stillChosen(
  chosen: NewGeneralInfo | undefined,
  offered: readonly NewGeneralInfo[],
  deed: Deed,
): NewGeneralInfo | undefined {
  const general = offered.find(({ mPetDbid }) => mPetDbid === chosen?.mPetDbid);
  return general && !refusalOf(general, deed) ? general : undefined;
}

/** Those chosen generals whom the player still owns and who need not be spared. */
export function stillFree(dbids: Iterable<number>, deed: Deed): NewGeneralInfo[] {
  const owned = [...dbids].flatMap((id) => GG.GeneralModel.GetActPetInfo(id) ?? []);
  return owned.filter((general) => !refusalOf(general, deed));
}

/** The most generals who can be dismissed at once. */
export const mostDismissed = 10;
/** Generals with more stars are not chosen automatically. */
const highestChosenStar = 3;

/** The generals of a list to choose automatically for dismissal, beside those already chosen. */
export function chooseDismissed(
  list: readonly NewGeneralInfo[],
  chosen: ReadonlyMap<number, unknown>,
): NewGeneralInfo[] {
  const fitting = list.filter(
    (general) => general.mstar <= highestChosenStar && !chosen.has(general.mPetDbid) && !refusalOf(general, '遣散'),
  );
  return fitting.slice(0, Math.max(0, mostDismissed - chosen.size));
}
