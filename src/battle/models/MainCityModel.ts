import { MessageDef } from '../../core/events/MessageDef';
import { noteChange } from '../../core/events/reads';
import { Output, OutputType } from '../../core/helpers/Output';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { ThingInfo } from '../records/ThingInfo';
import './schema';
import { CityNotify } from './CityNotify';
import { TreasureBoxes } from './TreasureBoxes';

/** A copy of the city with a crowd of its own. Lines are counted from 1. */
export interface CityLineInfo {
  id: number;
  count: number;
}

/** The main city, where the players of a server see each other walk. */
export class MainCityModel extends TreasureBoxes {
  /** Scene of the city. */
  protected MapID = 20001;
  protected mIsInCity = false;
  private readonly mLines: CityLineInfo[] = [];
  private mCurLineID = 0;
  /** The player has left: permission to enter that comes only now is ignored. */
  private _hasLeft = false;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_enter_maincity, this._enter);
    this.regNetMsg(S2cProtocol.sc_maincity_entitys, ({ entitydatas = [] }) => this._addPlayers(entitydatas));
    this.regNetMsg(S2cProtocol.sc_maincity_entity_leave, this._delPlayer);
    this.regNetMsg(S2cProtocol.sc_maincity_entity_move, (move) => CityNotify.n.moveCityEntity(move));
    this.regNetMsg(S2cProtocol.sc_maincity_entity_updateid, this._changeLooks);
  }

  getMapID(): number {
    return this.MapID;
  }

  getMainGeneral(): number {
    return this.mainPlayer;
  }

  isInMap(): boolean {
    return this.mIsInCity;
  }

  get lines(): readonly CityLineInfo[] {
    return this.mLines;
  }

  get curLineID(): number {
    return this.mCurLineID;
  }

  /** Asks to be let in. */
  enter(): void {
    this._hasLeft = false;
    this.Rpc(C2sProtocol.cs_maincity_enter);
    GG.MessageCenter.dispatch(MessageDef.MAIN_CITY_ENTER);
    this.askForStrongest();
  }

  leave(): void {
    this._hasLeft = true;
    this.Rpc(C2sProtocol.cs_maincity_leave);
    this._exit();
    GG.MessageCenter.dispatch(MessageDef.MAIN_CITY_EXIT);
  }

  /** Without a connection nobody hears who comes and goes, so the city is left. */
  override OnSocketClose(): void {
    if (this.mIsInCity) this._exit();
  }

  /** The player goes another way, or stops. */
  updateAction(dir: number, x: number, y: number): void {
    this.Rpc(C2sProtocol.cs_maincity_entity_move, { dir, x, y });
  }

  /** The city is empty until the server lets the player into the other line. */
  changeLine(line: number): void {
    this.Rpc(C2sProtocol.cs_maincity_entity_changeline, { line });
    this.mCurLineID = line;
    this._exit();
  }

  queryLineInfos(): void {
    this.Rpc(C2sProtocol.cs_maincity_get_lineinfo, undefined, ({ info = [] }) => this._setLines(info));
  }

  private _exit(): void {
    this.resetEntitys();
    this.mIsInCity = false;
    noteChange(this);
    CityNotify.n.exitMainCity();
  }

  private _setLines(infos: readonly Sproto['sline_infos'][]): void {
    this.mLines.length = infos.length;
    infos.forEach(({ playercount: count = 0 }, index) => {
      this.mLines[index] = Object.assign(this.mLines[index] ?? {}, { id: index + 1, count });
    });
    CityNotify.n.updateCityLineInfos();
  }

  /** Whoever was in the city still leaves it first. */
  private _enter({ line = 0, infos = [] }: Sproto['sc_enter_maincity_request']): void {
    if (this._hasLeft) return;
    if (this.mIsInCity) this._exit();
    this.MapID = GG.Config.CityBaseConfig.maincityid;
    this.mIsInCity = true;
    this.mCurLineID = line;
    this._setLines(infos);
    CityNotify.n.enterMainCity();
    GG.MessageCenter.dispatch(MessageDef.MAIN_CITY_INFO, line);
  }

  /** Messages about a line that the player has left may still arrive. */
  private _addPlayers(entities: readonly Sproto['map_entity'][]): void {
    if (!this.mIsInCity) return;
    const added: ThingInfo[] = [];
    for (const entity of entities) {
      const { playerid = 0 } = entity;
      if (this.hasData(playerid)) {
        Output.print(OutputType.Error, '进入的活动体异常重复!!!! playerid:', playerid);
        continue;
      }
      added.push(this._add(ThingInfo.createCity(entity)));
    }
    CityNotify.n.addCityEntitys(added);
  }

  private _add(player: ThingInfo): ThingInfo {
    this.addThingInfo(player);
    if (player.isSelf) this.mainPlayer = player.handler;
    return player;
  }

  private _delPlayer(message: { playerid?: number }): void {
    if (!this.mIsInCity) return;
    if (!this.delThingInfo(message.playerid ?? 0)) {
      Output.print(OutputType.Error, '活动体离开异常,未发现 playerid:', message.playerid);
    }
    CityNotify.n.delCityEntity(message);
  }

  /** He appears anew, where he came into the city. */
  private _changeLooks({ playerid = 0, shows }: Sproto['sc_maincity_entity_updateid_request']): void {
    const old = this.findDataByID(playerid);
    if (!old) {
      Output.print(OutputType.Error, 'MainCityModel.onSCMainCityEntityUpdateID not find playerid', playerid);
      return;
    }
    const { initX: x, initY: y } = old;
    const player = ThingInfo.createCity({ ...old.source, playerid, x, y, shows });
    this._delPlayer({ playerid });
    CityNotify.n.addCityEntitys([this._add(player)]);
  }
}
