import type { Table } from '../../config/tables';

interface Place {
  x: number;
  y: number;
}

/** A region on the world's map. */
export interface Region {
  /** Its flag: ahead or being fought for, and passed. */
  icon: string;
  icon2: string;
  /** Its area: being fought for, and passed. */
  icon3: string;
  icon4: string;
  coordinate: Place;
  /** Where the flag stands. */
  coordinate2: Place;
  /** Stages that it has. */
  citynum: number;
}

/** A chapter of the campaign, and who awaits the player at its end. */
export interface Chapter {
  countyid: number;
  name: string;
  /** The region. */
  Stateid: number;
  named: string;
  /** Picture of his head; some have none. */
  Avatar?: string | number;
  level: number;
  skillname: string;
  skilldescription: string;
  modelid: number;
}

declare module '../../config/tables' {
  interface ConfigTables {
    /** The county in which each chapter is played. */
    WorldmapConfig: Table<{ statefid: number; countyname: string; statename: string }>;
    Worldmap2Config: Table<Region>;
    ChapteresRewardConfig: Table<Chapter>;
  }
}
