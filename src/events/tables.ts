import type { Table } from '../config/tables';
import type { Cost } from '../core/checks/Checker';

interface EventRow {
  reward?: readonly Cost[];
  rewarddesc?: string;
}

/** For so many finished tasks. */
export interface BoxRow extends EventRow {
  number: number;
}

export interface PayRow extends EventRow {
  pay: number;
}

declare module '../config/tables' {
  interface ConfigTables {
    /** The tasks of the adventure log, and of the dragon's treasure, by the number of the event; then their rewards. */
    AdventureConfig: Table<object>;
    DragonTreasureConfig: Table<object>;
    AdventureFinishConfig: Table<Table<BoxRow>>;
    AdventurePayConfig: Table<Table<PayRow>>;
    DragonTreasureFinishConfig: Table<Table<BoxRow>>;
    DragonTreasurePayConfig: Table<Table<PayRow>>;
    /** `tips1` says that a reward is not reached yet. */
    DragonTreasureBaseConfig: { tips1: string };
  }
}
