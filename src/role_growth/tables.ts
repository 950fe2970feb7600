import type { Table } from '../config/tables';

export interface RideSkinRow {
  /** Avatar of the ride. */
  mountsmod: number;
}

export interface WeaponGodSkinRow {
  pid: string;
}

declare module '../config/tables' {
  interface ConfigTables {
    RideBasicsConfig: Table<RideSkinRow>;
    WeaponGodSkinConfig: Table<WeaponGodSkinRow>;
  }
}
