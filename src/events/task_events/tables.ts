import type { Table } from '../../config/tables';
import type { RewardEntry } from '../../core/helpers/Util';

interface EventRow {
  reward?: readonly RewardEntry[];
  rewarddesc?: string;
}

/** For so many finished tasks. */
export interface BoxRow extends EventRow {
  number: number;
}

export interface PayRow extends EventRow {
  pay: number;
}

export interface EventTaskRow {
  /** %s stands for the target. */
  missiondesc: string;
  condition: { value: number };
  /** The first one is shown. */
  reward?: readonly RewardEntry[];
  /** Where it is done; -1 on the field, behind the window. */
  jumpid?: number;
}

/** By the number of the event; then the tasks of each day. */
type EventTasks = Table<readonly (readonly EventTaskRow[])[]>;

declare module '../../config/tables' {
  interface ConfigTables {
    AdventureConfig: EventTasks;
    AdventureFinishConfig: Table<Table<BoxRow>>;
    AdventurePayConfig: Table<Table<PayRow>>;
    /** `tips1` says that a reward is not reached yet. */
    AdventureBaseConfig: { tips1: string };
    DragonTreasureConfig: EventTasks;
    DragonTreasureFinishConfig: Table<Table<BoxRow>>;
    DragonTreasurePayConfig: Table<Table<PayRow>>;
    DragonTreasureBaseConfig: { tips1: string };
  }
}
