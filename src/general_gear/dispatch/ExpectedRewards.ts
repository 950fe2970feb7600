import type { RewardEntry } from '../../core/helpers/Util';
import type { Sproto } from '../../net/schema';
import { TaskStatus } from './TaskStatus';

type Task = Sproto['herodispatch_task'];

interface Expected {
  taskId: number;
  rewards: readonly RewardEntry[];
  state: 'asked' | 'refused' | 'collected';
}

/** The errands whose end the player asked for. Their rewards are told together, once the server has given them. */
export class ExpectedRewards {
  private readonly _tasks = new Map<number, Expected>();

  constructor(private readonly _show: (rewards: RewardEntry[]) => void) {}

  expect({ id = 0, taskId = 0 }: Task, rewards: readonly RewardEntry[]): void {
    this._tasks.set(id, { taskId, rewards, state: 'asked' });
  }

  /**
   * The server refused something without saying what. Requests are answered in their order, so it can only have been
   * the oldest one; if it was another feature's, the next news of the errands still show that one as collected.
   */
  refused(): void {
    const oldest = [...this._tasks.values()].find(({ state }) => state === 'asked');
    if (oldest) oldest.state = 'refused';
    this._tell();
  }

  /** No more answers will come. */
  end(): void {
    for (const task of this._tasks.values()) if (task.state === 'asked') task.state = 'refused';
  }

  /** The server told how all errands stand. */
  update(tasks: readonly Task[]): void {
    for (const [id, expected] of this._tasks) {
      const isRunning = tasks.some(
        (task) => (task.id ?? 0) === id && task.taskId === expected.taskId && task.status === TaskStatus.Running,
      );
      if (!isRunning) expected.state = 'collected';
      else if (expected.state === 'refused') this._tasks.delete(id);
    }
    this._tell();
  }

  private _tell(): void {
    const tasks = [...this._tasks];
    if (tasks.some(([, { state }]) => state === 'asked')) return;
    const collected = tasks.filter(([, { state }]) => state === 'collected');
    for (const [id] of collected) this._tasks.delete(id);
    const rewards = collected.flatMap(([, task]) => task.rewards);
    if (rewards.length) this._show(rewards);
  }
}
