import { GG } from '../../core/registry/GG';
import { FightGodWeapon } from '../../scene/things/constants/things';
import { FightActionManager } from '../engine/FightActionManager';
import type { FightInfo } from '../engine/FightInfo';
import type { ThingRecord } from './ThingRecord';
import type { ThingSkillInfo } from './ThingSkillInfo';

/** Avatars whose effects any hit may show. */
const hurtEffects = ['10041', '10042', '10045', '10023', '10006', '10007', '10008', '10009'];

/** Avatars that come with a skill beside its effects. */
function avatarsOf(skill: ThingSkillInfo): (string | number)[] {
  const soul = GG.GeneralSoulModel.GetAvatarInfo(skill.id);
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
  if (skills.length) for (const id of hurtEffects) add(id);
  if (thing.skill && element > FightGodWeapon.None) manager.getResBySkillEft(element, list, seen);
}
