/** The treasure boxes that fall on the main city. */
export interface FallingBoxes {
  /** Seconds that one takes to open. */
  showtime: number;
  /** How many one player may have. */
  maxcnt: number;
  /** They fall so often, and after so many seconds again. */
  roundnum: number;
  roundtime: number;
}

declare module '../../config/tables' {
  interface ConfigTables {
    TreasureBoxConfig: FallingBoxes;
  }
}
