import type { Table } from '../config/tables';
import type { RewardEntry } from '../core/helpers/Util';

export interface InspireLevel {
  spend: readonly { id: number; count: number }[];
  /** The whole bonus of this level, in hundredths of a percent. */
  hurt: number;
}

declare module '../config/tables' {
  interface ConfigTables {
    InspireConfig: { OpenId: number };
    /** By kind of battle: what can be had for bound ingots, and for ingots. */
    InspireConsume: Table<readonly [readonly InspireLevel[], readonly InspireLevel[]]>;
    /** Skills that follow a number of hits in a row. */
    DamageAdjustConfig: { evenchopskill?: Readonly<Record<string, number>> };
    /** What a drop may give, as it is shown beforehand. */
    PreviewConfig: Table<{ view: readonly RewardEntry[] }>;
    /** How many pieces of a boss's shield there are in a day. */
    ShieldConfig: { frequency: number };
  }
}
