import { MessageDef } from '../../core/events/MessageDef';
import { noteChange } from '../../core/events/reads';
import { GameLogUtil } from '../../core/host/GameLogUtil';
import { GamePointType } from '../../core/host/GamePointType';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { TaskState } from './constants/TaskState';
import type { QuestRow } from './tables';

export interface TaskData {
  id: number;
  value: number;
  state: TaskState;
}

/** The list of the main quests among those that the server sends. */
const mainQuests = 1;
/** The quest of the first recharge, and the way to it. */
const firstRecharge = 1028;
const rechargeWindow = 1050;

const toQuest = ({ id = 0, progress, status = 0 }: Sproto['task_data']): TaskData => ({
  id,
  value: progress?.value ?? 0,
  state: status,
});

/**
 * Puts the quests into the order in which they are shown: those in progress first, then by number. The order of two is
 * the server's.
 */
export function orderQuests(quests: readonly TaskData[]): TaskData[] {
  if (quests.length < 3) return [...quests];
  const sorted = [...quests].sort((one, other) => one.id - other.id);
  const isRunning = ({ state }: TaskData) => state === TaskState.FINISH;
  return [...sorted.filter(isRunning), ...sorted.filter((quest) => !isRunning(quest))];
}

/** The main quests, which lead the player from function to function. The server decides which is on. */
export class UserTask extends BaseSystem {
  /** The first one is the current quest. */
  mainTaskData: TaskData[] = [];

  constructor() {
    super();
    this.regNetMsg(S2cProtocol.sc_task_info, this._takeList);
    this.regNetMsg(S2cProtocol.sc_task_update, this._update);
  }

  getTaskConfigById(id: number): QuestRow | undefined {
    return GG.Config.TaskConfig[id];
  }

  getTaskConditionById(id: number): QuestRow['condition'] | undefined {
    return this.getTaskConfigById(id)?.condition;
  }

  /** Claims the reward. The server answers with the quests that are on then. */
  sendGetTask(id: number): void {
    this.Rpc(C2sProtocol.cs_task_reward, { id });
  }

  /** The current quest; nothing when there is none, or when no table knows it. */
  GetMainTask(): { id: number; cfg: QuestRow } | undefined {
    const id = this.mainTaskData[0]?.id ?? 0;
    const cfg = this.getTaskConfigById(id);
    return cfg && { id, cfg };
  }

  /** What the current quest asks for (`GuideIndexDef`); 0 when there is none. */
  GetCurTaskType(): number {
    return this.GetMainTask()?.cfg.condition.type ?? 0;
  }

  /** Whether the player has come so far that his way into the game ends in the main city. */
  IsJumpToMainCity(): boolean {
    const last = GG.Config.GuideBaseConfig?.landCity;
    return Boolean(last) && (this.mainTaskData[0]?.id ?? Infinity) > last!;
  }

  /** The last quest was claimed: there is none until the server says otherwise. */
  clear(): void {
    this._take([]);
    noteChange(this);
  }

  private _takeList({ type, tasks = [] }: Sproto['sc_task_info_request']): void {
    if (type !== mainQuests) return;
    for (const { id, state } of this.mainTaskData) {
      if (state === TaskState.GET && id <= GamePointType.ActVIP2) GameLogUtil.Point(id);
    }
    this._take(tasks.map(toQuest));
  }

  private _update({ type, data }: Sproto['sc_task_update_request']): void {
    if (type !== mainQuests || !data) return;
    const changed = toQuest(data);
    if (changed.id === firstRecharge && changed.state === TaskState.FINISH) offerRecharge();
    const quest = this.mainTaskData.find(({ id }) => id === changed.id);
    if (quest) this._take(this.mainTaskData.map((other) => (other === quest ? changed : other)));
  }

  private _take(quests: TaskData[]): void {
    this.mainTaskData = orderQuests(quests);
    GG.MessageCenter.dispatch(MessageDef.UPDATE_MAIN_TASK);
  }
}

function offerRecharge(): void {
  if (!GG.RechargeModel.IsFinishFirstRecharged()) GG.ViewManager.Guide(rechargeWindow);
}
