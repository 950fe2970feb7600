import { GameServer } from '../../core/time/GameServer';
import { ADFinishType } from './rewardKinds';
import type { EventTask, TaskEventModel } from './TaskEventModel';
import type { EventTaskRow } from './tables';

const days = 7;
const dayTime = 86_400_000;

/** Milliseconds until the event's last day ends. */
export const timeLeft = (day: number): number =>
  Math.max(0, (days - day) * dayTime + (GameServer.dayEndTime ?? 0) - GameServer.serverTime * 1000);

/** The place of the first threshold that lies ahead, or of the last one; -1 where there are none. */
export function nextStep(thresholds: readonly number[], value: number): number {
  const next = thresholds.findIndex((one) => one > value);
  return next < 0 ? thresholds.length - 1 : next;
}

export interface ShownTask {
  task: EventTask;
  row: EventTaskRow;
  day: number;
}

const places: Partial<Record<number, number>> = { [ADFinishType.Finish]: -1, [ADFinishType.HasGet]: 1 };
const placeOf = ({ task }: ShownTask): number => places[task.status ?? 0] ?? 0;

/** Today's tasks with their rows. */
export function todaysTasks({ m_CurTaskList, m_DayCount: day, taskRows, event }: TaskEventModel): ShownTask[] {
  const tasks = m_CurTaskList.flatMap((task, at) => {
    const row = taskRows[at];
    return row ? { task, row, day } : [];
  });
  return event.isSorted ? tasks.sort((one, other) => placeOf(one) - placeOf(other)) : tasks;
}

/** A reward of the event, and what became of it. */
export interface EventReward {
  isReached: boolean;
  isTaken: boolean;
}

/** What waits comes first; where lists are sorted, what was taken comes last. */
export function inOrder<Reward extends EventReward>(rewards: readonly Reward[], isSorted: boolean): Reward[] {
  const place = ({ isReached, isTaken }: EventReward) => (isTaken ? Number(isSorted) : -Number(isReached));
  return [...rewards].sort((one, other) => place(one) - place(other));
}
