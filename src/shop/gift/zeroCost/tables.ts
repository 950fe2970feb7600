import type { Table } from '../../../config/tables';
import type { Cost } from '../../../core/checks/Checker';

/** A gift that pays itself back. */
export interface FreeGiftRow {
  /** The picture of its tab; that of the chosen one ends with 1. */
  titleicon: string;
  /** A picture that describes it. */
  icon: string;
  /** Once it was bought: what is still to come, with %s for how far that is. */
  condes: string;
  /** On the button that buys it. */
  condes2: string;
  /** What comes back. */
  condes3: string;
  /** The server's day and the player's level from which it is sold. */
  buycondition: { day: number; lv: number };
  /** Days of signing in after which it pays back. */
  recondition: { value: number };
  /** Ingots. */
  cost: readonly Cost[];
  reward: readonly Cost[];
  /** What is shown large: 0 a picture, 1 a figure, 2 the light of a weapon, 3 a mount, 4 the player with a weapon. */
  itemtype: number;
  /** Names it, except for lights, which `show` names. A weapon has four digits, with more about it behind them. */
  pid?: string | number;
  show?: string;
}

declare module '../../../config/tables' {
  interface ConfigTables {
    /** From 1. */
    FreeGiftRewardConfig: Table<FreeGiftRow>;
  }
}
