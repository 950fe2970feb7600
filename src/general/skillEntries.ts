import { GG } from '../core/registry/GG';
import type { NewGeneralInfo } from './NewGeneralInfo';

/** A skill in the list of a general. */
export interface SkillEntry {
  generalDbid: number;
  generalId: number;
  skillId: number;
  skillLv: number;
  isUnLock: boolean;
}

/** The skills of a general. Those of a general whom the player owns open with his stages. */
export function skillEntries(general: NewGeneralInfo): SkillEntry[] {
  const { mPetDbid, mPetId, mSteps, skillLevelArry } = general;
  const stages = GG.Config.petbaseConfig?.skillopen ?? [];
  return (general.GetListConfig()?.skill ?? []).map((skillId, index) => ({
    generalDbid: mPetDbid,
    generalId: mPetId,
    skillId,
    skillLv: skillLevelArry[index] ?? 0,
    isUnLock: !mPetDbid || mSteps >= (stages[index] ?? 0),
  }));
}
