import { GG } from '../core/registry/GG';

/** A task that counts as activity, and how far the player has come with it. */
export interface ActivityTask {
  taskid: number;
  name: string;
  curCount: number;
  maxCount: number;
  /** What it is worth. */
  exp: number;
  /** 1 has a picture of its own. */
  icon: number;
  gotoindex: number;
}

/** Unfinished tasks first, those of higher types before the others; otherwise in the order of the table. */
export function activityTasks(progress: readonly { taskId?: number; count?: number }[]): ActivityTask[] {
  const tasks = Object.entries(GG.Config.GuildTaskConfig ?? {}).map(([key, row]): ActivityTask => {
    const { taskid, name, num, exp, type, gotoindex } = row!;
    const curCount = progress.findLast(({ taskId }) => taskId === Number(key))?.count ?? 0;
    return { taskid, name, curCount, maxCount: num, exp, icon: type, gotoindex };
  });
  const isDone = ({ curCount, maxCount }: ActivityTask) => curCount >= maxCount;
  const open = tasks.filter((task) => !isDone(task)).sort((one, other) => other.icon - one.icon);
  return [...open, ...tasks.filter(isDone)];
}
