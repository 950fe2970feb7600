import type { Table } from '../../config/tables';
import type { Cost } from '../../core/checks/Checker';
import type { Demands } from './matching';

type Costs = readonly Cost[];

export interface ErrandRow extends Demands {
  name?: string;
  /** Its grade, from 2 to 5. */
  tasktype?: number;
  /** Of intelligence. */
  cost: number;
  reward?: Costs;
}

declare module '../../config/tables' {
  interface ConfigTables {
    DispatchBaseConfig: {
      /** How often a day there are new errands for nothing. */
      refreshfree: number;
      refrecost: Costs;
      /** The item that pays for new errands in place of money. */
      refItemConst: Costs;
      /** What ends an errand at once. */
      acceleratecost: Costs;
      /** Of intelligence, which idle income brings. */
      intelligencemax: number;
      /** Seconds that an errand takes. */
      countdown: number;
      /** What is missing: stars, twice, and how many generals with them. */
      tips1: string;
      /** A camp, and how many generals of it. */
      tips2: string;
      /** Warns that there is no room for more: first what the player has, then the most. */
      tips: string;
    };
    TaskDispatchConfig: Table<ErrandRow>;
  }
}
