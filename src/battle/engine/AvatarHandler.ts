/*
 * Keeps all that stands on the map: it makes things for records, finds them by handler, sorts and
 * steps them and takes them off again. A record is checked first; then `_register` locks its
 * figure, listens to its buffs and enters the thing in the lists. `delEntity` undoes this for one
 * thing, after `ctl.dea` has seen to deaths and fading, and `clean` does it for all. `sortLayer`
 * runs on a timer and `step` in each frame, both from `addEvents` until `delEvents`. `mapElements`
 * and `_byHandler` hold the same things and must change together.
 */
import { GlobalCache } from '../../core/display/GlobalCache';
import { Output, OutputType } from '../../core/helpers/Output';
import { TimerManager } from '../../core/timer/TimerManager';
import type { GameEvent } from '../../engine/base/events';
import { clock } from '../../engine/time/clock';
import { FightActionState, type FightSpecialState } from '../constants/actions';
import { EntityAction } from '../constants/battle';
import { SceneViewType } from '../constants/kinds';
import { FightDelType, ThingAvatarType, ThingCamp, ThingType } from '../constants/things';
import type { ThingBuffEffect } from '../effects/ThingBuff';
import { ThingBuffInfo } from '../effects/ThingBuffInfo';
import { ThingEffects } from '../effects/ThingEffects';
import type { ThingInfo } from '../records/ThingInfo';
import { NOBODY } from '../records/ThingRecord';
import { AvatarPool } from '../things/AvatarPool';
import { FightAvatarViewBase } from '../things/FightAvatarViewBase';
import { ThingSet } from '../things/ThingSet';
import type { ThingViewBase } from '../things/ThingViewBase';

/**
 * Between two sortings, `visible` and the order of depth can be out of date for this long.
 */
const SORT_EVERY = 300;
/** Pixels beyond the edge of the screen within which things still count as visible. */
const MARGIN = 80;
const SLOW = 0.25;
/**
 * Runs at normal speed and is not stretched by `SLOW`.
 */
const SLOW_TIME = 2500;
/** While a window covers an activity map, its things are updated only every so many frames. */
const COVERED_STEP = 8;

/** Everything that stands on one map. */
export class AvatarHandler extends ThingEffects {
  readonly mapElements = new ThingSet<ThingViewBase>();
  /** Everyone who can be attacked, by his original side. */
  readonly teamList = new ThingSet<FightAvatarViewBase>();
  readonly enemyList = new ThingSet<FightAvatarViewBase>();
  /** Whether things were added since the map was entered. */
  isInitAvatar = false;
  private readonly _byHandler = new Map<number, ThingViewBase>();
  /** Things that need a step each frame: a timer of theirs runs, or they follow someone. */
  private readonly _attended = new Set<ThingViewBase>();
  /**
   * Time of the last step that was carried out; `attend` uses it to bring a thing's own time up to
   * date.
   */
  private _stepTime = 0;
  private _center: FightAvatarViewBase | undefined;
  /**
   * While false, `step` and `sortLayer` return at once, though their timers go on.
   */
  private _isRunning = true;
  private _frames = 0;
  /** Ends the slow motion after a victory. */
  private _slowEnd: number | undefined;

  // Who is there

  hasEntity(handler: number): boolean {
    return this._byHandler.has(handler);
  }

  findEntity(handler: number): ThingViewBase | undefined {
    return this._byHandler.get(handler);
  }

  /** The same for those that have a skeleton. */
  override findFighter(handler: number): FightAvatarViewBase | undefined {
    const thing = this._byHandler.get(handler);
    return thing instanceof FightAvatarViewBase ? thing : undefined;
  }

  /** Whom the camera and the player's controls follow. */
  get centerAvatar(): FightAvatarViewBase | undefined {
    return this._center;
  }

  get hasAvatar(): boolean {
    // Deleting the figure empties `_center`; `isClean` covers one that was given back in another
    // way.
    return this._center !== undefined && !this._center.isClean;
  }

  updateMainGeneral(): void {
    this._center?.setCircle(false);
    // May be undefined when the main general is not on the map; then nobody has the circle.
    this._center = this.findFighter(this.ctl.dataCache.getMainGeneral());
    this._center?.setCircle(true);
  }

  /** The things under a point of the map. */
  hitTest(x: number, y: number): ThingViewBase[] {
    return this.mapElements.list.filter((thing) => thing.hitStageInside(x, y));
  }

  // Coming

  addAvatars(records: readonly ThingInfo[]): void {
    this.isInitAvatar = true;
    for (const record of records) {
      if (record.isLeave) continue;
      const thing = this.addEntity(record);
      // No thing is answered for pictures either, though they have been added, so only a handler
      // that is still unknown is an error.
      if (thing) this.ctl.ptl.actionChange(thing, undefined, EntityAction.Wait, false);
      else if (!this.hasEntity(record.handler)) {
        const text = 'AvatarHandler.addAvatars addEntity 未知原因重复添加了!!! handler:';
        Output.print(OutputType.Error, text, record.handler);
      }
    }
  }

  /** What they wear changed. */
  updateAvatars(records: readonly ThingInfo[]): void {
    for (const { handler } of records) this.findEntity(handler)?.updateAvatar();
  }

  /** Without a facing, everyone looks at the other side. */
  override addEntity(record: ThingInfo, toRight?: boolean): FightAvatarViewBase | undefined {
    // Every check comes before `_register`, so a refused record leaves no lock, listener or entry
    // behind.
    const { handler, atrtp, avatarId } = record;
    if (this.hasEntity(handler)) {
      const map = SceneViewType[this.ctl.getType];
      Output.print(OutputType.Error, 'AvatarHandler.addEntity repate handler :', handler, 'FightMapType:', map);
      return undefined;
    }
    if (atrtp !== ThingAvatarType.Dragonbones || record.type === ThingType.Item) {
      this.addElementEntity(record);
      return undefined;
    }
    const actionSet = this.ctl.actions.getPlayerFightInfo(avatarId);
    if (!actionSet?.res) {
      const text = 'AvatarHandler.addEntity ThingInfo avatarid ';
      Output.print(OutputType.Error, text, avatarId, ' in action.res is undefined');
      return undefined;
    }
    // The comparison relies on the order of `ThingCamp`: sides after Red, such as Yellow, get no
    // figure.
    const thing = record.realCamp > ThingCamp.Red ? undefined : AvatarPool.create(record.type, this.ctl);
    if (!thing) return undefined;
    this._register(record, thing);
    const fighter = thing as FightAvatarViewBase;
    fighter.initData(actionSet);
    fighter.setToRight(this._join(fighter, record, toRight));
    // Comes after the facing is set, because a thing placed at its parent without following it
    // takes over the parent's facing.
    this._place(fighter, record);
    if (handler === this.ctl.dataCache.getMainGeneral() && !this._center) this._follow(fighter);
    return fighter;
  }

  /** Pictures and clips. */
  addElementEntity(record: ThingInfo): void {
    if (record.realCamp !== ThingCamp.Neutral) {
      Output.print(OutputType.Error, '地图元素不是中立单位? :', record.handler);
      return;
    }
    const thing = AvatarPool.create(record.type, this.ctl);
    if (!thing) return;
    this._register(record, thing);
    thing.initData(record);
    thing.updateSite(record.initX, record.initY);
    this.ctl.screen?.thingAdded(thing);
  }

  // Going

  /** Answers the record of who was there. */
  delEntity(handler: number, type = FightDelType.Del): ThingInfo | undefined {
    const thing = this._byHandler.get(handler);
    if (!thing) return undefined;
    // A fighter stays on the map while `ctl.dea` lets him die or fade; his record is answered at
    // once. Anything without a skeleton can do neither and is removed right away.
    if (type === FightDelType.Dea || type === FightDelType.Tween) {
      if (thing instanceof FightAvatarViewBase) return this.ctl.dea.delEntity(thing, type);
      return this.delEntity(handler);
    }
    const record = thing.data;
    if (record) this.ctl.figures.delLock(record);
    // The handler is free from here on, even if the thing itself is still seen playing its exit.
    this._unregister(thing, handler);
    this.ctl.eft.cleanItem(thing);
    this.ctl.emh.delItem(thing);
    // The thing goes back to the pool only when its exit is over, and the steps below are not
    // taken for it.
    if (type === FightDelType.Special) {
      thing.delSpecial(() => this.giveBack(thing));
      return record;
    }
    // The last place is kept in the record, which is where `_place` puts a thing. It must be read
    // before the thing goes back to the pool.
    if (record) {
      record.initX = thing.x;
      record.initY = thing.y;
    }
    this.giveBack(thing);
    this.ctl.hh.del(handler);
    this.ctl.dataCache.delThingInfo(handler);
    return record;
  }

  delChildren(children: readonly ThingViewBase[]): void {
    for (const { data } of children) {
      if (data) this.delEntity(data.handler);
      else Output.print(OutputType.Error, 'Error:有东西未找到');
    }
  }

  giveBack(thing: ThingViewBase): void {
    const { data } = thing;
    if (data) {
      // The owners must be the same as in `_register`, the thing for one event and this handler
      // for the other, or the listeners would not be found.
      data.buff.removeEventListener(ThingBuffInfo.BUFF_CHANGE, this._onBuffChange, thing);
      data.buff.removeEventListener(ThingBuffInfo.BUFF_SPECIAL, this._onBuffSpecial, this);
      data.buff.destroy();
    } else Output.print(OutputType.Error, "not find ThingInfo's Buff handler:", undefined, ' res id:', thing.curAvatar);
    this.ctl.screen?.thingRemoved(thing);
    // Last, because from here on the object can be handed out again for another record.
    AvatarPool.giveBack(thing);
  }

  /** The map is left. */
  override clean(): void {
    this._endSlow();
    // The skill that set slow motion may have been cut off before it ended.
    this.ctl.stcl.PlaySpeed = 1;
    // Things are not taken out of the lists one by one, so the list does not change under the
    // loop; all lists are emptied together afterwards. The records stay in the model.
    for (const thing of this.mapElements.list) {
      // Giving it back again would hand the same object to the pool twice.
      if (thing.isClean) continue;
      if (thing.data) this.ctl.figures.delLock(thing.data);
      this.ctl.eft.cleanItem(thing);
      this.giveBack(thing);
    }
    this.mapElements.clear();
    this._byHandler.clear();
    this._attended.clear();
    this.teamList.clear();
    this.enemyList.clear();
    this._center = undefined;
    this.isInitAvatar = false;
  }

  // Time

  override addEvents(): void {
    this._frames = 0;
    // The 0 means that it repeats until it is removed.
    TimerManager.ins().doTimer(SORT_EVERY, 0, this.sortLayer, this);
    clock.addFrame(this.step, this);
  }

  override delEvents(): void {
    TimerManager.ins().remove(this.sortLayer, this);
    clock.removeFrame(this.step, this);
  }

  pause(): void {
    this._isRunning = false;
    for (const thing of this.mapElements.list) thing.pause();
  }

  resume(): void {
    this._isRunning = true;
    for (const thing of this.mapElements.list) thing.resume();
  }

  step(): void {
    if (!this._isRunning) return;
    this._frames++;
    if (GlobalCache.HAS_FULL_UI) {
      const type = this.ctl.getType;
      // Behind a full window a city stands still, and an activity map is stepped in frames 8, 16
      // and so on, where the remainder is 0. Other maps go on as usual.
      if (type === SceneViewType.City || (type === SceneViewType.Activity && this._frames % COVERED_STEP)) return;
    }
    const { now, stcl } = this.ctl;
    const speed = stcl.PlaySpeed;
    // Set before the loop, so that a thing attended during this step starts from the present time.
    this._stepTime = now;
    // A thing that answers false needs no more steps and is dropped; a Set allows that while it is
    // being walked through.
    for (const thing of this._attended) if (!thing.step(now, speed)) this._attended.delete(thing);
  }

  /** Steps the thing in each frame for as long as it needs that. Few do. */
  attend(thing: ThingViewBase): void {
    if (this._attended.has(thing)) return;
    this._attended.add(thing);
    // Its time stood still while it was not stepped.
    thing.curTime = Math.max(thing.curTime, this._stepTime);
  }

  /** Finds out who is seen, and who stands before whom. */
  sortLayer(): void {
    const { scene, rect, screen, mapData } = this.ctl;
    if (!this._isRunning || !scene.visible || GlobalCache.HAS_FULL_UI || !this.mapElements.length) return;
    const seen: { thing: ThingViewBase; depth: number }[] = [];
    for (const thing of this.mapElements.list) {
      const { x, y, parent } = thing;
      // What hangs on a parent counts as visible wherever it is and is not sorted by itself. The
      // margin holds for the sides only: a view from 0 to 400 takes in things from -80 to 480, but
      // none above or below its edges.
      thing.visible =
        !rect || !!parent || (x >= rect.x - MARGIN && x <= rect.right + MARGIN && y >= rect.y && y <= rect.bottom);
      if (thing.visible && !parent) seen.push({ thing, depth: thing.curDepth });
    }
    // Things of equal depth keep their order in the list, so they do not change places from one
    // sorting to the next.
    seen.sort((one, other) => one.depth - other.depth);
    for (const { thing } of seen) {
      // Only things with `isAlpha` fade, either behind scenery or while invincible; without map
      // data nothing counts as hidden.
      const isHidden = thing.isAlpha && (mapData?.checkAlphaByPix(thing.x, thing.y) ?? false);
      thing.updateAlpha(isHidden || (thing.isAlpha && thing.fightState === FightActionState.Invincible));
    }
    screen?.thingsSorted(seen.map(({ thing }) => thing));
  }

  /** The battle is won: everyone in close-up and in slow motion for a moment. */
  fightSlow(): void {
    const { screen, stcl } = this.ctl;
    // Drops the skills waiting to follow by themselves, so that none of them begins after the
    // victory.
    for (const thing of this.mapElements.list) thing.setAutoNextSkill(undefined);
    screen?.setCloseUp(true);
    stcl.PlaySpeed = SLOW;
    // A second call starts the time anew; otherwise the first timer would end the slow motion
    // early.
    clock.cancel(this._slowEnd);
    this._slowEnd = clock.after(SLOW_TIME, () => this._endSlow());
  }

  private _endSlow(): void {
    // Undefined means that no slow motion is on, so `clean` can call this at any time without the
    // screen being told.
    if (this._slowEnd === undefined) return;
    clock.cancel(this._slowEnd);
    this._slowEnd = undefined;
    this.ctl.stcl.PlaySpeed = 1;
    this.ctl.screen?.setCloseUp(false);
  }

  private _register(record: ThingInfo, thing: ThingViewBase): void {
    this.ctl.figures.addLock(record);
    // The thing is the listener's owner, so that it is known whose buffs changed.
    record.buff.addEventListener(ThingBuffInfo.BUFF_CHANGE, this._onBuffChange, thing);
    record.buff.addEventListener(ThingBuffInfo.BUFF_SPECIAL, this._onBuffSpecial, this);
    thing.updateData(record);
    thing.scaleX = record.scaleX;
    thing.scaleY = record.scaleY;
    this.mapElements.add(thing);
    this._byHandler.set(record.handler, thing);
  }

  private _unregister(thing: ThingViewBase, handler: number): void {
    this._byHandler.delete(handler);
    this._attended.delete(thing);
    if (thing === this._center) this._center = undefined;
    this.mapElements.delete(thing);
    this.teamList.delete(thing as FightAvatarViewBase);
    this.enemyList.delete(thing as FightAvatarViewBase);
    // The parent keeps its own list of what hangs on it, so the thing must be removed there too.
    (thing.parent as FightAvatarViewBase | undefined)?.delEntity(thing as FightAvatarViewBase);
  }

  /** Adds the thing to the list of its side. True when it faces right. */
  private _join(thing: FightAvatarViewBase, { realCamp }: ThingInfo, toRight: boolean | undefined): boolean {
    // The original side counts, so a confused fighter stays in the list he was put in. Effects are
    // left out, since these lists are for those who can be attacked.
    const side = realCamp === ThingCamp.Blue ? this.teamList : realCamp === ThingCamp.Red ? this.enemyList : undefined;
    if (!thing.isEffect) side?.add(thing);
    return realCamp === ThingCamp.Blue || (toRight ?? realCamp === ThingCamp.Neutral);
  }

  private _place(thing: FightAvatarViewBase, record: ThingInfo): void {
    thing.updateSite(record.initX, record.initY);
    if (record.parentHandler !== NOBODY) {
      const parent = this.findFighter(record.parentHandler);
      if (!parent) return;
      const { rect } = this.ctl;
      // Shifts the thing from its parent to the middle of the view: with a view from 100, 400
      // wide, and a parent at 250, the offset is 100 + 200 - 250 = 50.
      const offset = record.adaptVal === 1 && rect ? rect.x + rect.width / 2 - parent.mapX : 0;
      if (record.isFollowParent) parent.addEntity(thing, offset, 0, record.effectEnterType);
      else {
        // Takes the parent's place and facing once and does not move with it afterwards.
        thing.updateSite(parent.mapX + offset, parent.mapY);
        thing.setToRight(parent.isRight);
      }
    }
    this.ctl.screen?.thingAdded(thing);
  }

  private _follow(thing: FightAvatarViewBase): void {
    this._center = thing;
    // Hands over the directions held at this moment, so the new figure walks on without another
    // input.
    thing.playerLeftOrRight = this.ctl.playerLeftOrRight;
    thing.playerUpOrDown = this.ctl.playerUpOrDown;
  }

  /**
   * Has to be a `function`, because `this` is the thing given as owner in `_register`; an arrow
   * function would see this handler instead. The dead and those given back no longer react.
   */
  private readonly _onBuffChange = function (this: FightAvatarViewBase, event: GameEvent<ThingBuffEffect[]>): void {
    if (!this.isClean && !this.isDea) this.ctl.atr.onBuffChange(this, event.data ?? []);
  };

  /**
   * Here the owner is the handler itself, so whose special state changed is read from the buff
   * record that sent the event.
   */
  private _onBuffSpecial({ target, data }: GameEvent<FightSpecialState>): void {
    this.ctl.specialChange((target as ThingBuffInfo).handler, data!);
  }
}
