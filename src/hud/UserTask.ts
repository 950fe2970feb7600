import { BaseSystem } from '../core/registry/BaseSystem';

export interface MainTask {
  id: number;
  cfg: { name: string };
}

/** The player's quests. */
export class UserTask extends BaseSystem {
  protected mainTasks: MainTask[] = [];

  /** The first main quest, nothing when there is none. */
  GetMainTask(): MainTask | undefined {
    return this.mainTasks[0];
  }
}
