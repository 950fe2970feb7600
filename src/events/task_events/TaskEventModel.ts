import { rowsOf } from '../../config/tables';
import { BaseSystem } from '../../core/registry/BaseSystem';
import { GG } from '../../core/registry/GG';
import type { Sproto } from '../../net/schema';
import { ADFinishType, ADRewardType, type DTRewardType } from './rewardKinds';
import type { BoxRow, EventTaskRow, PayRow } from './tables';
import type { TaskEvent } from './taskEvents';

export type EventTask = Sproto['event_task'];

const isEmpty = (push: object | undefined): push is undefined => !push || Object.keys(push).length === 0;

/** An event of seven days: it has tasks for each, boxes for many finished ones, and rewards for recharging. */
export abstract class TaskEventModel extends BaseSystem {
  /** The event that runs, by which its tables are ordered; 0 for none. */
  m_ActId = 0;
  /** Counts from 1. */
  m_DayCount = 1;
  /** Tasks that were finished during the event, and the numbers of them whose box was taken. */
  m_FinishCount = 0;
  m_BoxNum: readonly number[] = [];
  /** Of today. */
  m_CurTaskList: readonly EventTask[] = [];
  /** What was recharged during the event, and the amounts whose reward was taken. */
  m_RecharMoney = 0;
  m_RecharNum: readonly number[] = [];

  constructor(readonly event: TaskEvent) {
    super();
    const { pushes, events } = event;
    this.regNetMsg(pushes.all, (push) => {
      const { actid = 0, daycnt = 1, nums = 0, reward = [], daylist = [] } = push ?? {};
      Object.assign(this, { m_ActId: actid, m_DayCount: daycnt, m_FinishCount: nums, m_BoxNum: reward });
      this.m_CurTaskList = daylist;
      GG.MessageCenter.dispatch(events.all);
    });
    this.RegNetMsgs(pushes.tasks, (push) => {
      if (isEmpty(push)) return;
      const { dayno = this.m_DayCount, taskList = [], reachcnt = this.m_FinishCount } = push;
      this.m_DayCount = dayno;
      this.m_CurTaskList = this.m_CurTaskList.map((task) => taskList.find(({ id }) => id === task.id) ?? task);
      this.m_FinishCount = reachcnt;
      GG.MessageCenter.dispatch(events.tasks);
    });
    this.RegNetMsgs(pushes.boxes, (push) => {
      if (isEmpty(push)) return;
      this.m_BoxNum = push.reward ?? [];
      this.m_FinishCount = push.nums ?? this.m_FinishCount;
      GG.MessageCenter.dispatch(events.boxes);
    });
    this.RegNetMsgs(pushes.payments, (push) => {
      if (isEmpty(push)) return;
      this.m_RecharMoney = push.recharge ?? 0;
      this.m_RecharNum = push.rewards ?? [];
      GG.MessageCenter.dispatch(events.payments);
    });
  }

  get boxes(): BoxRow[] {
    return rowsOf(GG.Config[this.event.tables.boxes]?.[this.m_ActId]);
  }

  get payments(): PayRow[] {
    return rowsOf(GG.Config[this.event.tables.payments]?.[this.m_ActId]);
  }

  /** The rows of today's tasks, in their order. */
  get taskRows(): readonly EventTaskRow[] {
    return GG.Config[this.event.tables.tasks]?.[this.m_ActId]?.[this.m_DayCount - 1] ?? [];
  }

  /** Whether the reward of a task waits. */
  DoTaskRedPoint(): boolean {
    return this.m_CurTaskList.some(({ status }) => status === ADFinishType.Finish);
  }

  DoRedPointByType(kind: ADRewardType | DTRewardType): boolean {
    if (kind === ADRewardType.Pay) {
      const { m_RecharMoney, m_RecharNum } = this;
      return this.payments.some(({ pay }) => pay <= m_RecharMoney && !m_RecharNum.includes(pay));
    }
    const { m_FinishCount, m_BoxNum } = this;
    return this.boxes.some(({ number }) => number <= m_FinishCount && !m_BoxNum.includes(number));
  }

  SendTaskReward(dayno: number, missionid: number): void {
    this.Rpc(this.event.requests.task, { dayno, missionid });
  }

  /** Takes the reward for so many finished tasks. */
  SendBoxReward(id: number): void {
    this.Rpc(this.event.requests.box, { id });
  }

  /** Takes the reward for so much that was recharged. */
  SendRecharReward(index: number): void {
    this.Rpc(this.event.requests.payment, { index });
  }
}
