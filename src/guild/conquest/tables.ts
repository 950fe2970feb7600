import type { Table } from '../../config/tables';
import type { Cost } from '../../core/checks/Checker';
import type { RankBand } from '../../shared/ranks/rankBands';

export interface WeeklyTask {
  id: number;
  /** 1 counts challenges, 2 points. */
  type: number;
  condition: number;
  desc: string;
  Reward: readonly Cost[];
}

interface ConqueredCity {
  /** The cities to which a road leads from here. */
  nearby: readonly number[];
  /** Inner cities; the base has as many as it needs. */
  count: number;
  produce: readonly Cost[];
  /** On the map: the city and its name; in its window an inner city. */
  icon: string;
  name: string;
  icon1: string;
}

declare module '../../config/tables' {
  interface ConfigTables {
    PlunderCityConfig: Table<ConqueredCity>;
    /** What can lie on a city: its picture, and by how many percent the city brings in more. */
    PlunderCityNameConfig: Table<{ icon: string; res: number }>;
    PlunderTaskConfig: Table<WeeklyTask>;
    PlunderRankRewardConfig: Table<RankBand>;
    PlunderBaseConfig: {
      /** From when to when in the week: a day from 1 for Monday, a blank, a time. */
      opentime: readonly [string, string];
      showrewards?: readonly Cost[];
      /** Grain for each step of a march, and the forces that it needs. */
      liangcaiCost: number;
      neddBingli?: number;
      /** The most that a player can have, and what one of it costs. */
      bingliLimt: number;
      bingliCost: number;
      liangcaoLimt: number;
      liangcaoPrice: readonly Cost[];
      junlingLimt: number;
      junlingPrice: readonly Cost[];
      /** By how many percent a city brings in more for each other member of the guild there. */
      unionMark: number;
    };
  }
}
