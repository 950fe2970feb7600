/*
 * Turns what happens to things on a map into calls on that map's model, chosen by the type of the
 * current view. Actions enter through `actionChange` and hits through `damage`, and both drop a
 * thing without data. While the lock is open, battle hits gather in `_hit` and leave as a single
 * call when `damageLock(false)` comes, so a lock that stays open holds them back. The model is
 * cast according to the view type, so the type has to be checked before a method of one model is
 * called.
 */
import { EntityAction } from '../constants/battle';
import { SceneViewType } from '../constants/kinds';
import type { IMapProtocolController, ServedBattle } from '../contracts';
import type { FightCtrlInfo } from '../engine/FightCtrlInfo';
import type { ActivityCityModel } from '../models/ActivityCityModel';
import type { HangMapModel } from '../models/HangMapModel';
import type { MainCityModel } from '../models/MainCityModel';
import { ownSide } from '../records/ownSide';
import type { ThingInfo } from '../records/ThingInfo';
import type { ThingViewBase } from '../things/ThingViewBase';
import { DirectionUtil, STANDING } from './DirectionUtil';

/**
 * Falls back to 0 without data; `damageLock` drops a batch whose attacker has handler 0.
 */
const rootOf = (thing: ThingViewBase): number => thing.data?.rootHandler ?? 0;

/**
 * Decides what the server is told of one map. In a battle every client tells what it controls; the leader's also tells
 * all movement, every reaction to a hit, and every hit.
 */
export class MapProtocolController implements IMapProtocolController {
  /** The walking direction that was reported last. */
  private _direction = -1;
  /** The hits of one trigger: who hit, by what, and whom. */
  private _isBatch = false;
  private _hit: { handler: number; target: number; skillID: number; num: number; targets: number[] } | undefined;

  constructor(private readonly _ctl: FightCtrlInfo) {}

  actionChange(thing: ThingViewBase, _by: unknown, action: EntityAction, outside: boolean, skillId = 0): void {
    const { data } = thing;
    if (outside || !data) return;
    const type = this._ctl.getType;
    if (type === SceneViewType.Fight) this._reportFight(thing, data, action, skillId);
    else if (type === SceneViewType.City || type === SceneViewType.Activity) this._reportWalk(thing, data, action);
  }

  damage(attacker: ThingViewBase, target: ThingViewBase, trigger: number): void {
    const { data } = attacker;
    if (!data || !target.data) return;
    // On the idle field the hit goes to the model under the handler of the attacker's root, and is
    // dropped when that root is no longer in the data. In a battle it counts only on the leader's
    // client.
    const skillId = attacker.usedSkillID;
    const { getType: type, dataCache } = this._ctl;
    if (type === SceneViewType.Hang) {
      const owner = dataCache.findDataByID(data.rootHandler);
      if (owner) (dataCache as HangMapModel).damage(owner.handler, target.data.handler, skillId, trigger);
    } else if (type === SceneViewType.Fight && this._fight.isLeader) this._addHit(attacker, target, skillId, trigger);
  }

  /**
   * Opening and closing both empty `_hit`, so it is kept in a local first. Opening again discards
   * hits that were not closed, and closing without a hit tells nothing.
   */
  damageLock(isOpen: boolean): void {
    const hit = this._hit;
    this._isBatch = isOpen;
    this._hit = undefined;
    if (isOpen || !hit?.handler || !this._fight.isLeader) return;
    this._fight.damage(hit.handler, hit.target, hit.skillID, hit.num, hit.targets);
  }

  /**
   * True only from the first gathered hit until the next call of `damageLock`; a hit outside a
   * lock never sets it.
   */
  get hasTarget(): boolean {
    return this._hit !== undefined;
  }

  private get _fight(): ServedBattle {
    return this._ctl.dataCache as ServedBattle;
  }

  /**
   * The first hit of a batch fixes attacker, skill and trigger for all that follow; later ones
   * only add a target. Someone hit twice is listed twice.
   */
  private _addHit(attacker: ThingViewBase, target: ThingViewBase, skillID: number, num: number): void {
    const handler = rootOf(attacker);
    const victim = target.data!.handler;
    if (!this._isBatch) this._fight.damage(handler, victim, skillID, num);
    else if (this._hit) this._hit.targets.push(victim);
    else this._hit = { handler, target: rootOf(target), skillID, num, targets: [rootOf(target)] };
  }

  private _reportFight(thing: ThingViewBase, data: ThingInfo, action: EntityAction, skillId: number): void {
    const fight = this._fight;
    const { handler } = data;
    if (action <= EntityAction.Move) {
      if (!fight.isLeader && !data.isSelf && !fight.checkAI(handler)) return;
      // Standing still is told as a Move with direction 5, so the other side needs no separate
      // Wait.
      const direction = action === EntityAction.Wait ? STANDING : DirectionUtil.getThingDir(thing);
      this._tell(thing, handler, EntityAction.Move, direction);
    } else if (action === EntityAction.Attack) {
      // Stricter than for movement: being the leader or the player's own fighter is not enough,
      // `checkAI` has to agree.
      if (!fight.checkAI(handler)) return;
      fight.updateSkillCDTime(handler, skillId);
      this._tell(thing, handler, action, skillId);
    } else if (fight.isLeader) this._tell(thing, handler, action, 0);
  }

  /** Someone in the air is reported at the place on the ground below him. */
  private _tell(thing: ThingViewBase, handler: number, type: EntityAction, param: number): void {
    this._fight.updateAction(handler, type, param, thing.x, thing.getTargetY(), thing.isRight);
  }

  private _reportWalk(thing: ThingViewBase, data: ThingInfo, action: EntityAction): void {
    if (data.handler !== ownSide.playerId() || action > EntityAction.Move) return;
    const direction = DirectionUtil.getThingDir(thing);
    // The initial -1 is no key of the number pad, so the first step is told even when it is a
    // Wait. Turning right then gives 1 + 2 + 3 * 1 = 6, which is told once, however often Move
    // repeats. One field is enough because only the own player gets this far.
    if (direction === this._direction) return;
    this._direction = direction;
    (this._ctl.dataCache as MainCityModel | ActivityCityModel).updateAction(direction, thing.x, thing.y);
  }
}
