import type { Table } from '../../config/tables';

export interface HeadFrameRow {
  id: number;
  icon: string;
  name: string;
  describe: string;
  /** How it is won. */
  unlockcondition: string;
}

declare module '../../config/tables' {
  interface ConfigTables {
    /** Frames for the heads of players, by id. */
    ChangeAvatarConfig: Table<HeadFrameRow>;
  }
}
