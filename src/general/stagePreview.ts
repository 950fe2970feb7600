import { type Attribute, AttributeData } from '../core/attr/AttributeData';
import type { NewGeneralInfo } from './NewGeneralInfo';

/** What a general has at a stage: what it gives, its talents, and all that his stars and levels give. */
export function attributesAt(general: NewGeneralInfo, stage: number): readonly Attribute[] {
  const own = AttributeData.AttrAddition(general.GetGeneralStarAttrs(), general.GetUpLevelAttrs());
  const gained = AttributeData.AttrAddition(own, general.GetJinJieConfigBuLevel(stage)?.upgradepower ?? []);
  return AttributeData.AttrAddition(gained, general.GetStageTalentAttrs(stage));
}

/** The skill that a stage brings or raises. */
export interface SkillGain {
  skillId: number;
  isNew: boolean;
  /** What it has from this stage on. */
  level: number;
}

/** Each stage raises the next skill in turn; the first round unlocks them. */
export function skillGainAt(general: NewGeneralInfo, stage: number): SkillGain | undefined {
  const skills = general.GetListConfig()?.skill ?? [];
  if (!skills.length) return undefined;
  const index = stage % skills.length;
  const isNew = stage < skills.length;
  const level = general.GetJinJieConfigBuLevel(stage)?.skillLv?.[index] ?? 1;
  return { skillId: skills[index]!, isNew, level: isNew ? 1 : level };
}
