import { rowsOf } from '../config/tables';
import { MessageDef } from '../core/events/MessageDef';
import { BaseSystem } from '../core/registry/BaseSystem';
import { GG } from '../core/registry/GG';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import type { Sproto } from '../net/schema';
import { GangMapConst } from './GangMapConst';
import { GangMapExchangInfo } from './GangMapExchangInfo';
import { GangMapTaskInfo } from './GangMapTaskInfo';
import { isMarked } from './marks';

type Task = Sproto['task_info'];

/** The guild's own map: its tasks, and the exchange of what is found there. */
export class GangMapModel extends BaseSystem {
  /** By task; every task of the table has a record once the player has entered the map. */
  readonly mTaskInfoMap = new Map<number, GangMapTaskInfo>();
  mRobotList: Sproto['guild_robot'][] = [];
  /** Undefined until the server has sent it. */
  protected mGMExchangeInfo: GangMapExchangInfo | undefined;

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_guild_map_reward, ({ reward = [] }) => {
      for (const { id = 0, count = 0 } of reward) {
        GG.UserTips.InfoTip(`获得 ${GangMapConst.GetGangMapItemName(id)}*${count}`);
        this.mGMExchangeInfo?.mGMItemMap.set(id, this.GetGangMapItemNum(id) + count);
      }
      GG.MessageCenter.dispatch(MessageDef.GANGMAP_UPDATE_EXCHANGEINFO);
    });
    this.regNetMsg(S2cProtocol.sc_guild_map_one_update, this._updateTask);
    this.regNetMsg(S2cProtocol.sc_guild_robot_datas, ({ robotlist = [] }) => {
      this.mRobotList = robotlist;
    });
    this.askWhenDue(() => this.mGMExchangeInfo?.mRefreshTime ?? 0, this._renewOffers);
  }

  get gangMapExchangeInfo(): GangMapExchangInfo | undefined {
    return this.mGMExchangeInfo;
  }

  // Tasks

  GetTaskInfo(taskId: number): GangMapTaskInfo | undefined {
    return this.mTaskInfoMap.get(taskId);
  }

  IsTaskDone(taskId: number): boolean {
    const task = this.GetTaskInfo(taskId);
    const row = task && GG.Config.GuildMapTaskConfig?.[task.mTaskId];
    return row !== undefined && row.number <= task!.mCount;
  }

  HasGainTaskReward(taskId: number): boolean {
    return this.GetTaskInfo(taskId)?.mRewardStatus ?? false;
  }

  CanResetTask(taskId: number): boolean {
    const task = this.GetTaskInfo(taskId);
    const allowed = GG.Config.VipPrivilegeConfig?.[GG.actorModel.vipLv]?.buyreset ?? 0;
    return task !== undefined && task.mResetCount < allowed;
  }

  /** Asks how far all tasks have come; to be called on entering the map. */
  SendGetTasks(): void {
    this.Rpc(C2sProtocol.cs_guild_map_task_info, undefined, ({ taskInfo = [] }) => {
      for (const { id } of rowsOf(GG.Config.GuildMapTaskConfig)) this._keepTask({ id });
      for (const task of taskInfo) this._keepTask(task);
      this._tellTasks();
    });
  }

  /** One more step of a task. */
  SendFinishTask(taskId: number): void {
    this.Rpc(C2sProtocol.cs_guild_map_task_complete, { taskId });
  }

  SendResetTask(taskId: number): void {
    this.Rpc(C2sProtocol.cs_guild_map_task_reset, { taskId }, ({ ret, taskInfo }) => {
      if (!ret) return;
      if (taskInfo) this._updateTask(taskInfo);
      GG.MessageCenter.dispatch(MessageDef.GANGMAP_RESET_MAPENTITY);
    });
  }

  /** Pays for the rest of a task. */
  SendOneKeyFinish(taskId: number): void {
    GG.MessageCenter.dispatch(MessageDef.GANGMAP_ONEKEYFINISH);
    this.Rpc(C2sProtocol.cs_guild_map_task_quick, { taskId }, ({ ret, taskInfo }) => {
      if (ret && taskInfo) this._updateTask(taskInfo);
    });
  }

  SendGainReward(taskId: number): void {
    this.Rpc(C2sProtocol.cs_guild_map_reward, { taskId });
  }

  private _updateTask(task: Task): void {
    this._keepTask(task);
    this._tellTasks();
  }

  private _keepTask(task: Task): void {
    const { id = 0 } = task;
    const info = this.mTaskInfoMap.get(id) ?? new GangMapTaskInfo();
    this.mTaskInfoMap.set(id, info);
    info.UpdateInfo(task);
  }

  private _tellTasks(): void {
    GG.MessageCenter.dispatch(MessageDef.GANGMAP_UPDATE_TASKINFO);
    GG.MessageCenter.dispatch(MessageDef.GANGMAP_UPDATE_UPDATEENTITY);
  }

  // The exchange

  GetGangMapItemNum(id: number): number {
    return this.mGMExchangeInfo?.mGMItemMap.get(id) ?? 0;
  }

  /** Whether the player has taken an offer already. */
  HasExchangeItem(id: number): boolean {
    return !isMarked(this.mGMExchangeInfo?.mExchangedMark ?? 0, id);
  }

  /** Whether there is an offer that the player can pay. */
  CanItemExchange(): boolean {
    if (!GG.GangModel.HasGang() || !this.mGMExchangeInfo) return false;
    return this.mGMExchangeInfo.mExchangeList.some((id) => {
      const cost = GG.Config.GuildMapBuyConfig?.[id]?.cost;
      const canPay = cost?.every((material) => this.GetGangMapItemNum(material.id) >= material.count);
      return Boolean(canPay) && !this.HasExchangeItem(id);
    });
  }

  SendGetExchange(): void {
    this.Rpc(C2sProtocol.cs_guild_map_exchange_info, undefined, ({ exchangeInfo }) => {
      this.mGMExchangeInfo = new GangMapExchangInfo();
      this._takeExchange(exchangeInfo);
    });
  }

  /** Pays for other offers. */
  SendRefreshExchange(): void {
    this.Rpc(C2sProtocol.cs_guild_map_exchange_refresh, undefined, ({ exchangeInfo }) =>
      this._takeExchange(exchangeInfo),
    );
  }

  SendExchange(id: number): void {
    this.Rpc(C2sProtocol.cs_guild_map_exchange_pay, { id }, ({ exchangeInfo }) => this._takeExchange(exchangeInfo));
  }

  /** The player may have left his guild since. */
  private _renewOffers(): void {
    if (GG.GangModel.HasGang()) this.SendGetExchange();
  }

  /** A refused request is answered without offers, so the present ones stay. */
  private _takeExchange(told: Sproto['exchange_info'] | undefined): void {
    this.mGMExchangeInfo ??= new GangMapExchangInfo();
    if (told) this.mGMExchangeInfo.UpdateInfo(told);
    GG.MessageCenter.dispatch(MessageDef.GANGMAP_UPDATE_EXCHANGEINFO);
  }

  // What others on the map see

  StartPickPlantNotice(): void {
    GG.MessageCenter.dispatch(MessageDef.GANGMAP_START_PICKPLANT_NOTICY);
  }

  SetAutoTask(isOn: boolean): void {
    GG.MessageCenter.dispatch(MessageDef.GANGMAP_AUTO_TASK, isOn);
  }

  HidePickProgressNoticy(): void {
    GG.MessageCenter.dispatch(MessageDef.GANGMAP_HIDEPICKPROGRESS);
  }
}
