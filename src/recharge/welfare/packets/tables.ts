declare module '../../../config/tables' {
  interface ConfigTables {
    /** Red packets for everybody: the seconds in which they fall. */
    BonusBaseConfig: { falltime: number };
  }
}

export {};
