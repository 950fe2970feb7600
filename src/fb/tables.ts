declare module '../config/tables' {
  interface ConfigTables {
    /** A boss without a total is beaten layer by layer: the first one's size, and the factor to each next one. */
    InstanceBaseConfig: { initialHp: number; magnification: number };
    /** The towers; `openid` is the function that each needs. */
    tttConfig: { openid: number };
    zztConfig: { openid: number };
  }
}

export {};
