/*
 * On each step, finds a target and a skill for every assigned fighter who can act, and then casts,
 * strikes or walks. Skills that need no reach are tried first, then a strike, and walking closer
 * is what remains when neither happens.
 */
import { random } from '../../engine/base/random';
import type { ServedBattle } from '../contracts';
import { currentFight } from '../models/currentFight';
import type { ThingSkillInfo } from '../skills/ThingSkillInfo';
import type { FightAvatarViewBase } from '../things/FightAvatarViewBase';
import { AICtlBase, isAble } from './AICtlBase';

const ATTACK_RATE = 0.3;

/** Controls the fighters that the server assigned to this client. */
export class BattleAICtl extends AICtlBase {
  protected get model(): ServedBattle {
    return this.ctl.dataCache as ServedBattle;
  }

  /** Skips the fighter whom the player steers. */
  step(): void {
    const { model } = this;
    if (!model.isFighting()) return;
    for (const handler of model.getAIHandlers()) {
      // The main general is left to the player when auto fighting is off, and also when it is on
      // but `isManual` is set.
      const isSteered = handler === model.getMainGeneral() && (!this.isAuto || this.ctl.isManual);
      const fighter = isSteered ? undefined : this.ctl.atr.findFighter(handler);
      if (fighter && isAble(fighter)) this._autoAI(fighter);
    }
  }

  private _autoAI(fighter: FightAvatarViewBase): void {
    const { camp, buff, skill: skills } = fighter.data!;
    if (!this.hasEnemy(camp)) return;
    const target = this._getTarget(fighter);
    if (!target || !skills) return;
    const isPlain = random() < ATTACK_RATE || buff.isShieldSkill;
    const skill = isPlain ? skills.getNorAtk() : skills.getNextSkill(this.model.getBeginTime());
    if (skill && this._castBeyondReach(fighter, skill)) return;
    // A fighter barred from plain attacks still walks towards his target.
    const isForbidden = skill?.isNorAttack && buff.isShieldNorAtk;
    if (skill && !isForbidden && this.strike(fighter, target, skill)) return;
    this.approach(fighter, target);
  }

  /** Some skills need nobody near. Answers true for them, whether they can be used now or not. */
  private _castBeyondReach(fighter: FightAvatarViewBase, skill: ThingSkillInfo): boolean {
    if (!skill.isSoulEvo && !skill.isDunshu) return false;
    // A lock holds back `isDunshu` skills but not `isSoulEvo` ones; `isShieldNorAtk` holds back
    // both.
    const isHindered = fighter.data!.buff.isShieldNorAtk || (!skill.isSoulEvo && fighter.isLock);
    if (!isHindered) this.ctl.dpc.dispatch(skill.isSoulEvo ? 'SkillSoulEvo' : 'SkillThrow', skill, fighter);
    return true;
  }

  private _getTarget(fighter: FightAvatarViewBase): FightAvatarViewBase | undefined {
    const { model } = this;
    const { camp, source } = fighter.data!;
    const rules = currentFight.getTargetRules();
    // Rules name positions, which are mapped to handlers; an unmapped one becomes 0 and is skipped
    // below. Without rules the list may name both sides, since `getEnemy` drops whoever shares the
    // fighter's camp.
    const order = rules
      ? (rules.find(({ pos }) => pos === (source?.stat ?? 0))?.data ?? []).map(
          (pos) => model.mPosEnemyMap.get(pos) ?? 0,
        )
      : [model.getBossHandler(), model.getEnemyPlayer(), model.getMainPlayer()];
    for (const handler of order) {
      const enemy = handler > 0 ? this.getEnemy(handler, camp) : undefined;
      if (enemy) return enemy;
    }
    return this.getNearbyEnemy(fighter);
  }
}
