import type { Table } from '../config/tables';
import type { Cost } from '../core/checks/Checker';
import type { DaySpan } from '../core/time/daySpan';

type Place = readonly [x: number, y: number];

/** A city that the invasion threatens. */
export interface InvadedCity {
  id: number;
  /** Of its building, in pixels. */
  location: Place;
  /** 1 for the large building. */
  count: number;
  hp: number;
  /** Where those stand who attack it. */
  shuaguai: readonly Place[];
  /** Whole, damaged, fallen. */
  icon1: string;
  icon2: string;
  icon3: string;
  /** Clips: damaged, fallen, under attack. */
  eff1: string;
  eff2: string;
  eff3: string;
}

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
    /** Convoys a day, and the two times of day at which they bring twice as much. */
    EscortBaseConfig: { escortnum: number; doubletime: readonly DaySpan[] };
    /** Runs a day that are rewarded; seconds after which rooms join a team and begin by themselves. */
    GuildFubenBaseConfig: { profitCount: number; aotuteam?: number; fubenaotu?: number; txt?: string };
    GuildFubenConfig: Table<GuildDungeon>;
    nanmanBaseConfig: {
      /** Seconds between two challenges. */
      attackCD: number;
      /** With more than so many percent of its life a building looks whole. */
      damageHp: number;
      /** Where new waves come from, in pixels. */
      shuaguai: readonly Place[];
    };
    nanmanCityConfig: Table<InvadedCity>;
    /** By wave: the life of a troop, and the monster that it looks like. */
    nanmanMonConfig: Table<{ hp: number; monster: number }>;
  }
}
