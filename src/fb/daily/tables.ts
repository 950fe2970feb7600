import type { Table } from '../../config/tables';
import type { Cost } from '../../core/checks/Checker';

export interface MaterialKindRow {
  id: number;
  /** `FbKind`. */
  type: number;
  /** Place in its list. */
  sort: number;
  icon: string;
  /** Level of the player. */
  open: { lv: number };
  /** Free tries a day. */
  challenges: number;
}

export interface MaterialFbRow {
  /** The dungeon. */
  type: number;
  /** Difficulty, from 1. */
  index: number;
  /** What a player needs to challenge it. */
  power: number;
  icon: string;
  /** The figure that stands for it. */
  showId?: number;
  dailyAward: readonly Cost[];
}

declare module '../../config/tables' {
  interface ConfigTables {
    MaterialFbTypeConfig: Table<MaterialKindRow>;
    /** By dungeon: its difficulties, rising. */
    MaterialFbConfig: Table<Table<MaterialFbRow>>;
    /** By VIP level: tries on top of the free ones, in each dungeon. */
    MaterialFbSweepConfig: Table<{ id: number; SweepTimes: number }>;
    /** Price of the next use, by the number of uses so far; free if its count is 0. */
    MaterialFbconsumeConfig: Table<{ consume: readonly Cost[] }>;
    /** By function: what its dungeon offers. */
    MaterialFbShowConfig: Table<{ showreward: readonly Cost[] }>;

    ExpCopyBaseConfig: {
      /** Tries a day, without the monthly card and with it. */
      robcnt: number;
      rechargerobcnt: number;
      /** The ticket for one more. */
      itemid: readonly Cost[];
      txt: string;
    };
    /** By VIP level: the price of tries, how many it brings, and how often they can be bought in a day. */
    ExpCopyVipconfig: Table<{ money: readonly Cost[]; random: number; challenge: number }>;
    /** By level from 1: the factor in hundredths, and the price of the next level. */
    ExpCopyMultipleconfig: Table<{ multiple: number; money: readonly Cost[] }>;

    /** The price of a try, and how many can be bought in a day. */
    WildBaseConfig: { cost: readonly Cost[]; maxcount: number };
    /** By grade of an opponent: its picture, and the factor to the rewards. */
    WildLevelConfig: Table<{ icon: string; rewardrate?: number }>;
    /** By level of the player: what a win brings. */
    WildRewardConfig: Table<{ reward: readonly Cost[] }>;

    /** Bosses for one player alone. */
    PrivateBossConfig: Table<{
      id: number;
      levelLimit: number;
      freeCount: number;
      bossid: number;
      showItem: readonly Cost[];
    }>;
  }
}
