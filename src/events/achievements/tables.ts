import type { Table } from '../../config/tables';
import type { RewardEntry } from '../../core/helpers/Util';

export interface AchievementRow {
  /** Counts from 1 within its type. */
  id: number;
  type: number;
  /** Above 0 when each achievement of the type has a progress of its own. */
  type2?: number;
  /** The name of its category. */
  class: string;
  /** The name of its type. */
  module: string;
  /** %a stands for `quantity`, %b for `level`. */
  taskname: string;
  quantity: number;
  level?: number;
  /** Points that it gives. */
  attributes?: number;
  reward?: readonly RewardEntry[];
}

export interface AchievementCategory {
  name: string;
  /** The most points that it can give. */
  max: number;
  typename: readonly number[];
  /** Its tab, and while that is chosen. */
  label1: string;
  label2: string;
}

declare module '../../config/tables' {
  interface ConfigTables {
    /** By type, in the order of the achievements. */
    AchievementTaskConfig: Table<readonly AchievementRow[]>;
    /** In the order of their tabs. The first one is about all others. */
    AchievementMaxConfig: Table<AchievementCategory>;
    /** By overall level, which all achievements raise together; `attributes` are the points that it needs. */
    AchievementRewardlConfig: Table<{ attributes?: number; reward?: readonly RewardEntry[] }>;
  }
}
