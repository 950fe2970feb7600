import type { Table } from '../config/tables';
import type { Cost } from '../core/checks/Checker';

export interface TimeOfDay {
  hour: number;
  minute: number;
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

declare module '../config/tables' {
  interface ConfigTables {
    /** Dungeons of teams: runs a day that are rewarded, what they are about, and when they bring twice as much. */
    CrossTeamConfig: {
      rewardCount: number;
      des?: string;
      doubleBeginTime?: TimeOfDay;
      doubleEndTime?: TimeOfDay;
      /** At night. */
      doubleBeginTimeSecond?: TimeOfDay;
      doubleEndTimeSecond?: TimeOfDay;
    };
    /** Runs a day that are rewarded; seconds after which rooms join a team and begin by themselves. */
    GuildFubenBaseConfig: { profitCount: number; aotuteam?: number; fubenaotu?: number; txt?: string };
    GuildFubenConfig: Table<GuildDungeon>;
  }
}
