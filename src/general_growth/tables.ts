declare module '../config/tables' {
  interface ConfigTables {
    /** Function that opens the generals' gems. */
    baoshiBaseConfig: { openId: number };
  }
}

export {};
