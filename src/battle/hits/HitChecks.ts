/*
 * Works out what happens when an action reaches one of its marked frames. checkEvent finds the
 * trigger of that frame and applies it in turn to the whole battle, the thing itself, its allies
 * and its enemies; hitCheck picks the last two by place. Unless a trigger may repeat, _isNew keeps
 * one run of an action from reaching the same target twice with it. Against enemies, _hit settles
 * the damage first, and if the enemy's state allows a reaction, _react chooses the motion.
 */
import { Output, OutputType } from '../../core/helpers/Output';
import { Rectangle } from '../../engine/display/geometry';
import type { FightTriggerEvent, FightTriggerInfo } from '../actions/FightTriggerInfo';
import { FightActionState } from '../constants/actions';
import { FightTriggerType, FightWindRange } from '../constants/battle';
import { DeaType, ThingCamp } from '../constants/things';
import type { FightCtrlInfo } from '../engine/FightCtrlInfo';
import { ViewHandlerBase } from '../engine/ViewHandlerBase';
import type { FightAvatarViewBase } from '../things/FightAvatarViewBase';

const { None, PlaySpeed, Shaking, BlackScreen, Advance, Buff, Gravitation, FlopDown, BeatBack, Floating } =
  FightTriggerType;
/**
 * Shared by all calls of hitCheck and overwritten by each, so it must not be kept or handed out.
 */
const reachArea = new Rectangle();

/** What the marked frames of actions do to everyone around. */
export class HitChecks extends ViewHandlerBase {
  constructor(protected readonly ctl: FightCtrlInfo) {
    super();
  }

  /** One marked frame of a thing's action. */
  checkEvent(thing: FightAvatarViewBase, name: string): void {
    const { ptl, emh } = this.ctl;
    // Things that are dying, leaving or already cleaned do nothing more, even if their action
    // still plays.
    if (thing.isClean || thing.deaType > DeaType.None || !thing.data || thing.data.isLeave) return;
    const action = thing.curActionInfo;
    const trigger = action?.findTriggerEvent(name);
    if (!trigger) return;
    // 'trigger2' gives 2; a name without a readable number after the word counts as 0.
    const number = Number(name.slice('trigger'.length)) || 0;
    // No return may come between here and damageLock(false), or the lock would stay on.
    ptl.damageLock(true);
    if (this._isNew(trigger, thing, thing, number, FightWindRange.Global)) this._applyToAll(thing, trigger);
    // Global and Self both name the thing as its own target, but HurtHandler counts by range, so
    // neither uses up the other.
    if (this._isNew(trigger, thing, thing, number, FightWindRange.Self)) this._applyToSelf(thing, trigger, number);
    this._applyToAllies(thing, trigger, number);
    this._applyToEnemies(thing, trigger, number, name);
    ptl.damageLock(false);
    // The passes above may have cleaned the thing, so it is looked at again. Only an action marked
    // hitOver ends its effect here, and effects that follow a parent stay.
    if (thing.isClean || thing.data?.isFollowParent || !action?.hitOver) return;
    emh.delItem(thing);
    this.delEffectEntity(thing);
  }

  /** Whether the attack of one reaches the body of the other. */
  hitCheck(attacker: FightAvatarViewBase, target: FightAvatarViewBase): boolean {
    // Comes before the boxes are asked for, so a global attack also reaches someone without a body
    // box.
    if (attacker.isGlobalToHit) return true;
    const reach = attacker.getToHitInfo();
    const body = target.getHitInfo();
    if (!reach || !body) return false;
    const scale = attacker.getScaleRelative();
    const size = target.getScaleRelative();
    const line = attacker.mapY;
    const depth = target.curDepth;
    // The map has depth, so both must first overlap in bands along y. The reach runs from line -
    // depthUp to line + depthDown; the body runs the other way round, from depth - depthDown to
    // depth + depthUp, each scaled by its owner. Bands that just touch still count.
    if (line - reach.depthUp * scale > depth + body.depthUp * size) return false;
    if (depth - body.depthDown * size > line + reach.depthDown * scale) return false;
    const { x, y, width, height } = attacker.getToHitRect();
    // Moves the box from where the attacker is drawn to where he is on the map: drawn at x 310
    // with mapX 300, it shifts by -10.
    reachArea.set(x + attacker.mapX - attacker.x, y + attacker.mapY - attacker.y, width, height);
    return reachArea.intersects(target.getHitRect());
  }

  /** Removes an effect that has done its work. Others stay. */
  delEffectEntity(thing: FightAvatarViewBase): void {
    const { data } = thing;
    if (!data?.isAutoDel) return;
    if (data.isFollowParent) {
      const parent = this.ctl.atr.findFighter(data.parentHandler);
      if (parent) parent.delEntity(thing);
      else Output.print(OutputType.Error, 'not find parentHandler:', data.parentHandler);
    }
    // Needed for followers too, after the parent has let go of them or when it was not found. The
    // handler comes from the record taken at the start, so it does not depend on what the thing
    // holds by now.
    this.ctl.atr.delEntity(data.handler);
  }

  /**
   * Asking also records the trigger, so ask only when it will be applied. Once trigger 2 is
   * recorded for a target and range, trigger 1 no longer counts as new in that run. Triggers that
   * may repeat are neither checked nor recorded.
   */
  private _isNew(
    trigger: FightTriggerInfo,
    thing: FightAvatarViewBase,
    target: FightAvatarViewBase,
    number: number,
    range: FightWindRange,
  ): boolean {
    return trigger.isRepater || !this.ctl.hh.checkRepeatHurt(thing, target, number, range);
  }

  private _applyToAll(thing: FightAvatarViewBase, trigger: FightTriggerInfo): void {
    for (const { type, value, time } of trigger.eventsFor(FightWindRange.Global)) {
      // Speeds are written in percent: 25 becomes 0.25.
      if (type === PlaySpeed) this.ctl.stcl.PlaySpeed = value / 100;
      else if (type === Shaking) this.ctl.shaking();
      else if (type === BlackScreen) {
        // Only one's own fighter darkens the screen; for others the event passes silently.
        if (thing.data?.isSelf) this.ctl.blackScreen(time as number);
      } else if (type !== None) Output.print(OutputType.Error, 'What ??? 全局的影响还有神马????');
    }
  }

  private _applyToSelf(thing: FightAvatarViewBase, trigger: FightTriggerInfo, number: number): void {
    for (const event of trigger.eventsFor(FightWindRange.Self)) {
      if (event.type === Advance) {
        // Someone immobilized neither moves nor plays the advance, but the other events of the
        // trigger still apply.
        if (thing.data?.isImmobilized) continue;
        this.ctl.eft.advance(thing, undefined, event, thing.isRight);
        this.ctl.advanceAction(thing);
      } else if (event.type === PlaySpeed) thing.updatePlaySpeed(event.value / 100);
      else if (event.type === Buff) this.ctl.ptl.damage(thing, thing, number);
      else if (event.type !== None) Output.print(OutputType.Error, 'What ???自身施加的影响还有神马????');
    }
  }

  private _applyToAllies(thing: FightAvatarViewBase, trigger: FightTriggerInfo, number: number): void {
    const events = trigger.eventsFor(FightWindRange.Teamer);
    if (!events.length) return;
    const { atr, ptl } = this.ctl;
    // Sides are relative to the thing: Blue finds its allies in teamList, any other camp in
    // enemyList. _applyToEnemies swaps the two.
    const allies = thing.data?.camp === ThingCamp.Blue ? atr.teamList.list : atr.enemyList.list;
    for (const ally of allies) {
      if (!this.hitCheck(thing, ally) || !this._isNew(trigger, thing, ally, number, FightWindRange.Teamer)) continue;
      for (const { type } of events) {
        if (type === Buff) ptl.damage(thing, ally, number);
        else if (type !== None) Output.print(OutputType.Error, 'What ???给队友的影响还有神马????');
      }
    }
  }

  private _applyToEnemies(thing: FightAvatarViewBase, trigger: FightTriggerInfo, number: number, name: string): void {
    const events = trigger.eventsFor(FightWindRange.Enemy);
    const action = thing.curActionInfo;
    if (!events.length || !action || !thing.data) return;
    const { atr } = this.ctl;
    const godType = thing.data.avatar.getWGT();
    // Both keys depend on the frame and the attacker only, so they are looked up once for all
    // enemies.
    const beatKey = action.findTriggerToHitBeat(name, godType);
    const floatKey = action.findTriggerToHitFloat(name, godType);
    const enemies = thing.data.camp === ThingCamp.Blue ? atr.enemyList.list : atr.teamList.list;
    for (const enemy of enemies) {
      if (enemy.isClean || enemy === thing || !enemy.data || enemy.data.isLeave) continue;
      if (enemy.fightState === FightActionState.Invincible || !this.hitCheck(thing, enemy)) continue;
      // Asked after the state and the place, so that a miss does not use up the trigger, and once
      // before the loop over events: asked for each event, it would let only the first one
      // through.
      if (!this._isNew(trigger, thing, enemy, number, FightWindRange.Enemy)) continue;
      for (const event of events) this._hit(thing, enemy, event, number, beatKey, floatKey);
    }
  }

  private _hit(
    thing: FightAvatarViewBase,
    enemy: FightAvatarViewBase,
    event: FightTriggerEvent,
    number: number,
    beatKey: string,
    floatKey: string,
  ): void {
    const { ptl } = this.ctl;
    // Events that are no blow can only bring a buff. They skip the enemy's state and cause no
    // reaction.
    if (!event.isHit) {
      if (event.type === Buff) ptl.damage(thing, enemy, number);
      else Output.print(OutputType.Error, 'What ???不进行碰撞判定,要给敌人加BUFF??????');
      return;
    }
    // Stands before the checks of state, so Dam and SuperDam still take damage although they may
    // not react.
    if (event.followHut) ptl.damage(thing, enemy, number);
    const state = enemy.fightState;
    if (state === FightActionState.SuperDam) return;
    // Dam gives way only to an attacker who is Broken; SuperDam gives way to nobody.
    if (state === FightActionState.Dam && thing.fightState !== FightActionState.Broken) return;
    enemy.updateToSelfHitEffect(thing.toHitEffect, thing.toHitGodType);
    this._react(thing, enemy, event, beatKey, floatKey);
  }

  private _react(
    thing: FightAvatarViewBase,
    enemy: FightAvatarViewBase,
    event: FightTriggerEvent,
    beatKey: string,
    floatKey: string,
  ): void {
    const { eft } = this.ctl;
    const { isRight } = thing;
    const { type } = event;
    // An action that withstands this kind of trigger turns it into a plain beating, without throw,
    // pull or push.
    if (enemy.curActionInfo?.checkIsIgnoreTrigger(type)) this.ctl.beatingAction(thing, enemy, beatKey);
    else if (type === Gravitation) {
      this.ctl.gravitation();
      eft.gravitation(enemy, thing, event, isRight);
    } else if (type === FlopDown) {
      this.ctl.flopDown();
      eft.flopDown(enemy, thing, event, isRight);
    } else if (type === Floating) {
      this.ctl.floatingAction(thing, enemy, floatKey);
      eft.floating(enemy, thing, event, isRight, floatKey);
    } else {
      // Someone in the air is kept in the floating motion, since a beating is played on the
      // ground. BeatBack pushes him in both cases.
      if (eft.hasFloating(enemy)) {
        this.ctl.floatingAction(thing, enemy, floatKey);
        eft.floatingFraming(enemy);
      } else this.ctl.beatingAction(thing, enemy, beatKey, type === BeatBack);
      if (type === BeatBack) eft.beatBack(enemy, thing, event, isRight);
    }
  }
}
