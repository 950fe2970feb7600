import { BaseSystem } from '../core/registry/BaseSystem';

export interface MainTask {
  id: number;
  cfg: { name: string; condition?: { type: number; value?: number } };
}

/** The player's quests. */
export class UserTask extends BaseSystem {
  protected mainTasks: MainTask[] = [];

  /** The first main quest, nothing when there is none. */
  GetMainTask(): MainTask | undefined {
    return this.mainTasks[0];
  }

  /** What the first main quest asks for (`GuideIndexDef`); 0 when there is none. */
  GetCurTaskType(): number {
    return this.GetMainTask()?.cfg.condition?.type ?? 0;
  }
}
