import type { Table } from '../../../config/tables';
import type { RewardEntry } from '../../../core/helpers/Util';

/** What the kinds of shakes bring at a level of the player. */
export interface GoldTreeRow {
  reward1: readonly RewardEntry[];
  reward2: readonly RewardEntry[];
  reward3: readonly RewardEntry[];
}

export interface OnlineRewardRow {
  id: number;
  /** Seconds online. */
  time: number;
  reward: readonly RewardEntry[];
}

/** What the boxes for a day's activity hold: for those who keep up with the server, and for those who are behind. */
export interface PracticeRow {
  level?: readonly [lowest: number, highest: number];
  goldreward: readonly RewardEntry[];
  expreward: readonly RewardEntry[];
}

declare module '../../tables' {
  interface WelfareBase {
    /** The row of the help table that explains the boxes for a day's activity. */
    welfarehelpinfo?: number;
  }
}

declare module '../../../config/tables' {
  interface ConfigTables {
    /**
     * The gold tree: how often each kind of shake can be had in a day, in the first week of a server and afterwards,
     * and what the second and the third kind cost.
     */
    yqsBaseConfig: {
      resetNumber1: readonly number[];
      resetNumber: readonly number[];
      cost1: readonly RewardEntry[];
      cost2: readonly RewardEntry[];
    };
    /** By level of the player. */
    yqsRewardConfig: Table<GoldTreeRow>;
    /** Boxes for shaking the gold tree often: `count` times in a day. */
    CashCowBoxConfig: Table<{ box: readonly RewardEntry[]; count?: number }>;
    onlineRewardCardConfig: Table<OnlineRewardRow>;
    WelfareConfig: Table<PracticeRow>;
  }
}
