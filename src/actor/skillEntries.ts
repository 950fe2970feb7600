import { compactField } from '../config/compact';
import { GG } from '../core/registry/GG';
import { GeneralConst } from '../general/constants/GeneralConst';
import { RoleConst } from './RoleConst';
import './tables';

/** A skill of the role as its page lists it. */
export interface SkillEntry {
  sex: number;
  /** Place among the role's skills; 0 is the normal attack. */
  skillIndex: number;
  skillLv: number;
  skillIcon: string;
  skillGrowhurt: number;
  /** With "a" and "b" in place of its numbers. */
  skillDes: string;
  quality: number;
  /** The skills that make up the normal attack. */
  attack?: readonly number[];
  /** Every other skill, and the level that opens it. */
  skillId?: number;
  openlevel?: number;
}

export function skillEntries(sex: number, levels: readonly number[]): SkillEntry[] {
  const row = GG.Config.playerBiographyConfig[sex];
  if (!row) return [];
  const { SkillsConfig, SkillsConfig_keys } = GG.Config;
  const common = (index: number) => ({
    sex,
    skillIndex: index,
    quality: row.quality,
    skillLv: levels[index] ?? 1,
    skillGrowhurt: row.growhurt[index] ?? 0,
    skillDes: row[`skill${index + 1}des`] ?? '',
  });
  const skills = row.skill.map((skillId, at) => ({
    ...common(at + 1),
    skillId,
    openlevel: row.openlevel[at] ?? 0,
    skillIcon: compactField(SkillsConfig, SkillsConfig_keys, skillId, 'icon') ?? '',
  }));
  return [{ ...common(0), attack: row.attack, skillIcon: row.skill1icon }, ...skills];
}

/** The description with its numbers, as rich text. The normal attack counts all its blows together. */
export function describeSkill({ sex, skillLv, skillGrowhurt, skillIndex, skillDes, ...entry }: SkillEntry): string {
  const sums = [0, 0];
  for (const id of entry.attack ?? [entry.skillId ?? 0]) {
    const numbers = RoleConst.GetRoleSkillArgs(sex, id, skillLv, skillGrowhurt, skillIndex);
    numbers?.forEach((value, at) => {
      sums[at]! += value;
    });
  }
  return GeneralConst.repalceStr(skillDes, sums);
}

/** Milliseconds until the skill can be used again; nothing for a skill that the table lacks. */
export const skillPause = (id: number): number | undefined =>
  compactField(GG.Config.SkillsConfig, GG.Config.SkillsConfig_keys, id, 'cd');
