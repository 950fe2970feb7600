import { rowsOf } from '../../config/tables';
import { MessageDef } from '../../core/events/MessageDef';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { isWithinWeek } from '../../core/time/daySpan';
import { GameServer } from '../../core/time/GameServer';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { GcldConst } from './GcldConst';
import type { WeeklyTask } from './tables';

type City = Sproto['plunderCity_city'];
type InnerCity = Sproto['plunderCity_inner'];
type Person = Sproto['plunderCity_person'];

/** Seconds after which the cities have brought in something again. */
const produceTime = 1200;
/** The kind of task that counts challenges; the others count points. */
const challenges = 1;

/** What a player does in a city. */
enum Operation {
  March = 1,
  Occupy = 2,
  Challenge = 3,
}

/** The conquest of the eleven cities. */
export class GcldModel extends BaseSystem {
  status = 0;
  /** Where the player stands; 0 for nowhere yet. */
  myCityId = 0;
  readonly cityMap = new Map<number, City>();
  /** The city whose window was opened last. It is kept during a battle, after which the window opens again. */
  cityId = 0;
  /** Whether the player's figure is still riding: until it arrives, nothing can be done in a city. */
  MoveFlag = false;
  forces = 0;
  grain = 0;
  armyOrder = 0;
  /** What the player's cities have brought in, and when he last took it, in server seconds. */
  produceNum = 0;
  recTime = 0;
  /** Challenges and points of this week, and the tasks whose reward was taken. */
  challenNum = 0;
  totalScore = 0;
  tasks: readonly number[] = [];
  /** The best by points, and the player's own place, 0 for none. */
  rankList: readonly Sproto['plunderCity_rank_data'][] = [];
  /** The player's battles here. */
  records: readonly Sproto['plunderCity_challenge_data'][] = [];
  myRank = 0;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_plunderCity_init, this._takeAll);
    this.regNetMsg(S2cProtocol.sc_plunderCity_updateCity, this._takeCity);
    this.regNetMsg(S2cProtocol.sc_plunderCity_updatePerson, this._takePerson);
  }

  protected override Init(): void {
    GcldConst.InitRoads(GG.Config.PlunderCityConfig);
  }

  GetCityInfo(city: number): City | undefined {
    return this.cityMap.get(city);
  }

  GetinnerCityInfo(city: number, inner: number): InnerCity | undefined {
    return this.cityMap.get(city)?.innerList?.find(({ id }) => id === inner);
  }

  /** Whether the player holds an inner city there. */
  InTheCity(city: number): boolean {
    return this._occupantsOf(city).some(({ id }) => id === GG.actorModel.actorID);
  }

  /** The base has room for everybody. */
  GetInnerCityNum(city: number): number {
    if (city === GcldConst.BASE) return this.cityMap.get(city)?.innerList?.length ?? 1;
    return GG.Config.PlunderCityConfig?.[city]?.count ?? 1;
  }

  /** Other members of the player's guild who hold an inner city there. */
  GetSameGuildNum(city: number): number {
    const { guildID, actorID } = GG.actorModel;
    if (guildID <= 0) return 0;
    return this._occupantsOf(city).filter((other) => other.id !== actorID && other.guildID === guildID).length;
  }

  /** At other times nobody can enter, nor take anything. */
  get isOpen(): boolean {
    return isWithinWeek(GG.Config.PlunderBaseConfig.opentime);
  }

  GetMyRank(): number {
    return this.myRank;
  }

  /** Whether the cities have brought in something. */
  HasReward(): boolean {
    const isDue = this.recTime > 0 && GameServer.serverTime - this.recTime >= produceTime;
    return this.produceNum > 0 || isDue;
  }

  progressOf({ type }: Pick<WeeklyTask, 'type'>): number {
    return type === challenges ? this.challenNum : this.totalScore;
  }

  /** Whether the reward of a task of this week waits. */
  HasWeekReward(): boolean {
    return rowsOf(GG.Config.PlunderTaskConfig).some(
      (task) => this.progressOf(task) >= task.condition && !this.tasks.includes(task.id),
    );
  }

  /** What a march from the player's city would take; 0 where no road leads there. */
  marchPrice(city: number): number {
    return GG.Config.PlunderBaseConfig.liangcaiCost * GcldConst.GetRoads(this.myCityId, city).length;
  }

  /** Asks to enter; the answer opens the map. */
  SendEnter(): void {
    this.Rpc(C2sProtocol.cs_plunderCity_enter, undefined, ({ ret }) => {
      if (ret) GG.ViewManager.open('GcldMapWin');
      else GG.UserTips.showTips('活动未开启');
    });
  }

  /** Takes what the cities have brought in. */
  SendProduceAward(): void {
    this.Rpc(C2sProtocol.cs_plunderCity_getProduce, undefined, ({ ret, time = 0 }) => {
      if (!ret) return;
      this.recTime = time;
      this.produceNum = 0;
      this._tell();
    });
  }

  SendTaskAward(id: number): void {
    this.Rpc(C2sProtocol.cs_plunderCity_getTask, { id }, ({ ret }) => {
      if (!ret) return;
      this.tasks = [...this.tasks, id];
      this._tell();
    });
  }

  /** What was bought comes as a push; so do the results of all that is done in a city. */
  SendBuyGrain(count: number): void {
    this.Rpc(C2sProtocol.cs_plunderCity_getGrain, { count }, this._bought);
  }

  SendBuyArmyOrder(count: number): void {
    this.Rpc(C2sProtocol.cs_plunderCity_getOrder, { count }, this._bought);
  }

  SendBuyForces(count: number): void {
    this.Rpc(C2sProtocol.cs_plunderCity_getForces, { count }, this._bought);
  }

  /** To another city, over all that lie on the way. */
  march(city: number): void {
    const roads = GcldConst.GetRoads(this.myCityId, city);
    if (roads.length) this.SendOperator(Operation.March, [this.myCityId, ...roads]);
  }

  occupy(inner: number): void {
    this.SendOperator(Operation.Occupy, [inner]);
  }

  challenge(player: number): void {
    this.SendOperator(Operation.Challenge, [player]);
  }

  SendOperator(type: Operation, id: number[]): void {
    this.Rpc(C2sProtocol.cs_plunderCity_operator, { type, id });
  }

  SendGetRecords(): void {
    this.Rpc(C2sProtocol.cs_plunderCity_getrecord, undefined, ({ record = [] }) => {
      this.records = record;
      GG.MessageCenter.dispatch(MessageDef.GCLD_RECORD, record);
    });
  }

  SendGetRank(): void {
    this.Rpc(C2sProtocol.cs_plunderCity_getrank, undefined, ({ ranklist = [], rank = 0 }) => {
      this.rankList = ranklist;
      this.myRank = rank;
      GG.MessageCenter.dispatch(MessageDef.COMMON_RANK_UPDATE, ranklist);
    });
  }

  private _occupantsOf(city: number): Sproto['plunderCity_occupant'][] {
    return (this.cityMap.get(city)?.innerList ?? []).flatMap(({ data }) => data ?? []);
  }

  private _bought({ ret }: { ret?: boolean }): void {
    if (ret) this._tell();
  }

  private _takeAll({ status, id, person, citylist = [] }: Sproto['sc_plunderCity_init_request']): void {
    this.status = status ?? this.status;
    this.myCityId = id ?? this.myCityId;
    if (person) this._takeOwn({ produce: 0, ...person });
    for (const city of citylist) this.cityMap.set(city.id ?? 0, city);
    this._tell();
  }

  private _takeCity({ city }: Sproto['sc_plunderCity_updateCity_request']): void {
    if (!city?.id) return;
    this.cityMap.set(city.id, city);
    this._tell();
  }

  private _takePerson({ person = {}, id }: Sproto['sc_plunderCity_updatePerson_request']): void {
    this._takeOwn(person);
    const from = this.myCityId;
    if (id && from && from !== id) GG.MessageCenter.dispatch(MessageDef.GCLD_MOVE, from, id);
    this.myCityId = id ?? from;
    this._tell();
  }

  /** Fields that a message leaves out are 0. Only what the cities have brought in need not be told with each change. */
  private _takeOwn({ grain = 0, forces = 0, order = 0, produce = this.produceNum, ...progress }: Person): void {
    const { scoreCum = 0, challenNum = 0, tasks = [] } = progress;
    Object.assign(this, {
      grain,
      forces,
      armyOrder: order,
      produceNum: produce,
      totalScore: scoreCum,
      challenNum,
      tasks,
    });
  }

  private _tell(): void {
    GG.MessageCenter.dispatch(MessageDef.GCLD_UPDATE);
  }
}
