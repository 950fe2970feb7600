import type { Table } from '../../config/tables';
import type { Cost } from '../../core/checks/Checker';
import type { RankBand } from '../../shared/ranks/rankBands';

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

declare module '../../config/tables' {
  interface ConfigTables {
    nanmanBaseConfig: {
      /** Seconds from the opening until the first wave. */
      pretime: number;
      /** Waves. */
      worldmoncnt: number;
      /** Seconds between two challenges. */
      attackCD: number;
      /** With more than so many percent of its life a building looks whole. */
      damageHp: number;
      /** Where new waves come from, in pixels. */
      shuaguai: readonly Place[];
      /** Inspiring: its price, the part of the damage that each time adds, and how often. */
      guwuCost: readonly Cost[];
      guwuTime: number;
      guwuCount: number;
    };
    nanmanCityConfig: Table<InvadedCity>;
    /** By wave: the life of a troop, and the monster that it looks like. */
    nanmanMonConfig: Table<{ hp: number; monster: number }>;
    /** Props by kind: what they do, and how they look. */
    nanmanItemConfig: Table<{ desc: string; reward: readonly Cost[] }>;
    nanmanRankRewardConfig: Table<RankBand>;
  }
}
