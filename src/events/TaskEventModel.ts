import { rowsOf, type Table } from '../config/tables';
import { BaseSystem } from '../core/registry/BaseSystem';
import { ADRewardType, type DTRewardType } from './constants/rewardKinds';
import type { BoxRow, PayRow } from './tables';

interface EventTask {
  id?: number;
  status?: number;
  progress?: number;
}

const finished = 2;

/** An event of some days: it has tasks for each, boxes for many finished ones, and rewards for recharging. */
export abstract class TaskEventModel extends BaseSystem {
  /** The event that runs, by which its tables are ordered; 0 for none. */
  m_ActId = 0;
  /** Tasks that were finished during the event, and the numbers of them whose box was taken. */
  m_FinishCount = 0;
  m_BoxNum: readonly number[] = [];
  /** Of today. */
  m_CurTaskList: readonly EventTask[] = [];
  /** What was recharged during the event, and the amounts whose reward was taken. */
  m_RecharMoney = 0;
  m_RecharNum: readonly number[] = [];

  protected abstract get boxes(): Table<Table<BoxRow>> | undefined;
  protected abstract get payments(): Table<Table<PayRow>> | undefined;

  /** Whether the reward of a task waits. */
  DoTaskRedPoint(): boolean {
    return this.m_CurTaskList.some(({ status }) => status === finished);
  }

  DoRedPointByType(kind: ADRewardType | DTRewardType): boolean {
    if (kind === ADRewardType.Pay) {
      const { m_RecharMoney, m_RecharNum } = this;
      return rowsOf(this.payments?.[this.m_ActId]).some(
        ({ pay }) => pay <= m_RecharMoney && !m_RecharNum.includes(pay),
      );
    }
    const { m_FinishCount, m_BoxNum } = this;
    return rowsOf(this.boxes?.[this.m_ActId]).some(
      ({ number }) => number <= m_FinishCount && !m_BoxNum.includes(number),
    );
  }
}
