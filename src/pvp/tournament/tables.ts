import type { Table } from '../../config/tables';
import type { Cost } from '../../core/checks/Checker';
import type { Calendar } from './calendar';

declare module '../../config/tables' {
  interface ConfigTables {
    XianDuMatchBaseConfig: Calendar & {
      /** Whoever holds one of so many first places of the arena takes part. */
      playernumber: number;
      /** Points for a victory before the knockout. */
      winpoints: number;
      /** The rules of the server's own league, and of that of all servers. */
      desc1: string;
      desc2: string;
      /** Rich text over the best players. */
      dianfengtips: string;
    };
    /** What places are worth: in the server's own league (`type` 1), and in that of all servers (2). */
    XianDuMatchOutConfig: Table<{
      id: number;
      type: number;
      rank: readonly [first: number, last: number];
      reward: readonly Cost[];
    }>;
  }
}
