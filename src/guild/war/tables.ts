import type { Table } from '../../config/tables';
import type { Cost } from '../../core/checks/Checker';

/** One of the three ways to attack a stronghold. */
export interface WarDifficulty {
  /** The defender's strength in percent. */
  power: number;
  /** War score for a victory. */
  record: number;
  reward: readonly Cost[];
}

/** What the places of the ranking are worth to the winners and to the losers. */
export interface WarRankReward {
  rewardwin: readonly [first: number, last: number];
  reward1: readonly Cost[];
  reward2: readonly Cost[];
}

declare module '../../config/tables' {
  interface ConfigTables {
    GuildWarfareBaseConfig: {
      /** Fights per war. */
      challengetime: number;
      /** What each level of the guild's buff adds to life, attack and defence, in percent. */
      gainbuff: readonly number[];
      /** Hours:minutes. The battles last from the second to the third. */
      opentime: readonly string[];
      /** Monday is 1, Sunday 7. */
      openday: readonly number[];
      /** Hours after the battles in which boxes can be opened. */
      retaintime: number;
    };
    /** By the stronghold's rank. */
    GuildWarfareChallengeawardConfig: Table<readonly WarDifficulty[]>;
    GuildWarfareRecordawardConfig: Table<WarRankReward>;
  }
}
