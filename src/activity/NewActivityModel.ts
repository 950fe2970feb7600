import { BaseSystem } from '../core/registry/BaseSystem';

/** One activity as the server has set it up. */
export interface ActivityBaseData {
  readonly id: number;
  readonly type: number;
  isOpenActivity(): boolean;
  /** Whether the player can take something. */
  hasReward(): boolean;
}

/** Activities that the server sets up. */
export class NewActivityModel extends BaseSystem {
  protected readonly activities = new Map<number, ActivityBaseData>();

  GetActivityDataById(id: number): ActivityBaseData | undefined {
    return this.activities.get(id);
  }

  /** The first of a type, by id, open or not. */
  GetActivityDataByType(
    type: number,
    isWanted: (data: ActivityBaseData) => boolean = () => true,
  ): ActivityBaseData | undefined {
    const sorted = [...this.activities.values()].sort((a, b) => a.id - b.id);
    return sorted.find((data) => data.type === type && isWanted(data));
  }
}
