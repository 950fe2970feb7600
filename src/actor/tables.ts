import type { Table } from '../config/tables';

/** The player's figure, by sex. */
export interface PlayerBiographyRow {
  /** Avatar of the figure as it stands in windows. */
  stanceactionid: number;
  /** Avatar that can be ridden with. */
  actionid: number;
  /** Pixels a second; 0 leaves it to the attributes. */
  ms: number;
  attrs?: { type: number; value: number }[];
  skill: number[];
  attack: number[];
}

export interface FashionSkinRow {
  sex: number;
  /** Avatar. */
  pid: number;
}

declare module '../config/tables' {
  interface ConfigTables {
    playerBiographyConfig: Table<PlayerBiographyRow>;
    /** By fashion, then by sex. */
    FashionSkinConfig: Table<Table<FashionSkinRow>>;
  }
}
