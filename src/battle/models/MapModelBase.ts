import { MessageDef } from '../../core/events/MessageDef';
import { Output, OutputType } from '../../core/helpers/Output';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { FightResultType } from '../constants/battle';
import { FightType } from '../constants/FightType';
import { ThingCamp } from '../constants/things';
import type { FightCtrlInfo } from '../engine/FightCtrlInfo';
import type { ThingInfo } from '../records/ThingInfo';
import type { ThingSkillInfo } from '../skills/ThingSkillInfo';

/** Handles that the client makes itself begin here; those of the server are smaller. */
const ABOVE_SERVER = 2 ** 44;

/** The ranking of combat power. */
const BY_POWER = 1;

/** A skill that two fight together, and whose it is. */
export interface JointSkill {
  readonly handler: number;
  readonly skill: ThingSkillInfo;
}

/**
 * The records of everything that stands on one map, by handle. Each of the four maps has such a model, so that one
 * battle engine serves them all. A handle of 0 is nobody.
 */
export abstract class MapModelBase extends BaseSystem {
  /** The battle that runs with these records, once there is a view of the map. */
  battle: FightCtrlInfo | undefined;
  protected mainPlayer = 0;
  protected enemyPlayer = 0;
  protected camp = ThingCamp.Neutral;
  /** In the order in which they came. */
  protected readonly generals = new Set<number>();
  protected readonly enemyGenerals = new Set<number>();
  private readonly _entities = new Map<number, ThingInfo>();
  private readonly _ownAi = new Set<number>();
  private _lastOwn = ABOVE_SERVER;

  /** The fighter whom the camera and the player's controls follow. */
  abstract getMainGeneral(): number;

  /** Whether this map is the one that is played on. */
  abstract isInMap(): boolean;

  getMainPlayer(): number {
    return this.mainPlayer;
  }

  getEnemyPlayer(): number {
    return this.enemyPlayer;
  }

  /** Removes everyone, and marks the records as gone for whoever still holds one. */
  resetEntitys(): void {
    for (const record of this._entities.values()) {
      record.clean();
      record.isLeave = true;
    }
    this._entities.clear();
    this._ownAi.clear();
    this.generals.clear();
    this.enemyGenerals.clear();
    this.mainPlayer = this.enemyPlayer = 0;
    this.camp = ThingCamp.Neutral;
    this._lastOwn = ABOVE_SERVER;
  }

  findDataByID(handler: number): ThingInfo | undefined {
    return this._entities.get(handler);
  }

  hasData(handler: number): boolean {
    return this._entities.has(handler);
  }

  /** Answers false when the handle is taken. */
  addThingInfo(record: ThingInfo): boolean {
    if (this._entities.has(record.handler)) {
      Output.print(OutputType.Error, 'addThingInfoOutside repate handler:', record.handler);
      return false;
    }
    this._entities.set(record.handler, record);
    return true;
  }

  delThingInfo(handler: number): ThingInfo | undefined {
    const record = this._entities.get(handler);
    if (!record) return undefined;
    record.isLeave = true;
    this._entities.delete(handler);
    return record;
  }

  /** A free handle for what the client puts there itself. Counted, so that a battle can be played again. */
  randomThingID(): number {
    do this._lastOwn++;
    while (this._entities.has(this._lastOwn));
    return this._lastOwn;
  }

  getEntitys(): ThingInfo[] {
    return [...this._entities.values()];
  }

  getGenerals(): number[] {
    return [...this.generals];
  }

  getEnemyGenerals(): number[] {
    return [...this.enemyGenerals];
  }

  hasGeneral(handler: number): boolean {
    return this.generals.has(handler);
  }

  getCamp(): ThingCamp {
    return this.camp;
  }

  // Whom this client lets fight

  checkAI(handler: number): boolean {
    return this._ownAi.has(handler);
  }

  updateAIHandler(handler: number, isOn: boolean): void {
    if (isOn) this._ownAi.add(handler);
    else this._ownAi.delete(handler);
  }

  getAIHandlers(): number[] {
    return [...this._ownAi];
  }

  /** Tells the server that the player steers. */
  manualPoint(type: number): void {
    this.Rpc(C2sProtocol.cs_scene_manual_point, { type });
  }

  /** The first in combat power stands in the city as a statue. */
  protected askForStrongest(): void {
    this.Rpc(C2sProtocol.cs_rank_req, { type: BY_POWER });
  }

  setSpecialEntity(handler: number): void {
    this.updateSpecialEntity(handler);
  }

  /** The life of someone changed whom the battle screen shows. */
  updateSpecialEntity(handler: number): void {
    GG.MessageCenter.dispatch(MessageDef.FIGHT_SPECIAL_ENTITY_UPDATE, handler);
  }

  // What only some maps have

  hasJoint(): boolean {
    return false;
  }

  /** By handle and skill, as `handle_skill`. */
  getSkillJoint(): ReadonlyMap<string, JointSkill> | undefined {
    return undefined;
  }

  findJointSkill(handler: number, skillId: number): JointSkill | undefined {
    return this.getSkillJoint()?.get(`${handler}_${skillId}`);
  }

  getBossHandler(): number {
    return 0;
  }

  /** A dropped item reached a fighter. */
  userDropItem(_handler: number, _dropId: number): void {}

  getFightState(): FightResultType {
    return FightResultType.Fighting;
  }

  isFighting(): boolean {
    return this.getFightState() === FightResultType.Fighting;
  }

  getFightType(): FightType {
    return FightType.Scene;
  }

  /** When the battle began, in server milliseconds. */
  getBeginTime(): number {
    return 0;
  }

  /** No enemy is left. */
  resetMonster(): void {}

  delEntity(_handler: number): void {}
}
