import { FightActionType } from '../constants/actions';
import { EntityAction, FightResultType } from '../constants/battle';
import { HitChecks } from '../hits/HitChecks';
import type { ThingSkillInfo } from '../skills/ThingSkillInfo';
import type { FightAvatarViewBase } from '../things/FightAvatarViewBase';
import type { FightEventData } from './FightEventData';

/** Which action of a thing follows which. */
export class ActionFlow extends HitChecks {
  /** Runs or stands, unless the thing has something better to do. */
  toRunOrSteady(thing: FightAvatarViewBase, outside = false): void {
    const { ptl } = this.ctl;
    const result = thing.getFightResult();
    const upKey = thing.curActionInfo?.upKey;
    if (result !== FightResultType.None) thing.fightResult(result === FightResultType.Win);
    else if (upKey) thing.getUp(upKey);
    else if (thing.data?.buff.hasForceAction) thing.refBuff();
    else if (thing.IsRun()) {
      if (thing.run()) ptl.actionChange(thing, undefined, EntityAction.Move, outside);
    } else if (thing.steady()) ptl.actionChange(thing, undefined, EntityAction.Wait, outside);
  }

  /** Uses a skill, if the thing can do that now. */
  protected attack(thing: FightAvatarViewBase, { data: skill, supplyParam, outside }: FightEventData<'Attack'>): void {
    thing.dropPath();
    if (skill.isNorAttack) thing.autoNext(supplyParam === 'Attack_Nor_Auto' ? 0 : -1);
    if (this._start(thing, skill)) this.report(thing, skill.id, outside);
  }

  /** Reports that the thing uses that skill. */
  protected report(thing: FightAvatarViewBase, skillId: number, outside: boolean): void {
    thing.updateSkillID(skillId);
    this.ctl.ptl.actionChange(thing, undefined, EntityAction.Attack, outside, skillId);
  }

  /** An action has been played to its end. */
  protected complete(thing: FightAvatarViewBase, outside: boolean): void {
    const { actionType, curActionInfo: action, isEffect } = thing;
    if (actionType === FightActionType.Succ || actionType === FightActionType.Fail || !action) return;
    if (!action.nextActionKey) {
      if (isEffect || action.isEffectAction) this.delEffectEntity(thing);
      else this._return(thing, outside);
    } else if (action.autoNext && isEffect) {
      if (thing.nextAction()) this.delEffectEntity(thing);
    } else if (action.autoNext) {
      thing.nextAction();
      const skillId = this._skillOfAction(thing);
      if (skillId) this.ctl.ptl.actionChange(thing, undefined, EntityAction.Attack, outside, skillId);
    } else if (thing.checkAutoNext()) this._continueCombo(thing, outside);
    else this._return(thing, outside);
  }

  /** Answers false when the thing is busy with something that must not be broken off. */
  private _start(thing: FightAvatarViewBase, skill: ThingSkillInfo): boolean {
    const key = skill.actionKey;
    if (skill.isJointSkill || skill.isChopSkill) thing.jointSkill(skill);
    else if (skill.isDunshu) thing.throwSkill(skill);
    else if (skill.isSoulEvo) thing.soulEvoSkill(skill);
    else if (skill.isHolySword) {
      if (thing.isLock) return false;
      thing.attack(key);
    } else if (skill.isBaGuaSkill) thing.attack(key);
    else if (thing.checkInsideNextAction(key)) thing.autoNext();
    else if ((thing.isBeating && skill.isSprint) || !thing.isLock || thing.checkPlayPriority(key)) thing.attack(key);
    else return false;
    return true;
  }

  /** A combo goes on only if the fighter has learned the skill of the next step. */
  private _continueCombo(thing: FightAvatarViewBase, outside: boolean): void {
    const action = thing.curActionInfo!;
    const isOpen = thing.data?.skill?.hasOpenSkillByActionKey(action.nextActionKey!);
    if (!action.isEffectAction && !isOpen) {
      this.toRunOrSteady(thing, outside);
      return;
    }
    thing.nextAction();
    if (!thing.curActionInfo?.isEffectAction) this.report(thing, this._skillOfAction(thing), outside);
  }

  private _skillOfAction(thing: FightAvatarViewBase): number {
    const action = thing.curActionInfo;
    return action && !action.isEffectAction ? (thing.data?.skill?.findSkillIDByKey(action.key) ?? 0) : 0;
  }

  /** Some actions hold their last pose until the thing is unlocked. */
  private _return(thing: FightAvatarViewBase, outside: boolean): void {
    if (thing.curActionInfo?.unAotuSteady && !thing.unLockAotuSteady) return;
    this.toRunOrSteady(thing, outside);
  }
}
