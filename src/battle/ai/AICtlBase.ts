import { Output, OutputType } from '../../core/helpers/Output';
import { TimerManager } from '../../core/timer/TimerManager';
import { random } from '../../engine/base/random';
import { FightActionState } from '../constants/actions';
import { BossRandomAction, MonsterRandomAction } from '../constants/kinds';
import { DeaType, ThingCamp, ThingType } from '../constants/things';
import type { FightCtrlInfo } from '../engine/FightCtrlInfo';
import { countFrames } from '../engine/frames';
import { leadTo } from '../motion/movement';
import type { ThingSkillInfo } from '../skills/ThingSkillInfo';
import type { FightAvatarViewBase } from '../things/FightAvatarViewBase';
import { checkIsAtt, getTargetSite } from './reach';

/** Timer frames between two decisions. Each is two frames of the clock. */
const PAUSE = 10;
const SIGHT = 9999;
const WALK = { least: 100, range: 512 };

export type RandomAct = 'think' | 'move' | 'attack' | 'skill';

export interface Abilities {
  hasAttack: boolean;
  hasSkill: boolean;
  isBoss: boolean;
  canMove: boolean;
}

export const pick = <T>(list: readonly T[]): T | undefined => list[Math.floor(random() * list.length)];

/** What a monster does next. What it cannot do, it leaves to the next possibility. */
export function randomAction({ hasAttack, hasSkill, isBoss, canMove }: Abilities): RandomAct {
  const roll = Math.floor(random() * 100);
  const bounds = isBoss ? BossRandomAction : MonsterRandomAction;
  if (roll < bounds.Think) return 'think';
  if (roll < bounds.Move && canMove) return 'move';
  if (roll < bounds.Attack && hasAttack) return 'attack';
  return hasSkill ? 'skill' : 'think';
}

/** Lets fighters of one map fight by themselves: every few moments it finds each of them a target and something to do. */
export abstract class AICtlBase {
  protected isAuto = true;
  private _frames = 0;

  constructor(protected readonly ctl: FightCtrlInfo) {}

  abstract step(): void;

  start(): void {
    this._frames = 0;
    TimerManager.ins().doFrame(1, 0, this._onFrame, this);
    this.isAuto = this.ctl.stcl.isAuto;
  }

  stop(): void {
    TimerManager.ins().remove(this._onFrame, this);
    this.isAuto = false;
  }

  autoFight(isOn: boolean): void {
    this.isAuto = isOn;
  }

  /** Counts by elapsed time, so that fighters decide equally often at low frame rates. */
  private _onFrame(elapsed: number): void {
    this._frames += countFrames(elapsed / 2);
    if (this._frames < PAUSE) return;
    this._frames %= PAUSE;
    this.step();
  }

  // Whom to fight

  hasEnemy(camp: ThingCamp): boolean {
    return this._opponentsOf(camp).some(isThere);
  }

  /** The fighter with that handle, if someone of that camp can attack him. */
  getEnemy(handler: number, camp: ThingCamp): FightAvatarViewBase | undefined {
    const fighter = this.ctl.atr.findFighter(handler);
    return fighter && canBeHit(fighter) && fighter.data!.camp !== camp ? fighter : undefined;
  }

  /** The confused fight their own side, but not themselves. */
  getNearbyEnemy(fighter: FightAvatarViewBase): FightAvatarViewBase | undefined {
    let nearest: FightAvatarViewBase | undefined;
    let shortest = SIGHT;
    for (const enemy of this._opponentsOf(fighter.data!.camp)) {
      const distance = Math.hypot(enemy.x - fighter.x, enemy.y - fighter.y);
      if (enemy === fighter || distance >= shortest || !canBeHit(enemy)) continue;
      shortest = distance;
      nearest = enemy;
    }
    return nearest;
  }

  private _opponentsOf(camp: ThingCamp): readonly FightAvatarViewBase[] {
    const { enemyList, teamList } = this.ctl.atr;
    return (camp === ThingCamp.Blue ? enemyList : teamList).list;
  }

  // What to do

  /** Turns to the target and uses the skill, if it reaches that far. */
  protected strike(fighter: FightAvatarViewBase, target: FightAvatarViewBase, skill: ThingSkillInfo): boolean {
    if (!checkIsAtt(fighter, target, skill)) return false;
    if (!fighter.isLock) fighter.setToRight(target.x > fighter.x);
    this.ctl.dpc.dispatch('Attack', skill, fighter, false, skill.isNorAttack ? 'Attack_Nor_Auto' : undefined);
    return true;
  }

  /** Goes to where it can strike the target. */
  protected approach(fighter: FightAvatarViewBase, target: FightAvatarViewBase): void {
    const { mapData } = this.ctl;
    if (mapData) leadTo(fighter, getTargetSite(fighter, target, mapData));
  }

  /** Monsters choose their next action at random. */
  protected autoFightMonster(handlers: readonly number[]): void {
    const { atr, dataCache } = this.ctl;
    const first = handlers.map((handler) => dataCache.findDataByID(handler)).find(Boolean);
    if (!first || !this.hasEnemy(first.camp)) return;
    for (const handler of handlers) {
      const monster = atr.findFighter(handler);
      if (monster && isAble(monster)) this._actAtRandom(monster);
    }
  }

  private _actAtRandom(monster: FightAvatarViewBase): void {
    const { skill: skills, moveSpeed } = monster.data!;
    const attacks = skills?.norAtks ?? [];
    const randomSkills = skills?.randomSkills ?? [];
    const act = randomAction({
      hasAttack: attacks.length > 0,
      hasSkill: randomSkills.length > 0,
      isBoss: monster.type === ThingType.Boss,
      canMove: moveSpeed > 0,
    });
    if (act === 'move') this._stroll(monster);
    const skill = act === 'attack' ? pick(attacks) : act === 'skill' ? pick(randomSkills) : undefined;
    if (skill) this.ctl.dpc.dispatch('Attack', skill, monster);
  }

  /** Goes behind the nearest enemy. */
  private _stroll(monster: FightAvatarViewBase): void {
    const enemy = this.getNearbyEnemy(monster);
    if (!enemy) Output.print(OutputType.Error, '异常--->有敌人,确未找到敌人信息!!!');
    const { x, y, isRight } = enemy ?? monster;
    const range = Math.floor(random() * WALK.range) + WALK.least;
    const site = this.ctl.mapData?.getNeebySitePix(x, y, !isRight, range);
    if (site) leadTo(monster, site);
  }
}

const isThere = ({ data }: FightAvatarViewBase): boolean => data !== undefined && !data.isLeave;

const canBeHit = (fighter: FightAvatarViewBase): boolean =>
  isThere(fighter) && fighter.fightState !== FightActionState.Invincible;

/** Whether someone is alive and can still act. */
export const isAble = (fighter: FightAvatarViewBase): boolean => isThere(fighter) && fighter.deaType === DeaType.None;
