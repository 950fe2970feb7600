import { type Arguments, BaseNotify } from '../../core/events/BaseNotify';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { DelayCallback } from '../../core/timer/DelayCallback';
import type { Sproto } from '../../net/schema';
import type { FightType } from '../constants/FightType';
import type { ThingInfo } from '../records/ThingInfo';

/** How a battle ended. */
export interface FightEnd {
  /** Shows the result. */
  DoExecute(): void;
}

/** What the battle tells its views and its screen. */
export interface FightListener {
  enterFight(): void;
  addFightEntitys(things: ThingInfo[]): void;
  delFightEntity(message: Sproto['sc_scene_entity_leave_request']): void;
  movePathsFightEntity(message: Sproto['sc_scene_entity_movepath_request']): void;
  actionChange(message: Sproto['sc_scene_entity_action_request']): void;
  damageEntity(message: Sproto['sc_scene_entity_damage_request']): void;
  /** The opponent who is shown is another one, or his life changed. */
  updateFightBoss(): void;
  updateCurFightBoss(): void;
  bossComeOn(): void;
  /** The next player of the own side takes his turn. */
  playerExchange(): void;
  updateFightRole(): void;
  /** The player leads somebody else. */
  updateFightMainPlayer(): void;
  updateFightSkills(): void;
  baguaSkillUpdate(): void;
  updateFightSkillID(handler: number, skillId: number): void;
  /** A soul's look has gone. */
  changeSoulEvo(handler: number): void;
  updateFightSuperArmor(handler: number): void;
  fightInspireInfo(): void;
  fightBattleResult(isWin: boolean): void;
  /** The battle was won and ends in slow motion; then the result is to be shown. */
  fightSlow(result: FightEnd): void;
  /** Without a type when the next battle begins at once. */
  exitFight(type?: FightType, isWin?: boolean): void;
}

export class FightNotify extends BaseNotify<FightListener> {
  static get n(): FightNotify {
    return FightNotify.ins();
  }

  /** Listeners may be added and removed during the call: none is skipped, and new ones are called too. */
  override doFunc<K extends keyof FightListener>(name: K, ...args: Arguments<FightListener[K]>): void {
    const told: Partial<FightListener>[] = [];
    const findNext = () => this.mListeners.find((listener) => !told.includes(listener));
    for (let listener = findNext(); listener; listener = findNext()) {
      told.push(listener);
      this.tell(listener, name, args);
    }
  }

  enterFight(type: FightType): void {
    this.doFunc('enterFight');
    GG.MessageCenter.dispatch(MessageDef.FIGHT_START, type);
  }

  addFightEntitys(things: ThingInfo[]): void {
    this.doFunc('addFightEntitys', things);
  }

  delFightEntity(message: Sproto['sc_scene_entity_leave_request']): void {
    this.doFunc('delFightEntity', message);
  }

  movePathsFightEntity(message: Sproto['sc_scene_entity_movepath_request']): void {
    this.doFunc('movePathsFightEntity', message);
  }

  actionChange(message: Sproto['sc_scene_entity_action_request']): void {
    this.doFunc('actionChange', message);
  }

  damageEntity(message: Sproto['sc_scene_entity_damage_request']): void {
    this.doFunc('damageEntity', message);
  }

  updateFightBoss(): void {
    this.doFunc('updateFightBoss');
  }

  updateCurFightBoss(): void {
    this.doFunc('updateCurFightBoss');
  }

  bossComeOn(): void {
    this.doFunc('bossComeOn');
  }

  playerExchange(): void {
    this.doFunc('playerExchange');
  }

  updateFightRole(): void {
    this.doFunc('updateFightRole');
  }

  updateFightMainPlayer(): void {
    this.doFunc('updateFightMainPlayer');
  }

  updateFightSkills(): void {
    this.doFunc('updateFightSkills');
  }

  baguaSkillUpdate(): void {
    this.doFunc('baguaSkillUpdate');
  }

  updateFightSkillID(handler: number, skillId: number): void {
    this.doFunc('updateFightSkillID', handler, skillId);
  }

  changeSoulEvo(handler: number): void {
    this.doFunc('changeSoulEvo', handler);
  }

  updateFightSuperArmor(handler: number): void {
    this.doFunc('updateFightSuperArmor', handler);
  }

  fightInspireInfo(): void {
    this.doFunc('fightInspireInfo');
    GG.MessageCenter.dispatch(MessageDef.FIGHT_INSPIRE_CHANGE);
  }

  fightBattleResult(isWin: boolean): void {
    this.doFunc('fightBattleResult', isWin);
  }

  fightSlow(result: FightEnd): void {
    this.doFunc('fightSlow', result);
  }

  exitFight(type: FightType, isWin: boolean): void {
    this.doFunc('exitFight', type, isWin);
    DelayCallback.callback(() => GG.MessageCenter.dispatch(MessageDef.FIGHT_END, type, isWin), this);
  }
}
