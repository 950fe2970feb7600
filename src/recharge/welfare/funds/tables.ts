import type { Table } from '../../../config/tables';
import type { RewardEntry } from '../../../core/helpers/Util';

/** A reward of the growth fund for a level, or for so many buyers on the server. */
export interface FundRow {
  index: number;
  level: number;
  reward: readonly RewardEntry[];
}

/** What everybody gets when an offer was bought so often on the whole server, and what its buyers get besides. */
export interface GroupStageRow {
  type: number;
  id: number;
  buyCount: number;
  reward: readonly RewardEntry[];
  highreward: readonly RewardEntry[];
}

/** A day of a monthly fund. */
export interface FundDayRow {
  type: number;
  index: number;
  reward: readonly RewardEntry[];
}

declare module '../../tables' {
  interface WelfareBase {
    /** What the cashier calls the growth fund. */
    payid?: number;
    /** What the purchase of each kind of monthly fund brings at once. */
    moonreward1?: readonly RewardEntry[];
    moonreward2?: readonly RewardEntry[];
  }
}

declare module '../../../config/tables' {
  interface ConfigTables {
    /** Of the growth fund: by level, and for all when many have bought it. */
    Fund198Config: { 1?: Table<FundRow>; 2?: Table<FundRow> };
    /** By kind of offer. */
    groupbuyOrderConfig: Table<readonly GroupStageRow[]>;
    /** By kind of monthly fund. */
    MoonRewardConfig: Table<readonly FundDayRow[]>;
  }
}
