import type { Table } from '../../config/tables';
import type { RewardEntry } from '../../core/helpers/Util';
import type { FightType } from '../constants/FightType';
import type { CityNpcRow } from '../records/records';

/** A place that has a map. */
export interface SceneRow {
  /** Folder of the map; several scenes may share one. */
  mapfilename: string;
  /** 1: the camera moves up and down too. */
  vertical?: number;
}

declare module '../../config/tables' {
  interface ConfigTables {
    ScenesConfig: Table<SceneRow>;
    /** How crowded a line of the main city is, by level: up to so many players. */
    CityXStateConfig: Table<{ range: number }>;
    CityNpcConfig: Table<CityNpcRow>;
    CityBaseConfig: CityBase;
    /** Maps of activities: their scene, and the kind of their rules. */
    MapConfig: Table<{ scenes: number; type: FightType }>;
    GangBossSceneConfig: BossScene;
    WorldBossSceneConfig: BossScene;
  }
}

export interface CityBase {
  /** Scene of the main city. */
  maincityid: number;
  /** Cell on which the strongest player's statue stands. */
  godworsite: readonly [column: number, row: number];
  /** What honouring the strongest player costs, and brings: for nothing, and for money. */
  goldworship?: RewardEntry;
  worshipreward?: RewardEntry;
  goldworshipreward?: RewardEntry;
}

/** Where a boss stands on his activity map. */
export interface BossScene {
  /** The boss by map. */
  monster: readonly { mapid: number; bid: number }[];
  /** Cell. */
  site: { x: number; y: number };
  /** How near one meets him, in cells. */
  space: number;
}
