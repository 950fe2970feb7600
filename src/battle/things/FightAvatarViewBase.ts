/*
 * Gives a thing its body: actions of the avatar become animations, and the progress of these goes
 * back to the battle as dispatched events. An action first sets the state, then the action info,
 * and then starts the player, whose listener reports start, end and marked frames for as long as
 * that action is current. Ride, effects and buffs hang on the view and are turned, placed and
 * dismissed with it. The view is pooled, so initData must run before its first action, and clean
 * must undo whatever a life has left behind.
 */
import { Output, OutputType } from '../../core/helpers/Output';
import { ArmatureEvent } from '../../engine/armature/events';
import type { PointLike } from '../../engine/display/geometry';
import type { FightActionEffect } from '../actions/FightActionEffect';
import type { FightInfo } from '../actions/FightInfo';
import { ActionKey, FightActionFollowSite, FightActionState, FightActionType } from '../constants/actions';
import { DeaType, FightGodWeapon, ThingCamp } from '../constants/things';
import type { FightEventFloatingData } from '../engine/FightEventData';
import type { ThingSkillInfo } from '../skills/ThingSkillInfo';
import { ActionPlayer } from './ActionPlayer';
import { FightRideAvatar } from './FightRideAvatar';
import { Followers } from './Followers';
import { passFrame, passSound } from './markedFrames';
import { ThingForceProtectCheck } from './ThingForceProtectCheck';
import type { ThingSet } from './ThingSet';
import { ThingViewBase } from './ThingViewBase';

const BEAT_PAUSE = 120;
const HIT_EFFECT_PAUSE = 160;
const LANDING_GUARD = 200;
/** Where in the death animation the body lies on the ground. */
const FALLEN = 0.6;
const HIT_SLOT = 'toHitEffect';
/**
 * Handed out to callers as it is, so it must stay unchanged; its type is read-only for that
 * reason.
 */
const origin: Readonly<PointLike> = { x: 0, y: 0 };
/**
 * The actions that count as being kept from acting; updateState weighs them for the protection.
 */
const reactions = [FightActionType.Floating, FightActionType.Beating, FightActionType.Abnormal];

/** A thing with a skeleton: it plays the actions of its avatar and tells the battle how far they are. */
export abstract class FightAvatarViewBase extends ThingViewBase {
  /**
   * An empty player until initData, so that the getters and methods that use it work before a
   * figure is known.
   */
  player = new ActionPlayer(undefined);
  rideView: FightRideAvatar | undefined;
  /** Who hit it last. */
  attackView: FightAvatarViewBase | undefined;
  floatingInfo: FightEventFloatingData | undefined;
  actionState = FightActionState.Normal;
  currActionComplete = false;
  /** The effects that its hits show on others, and that its last attacker's hits show on it. */
  toHitEffect: FightActionEffect | undefined;
  toHitGodType = FightGodWeapon.None;
  toHitSelfEffect: FightActionEffect | undefined;
  toHitSelfGodType = FightGodWeapon.None;
  jointSkillInfo: ThingSkillInfo | undefined;
  throwSkillInfo: ThingSkillInfo | undefined;
  soulEvoSkillInfo: ThingSkillInfo | undefined;
  isBodyHidden = false;
  private readonly _protect = new ThingForceProtectCheck();
  private readonly _followers = new Followers(this);
  /**
   * Minus infinity makes the time since the last hit infinite, so a new fighter doesn't count as
   * just hit, even at time 0.
   */
  private _beatTime = -Infinity;
  private _hitEffectTime = -Infinity;

  override initData(actionSet: FightInfo): void {
    super.initData(actionSet);
    this.m_actionData = actionSet;
    this.player = new ActionPlayer(this.ctl.figures.findSkeleton(actionSet.res, actionSet.viewName));
    this.ctl.clock.add(this.player);
    this.setToRight(true);
    const firstKey = this.data?.avatarKey || ActionKey.Steady;
    // The ride must be there before the first action, because steady() chooses between the
    // animations on foot and on a mount by it.
    this._mount(firstKey === ActionKey.Steady);
    if (firstKey === ActionKey.Steady) this.steady();
    else this.attack(firstKey);
    // Comes after the first action, so whatever the player tells while that action is being
    // started isn't heard.
    this.addEvents();
    this.refreshAvatar();
    this.data?.buff.refresh();
  }

  /** Builds it anew for the avatar that its record has now. Whoever dies already stays as he is. */
  override updateAvatar(): void {
    // Copied before clean(), which puts the view back to its empty state. Everything has to be set
    // again from these copies before initData builds the new body.
    const { ctl, data, x, y, initY, isRight, parent } = this;
    const actionSet = ctl.actions.getPlayerFightInfo(data?.avatarId);
    if (!data || data.isLeave || !actionSet) return;
    this.clean();
    this.setCtl(ctl);
    this.updateData(data);
    this.updateSite(x, y);
    this.initY = initY;
    this.parent = parent;
    this.initData(actionSet);
    // Must follow initData, which turns the figure to the right.
    this.setToRight(isRight);
  }

  override addEvents(): void {
    this.player.listener = this._onAnimation;
  }

  override delEvents(): void {
    this.player.listener = undefined;
  }

  // Actions

  steady(): boolean {
    // Refuses to stand up again once dying has begun, whatever asks for it.
    if (this.isSteady || this.deaType !== DeaType.None || this.isDea) return false;
    this.playAction(FightActionType.Steady, this.rideView ? ActionKey.SteadyRide : ActionKey.Steady);
    this.rideView?.steady();
    return true;
  }

  run(): boolean {
    if (this.isRun) return false;
    this.playAction(FightActionType.Run, this.rideView ? ActionKey.RunRide : ActionKey.Run);
    this.rideView?.run();
    return true;
  }

  sprint(): boolean {
    if (this.actionType === FightActionType.Sprint) return false;
    this.playAction(FightActionType.Sprint, ActionKey.Sprint);
    return true;
  }

  attack(key: string): void {
    this._strike(FightActionType.Attack, key);
  }

  /** Without end. */
  attackLoop(key: string): void {
    // The 0 reaches play() as it is, because playAction falls back to the rounds of the action
    // only when none are given.
    this._strike(FightActionType.Attack, key, 0);
  }

  jointSkill(skill: ThingSkillInfo): void {
    // Checked here as well as in _strike, so that the skill isn't remembered when the avatar can't
    // play the action. throwSkill and soulEvoSkill do the same.
    if (!this.hasAction(ActionKey.Joint)) return;
    this.jointSkillInfo = skill;
    this._strike(FightActionType.Joint, ActionKey.Joint);
  }

  throwSkill(skill: ThingSkillInfo): void {
    if (!this.hasAction(ActionKey.Throw)) return;
    this.throwSkillInfo = skill;
    this._strike(FightActionType.Throw, ActionKey.Throw);
  }

  soulEvoSkill(skill: ThingSkillInfo): void {
    if (!this.hasAction(ActionKey.SoulEvo)) return;
    this.soulEvoSkillInfo = skill;
    this._strike(FightActionType.SoulEvo, ActionKey.SoulEvo);
  }

  beating(attacker: FightAvatarViewBase | undefined, _key: string): void {
    this.attackView = attacker;
    this.playAction(FightActionType.Beating, ActionKey.Beating);
    this.dropPath();
    this.refBeating();
  }

  floating(attacker: FightAvatarViewBase | undefined, data: FightEventFloatingData): void {
    this.attackView = attacker;
    this.floatingInfo = data;
    const isLanding = data.isConversely || data.isFlopDown;
    // Who is to land or flop down gets the second floating action if his avatar has it; otherwise
    // the key of the event is played, as for a plain throw.
    const key = isLanding && this.hasAction(ActionKey.Floating2) ? ActionKey.Floating2 : data.key;
    this.playAction(FightActionType.Floating, key);
    this.dropPath();
    if (data.isConversely) this.updateToFightState(FightActionState.Dam, LANDING_GUARD);
  }

  getUp(key: string = ActionKey.GetUp): void {
    this.dropPath();
    this.playAction(FightActionType.GetUp, key);
  }

  /** Answers false when it has no way to die; then it must go otherwise. */
  dea(): boolean {
    // Read before the death action replaces the current one. For a thrown fighter a death
    // animation of 50 frames at 25 per second then starts 0.6 × 50 / 25 = 1.2 seconds in.
    const { isFloating } = this;
    this.deaType = DeaType.Movie;
    this.dropPath();
    if (this.hasAction(ActionKey.Death)) {
      this.playAction(FightActionType.Dea, ActionKey.Death);
      // Someone who was thrown down already lies: skips the fall in the death animation.
      if (isFloating) this.player.advance((FALLEN * this.player.motion.frames) / this.player.motion.frameRate);
    } else this.updateState(FightActionType.Dea);
    // Without a death animation the state is Dea all the same, but no end of an animation will
    // follow, so the caller has to remove the thing.
    return this.hasAction(ActionKey.Death);
  }

  taunt(): void {
    this.dropPath();
    this.playAction(FightActionType.Taunt, ActionKey.Taunt);
  }

  /** Does what a buff makes it do. */
  abnormal(key: string): void {
    this.dropPath();
    this.playAction(FightActionType.Abnormal, key);
  }

  fightResult(isWin: boolean): void {
    const key = isWin ? ActionKey.Succ : ActionKey.Failed;
    this.dropPath();
    // An avatar without the animation stands still instead, yet its action type still says that it
    // won or lost.
    this.playAction(isWin ? FightActionType.Succ : FightActionType.Fail, this.hasAction(key) ? key : ActionKey.Steady);
  }

  /**
   * Answers true only when the next action was handed over to an effect. A next action of its own
   * is started here but answered with false, the same as when there is none.
   */
  override nextAction(): boolean {
    const action = this.curActionInfo;
    if (!action?.nextActionKey) return false;
    if (action.nextActionid) {
      this.ctl.dpc.dispatch('PlayerEffectToEft', [action.nextActionid, action.nextActionKey], this);
      return true;
    }
    this.attack(action.nextActionKey);
    return false;
  }

  play(animation: string, rounds: number): void {
    // Takes the speed of the new action, so one set by updatePlaySpeed lasts only until the next
    // play().
    this.player.timeScale = this.timeScale;
    this.player.play(animation, rounds);
  }

  get timeScale(): number {
    return this.curActionInfo?.timeScale ?? 1;
  }

  override updatePlaySpeed(speed: number): void {
    this.player.timeScale = speed * this.ctl.stcl.PlaySpeed;
  }

  updateState(type: FightActionType): void {
    if (this.isCheckProtect()) {
      // Asked before actionType changes. The check hears of other actions too, but only a reaction
      // can bring the protection: the fighter then gets SuperDam for the protection time, and the
      // battle is told of it.
      const isReacting = reactions.includes(type);
      const needsProtection = this._protect.checkProtect(isReacting, this.ctl.now);
      if (needsProtection && isReacting && this.data) {
        this.updateFightState(FightActionState.SuperDam, this._protect.getProtectTime());
        this.ctl.atr.forceProtect(this.data.handler);
      }
    }
    // Set before the dispatch, so that whoever hears PlayerState already finds the new type.
    this.actionType = type;
    this.ctl.dpc.dispatch('PlayerState', this.actionState, this);
  }

  /** Drops a path; a fighter who is steered keeps running. */
  dropPath(): void {
    if (this.hasCurTargetPath) this.resetRun();
  }

  protected playAction(type: FightActionType, key: string, rounds?: number): void {
    // The order matters: play() takes its speed from the action info, and _onAnimation ignores
    // animations that don't match it. If the avatar lacks the key, the state changes but no
    // animation is started.
    this.updateState(type);
    const action = this.findAction(key);
    this.setActionInfo(action);
    if (action) this.play(action.actionKey, rounds ?? action.rounds);
  }

  /** What the buffs make it do changed. */
  refBuff(): void {
    const buff = this.data?.buff;
    const key = buff?.hasForceAction ? buff.forceActionKey : undefined;
    if (!key) {
      // When no buff forces an action any more, the abnormal one is reported as complete, so that
      // the battle moves the fighter on without waiting for its end.
      if (this.actionType === FightActionType.Abnormal) this.ctl.dpc.dispatch('PlayerActionComplete', undefined, this);
    } else if (this.hasAction(key)) this.abnormal(key);
    else Output.print(OutputType.Error, 'Not find buff forceActionKey:', key, ' of id=', this.fightActionInfo?.id);
  }

  // Reactions

  refBeating(): void {
    this._beatTime = this.ctl.now;
  }

  /** Was hit only just now. */
  hasToBeatTime(): boolean {
    // The limit itself is outside: after a hit at 1000 this is true up to 1119 and false from
    // 1120.
    return this.ctl.now - this._beatTime < BEAT_PAUSE;
  }

  refToEffectTime(): void {
    this._hitEffectTime = this.ctl.now;
  }

  /** Showed the effect of a hit only just now. */
  hasToEffectTime(): boolean {
    return this.ctl.now - this._hitEffectTime < HIT_EFFECT_PAUSE;
  }

  updateToHitEffect(effect?: FightActionEffect, godType = FightGodWeapon.None): void {
    this.toHitEffect = effect;
    this.toHitGodType = godType;
  }

  updateToSelfHitEffect(effect?: FightActionEffect, godType = FightGodWeapon.None): void {
    this.toHitSelfEffect = effect;
    this.toHitSelfGodType = godType;
  }

  /** Whether it is protected when it is kept in reactions for too long. */
  isCheckProtect(): boolean {
    return false;
  }

  /** Whether it wears a selection ring. */
  isCircle(): boolean {
    return false;
  }

  /** The player's own side never wears one. */
  setCircle(isShown: boolean): void {
    // A thing without a record counts as neutral. The comparison relies on the order of the values
    // in ThingCamp.
    this.hasCircle = isShown && this.isCircle() && (this.data?.realCamp ?? ThingCamp.Neutral) > ThingCamp.Blue;
  }

  updateCircle(): void {
    this.setCircle(this.isCircle());
  }

  /** Whether the light of its weapon is seen. */
  get hasGlow(): boolean {
    return this.data?.avatar.hasWeapon() ?? false;
  }

  /** Its life changed by so much. */
  refHP(_change: number): void {}

  showAndHide(isShown: boolean): void {
    this.isBodyHidden = !isShown;
  }

  override refreshAvatar(): void {
    super.refreshAvatar();
    this.updateCircle();
  }

  // Followers

  /** The effects that follow it. */
  getChildEntitys(): readonly FightAvatarViewBase[] {
    return this._followers.effects.list;
  }

  getBuffs(): readonly FightAvatarViewBase[] {
    return this._followers.buffs.list;
  }

  /** The thing that stands for one of its buffs. */
  getBuffView(buffId: number): FightAvatarViewBase | undefined {
    return this.getBuffs().find(({ data }) => data?.buffId === buffId);
  }

  addEntity(child: FightAvatarViewBase, dx = 0, dy = 0, enterType = 0): void {
    this._followers.add(child, dx, dy, enterType);
  }

  delEntity(child: FightAvatarViewBase): void {
    this._followers.remove(child);
  }

  cleanBuffs(): void {
    this._dismiss(this._followers.buffs);
  }

  hasToEffectSite(): boolean {
    return this.player.hasSlot(HIT_SLOT);
  }

  getToHitEfeectSite(): Readonly<PointLike> {
    const site = this.player.findSite(HIT_SLOT);
    if (!site) return origin;
    const scale = this.scaleAvatar * this.getScaleRelative();
    // Changes the point in place, which is fine because findSite makes a new one for each call.
    // With a scale of 3, a site at 10, -50 becomes 30, -150.
    site.x *= scale;
    site.y *= scale;
    return site;
  }

  getChildInitSite(followType: FightActionFollowSite): Readonly<PointLike> {
    // Sites other than the name and the hit slot start at the origin of the figure.
    if (followType === FightActionFollowSite.Name) return { x: this.getNameDiffX(), y: this.getNameDiffY() };
    return followType === FightActionFollowSite.ToHit ? this.getToHitEfeectSite() : origin;
  }

  override setToRight(isRight: boolean): void {
    super.setToRight(isRight);
    this._followers.turn(isRight);
    this.rideView?.setToRight(isRight);
  }

  // Time

  /** Whoever follows someone keeps his place there: hands and seats move. */
  override step(now: number, speed: number): boolean {
    // The own step comes first and the place beside the parent afterwards, so the parent has the
    // last word on where a follower is.
    const isPassing = super.step(now, speed);
    if (!this.parent) return isPassing;
    (this.parent as FightAvatarViewBase)._followers.place(this);
    // A follower always answers true, even if its own step had nothing to do, because its parent
    // may have moved it.
    return true;
  }

  override pause(): boolean {
    // Stops here if the base class refuses, so the player isn't taken from the clock a second
    // time; resume() mirrors this.
    if (!super.pause()) return false;
    this.ctl.clock.remove(this.player);
    this.rideView?.pause();
    return true;
  }

  override resume(): boolean {
    if (!super.resume()) return false;
    this.ctl.clock.add(this.player);
    this.rideView?.resume();
    return true;
  }

  override clean(): void {
    // The listener goes first, so that stopping the player can't report an end and set off a next
    // action on a view that is being emptied.
    this.delEvents();
    this.player.stop();
    this.ctl.clock.remove(this.player);
    this.attackView = this.floatingInfo = undefined;
    this.updateToHitEffect();
    this.updateToSelfHitEffect();
    this.actionState = FightActionState.Normal;
    // Dismissing followers dispatches an event through ctl, so it must come before the base class
    // cleans up.
    this._dismiss(this._followers.effects);
    this.cleanBuffs();
    this.rideView?.destory();
    this.rideView = undefined;
    this._protect.init();
    this.jointSkillInfo = this.throwSkillInfo = this.soulEvoSkillInfo = undefined;
    this._beatTime = this._hitEffectTime = -Infinity;
    this.currActionComplete = this.isBodyHidden = false;
    // Last, because the steps above still need the controller; updateAvatar sets it again after
    // clean().
    super.clean();
  }

  private _mount(isRunning: boolean): void {
    const { data } = this;
    // An earlier ride is destroyed even if no new one follows. No ride comes about when the avatar
    // has none or its actions can't be found.
    this.rideView?.destory();
    const ride = data?.avatar.hasRide()
      ? this.ctl.actions.getPlayerFightInfo(String(data.avatar.getRide()))
      : undefined;
    this.rideView = ride && new FightRideAvatar(this.ctl, ride, isRunning);
  }

  private _strike(type: FightActionType, key: string, rounds?: number): void {
    if (!this.hasAction(key)) return;
    // Drops the effect of the previous attack, so that the hits of this one don't show it.
    this.updateToHitEffect();
    this.playAction(type, key, rounds);
  }

  private _dismiss(followers: ThingSet<FightAvatarViewBase>): void {
    const { list } = followers;
    // Emptied before the event, so whoever hears ChildsReset no longer finds the followers here.
    // The list was taken beforehand, so clear() must leave that array as it is.
    followers.clear();
    if (list.length) this.ctl.dpc.dispatch('ChildsReset', list, this);
  }

  /**
   * An arrow function in a field, so that it keeps its view when the player calls it as a plain
   * listener.
   */
  private readonly _onAnimation = (type: string, animation: string, name: string): void => {
    const action = this.curActionInfo;
    if (!action) Output.print(OutputType.Error, '对象动作数据异常 avatarId:', this.curAvatar);
    // Events of an animation that is no longer the current action are dropped; otherwise the late
    // end of a run could complete the attack that replaced it.
    if (action?.actionKey !== animation) return;
    if (type === ArmatureEvent.START) {
      this.currActionComplete = false;
      this.ctl.dpc.dispatch('PlayerActionStart', undefined, this);
    } else if (type === ArmatureEvent.COMPLETE) {
      this.currActionComplete = true;
      // The flag and the place are settled before the dispatch, since its hearers may start the
      // next action at once.
      this.teleport();
      this.ctl.dpc.dispatch('PlayerActionComplete', undefined, this);
    } else if (type === ArmatureEvent.FRAME) passFrame(this, name);
    else passSound(this, name);
  };
}
