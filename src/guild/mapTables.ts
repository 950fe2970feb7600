import type { Table } from '../config/tables';
import type { Cost } from '../core/checks/Checker';
import type { RewardEntry } from '../core/helpers/Util';

type Rewards = readonly RewardEntry[];
/** So many of a material of the guild's map (`GuildGitemConfig`). */
type Material = Omit<RewardEntry, 'type'>;

export interface MapTask {
  id: number;
  /** 0 are monsters, 1 is gathering. */
  type: number;
  number: number;
  reward: Rewards;
  onekeycost: Cost;
  resetcost: Cost;
}

declare module '../config/tables' {
  interface ConfigTables {
    GuildMapTaskConfig: Table<MapTask>;
    /** Offers of the exchange: one or two materials for one item. */
    GuildMapBuyConfig: Table<{ icon: Rewards; cost: readonly Material[]; reward: Rewards }>;
    GuildGitemConfig: Table<{ name: string }>;
    /** Rows by kind of task: up to which level of players which monster or plant stands on the map. */
    GuildMonsterConfig: Table<Table<{ level: number; pid: number }>>;
    /**
     * By the player's VIP level, which is `vipid` too: `friendnum` is how many players he can follow, `silvertime` how
     * often a day he can exchange tickets for gold.
     */
    VipPrivilegeConfig: Table<{ vipid: number; buyreset: number; friendnum: number; silvertime: number }>;
  }
}
