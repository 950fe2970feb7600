import type { Table } from '../config/tables';
import type { DaySpan } from '../core/time/daySpan';
import type { CellClip } from '../scene/models/triggers/GangMapTrigger';

declare module '../config/tables' {
  interface ConfigTables {
    /** By level: what all must have done together to reach it. */
    GuildActiveConfig: Table<{ exp: number }>;
    /** Boxes of the peach feast, and how far it must come for each. */
    GuildPeachRewardConfig: Table<{ exp: number }>;
    /** What the conquest asks for in a week: 1 challenges, 2 points. */
    PlunderTaskConfig: Table<{ id: number; type: number; condition: number }>;
    GuildConfig: {
      /** From when to when the bonfire can burn, each as hours:minutes:seconds. */
      autoexpopen: [string, string];
      /** When the guild gathers on its map. */
      doubletime?: DaySpan;
      /** Fires on the guild's map while the bonfire burns, and else; and the feast of those who gather. */
      fireinfos?: readonly CellClip[];
      fireinfos2?: readonly CellClip[];
      feastpos?: CellClip;
      /** By office: whether it may accept new members. */
      examine: readonly number[];
    };
  }
}
