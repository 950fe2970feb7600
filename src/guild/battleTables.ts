import type { Table } from '../config/tables';
import type { Cost } from '../core/checks/Checker';
import type { RewardEntry } from '../core/helpers/Util';

type Rewards = readonly RewardEntry[];
/** For places from one to another. */
export type RankRewards = { rank: readonly [number, number]; reward: Rewards };

declare module '../config/tables' {
  interface ConfigTables {
    /** How often a member robs in one event. */
    TeamRobBaseConfig: { robcnt: number };
    /** Group 1 for the places of teams, group 2 for those of players. */
    TeamRobRewardConfig: Table<Table<{ reward: Rewards; interval: readonly [number, number] }>>;

    GuildBossBaseConfig: { bossid: number; revivecost: readonly Cost[] };
    GuildBossRewardConfig: Table<RankRewards>;
    GuildBossRankRewardConfig: Table<RankRewards>;

    /** By chapter, from 1: its boss, and what fighting him gives. */
    GuildChiefChapterConfig: Table<{ bossid: number; reward: Rewards }>;
    GuildChiefRankRewardConfig: Table<readonly RankRewards[]>;
    GuildChiefBaseConfig: {
      killrewards: Rewards;
      /** Fights a day, those that can be bought, and the price of one in ingots. */
      challengecnt: number;
      buytimes: number;
      yuanbaocost1: number;
      /** The price of a step of the buff, by how many percent each step makes the guild stronger, how long it lasts. */
      yuanbaocost2: number;
      buffup: readonly number[];
      bufftime: number;
      /** The price of calling everybody. */
      aggregation: number;
    };

    /** Cities of the castle battle on their map. */
    LeagueCityConfig: Table<{ city: string; cityname: string; bossX: number; bossY: number }>;
    GuildCastleInfoConfig: Table<{ id: number; type: number; bossid: number; reward1: Rewards; reward3: Rewards }>;
    /** By the type of the city: points of the guilds by place; the last row is for all others. */
    GuildCastleScoreConfig: Table<readonly { score: number }[]>;
    GuildCastleBaseConfig: {
      challengecnt: number;
      buycnt: number;
      /** Prices in ingots: of the first bought challenge, of the second... */
      buycost: readonly number[];
      dayreward: Rewards;
      helptips1: string;
      helptips2: string;
      helptips3: string;
      helptips4: string;
    };
    /** By the kind of ranking (1 players, 2 guilds), then by place; the last row is for all others. */
    GuildCastleRewardConfig: Table<readonly { reward: Rewards }[]>;
  }
}
