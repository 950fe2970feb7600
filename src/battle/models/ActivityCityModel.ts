import { Output, OutputType } from '../../core/helpers/Output';
import { GG } from '../../core/registry/GG';
import { DelayCallback } from '../../core/timer/DelayCallback';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { FightType } from '../constants/FightType';
import { MonsterDataManager } from '../records/MonsterDataManager';
import { ownSide } from '../records/ownSide';
import { ThingInfo } from '../records/ThingInfo';
import './schema';
import { ThingCamp } from '../constants/things';
import { ActivityNotify } from './ActivityNotify';
import { MapModelBase } from './MapModelBase';

const NOBODY = -1;

/** The map of an activity, as long as the player is on one. */
export class ActivityCityModel extends MapModelBase {
  private curID = 0;
  /** Scene of the map. */
  private MapID = 50001;
  private mCurType = FightType.Scene;
  private mPrevType = FightType.Scene;
  private mCamp = ThingCamp.Neutral;
  private mIsInCity = false;
  private readonly mEnemys = new Set<number>();
  /** Rises with every stay. */
  private _stay = 0;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_map_enter, this._enter);
    this.regNetMsg(S2cProtocol.sc_map_entitys, ({ entitydatas = [] }) => this._addEntities(entitydatas));
    this.regNetMsg(S2cProtocol.sc_map_entity_leave, this._onEntityLeave);
    this.regNetMsg(S2cProtocol.sc_map_entity_move, (move) => {
      if (move.mapid === this.curID) ActivityNotify.n.moveActivityEntity(move);
    });
    this.regNetMsg(S2cProtocol.sc_map_entity_updateid, this._changeLooks);
    this.regNetMsg(S2cProtocol.sc_map_update_entity_status, this._changeStatus);
  }

  /** The activity's own id of the map; 0 elsewhere. */
  getID(): number {
    return this.curID;
  }

  getMapID(): number {
    return this.MapID;
  }

  /** The kind of the map that the player is on. */
  getMapType(): FightType {
    return this.mCurType;
  }

  /** The kind of the one that he left last. */
  getPrevMapType(): FightType {
    return this.mPrevType;
  }

  override getCamp(): ThingCamp {
    return this.mCamp;
  }

  getMainGeneral(): number {
    return this.mainPlayer;
  }

  isInMap(): boolean {
    return this.mIsInCity;
  }

  /** Asks to enter a map, unless the player is on one. */
  enterGang(mapId: number): void {
    if (!this.mIsInCity) this.Rpc(C2sProtocol.cs_map_enter, { mapid: mapId });
  }

  leave(): void {
    if (!this.mIsInCity) return;
    this.Rpc(C2sProtocol.cs_map_leave, { mapid: this.curID });
    this._exit();
  }

  /** Without a connection nobody hears who comes and goes. The player has not left: nothing leads on from there. */
  override OnSocketClose(): void {
    if (!this.mIsInCity) return;
    this.mCurType = FightType.Scene;
    this._exit();
  }

  /** The player goes another way, or stops. */
  updateAction(dir: number, x: number, y: number): void {
    this.Rpc(C2sProtocol.cs_map_move, { dir, x, y, mapid: this.curID });
  }

  /** Takes something away that the client put there itself. */
  override delEntity(handler: number): void {
    this._onEntityLeave({ mapid: this.curID, playerid: handler });
  }

  addEnemy(handler: number): void {
    this.mEnemys.add(handler);
  }

  /** The first enemy who came; -1 when there is none. */
  getEnemyTarget(): number {
    const [first = NOBODY] = this.mEnemys;
    return first;
  }

  private _exit(): void {
    this._stay++;
    this.mEnemys.clear();
    this.resetEntitys();
    this.mIsInCity = false;
    this.curID = this.MapID = 0;
    this.mPrevType = this.mCurType;
    this.mCurType = FightType.Scene;
    ActivityNotify.n.exitActivityMap();
  }

  /** The map is shown a moment later, if the player is still there. An old stay that nobody ended, ends now. */
  private _enter({ mapid = 0, camp = ThingCamp.Neutral }: Sproto['sc_map_enter_request']): void {
    if (this.mIsInCity) this._exit();
    const row = GG.Config.MapConfig[mapid];
    if (!row) {
      Output.print(OutputType.Error, 'ActivityCityModel not find mapid:', mapid);
      return;
    }
    this.curID = mapid;
    this.MapID = row.scenes;
    this.mCurType = row.type;
    this.mCamp = camp;
    this.mIsInCity = true;
    const stay = ++this._stay;
    DelayCallback.callback(() => stay === this._stay && ActivityNotify.n.enterActivityMap(), this);
  }

  /** The people of a map that the player has left may come still. */
  private _addEntities(entities: readonly Sproto['map_entity'][]): void {
    if (!this.mIsInCity) return;
    const added: ThingInfo[] = [];
    for (const entity of entities) {
      const { playerid = 0 } = entity;
      if (this.hasData(playerid)) {
        Output.print(OutputType.Error, '活动进入的活动体异常重复!!!! playerid:', playerid);
        continue;
      }
      const record = this._create(entity);
      if (!record) continue;
      this.addThingInfo(record);
      if (record.isSelf) this.mainPlayer = playerid;
      added.push(record);
    }
    if (added.length) ActivityNotify.n.addActivityEntitys(added);
  }

  private _create(entity: Sproto['map_entity']): ThingInfo | undefined {
    const { playerid = 0, monid, x = 0, y = 0 } = entity;
    if (!monid) return ThingInfo.createActivity(entity, this.mCurType);
    const monster = MonsterDataManager.ins().GetMonInfo(monid);
    if (!monster) {
      Output.print(OutputType.Error, 'ActivityCityModel not find monid:', monid);
      return undefined;
    }
    this.addEnemy(playerid);
    return ThingInfo.createActivityEntity(playerid, x, y, ThingCamp.Red, monster);
  }

  private _onEntityLeave(message: { mapid?: number; playerid?: number }): void {
    if (!this.curID) return;
    const { mapid, playerid = 0 } = message;
    if (mapid !== this.curID) {
      const text = `ActivityCityModel.onSCEntityLeave mapid not mapid:${mapid} t.mapid=${this.curID}`;
      Output.print(OutputType.Error, text);
      return;
    }
    this._remove(message);
    if (playerid === ownSide.playerId()) this.leave();
  }

  private _remove(message: { mapid?: number; playerid?: number }): void {
    const { playerid = 0 } = message;
    if (!this.delThingInfo(playerid)) Output.print(OutputType.Error, '活动体离开异常,未发现 playerid:', playerid);
    this.mEnemys.delete(playerid);
    ActivityNotify.n.delActivityEntity(message);
  }

  private _changeLooks({ mapid, playerid, shows }: Sproto['sc_map_entity_updateid_request']): void {
    const record = this._findHere(mapid, playerid);
    if (!record) return;
    this._remove({ mapid, playerid });
    if (record.source) record.source.shows = shows;
    record.avatar.init(shows?.shows, shows?.godtp, shows?.godlv);
    record.isLeave = false;
    this.addThingInfo(record);
    ActivityNotify.n.addActivityEntitys([record]);
  }

  private _changeStatus({ mapid, playerid, status }: Sproto['sc_map_update_entity_status_request']): void {
    const source = this._findHere(mapid, playerid)?.source;
    if (!source || source.status === status) return;
    source.status = status;
    ActivityNotify.n.updateActivityStatus(playerid ?? 0);
  }

  private _findHere(mapId: number | undefined, playerId = 0): ThingInfo | undefined {
    if (mapId !== this.curID) return undefined;
    const record = this.findDataByID(playerId);
    if (!record) Output.print(OutputType.Error, '活动成员已经离开了活动场景!');
    return record;
  }
}
