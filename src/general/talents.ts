import { GG } from '../core/registry/GG';
import type { NewGeneralInfo } from './NewGeneralInfo';

/** A talent that a stage brings. */
export interface Talent {
  dec1: string;
  dec2: string;
  /** The stage. */
  idx: number;
  isAct: boolean;
}

/** All talents of generals like this one, those that he has among them, by rising stage. */
export function talentsOf(general: NewGeneralInfo): Talent[] {
  return Object.entries(GG.Config.HandBookEvolutionConfig?.[general.GetQuality()] ?? {}).flatMap(([stage, row]) => {
    const { talentname, talentdes } = row ?? {};
    if (!talentname || !talentdes) return [];
    return { dec1: talentname, dec2: talentdes, idx: Number(stage), isAct: general.mSteps >= Number(stage) };
  });
}
