import type { Table } from '../config/tables';

/** A kind of general. */
export interface PetBiographyRow {
  name?: string;
  /** Picture of the head. */
  icon?: string;
  actionid: number;
  /** Pixels a second; 0 leaves it open. */
  ms: number;
  skill: number[];
  attack: number[];
  atttype?: number;
}

export interface PetSkinRow {
  /** Avatar. */
  pid: number;
}

/** How the light of a weapon grows; the rows rise by `needLevel`. */
export interface WeaponShowRow {
  needLevel: number;
  light: string;
}

declare module '../config/tables' {
  interface ConfigTables {
    petBiographyConfig: Table<PetBiographyRow>;
    PetSkinConfig: Table<PetSkinRow>;
    weaponShowConfig: Table<WeaponShowRow[]>;
  }
}
