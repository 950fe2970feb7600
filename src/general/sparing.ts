import { GG } from '../core/registry/GG';
import type { NewGeneralInfo } from './NewGeneralInfo';

/** What a general does not come back from as he was: dismissing, a rebirth, and becoming another. */
export type Deed = '遣散' | '重生' | '置换';

/** Why it must not be done to the general; nothing when it may. */
export function refusalOf(general: NewGeneralInfo, deed: Deed): string | undefined {
  const { mLock, mPetDbid } = general;
  if (mLock) return `该武将锁定中不能${deed}`;
  if (general.HasBattleOrAssistBattle()) return `该武将上阵中不能${deed}`;
  if (deed === '遣散' && general.isJMGBattle()) return '该武将剑门关上阵中不能遣散';
  const isPotent = deed === '置换' && GG.GeneralModel.generalExtraInfo.CheckIsHasUpPotential(mPetDbid);
  return isPotent ? GG.Config.petbaseConfig?.tips6 || '潜能不是初始等级,无法置换' : undefined;
}

/** Of the generals whom the player has chosen, those whom he still owns and to whom it may still be done. */
export function stillFree(dbids: Iterable<number>, deed: Deed): NewGeneralInfo[] {
  const owned = [...dbids].flatMap((id) => GG.GeneralModel.GetActPetInfo(id) ?? []);
  return owned.filter((general) => !refusalOf(general, deed));
}

/** Brings a choice up to date: whoever is needed by now is taken out. */
export function prune(chosen: Map<number, NewGeneralInfo>, deed: Deed): void {
  const free = stillFree(chosen.keys(), deed);
  chosen.clear();
  for (const general of free) chosen.set(general.mPetDbid, general);
}

/** The most generals who can be dismissed at once. */
export const mostDismissed = 10;
/** Nobody is chosen by himself who has more stars. */
const highestChosenStar = 3;

/** Whom to dismiss without much thought, of a list, beside those who are chosen already. */
export function chooseDismissed(
  list: readonly NewGeneralInfo[],
  chosen: ReadonlyMap<number, unknown>,
): NewGeneralInfo[] {
  const fitting = list.filter(
    (general) => general.mstar <= highestChosenStar && !chosen.has(general.mPetDbid) && !refusalOf(general, '遣散'),
  );
  return fitting.slice(0, Math.max(0, mostDismissed - chosen.size));
}
