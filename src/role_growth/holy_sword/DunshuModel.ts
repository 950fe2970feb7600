/*
 * Owns one `DunshuInfo` for each configured sword and keeps it in step with the server.
 * `InitConfig` must run before messages come in, because pushes only fill swords that are already
 * in the map. Pushes overwrite the state, while a successful reply to a level, grade or infusing
 * request moves it on by one at once. Each change ends in DUNSHU_UPDATE, by which the windows can
 * refresh.
 */
import { rowsOf } from '../../config/tables';
import { Deblocking } from '../../core/deblocking/Deblocking';
import { DeblockingType } from '../../core/deblocking/DeblockingType';
import { DeblockType } from '../../core/deblocking/DeblockType';
import type { PlainEvent } from '../../core/events/EventArgs';
import { MessageDef } from '../../core/events/MessageDef';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { DunshuInfo } from './DunshuInfo';
import { byTasks } from './swordRules';

/** The holy swords. */
export class DunshuModel extends BaseSystem {
  readonly dunshuMap = new Map<number, DunshuInfo>();

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_godbook_init_info, this._takeAll);
    this.regNetMsg(S2cProtocol.sc_godbook_update, this._takeSword);
    // `Deblocking` is not updated here, since task progress leaves the level of a sword as it is.
    this.regNetMsg(S2cProtocol.sc_godbook_task_update, ({ info }) => {
      this._takeTasks(info);
      GG.MessageCenter.dispatch(MessageDef.DUNSHU_UPDATE);
    });
  }

  override InitConfig(): void {
    super.InitConfig();
    const { dunshuListConfig, dunshuLvproConfig, dunshuZhulingConfig, dunshuProConfig } = GG.Config;
    // Only the first cost of the first row is watched, for levels and infusing here and for the
    // grades of each sword in the loop below.
    const costs = [rowsOf(dunshuLvproConfig)[0]?.cost, rowsOf(dunshuZhulingConfig)[0]?.cost];
    for (const id of Object.keys(dunshuListConfig ?? {})) {
      this.dunshuMap.set(Number(id), new DunshuInfo(Number(id)));
      costs.push(dunshuProConfig?.[id]?.[0]?.cost);
    }
    for (const cost of costs) if (cost?.[0]) GG.UserBag.AddListenerItem(cost[0].id, MessageDef.DUNSHU_ITEM);
  }

  protected override OnSignIn(): void {
    // Replaces values under existing keys, which is allowed while walking through a map. An object
    // fetched earlier keeps the old state, so ask `GetInfo` again after a sign-in.
    for (const id of this.dunshuMap.keys()) this.dunshuMap.set(id, new DunshuInfo(id));
  }

  // Requests. The server says why it refuses one

  SendActive(id: number): void {
    this.Rpc(C2sProtocol.cs_godbook_activate, { id });
  }

  /** A successful step is counted here at once; later messages overwrite it. */
  SendLevelUp(id: number): void {
    this.Rpc(C2sProtocol.cs_godbook_level_upgrade, { id }, (reply) => {
      // The sword is looked up when the reply comes, not when the request leaves, because a
      // sign-in may have replaced it. A reply without `ret` changes nothing and dispatches
      // nothing.
      if (reply?.ret) this._step(this.GetInfo(id)?.UpLevel(), MessageDef.DUNSHU_UPLEVEL);
    });
  }

  SendGradeUp(id: number): void {
    this.Rpc(C2sProtocol.cs_godbook_jingjie, { id }, (reply) => {
      if (reply?.ret) this._step(this.GetInfo(id)?.UpGrade(), MessageDef.DUNSHU_UPGRADE);
    });
  }

  SendSpriteUp(id: number): void {
    this.Rpc(C2sProtocol.cs_godbook_zhuling, { id }, (reply) => {
      const sword = this.GetInfo(id);
      if (!reply?.ret || !sword) return;
      // One success is one whole level of infusing, so there are no steps to count and no separate
      // event for completion.
      sword.sprite++;
      GG.MessageCenter.dispatch(MessageDef.DUNSHU_UPDATE);
    });
  }

  SendFinishTask(id: number, taskid: number): void {
    this.Rpc(C2sProtocol.cs_godbook_get_task_reward, { id, taskid });
  }

  /** Nothing for an id without a row. */
  GetInfo(id: number): DunshuInfo | undefined {
    return this.dunshuMap.get(id);
  }

  /** In the order of the window. */
  GetSwords(): DunshuInfo[] {
    // A sword without `sortid` counts as 0 and goes to the front. The spread makes a new array, so
    // the map keeps its own order.
    const placeOf = (sword: DunshuInfo) => sword.GetConfig()?.sortid ?? 0;
    return [...this.dunshuMap.values()].sort((one, other) => placeOf(one) - placeOf(other));
  }

  /** Whether another sword must be activated first. */
  PrevDunshuLock(id: number): boolean {
    // Without `actCond` the lookup uses 0; if no sword has that id, nothing stands before this one
    // and it is not locked.
    const before = this.GetInfo(GG.Config.dunshuListConfig?.[id]?.actCond ?? 0);
    return before !== undefined && !before.CanUpgrade();
  }

  /** The first sword that tasks unlock and that the player does not have yet; 0 for none. */
  GetCurTargetDunShuId(): number {
    const isWanted = (sword: DunshuInfo) => sword.GetConfig()?.type === byTasks;
    // Searches in the order of the map, which follows rising ids, not in the order of the window.
    return [...this.dunshuMap.values()].find((sword) => isWanted(sword) && !sword.CanUpgrade())?.id ?? 0;
  }

  /** Whether the field shows how far the player has come with it. */
  IsShowDunShuIcon(): boolean {
    const unlock = GG.Config.dunshuBaseConfig?.iconShow ?? DeblockingType.None;
    return Deblocking.IsDeblocking(unlock) && this.GetCurTargetDunShuId() > 0;
  }

  IsRed(): boolean {
    return [...this.dunshuMap.values()].some((sword) => sword.ShowRed());
  }

  private _step(isComplete: boolean | undefined, event: PlainEvent): void {
    // The event for the completed level or grade goes out before the general one. An unknown sword
    // gives undefined and so only the general one.
    if (isComplete) GG.MessageCenter.dispatch(event);
    GG.MessageCenter.dispatch(MessageDef.DUNSHU_UPDATE);
  }

  private _takeAll({ list = [], taskList = [] }: Sproto['sc_godbook_init_info_request']): void {
    // Swords told of here were won earlier, so no panel opens for them. Ids without a row are
    // skipped.
    for (const sword of list) this.GetInfo(sword.id ?? 0)?.UpdateInfo(sword);
    for (const tasks of taskList) this._takeTasks(tasks);
    this._tellSwords();
  }

  private _takeSword({ info }: Sproto['sc_godbook_update_request']): void {
    const sword = this.GetInfo(info?.id ?? 0);
    if (!info || !sword) return;
    // Must be worked out before `UpdateInfo`, which lifts the level from -1. A sword first heard
    // of at level 4 was not won just now, so only level 0 or a missing level counts as new.
    const isNew = !sword.CanUpgrade() && !info.levelData?.level;
    sword.UpdateInfo(info);
    if (isNew) GG.ViewManager.open('DunShuActShowPanel', sword.id);
    this._tellSwords();
  }

  private _takeTasks({ id = 0, tasks = [] }: Sproto['godbook_tasks'] = {}): void {
    // Tasks are replaced one by one, so those that a push does not name keep their state.
    for (const task of tasks) this.GetInfo(id)?.taskMap.set(task.id ?? 0, task);
  }

  /** Some functions unlock with a sword. */
  private _tellSwords(): void {
    // Comes first, so that listeners to the event already find the functions that the sword
    // unlocked.
    Deblocking.Update(DeblockType.DunShu);
    GG.MessageCenter.dispatch(MessageDef.DUNSHU_UPDATE);
  }
}
