declare module '../config/tables' {
  interface ConfigTables {
    GuildConfig: {
      /** From when to when the bonfire can burn, each as hours:minutes:seconds. */
      autoexpopen: [string, string];
    };
  }
}

export {};
