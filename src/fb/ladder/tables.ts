import type { Table } from '../../config/tables';
import type { Attribute } from '../../core/attr/AttributeData';
import type { Cost } from '../../core/checks/Checker';
import type { RankBand } from '../../shared/ranks/rankBands';

export interface TowerFloor {
  id: number;
  /** For the first victory, and what stands there once all floors are passed. */
  Award1: readonly Cost[];
  Award2: readonly Cost[];
  /** Milestones have a reward of their own. */
  Award3?: readonly Cost[];
  /** The power with which its battle may be skipped; below 0 never. */
  jbutton?: number;
  /** What makes those who wait there special. */
  attr?: readonly Attribute[];
}

export interface FbTiantingData {
  id: number;
  /** Its battle. */
  fbId: number;
  bossId: number;
  firstAward: readonly Cost[];
  specialAwardshow?: readonly Cost[];
  uishow?: number;
  caption1?: string;
  caption2?: string;
  dayreward3?: readonly Cost[];
  /** The power that it asks for. */
  zhanli: number;
  /** A big reward that the player takes himself, and how it is announced. */
  extrareward?: readonly Cost[];
  extrareward1?: readonly Cost[];
  specattr?: readonly Attribute[];
}

export interface FbcbtData {
  id: number;
  /** Its chapter; each has five levels. */
  page: number;
  dod?: number;
  fbId: number;
  firstAward?: readonly Cost[];
  everydayaward?: readonly Cost[];
  item?: number;
  caption?: string;
  zhanli: number;
  /** The reward of the chapter that it ends, what it is for, and the level that is named as its goal. */
  specialaward?: readonly Cost[];
  targettext?: string;
  zhangjieNum?: number;
  specattr?: readonly Attribute[];
}

/** A book that can be tried out, with its skill. */
export interface LentBook {
  id: number;
  star: number;
  dsSkill?: number;
}

declare module '../../config/tables' {
  interface ConfigTables {
    /** The towers; `openid` is the function that each needs. The first also names the activity that lends its books. */
    tttConfig: { openid: number; experienceDunshu?: number };
    zztConfig: { openid: number };
    tttLevelConfig: Table<TowerFloor>;
    zztLevelConfig: Table<TowerFloor>;
    tttRankTargetConfig: Table<RankBand>;
    zztRankTargetConfig: Table<RankBand>;
    /** The books that can be tried out. */
    activity8Config: Table<LentBook>;

    HeavenFbConfig: Table<FbTiantingData>;
    /** Seconds until the next floor is challenged by itself. */
    HeavenFbBaseConfig: { time: number };
    /** Wheels, one after the other, each with ten sectors. */
    HeavenfbRewardConfig: Table<{ text: readonly Cost[] }>;

    TreasureMapConfig: Table<FbcbtData>;
  }
}
