/*
 * Runs the idle field: generals act in every step, monsters in every third, and a full-screen UI
 * suspends both. Each general strikes the nearest enemy or walks towards him, and once no enemy is
 * left the model is asked for new monsters.
 */
import { GlobalCache } from '../../core/display/GlobalCache';
import { random } from '../../engine/base/random';
import type { HangMapModel } from '../models/HangMapModel';
import type { ThingSkillInfo } from '../skills/ThingSkillInfo';
import type { FightAvatarViewBase } from '../things/FightAvatarViewBase';
import { AICtlBase, isAble, pick } from './AICtlBase';

const SKILL_RATE = 0.3;
/** Monsters act only in every third step. */
const MONSTERS_EVERY = 3;
const MOST_DRAWS = 11;

/** Any skill, but hardly ever a big one. */
export function randomSkill(skills: readonly ThingSkillInfo[]): ThingSkillInfo | undefined {
  let skill = pick(skills);
  // Draws at most 12 times in all, so a list of nothing but big skills still ends the loop and
  // yields one of them. An empty list gives undefined at once.
  for (let draws = 0; draws < MOST_DRAWS && skill?.isBigSkill; draws++) skill = pick(skills);
  return skill;
}

/** Everyone on the idle field fights by himself. */
export class HangAICtl extends AICtlBase {
  private _steps = 0;

  step(): void {
    if (GlobalCache.HAS_FULL_UI) return;
    const model = this.ctl.dataCache as HangMapModel;
    this._autoFightPlayer(model.getGenerals());
    if (++this._steps % MONSTERS_EVERY === 0) this.autoFightMonster([...model.monsters]);
  }

  private _autoFightPlayer([...handlers]: readonly number[]): void {
    const { atr, dataCache } = this.ctl;
    // The first general stands for all: his camp decides whether enemies are left, and without his
    // data nobody acts.
    const first = dataCache.findDataByID(handlers[0] ?? 0);
    if (!first) return;
    if (!this.hasEnemy(first.camp)) {
      dataCache.resetMonster();
      return;
    }
    for (const handler of handlers) {
      const general = atr.findFighter(handler);
      if (general && isAble(general)) this._fight(general);
    }
  }

  private _fight(general: FightAvatarViewBase): void {
    const enemy = this.getNearbyEnemy(general);
    const skills = general.data!.skill;
    if (!enemy || !skills) return;
    const wantsSkill = random() < SKILL_RATE && skills.randomSkills.length > 0;
    const skill = wantsSkill ? randomSkill(skills.randomSkills) : skills.getNorAtk();
    if (skill && !this.strike(general, enemy, skill)) this.approach(general, enemy);
  }
}
