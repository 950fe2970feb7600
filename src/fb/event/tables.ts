import type { Table } from '../../config/tables';
import type { Cost } from '../../core/checks/Checker';
import type { RankBand } from '../../shared/ranks/rankBands';

/** What the expedition gives to players of these levels: for each stage, and in each box. */
export type ExpeditionRewards = { MinLv: number; MaxLv: number } & Readonly<
  Record<`Copy${number}` | `box${number}`, readonly Cost[]>
>;

/** A stage that teams fight for. */
export interface TeamStage {
  id: number;
  chapterid: number;
  /** Place in the chapter, from 1. */
  sectionid: number;
  name: string;
  /** The boss, for name and head, and the general whose figure is shown. */
  monsterid: number;
  monsterid2: number;
  /** For passing it, for doing so again each day, and what may drop. */
  firstreward: readonly Cost[];
  perdayreward: readonly Cost[];
  showdrop: readonly Cost[];
  /** For those who passed it before everybody else. */
  firstreward2: readonly Cost[];
}

declare module '../../config/tables' {
  interface ConfigTables {
    jianmgConfig: {
      /** By difficulty, from 1: the power that it asks for. */
      abilityShow: Readonly<Record<number, number>>;
      /** By difficulty, from 0. */
      rewardShow: readonly (readonly Cost[])[];
      /** How often all generals can be brought back to life, and for how many ingots. */
      ReviveNum: number;
      ReviveCost: number;
    };
    /** By difficulty. */
    jianmgboxdisConfig: Table<Table<ExpeditionRewards>>;
    attackwuchaoBaseConfig: {
      /** How often a player can challenge the boss, and rob others. */
      challengenum: number;
      attacknum: number;
      /** When both phases begin and end, as "20:30:00". */
      opentime1: readonly [string, string];
      opentime2: readonly [string, string];
    };
    attackwuchaoLeagueRankConfig: Table<RankBand>;
    attackwuchaoPersonalRankConfig: Table<RankBand>;
    tfmjConfig: Table<TeamStage>;
    /** The chapters in their order. */
    tfmjShowConfig: Table<{ chapterid: number }>;
    /** How often a day a player is rewarded for helping others. */
    tfmjBaseConfig: { assisttimes: number };
  }
}
