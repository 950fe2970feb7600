import type { CellClip } from '../scene/models/triggers/GangMapTrigger';

declare module '../config/tables' {
  interface ConfigTables {
    GuildConfig: {
      /** From when to when the bonfire can burn, each as hours:minutes:seconds. */
      autoexpopen: [string, string];
      /** Fires on the guild's map while the bonfire burns, and else; and the feast of those who gather. */
      fireinfos?: readonly CellClip[];
      fireinfos2?: readonly CellClip[];
      feastpos?: CellClip;
      /** By office: whether it may accept new members. */
      examine: readonly number[];
    };
  }
}
