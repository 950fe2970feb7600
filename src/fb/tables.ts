declare module '../config/tables' {
  interface ConfigTables {
    /** A boss without a total is beaten layer by layer: the first one's size, and the factor to each next one. */
    InstanceBaseConfig: { initialHp: number; magnification: number };
  }
}

export {};
