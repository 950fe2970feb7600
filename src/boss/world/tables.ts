import type { Table } from '../../config/tables';
import type { Cost } from '../../core/checks/Checker';

declare module '../../config/tables' {
  interface ConfigTables {
    GlobalBossConfig: {
      /** When the world boss comes next. */
      txt: string;
      /** The item that a box is, by kind of boss. */
      box: readonly number[];
      /** Ingots for getting up at once. */
      yuanbao: number;
      /** Seconds for which nobody may challenge whoever has just lost a box. */
      protecttime: number;
      /** With so many boxes a player wins no more. */
      boxlimit: number;
    };
    /** Up to which day of the server which places get what: `id` is the first place, `rank` the last one. */
    GlobalRankRewardConfig: Table<Table<{ id: number; rank: number; showitem: readonly Cost[] }>>;
  }
}
