import type { Table } from '../config/tables';
import type { Cost } from '../core/checks/Checker';
import type { RankBand } from '../shared/ranks/rankBands';

export interface TimeOfDay {
  hour: number;
  minute: number;
}

/** When dungeons of teams bring twice as much: by day, and at night until the next morning. */
export interface DoubleHours {
  doubleBeginTime?: TimeOfDay;
  doubleEndTime?: TimeOfDay;
  doubleBeginTimeSecond?: TimeOfDay;
  doubleEndTimeSecond?: TimeOfDay;
}

/** A dungeon for teams of a guild. */
export interface GuildDungeon {
  id: number;
  /** The guild's level that opens it. */
  needlv: number;
  uititle: string;
  /** Row of the monsters' table. */
  bossid: number;
  /** For whoever wins there for the first time, for others, and what may lie there besides. */
  firstdropshow: readonly Cost[];
  dropshow: readonly Cost[];
  showItem: readonly Cost[];
  /** The power that is enough for it. */
  suggest: number;
}

/** A dungeon for teams of all servers. */
export interface CrossDungeon {
  /** The player's level that opens it. */
  level: number;
  uititle: string;
  /** The picture of whoever holds it ends in "-2", that of the chosen one in "-1". */
  bossid: string;
  /** For whoever wins there for the first time, for others, and what may lie there besides. */
  firstRewards: readonly Cost[];
  normalRewards: readonly Cost[];
  luckRewards: readonly Cost[];
}

declare module '../config/tables' {
  interface ConfigTables {
    /** Dungeons for teams of all servers: runs a day that are rewarded, and what they are about as rich text. */
    CrossTeamConfig: DoubleHours & {
      rewardCount: number;
      des?: string;
      /** Seconds after which rooms join a team and begin by themselves. */
      autoQuickTIme?: number;
      autoFightTime?: number;
    };
    CrossTeamFbConfig: Table<CrossDungeon>;
    /** The arena of all servers. */
    txwhBaseConfig: {
      /** Matches that may be bought each day, by nobility. */
      buytime: Readonly<Record<number, number>>;
      /** The first row that `num` purchases have not passed yet says what the next one costs. */
      price: readonly { num: number; id: number; count: number }[];
      /** Rewards by the number of matches in a day. */
      case: Readonly<Record<number, readonly Cost[]>>;
    };
    txwhRankReward2Config: Table<RankBand>;
    /** Runs a day that are rewarded; seconds after which rooms join a team and begin by themselves. */
    GuildFubenBaseConfig: { profitCount: number; aotuteam?: number; fubenaotu?: number; txt?: string };
    GuildFubenConfig: Table<GuildDungeon>;
  }
}
