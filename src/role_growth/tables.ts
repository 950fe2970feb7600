import type { Table } from '../config/tables';

/** What every skin of a growth system says of itself. */
interface SkinRow {
  name?: string;
  quality?: number;
  /** Picture of the head. */
  icon?: string;
  /** What the skin adds; numbers in square brackets rise with its stars. */
  additionDesc?: string;
}

export interface RideSkinRow extends SkinRow {
  /** Avatar of the ride. */
  mountsmod: number;
}

export interface WeaponGodSkinRow extends SkinRow {
  pid: string;
}

/** Guards and halos. */
export interface EffectSkinRow extends SkinRow {
  /** Name of the clip. */
  pid?: string;
  /** What activates it. */
  itemid?: { id: number }[];
  /** 1: one part above the figure, one beneath. */
  combination?: number;
}

declare module '../config/tables' {
  interface ConfigTables {
    RideBasicsConfig: Table<RideSkinRow>;
    WeaponGodSkinConfig: Table<WeaponGodSkinRow>;
    GuardSkinConfig: Table<EffectSkinRow>;
    HaloSkinConfig: Table<EffectSkinRow>;
    /** Formations. */
    ArrayBasicsConfig: Table<SkinRow & { pid?: string; scene?: string[] }>;
    /** The item whose picture stands for the whole system. */
    GuardBaseConfig: { headid: number };
    HaloBaseConfig: { headid: number };
    WeaponGodBaseConfig: { headid: number };
  }
}
