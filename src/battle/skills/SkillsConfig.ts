/*
 * Answers questions about skills, effects, special buffs and skill slots from the tables in
 * `GG.Config`, with a fallback where a value is missing. Skill and effect rows are stored
 * compactly and go through `compactField` with their key table, while the buff and slot tables are
 * read directly. It keeps no state; each call looks the value up again.
 */
import { ResDataPath } from '../../assets/ResDataPath';
import { compactField, type EffectRow, type SkillRow } from '../../config/compact';
import { GG } from '../../core/registry/GG';
import type { FightSkillType } from '../constants/battle';
import '../tables';

/** The level of a slot that never opens. */
const NEVER = 99999;

const skill = <Name extends keyof SkillRow>(id: number, field: Name): SkillRow[Name] | undefined =>
  compactField(GG.Config.SkillsConfig, GG.Config.SkillsConfig_keys, id, field);

const effect = <Name extends keyof EffectRow>(id: number, field: Name): EffectRow[Name] | undefined =>
  compactField(GG.Config.EffectsConfig, GG.Config.EffectsConfig_keys, id, field);

/**
 * A missing or empty name is logged and gives an empty string, so `path` never gets one.
 */
function pictureOf(id: number, field: 'icon' | 'showImg', path: (name: string) => string): string {
  const name = skill(id, field);
  if (name) return path(name);
  console.log(`can not find ${field} in SkillsConfig when skillId=${id}`);
  return '';
}

/** What is known of skills and of the effects that they leave. Slots count from 0. */
export const SkillsConfig = {
  GetSkillName: (id: number): string => skill(id, 'skinname') ?? '',
  GetSkillDesc: (id: number): string => skill(id, 'desc') ?? '',
  /** Effects have the same numbers: an id that is no skill's is one of theirs. */
  GetSkillQuality: (id: number): number =>
    GG.Config.SkillsConfig[id] ? (skill(id, 'quality') ?? 0) : effect(id, 'quality') || 1,
  GetSkillIcon: (id: number): string => pictureOf(id, 'icon', ResDataPath.GetSkillImgPath),
  GetSkillShowImg: (id: number): string => pictureOf(id, 'showImg', ResDataPath.GetSkillShowImgPath),
  GetSkillStyle: (id: number): FightSkillType => skill(id, 'style') ?? 0,
  IsNorAttackSkill: (id: number): boolean => skill(id, 'isnorattack') === 1,
  // Uses `||` and not `??`, so a rate of 0 also becomes 1.
  GetSkillUseRate: (id: number): number => skill(id, 'useRate') || 1,

  GetOtherSkillName: (id: number): string => effect(id, 'skinName') ?? '',
  GetOtherSkillDec: (id: number): string => effect(id, 'desc') ?? '',
  GetOtherSkillIcon: (id: number): string => effect(id, 'icon') ?? '',

  // -1 means that there is no such buff or that its row has no type.
  GetSpecialBuffType: (id: number): number => GG.Config.SpecialBuffConfig?.[id]?.type ?? -1,
  GetSpecialBuffName(id: number): string {
    const name = GG.Config.SpecialBuffConfig?.[id]?.showImg;
    return name ? ResDataPath.GetSkillShowImgPath(name) : '';
  },

  // Rows count from 1 and jobs too: slot 0 of job 2 reads `id[1]` in row 1. A missing row or job
  // gives 0.
  GetSkillId: (job: number, slot: number): number => GG.Config.SkillsOpenConfig?.[slot + 1]?.id[job - 1] ?? 0,
  // Looks only at the entry of the first job, so the answer is the same for every job.
  IsLock: (slot: number): boolean => !GG.Config.SkillsOpenConfig?.[slot + 1]?.id[0],
  GetOpenLevel: (slot: number): number => GG.Config.SkillsOpenConfig?.[slot + 1]?.level ?? NEVER,
};
