import type { Table } from '../../config/tables';
import type { RewardEntry } from '../../core/helpers/Util';

/** The treasure boxes that fall on the main city. */
export interface FallingBoxes {
  /** Seconds that one takes to open. */
  showtime: number;
  /** How many one player may have. */
  maxcnt: number;
  /** How many times they fall, and the seconds between. */
  roundnum: number;
  roundtime: number;
}

export enum CityBodyType {
  Picture = 1,
  Clip = 2,
  Figure = 3,
}

/** Something that stands in the painted city: a building, or one of its people. */
export interface CityBuildingRow {
  id: number;
  /** Its place in the painting. */
  points: readonly [x: number, y: number];
  etype: CityBodyType;
  /** Name of the picture or the clip, or the figure's avatar. */
  model: string | number;
  /** The function to which it leads. */
  openid: number;
  /** How it looks until then: 2 with a lock, 3 grey, otherwise not at all. */
  locktype?: number;
  /** Place and picture of its name plate; "_s" behind the name is the plate while it is locked. */
  tagpoints: readonly [x: number, y: number];
  tagmodel?: string;
  /** An effect that plays over it. */
  effname?: string;
  /** The go-to id behind a tap. */
  jumpview?: number;
}

/** A time at which something is open: on a weekday from 1 for Monday, or each day with 0; hours:minutes. */
export type Opening = readonly [weekday: number, start: string, end: string];

/** What an activity's card and the list of the day tell. */
export interface ActivityCardRow {
  type: number;
  activityname: string;
  icon: string;
  nameicon: string;
  /** Its times, and what it is about. */
  actime: readonly Opening[];
  acday: string;
  /** Rich text beside its rewards. */
  helptips?: string;
  /** How often a day; nothing for those without a limit. */
  times?: number;
  /** The go-to id, and the function that it needs. */
  interface: number;
  openlv: number;
  rewardshow?: readonly RewardEntry[];
}

declare module '../../config/tables' {
  interface ConfigTables {
    TreasureBoxConfig: FallingBoxes;
    ActivityListConfig: Table<ActivityCardRow>;
    NewMainCityConfig: Table<CityBuildingRow>;
  }
}
