/*
 * Puts the boss of the current activity map in place and turns a tap on him or the player's
 * nearness into one and the same message. `createMap` sets the boss and the radius; the timer from
 * `addEvents` then runs `step`, which may walk the figure to the target and measures the distance.
 * `delEvents` has to stop that timer with the same method and owner.
 */
import { ThingCamp, ThingType } from '../battle/constants/things';
import { MapData } from '../battle/map/MapData';
import type { BossScene } from '../battle/models/tables';
import { walkTo } from '../battle/motion/walkTo';
import { MonsterDataManager } from '../battle/records/MonsterDataManager';
import { ThingInfo } from '../battle/records/ThingInfo';
import type { ThingViewBase } from '../battle/things/ThingViewBase';
import { MessageDef } from '../core/events/MessageDef';
import { GG } from '../core/registry/GG';
import { TimerManager } from '../core/timer/TimerManager';
import { clock } from '../engine/time/clock';
import { MapActivityTriggerBase } from '../scene/map/MapActivityTriggerBase';

const STEP_EVERY = 100;
const SEARCH_EVERY = 500;
const MEET_EVERY = 1200;

/** A map with one boss at a fixed place. A player who comes near or taps him challenges him. */
export class GuildBossTrigger extends MapActivityTriggerBase {
  protected bossID = 0;
  private space = 0;
  private isAutoFight = false;
  private cacheAutoTimer = 0;
  private cacheTimer = 0;

  protected getConfig(): BossScene | undefined {
    return GG.Config.GangBossSceneConfig;
  }

  /** Whether there is somebody to walk to. */
  protected isAutoFind(): boolean {
    return GG.GangModel.GuildBossState();
  }

  protected getMonsterId(): number {
    const map = GG.ActivityCityModel.getID();
    return this.getConfig()?.monster.find(({ mapid }) => mapid === map)?.bid ?? 0;
  }

  addEvents(): void {
    GG.MessageCenter.addListener(MessageDef.AUTOFIGHT, this._setAuto, this);
    TimerManager.ins().doTimer(STEP_EVERY, 0, this.step, this);
    // `step` measures both waits from these, so an earlier visit can't delay the first search or
    // meeting of this one.
    this.cacheAutoTimer = this.cacheTimer = 0;
  }

  delEvents(): void {
    GG.MessageCenter.removeAll(this);
    TimerManager.ins().remove(this.step, this);
  }

  createMap(): void {
    this.createBoss();
  }

  exit(): void {
    this.bossID = 0;
  }

  clickItems(things: ThingViewBase[]): void {
    // A tap counts at any distance and leaves `cacheTimer` alone, so it neither waits for `step`
    // nor holds it back.
    if (things.some(({ type }) => type === ThingType.ActivityEntity)) this._meet();
  }

  protected createBoss(): void {
    const config = this.getConfig();
    const monster = MonsterDataManager.ins().GetMonInfo(this.getMonsterId());
    if (!config || !monster) return;
    const model = GG.ActivityCityModel;
    // The table counts in cells, while `step` compares pixels.
    this.space = MapData.cellToPix(config.space);
    this.bossID = model.randomThingID();
    const [x, y] = [MapData.cellToPix(config.site.x), MapData.cellToPix(config.site.y)];
    const boss = ThingInfo.createActivityEntity(this.bossID, x, y, ThingCamp.Red, monster);
    model.addThingInfo(boss);
    model.addEnemy(this.bossID);
    this.map.addActivityEntitys([boss]);
  }

  step(): void {
    const { atr } = this.map.ctlInfo;
    const figure = atr.centerAvatar;
    const target = atr.findEntity(GG.ActivityCityModel.getEnemyTarget());
    if (!figure || !target || GG.getFightModel()?.isInMap()) return;
    const { now } = clock;
    if (this.isAutoFight && now - this.cacheAutoTimer > SEARCH_EVERY && this.isAutoFind()) {
      this.cacheAutoTimer = now;
      // The search time is already stored, so after a failed walk the next try waits more than 500
      // again.
      if (!walkTo(this.map.ctlInfo, target)) return;
    }
    // Counted from the last meeting: 1100 after it the step ends here, at 1200 a player still in
    // reach challenges again.
    if (now - this.cacheTimer < MEET_EVERY || !this.isWatched) return;
    // A distance equal to the radius is still too far, so a radius of 0 never leads to a meeting.
    if (Math.hypot(figure.x - target.x, figure.y - target.y) >= this.space) return;
    this.cacheTimer = now;
    this._meet();
  }

  private _setAuto(isOn: boolean): void {
    this.isAutoFight = isOn;
  }

  private _meet(): void {
    GG.MessageCenter.dispatch(MessageDef.ACTIVITY_SPECIAL_ENTITY_TRIGGER);
  }
}
