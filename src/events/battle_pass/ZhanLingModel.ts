/*
 * Keeps the state of the season's battle pass and of the tower passes, and answers what can be
 * claimed, bought or drawn. Pushes from the server fill the fields: DoInitInfo sets up the whole
 * state, the Update methods change parts of it, and each announces the news through
 * GG.MessageCenter once the fields are written. The Check methods combine these fields with the
 * config tables and change nothing. Most requests have no reply handler, so their effect shows
 * when a push arrives.
 */
import { rowsOf, type Table } from '../../config/tables';
import type { Cost } from '../../core/checks/Checker';
import { MessageDef } from '../../core/events/MessageDef';
import { MONEYCONST_TO_ITEMCOFIG, MoneyConst } from '../../core/money/MoneyConst';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { CommonZhanLingType } from '../constants/CommonZhanLingType';
import { PassTaskStatus, PassTaskType } from './PassTaskType';
import { hasBuyersReward, hasFreeReward, taskOrder } from './passRules';
import type { PassLevelRow, SeasonTables, TowerPassRow } from './tables';

/**
 * The status holds PassTaskStatus values. The type is not part of the pushed task; it comes from
 * the list that the task arrived in.
 */
export interface PassTask {
  taskid: number;
  status: number;
  value: number;
  type: PassTaskType;
}

/** A row of a tower's pass, with the pass. */
export interface TowerPassEntry {
  cfg: TowerPassRow;
  type: CommonZhanLingType;
}

type TowerPass = Sproto['order_ordinary'];

const everything = 2;

/** The season's battle pass, and those that go with the tower. */
export class ZhanLingModel extends BaseSystem {
  /**
   * Chooses the set of season tables, see _tableOfSeason.
   */
  seasonId = 1;
  zhanLingLv = 0;
  /** Within the level. */
  zhanLingExp = 0;
  /** Above 0 when it was bought; 2 with the greater offer. */
  unlockType = 0;
  /** Levels whose free reward was taken, and the one for buyers. */
  getNormRew: readonly number[] = [];
  getHighRew: readonly number[] = [];
  /** 1 when today's experience was taken. */
  dailyExpState = 0;
  /** The coins of the pass. */
  zlCoin = 0;
  /** When the tasks of the week end, and the season, in server seconds. */
  weedEndTime = 0;
  seasonEndTime = 0;
  /**
   * By task id for all three kinds together, so an id used by two kinds would keep just the one
   * added last.
   */
  readonly taskList = new Map<number, PassTask>();
  readonly commonZhanLingMap = this.perSignIn(new Map<CommonZhanLingType, TowerPass>());

  /**
   * The handlers are handed over as plain methods that use `this`, so binding them is left to
   * BaseSystem.
   */
  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_order_base_info, this.DoInitInfo);
    this.regNetMsg(S2cProtocol.sc_order_update_tasks, this.UpdateTask);
    this.regNetMsg(S2cProtocol.sc_order_update_base_info, this.UpdateDrawInfo);
    this.regNetMsg(S2cProtocol.sc_order_update_order_coin, this.UpdateCoin);
    this.regNetMsg(S2cProtocol.sc_order_update_ordinary, this._UpdateCommonOrderData);
  }

  // Tables of the season

  get OrderBaseConfig() {
    // Looked up on each access, so a change of seasonId takes effect at once.
    return this._tableOfSeason('OrderBaseConfig');
  }
  get OrderLevelConfig() {
    return this._tableOfSeason('OrderLevelConfig');
  }
  get OrderTaskConfig() {
    return this._tableOfSeason('OrderTaskConfig');
  }
  get OrderExtractConfig() {
    return this._tableOfSeason('OrderExtractConfig');
  }

  get dailyExp(): number {
    return this.OrderBaseConfig?.dayexp ?? 0;
  }
  get baseUnlockId(): number {
    return this.OrderBaseConfig?.recharge1 ?? 0;
  }
  get highUnlockId(): number {
    return this.OrderBaseConfig?.recharge2 ?? 0;
  }
  get drawCost(): Cost | undefined {
    return this.OrderBaseConfig?.drawcost;
  }
  /**
   * Takes the level of the last row, so the table must be in ascending order. Without a table it
   * is 0, and CheckIsMaxLv is then true.
   */
  get maxLevel(): number {
    return rowsOf(this.OrderLevelConfig).at(-1)?.level ?? 0;
  }

  // Requests

  /** The reward of a level: the free one (0), the one for buyers (1), or all that wait on any level (2). */
  SendGetLvReward(type: number, level: number): void {
    this.Rpc(C2sProtocol.cs_order_got_lv_reward, { type, level }, ({ ret, lvreward = [], adreward = [] }) => {
      if (!ret) return;
      // The reply brings complete lists, so the new levels must be worked out before the fields
      // are overwritten. With [1, 2] known and [1, 2, 3] in the reply, listeners get [3].
      const newOnes = lvreward.filter((one) => !this.getNormRew.includes(one));
      const newOfBuyers = adreward.filter((one) => !this.getHighRew.includes(one));
      this.getNormRew = lvreward;
      this.getHighRew = adreward;
      GG.MessageCenter.dispatch(MessageDef.ZHANLING_LV_GETREWARD, type, level, newOnes, newOfBuyers);
    });
  }

  takeLevelRewards(): void {
    // The level has no meaning for this kind of request and is sent as 0.
    this.SendGetLvReward(everything, 0);
  }

  SendGetDailyExp(): void {
    // The result is not read here; dailyExpState changes when a push brings it, and UpdateDrawInfo
    // then tells the listeners.
    this.Rpc(C2sProtocol.cs_order_got_daily_exp);
  }

  /** Buys all levels up to this one. */
  SendBuyLv(level: number): void {
    this.Rpc(C2sProtocol.cs_order_one_key_levelup, { level });
  }

  SendGetTaskReward(type: PassTaskType, taskid: number): void {
    this.Rpc(C2sProtocol.cs_order_got_task_reward, { type, taskid });
  }

  SendDraw(count: number): void {
    this.Rpc(C2sProtocol.cs_order_draw_item, { count }, ({ list = [] }) => {
      // Does not touch zlCoin, which follows with UpdateCoin. An empty result sends no message.
      if (list.length) GG.MessageCenter.dispatch(MessageDef.ZHANLING_DRAW_UPDATE, list);
    });
  }

  /** With 0 for both: all that waits. */
  SendCommonGetReward(type: CommonZhanLingType, id: number, status: number): void {
    this.Rpc(C2sProtocol.cs_order_got_ordinary_reward, { type, id, status });
  }

  // The season's pass

  GetTaskList(type: PassTaskType): PassTask[] {
    // Copies into a new array, so sorting leaves taskList as it is.
    const tasks = [...this.taskList.values()].filter((task) => task.type === type);
    return tasks.sort((one, other) => one.taskid - other.taskid);
  }

  GetSortTaskList(type: PassTaskType): PassTask[] {
    // The sort is stable, so tasks with the same taskOrder stay in the order of their ids.
    return this.GetTaskList(type).sort((one, other) => taskOrder(one) - taskOrder(other));
  }

  /**
   * Also true for a level without a free reward: there is nothing to take, so CheckNormRewCanGet
   * stays false for it.
   */
  CheckNormRewIsGet(level: number): boolean {
    return !this.OrderLevelConfig?.[level]?.reward || this.getNormRew.includes(level);
  }

  CheckHighRewIsGet(level: number): boolean {
    return !this.OrderLevelConfig?.[level]?.highreward || this.getHighRew.includes(level);
  }

  CheckNormRewCanGet(level: number): boolean {
    return this.zhanLingLv >= level && !this.CheckNormRewIsGet(level);
  }

  /**
   * As for the free reward, but the pass must have been bought. After a purchase at level 5, the
   * buyers' rewards of levels 1 to 5 become claimable together.
   */
  CheckHighRewCanGet(level: number): boolean {
    return this.unlockType > 0 && this.zhanLingLv >= level && !this.CheckHighRewIsGet(level);
  }

  CheckIsMaxLv(): boolean {
    return this.zhanLingLv >= this.maxLevel;
  }

  /** Whether the reward of a reached level waits. */
  CheckLvRewardRp(): boolean {
    // Goes through all rows, including levels not reached yet; isClaimable turns those down.
    return rowsOf(this.OrderLevelConfig).some((row) => this.isClaimable(row));
  }

  isClaimable({ level }: PassLevelRow): boolean {
    return this.CheckNormRewCanGet(level) || this.CheckHighRewCanGet(level);
  }

  /** Buyers get experience each day, as long as there is a next level. */
  CheckDailyExpRp(): boolean {
    // At the highest level the experience would have nowhere to go, so no reminder is given even
    // if it was not taken.
    return this.unlockType > 0 && !this.CheckIsMaxLv() && this.dailyExpState !== 1;
  }

  /** Whether the reward of a task waits. Those of the season are for buyers. */
  CheckTaskRewardRp(type: PassTaskType): boolean {
    if (type === PassTaskType.Season && !this.unlockType) return false;
    return this.GetTaskList(type).some(({ status }) => status === PassTaskStatus.Finished);
  }

  CheckDrawRp(): boolean {
    // Without a season table there is no price, and the answer is false instead of a draw for
    // nothing.
    return this.drawCost !== undefined && this.zlCoin >= this.drawCost.count;
  }

  // The passes of the tower

  GetCommonOrderByType(type: CommonZhanLingType): TowerPass | undefined {
    return this.commonZhanLingMap.get(type);
  }

  CheckIsAdvancedOrderByType(type: CommonZhanLingType): boolean {
    // A pass that is unknown or came without rgtype counts as not bought.
    return (this.GetCommonOrderByType(type)?.rgtype ?? 0) > 0;
  }

  /** Whether nothing of a tower's pass is left. */
  isGetAllReward(type: CommonZhanLingType): boolean {
    const pass = this.GetCommonOrderByType(type);
    // Asks for both rewards whether or not the pass was bought, so a player who has not bought it
    // does not get true while a row still holds a buyers' reward. An unknown pass gives false, one
    // without rows true.
    return (
      pass !== undefined && (pass.data ?? []).every(({ status }) => hasFreeReward(status) && hasBuyersReward(status))
    );
  }

  /** The highest floor that was cleared. */
  _GetCommonZLLevel(type: CommonZhanLingType): number {
    // The lookup by number finds the enum's name, so a type outside the enum has cleared nothing.
    // All known types share the same tower progress.
    return CommonZhanLingType[type] ? GG.GGZJModel.layer : 0;
  }

  getZhanLingCfg(type: CommonZhanLingType): Table<TowerPassRow> | undefined {
    const { OrderZhanjiangConfig, OrderZhanjiang2Config } = GG.Config;
    // Any type other than GGZJ1 gets the second table.
    return type === CommonZhanLingType.GGZJ1 ? OrderZhanjiangConfig : OrderZhanjiang2Config;
  }

  _GetRewardListData(type: CommonZhanLingType): TowerPassEntry[] {
    return rowsOf(this.getZhanLingCfg(type)).map((cfg) => ({ cfg, type }));
  }

  _GetCommonOrderTaskData(type: CommonZhanLingType, id: number): Sproto['order_ordinary_row'] | undefined {
    return this.GetCommonOrderByType(type)?.data?.find((entry) => entry.id === id);
  }

  /** Whether a cleared floor has a reward left. */
  CheckIsCanGetAward(type: CommonZhanLingType, id: number): boolean {
    const entry = this._reached(type, id);
    if (!entry) return false;
    const isBuyer = this.CheckIsAdvancedOrderByType(type);
    // With the free reward taken, the floor is done for a player without the pass; buying it makes
    // the same floor claimable again through the second half.
    return !hasFreeReward(entry.status) || (isBuyer && !hasBuyersReward(entry.status));
  }

  /** Whether the player took all that a cleared floor has for him. */
  CheckIsHasGetAward(type: CommonZhanLingType, id: number): boolean {
    const entry = this._reached(type, id);
    if (!entry) return false;
    // The buyers' reward must be taken exactly when the pass was bought. With just the free one
    // taken, this is true before the purchase and false after it.
    return hasFreeReward(entry.status) && hasBuyersReward(entry.status) === this.CheckIsAdvancedOrderByType(type);
  }

  CheckCommonOrderLvRewardRp(type: CommonZhanLingType): boolean {
    // Object keys are strings, while _GetCommonOrderTaskData compares ids strictly, so the id is
    // turned into a number first.
    return Object.keys(this.getZhanLingCfg(type) ?? {}).some((id) => this.CheckIsCanGetAward(type, Number(id)));
  }

  /**
   * Gives the server's entry for a row once its floor is cleared. An id missing from the table
   * counts as floor Infinity and is not reached; a reached row that the server did not list gives
   * undefined as well, so neither check reports a reward for it.
   */
  private _reached(type: CommonZhanLingType, id: number): Sproto['order_ordinary_row'] | undefined {
    const floor = this.getZhanLingCfg(type)?.[id]?.floor ?? Infinity;
    return floor <= this._GetCommonZLLevel(type) ? this._GetCommonOrderTaskData(type, id) : undefined;
  }

  // News

  DoInitInfo(push: Sproto['sc_order_base_info_request']): void {
    this._takeBase(push);
    // An empty list is not sent.
    this.getNormRew = push.lvreward ?? [];
    this.getHighRew = push.adreward ?? [];
    // Unlike the lists above, a number that is left out keeps its former value.
    this.zlCoin = push.ordercoin ?? this.zlCoin;
    this.weedEndTime = push.weekendtime ?? this.weedEndTime;
    this.seasonEndTime = push.seasonendtime ?? this.seasonEndTime;
    this.seasonId = 1;
    for (const pass of push.ordinary ?? []) this._keepTowerPass(pass);
    // Tasks of the previous set that are not sent again must vanish, so the map is emptied before
    // the three lists are added.
    this.taskList.clear();
    this._addTasks(PassTaskType.Daily, push.dailytasks);
    this._addTasks(PassTaskType.Weekly, push.weektasks);
    this._addTasks(PassTaskType.Season, push.seasontasks);
    // Needs seasonId, set above, to find the right table. The message comes last so that listeners
    // find everything in place.
    this._nameCurrencies();
    GG.MessageCenter.dispatch(MessageDef.ZHANLING_INFO_INIT);
  }

  UpdateDrawInfo(push: Sproto['sc_order_update_base_info_request']): void {
    // The former values are kept before _takeBase overwrites them, since the messages below depend
    // on what changed. A rise from level 3 to 5 sends ZHANLING_LVUP once, with 3 and 5.
    const { unlockType, dailyExpState, zhanLingLv } = this;
    this._takeBase(push);
    const { MessageCenter } = GG;
    if (this.unlockType !== unlockType) MessageCenter.dispatch(MessageDef.ZHANLING_UNLOCK_UPDATE);
    if (this.dailyExpState !== dailyExpState) MessageCenter.dispatch(MessageDef.ZHANLING_EXP_GET);
    if (this.zhanLingLv !== zhanLingLv) MessageCenter.dispatch(MessageDef.ZHANLING_LVUP, zhanLingLv, this.zhanLingLv);
    MessageCenter.dispatch(MessageDef.ZHANLING_INFO_UPDATE);
  }

  /** Tells of the tasks whose reward was taken. */
  UpdateTask({ tasklist = [] }: Sproto['sc_order_update_tasks_request']): void {
    // Changes to tasks that DoInitInfo did not bring are dropped, as a push here does not say
    // which kind a task belongs to.
    const known = tasklist.filter(({ taskid = 0 }) => this.taskList.has(taskid));
    for (const { taskid = 0, status, value } of known) {
      const task = this.taskList.get(taskid)!;
      // A field left out keeps its value: a push with only a value of 4 leaves the status alone.
      Object.assign(task, { status: status ?? task.status, value: value ?? task.value });
    }
    // Goes by the status in this push, so a task is named here only if the push itself says that
    // it was taken.
    const taken = known.filter(({ status }) => status === PassTaskStatus.Taken).map(({ taskid = 0 }) => taskid);
    GG.MessageCenter.dispatch(MessageDef.ZHANLING_TASK_UPDATE, taken);
  }

  UpdateCoin({ ordercoin = this.zlCoin }: Sproto['sc_order_update_order_coin_request']): void {
    this.zlCoin = ordercoin;
    GG.MessageCenter.dispatch(MessageDef.ZHANLING_COIN_UPDATE);
  }

  _UpdateCommonOrderData(pass: Sproto['sc_order_update_ordinary_request'] | undefined): void {
    // A push without a type, or with 0, cannot be matched to a pass and is ignored without a
    // message.
    if (!pass?.type) return;
    this._keepTowerPass(pass);
    GG.MessageCenter.dispatch(MessageDef.ZHANLING_COMMON_UPDATE);
  }

  private _takeBase({ level, curexp, rgtype, dailyexp }: Sproto['sc_order_update_base_info_request']): void {
    // Only a missing field keeps the old value; a 0 that was sent is taken over.
    this.zhanLingLv = level ?? this.zhanLingLv;
    this.zhanLingExp = curexp ?? this.zhanLingExp;
    this.unlockType = rgtype ?? this.unlockType;
    this.dailyExpState = dailyexp ?? this.dailyExpState;
  }

  /** Fields that a push leaves out have not changed. */
  private _keepTowerPass(pass: TowerPass): void {
    const type: CommonZhanLingType = pass.type ?? 0;
    // Merges the top level only. A pushed data list replaces the former list as a whole, while a
    // push with just rgtype leaves the rows untouched.
    this.commonZhanLingMap.set(type, { ...this.commonZhanLingMap.get(type), ...pass });
  }

  private _addTasks(type: PassTaskType, tasks: readonly Sproto['order_task'][] = []): void {
    // Fields left out get defaults, so a task sent with its id alone is in progress at 0.
    for (const { taskid = 0, status = PassTaskStatus.Doing, value = 0 } of tasks) {
      this.taskList.set(taskid, { taskid, status, value, type });
    }
  }

  /** Each season has pictures of its own for its coin and its experience. */
  private _nameCurrencies(): void {
    const { priceicon, exp } = this.OrderBaseConfig ?? {};
    // The map is shared with code outside this model. If the season's table names no picture, the
    // former entry stays.
    if (priceicon) MONEYCONST_TO_ITEMCOFIG.set(MoneyConst.zlCoin, priceicon);
    if (exp) MONEYCONST_TO_ITEMCOFIG.set(MoneyConst.zlExp, exp);
  }

  private _tableOfSeason<Name extends keyof SeasonTables>(name: Name): SeasonTables[Name] | undefined {
    // The first season's tables have no number and later ones lag by one: season 1 reads
    // OrderBaseConfig, season 2 OrderBaseConfig1, season 3 OrderBaseConfig2.
    const season = this.seasonId === 1 ? '' : this.seasonId - 1;
    return GG.Config[`${name}${season}` as Name];
  }
}
