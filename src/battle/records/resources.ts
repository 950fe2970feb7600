import { FightActionManager } from '../actions/FightActionManager';
import type { FightInfo } from '../actions/FightInfo';
import { FightHurtType } from '../constants/battle';
import { FightGodWeapon } from '../constants/things';
import { findSoul } from '../skills/souls';
import type { ThingSkillInfo } from '../skills/ThingSkillInfo';
import type { ThingRecord } from './ThingRecord';

/** The avatar that is seen on someone who was hurt in a special way. Any hit may be one. */
export const hurtEffects: Partial<Record<FightHurtType, string>> = {
  [FightHurtType.MultiHurt]: '10041',
  [FightHurtType.ExHurt]: '10042',
  [FightHurtType.Relive]: '10045',
  [FightHurtType.Fire]: '10006',
  [FightHurtType.Ice]: '10023',
  [FightHurtType.Electric]: '10007',
  [FightHurtType.Burst]: '10008',
  [FightHurtType.Poison]: '10009',
};

/** Avatars that come with a skill beside its effects. */
function avatarsOf(skill: ThingSkillInfo): (string | number)[] {
  const soul = findSoul(skill.id);
  if (soul) return [skill.actionID, soul.actionId];
  const { isJointSkill, isDunshu, isChopSkill, isHolySword, isBaGuaSkill } = skill;
  return isJointSkill || isDunshu || isChopSkill || isHolySword || isBaGuaSkill ? [skill.actionID] : [];
}

/** Adds the skeletal animations of a thing, of what it rides, and of all that its skills and hits may show. */
export function listResources(thing: ThingRecord, actionSet: FightInfo, list: string[], seen: Set<string>): void {
  const manager = FightActionManager.instance;
  const element = thing.avatar.getWGT();
  const add = (id: string | number) => id && manager.findAvatar(String(id))?.getResList(element, seen, list);
  actionSet.getResList(element, seen, list);
  if (thing.avatar.hasRide()) add(thing.avatar.getRide());
  const skills = thing.skill?.skillSums ?? [];
  for (const skill of skills) {
    for (const id of avatarsOf(skill)) add(id);
    manager.getResBySkill(skill.id, element, list, seen);
  }
  if (skills.length) for (const id of Object.values(hurtEffects)) add(id);
  if (thing.skill && element > FightGodWeapon.None) manager.getResBySkillEft(element, list, seen);
}
