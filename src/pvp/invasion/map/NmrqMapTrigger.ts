/*
 * Runs the invasion map while the player is on it and turns a tap or the auto mode into a
 * challenge. Timers drive it: the fast one moves the invaders and then decides about fighting, the
 * slow ones refresh the life of the invaders and start their attack. A tap only walks the player
 * and marks an invader; the request to fight goes out later from the step, once he is near and has
 * rested. Timers and listeners are registered with the trigger as their owner, so that one call
 * for each removes them.
 */
import { ThingType } from '../../../battle/constants/things';
import { walkTo } from '../../../battle/motion/walkTo';
import type { FightAvatarViewBase } from '../../../battle/things/FightAvatarViewBase';
import type { ThingViewBase } from '../../../battle/things/ThingViewBase';
import { GlobalCache } from '../../../core/display/GlobalCache';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { serverClock } from '../../../core/time/serverClock';
import { TimerManager } from '../../../core/timer/TimerManager';
import { clock } from '../../../engine/time/clock';
import { MapActivityTriggerBase } from '../../../scene/map/MapActivityTriggerBase';
import { InvadedCities } from './InvadedCities';
import { Invaders } from './Invaders';

const STEP_EVERY = 100;
const LIFE_EVERY = 2000;
/** After the map came on the screen, so long nobody is challenged: by himself, and after a tap. */
const REST = { auto: 3000, tapped: 1200 };

/** The barbarian invasion: players defend the cities and challenge the invaders. */
export class NmrqMapTrigger extends MapActivityTriggerBase {
  private readonly _space = 100;
  /**
   * Needs the map as soon as the base constructor is done, because field initialisers run right
   * after it.
   */
  private readonly _cities = new InvadedCities(this.map);
  private readonly _invaders = new Invaders(this.map);
  /**
   * The moment on the local clock, in milliseconds, from which the rest counts. Entering the map
   * and coming back from a battle both set it anew.
   */
  private _cacheAutoTimer = 0;
  /** The invader that the player tapped. */
  private _attackHandler: number | undefined;

  createMap(): void {
    this._invaders.update();
    this._cities.create();
  }

  addEvents(): void {
    const timers = TimerManager.ins();
    // A count of 1 plays the attack a single time, 2 seconds after the start; the two timers below
    // repeat.
    timers.doTimer(LIFE_EVERY, 1, this._playAttatk, this);
    timers.doTimer(LIFE_EVERY, 0, this._updateMonsHp, this);
    timers.doTimer(STEP_EVERY, 0, this.step, this);
    GG.MessageCenter.addListener(MessageDef.NMRQ_HP_UPDATE, () => this._cities.update(), this);
    GG.MessageCenter.addListener(MessageDef.NMQR_MONS_UPDATE, this._updateMons, this);
    this._cacheAutoTimer = clock.now;
  }

  delEvents(): void {
    GG.MessageCenter.removeAll(this);
    TimerManager.ins().removeAll(this);
  }

  /** Back from a battle, the player gets a moment of rest. Whoever came here during one missed what happened. */
  override resume(): void {
    this._cacheAutoTimer = clock.now;
    this._cities.update();
    this._updateMons();
  }

  /**
   * The auto mode lives in the model, which outlasts this map, so it is switched off here or it
   * would still be on at the next visit.
   */
  exit(): void {
    this._invaders.clear();
    this._cities.clear();
    this._attackHandler = undefined;
    GG.NmrqModel.setAuto(false);
  }

  clickItems(things: ThingViewBase[]): void {
    const invader = things.find(({ type }) => type === ThingType.ActivityEntity);
    if (!invader) return;
    // The walk starts even during the cooldown; the invader is marked for a challenge only when no
    // seconds are left.
    walkTo(this.map.ctlInfo, invader);
    const rest = this._coolDown();
    if (rest > 0) GG.UserTips.showTips(`${rest}秒后可挑战`);
    else {
      this._attackHandler = invader.data?.handler;
      this._stopAuto();
    }
  }

  step(): void {
    // Comes before the checks, so the invaders keep moving while the player is in a battle or has
    // no avatar here.
    this._invaders.run();
    const figure = this.map.ctlInfo.atr.centerAvatar;
    if (!figure || GG.getFightModel()?.isInMap() || !this.isWatched) return;
    if (GG.NmrqModel.isAutoFight) this._fightOn(figure);
    else this._challengeTapped(figure);
  }

  private _fightOn(figure: FightAvatarViewBase): void {
    // Steering by hand beats the auto mode and ends it, otherwise the next step would send the
    // player back to the target.
    if (GlobalCache.isSteering) {
      this._stopAuto();
      stop(figure);
      return;
    }
    const target = this.map.ctlInfo.atr.findEntity(GG.ActivityCityModel.getEnemyTarget());
    if (!target) return;
    // Two separate waits: the rest runs on the local clock in milliseconds, the cooldown on the
    // server's clock in seconds.
    if (this._isNear(figure, target) && this._hasRested(REST.auto)) {
      if (this._coolDown() <= 0) GG.NmrqModel.SendJoinFight(target.data!.handler);
      stop(figure);
    }
    if (!figure.IsRun()) walkTo(this.map.ctlInfo, target);
  }

  private _challengeTapped(figure: FightAvatarViewBase): void {
    const handler = this._attackHandler;
    const target = handler === undefined ? undefined : this.map.ctlInfo.atr.findEntity(handler);
    // Until all three hold, the mark stays and the next step tries again. Once the request is sent
    // the mark goes, so one tap gives one request.
    if (!target || !this._isNear(figure, target) || !this._hasRested(REST.tapped)) return;
    GG.NmrqModel.SendJoinFight(handler!);
    this._attackHandler = undefined;
    stop(figure);
  }

  /** Seconds until the next challenge. */
  private _coolDown(): number {
    // With attackCD 30 and fightCd 1000, second 1012 leaves 18. From second 1030 on the result is
    // 0 or negative, and both mean ready.
    return GG.Config.nanmanBaseConfig.attackCD - (serverClock.seconds - GG.NmrqModel.fightCd);
  }

  private _hasRested(milliseconds: number): boolean {
    return clock.now - this._cacheAutoTimer >= milliseconds;
  }

  private _isNear(figure: ThingViewBase, target: ThingViewBase): boolean {
    // In a straight line and strictly below the limit: 60 across and 80 down make exactly 100,
    // which is not near yet.
    return Math.hypot(figure.x - target.x, figure.y - target.y) < this._space;
  }

  private _stopAuto(): void {
    GG.NmrqModel.setAuto(false);
  }

  private _updateMons(): void {
    this._invaders.update();
    this._invaders.updateMonsHp();
  }

  private _updateMonsHp(): void {
    this._invaders.updateMonsHp();
  }

  private _playAttatk(): void {
    this._invaders.attack();
  }
}

function stop(figure: FightAvatarViewBase): void {
  figure.resetRun();
  figure.updateSteadyMovieclip();
}
