import type { Table } from '../config/tables';

/** The player's figure, by sex. */
export interface PlayerBiographyRow {
  /** Action of the figure as it stands in the role creation. */
  stanceactionid: number;
  /** Pixels a second; 0 leaves it to the attributes. */
  ms: number;
  attrs?: { type: number; value: number }[];
  skill: number[];
  attack: number[];
}

declare module '../config/tables' {
  interface ConfigTables {
    playerBiographyConfig: Table<PlayerBiographyRow>;
  }
}
