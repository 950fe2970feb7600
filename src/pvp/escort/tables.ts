import type { Table } from '../../config/tables';
import type { Cost } from '../../core/checks/Checker';
import type { DaySpan } from '../../core/time/daySpan';

/** What convoys of one quality are and bring. */
export interface ConvoyKind {
  id: number;
  /** 1 to 5. */
  quality: number;
  name: string;
  icon: string;
  /** The banner of one on its way, and the effect that shows its horse. */
  flag: string;
  appearance: string;
  reward: readonly Cost[];
  /** Times the experience of the player's level. */
  expval: number;
  /** Rewards for intercepting one, and for avenging one's own. */
  robreward: readonly Cost[];
  revengeaward: readonly Cost[];
}

declare module '../../config/tables' {
  interface ConfigTables {
    EscortBaseConfig: {
      /** Convoys a day, and those of others that the player may intercept in a day. */
      escortnum: number;
      robtime: number;
      /** How often one can be intercepted. */
      robnum: number;
      /** Two times of day at which convoys bring twice as much. */
      doubletime: readonly DaySpan[];
      /**
       * Prices: of another quality, of the best one at once (or the item that pays for it), and of arriving at once.
       */
      refreshcost: Cost;
      aotucost: Cost;
      aotuitem: Cost;
      completecostb: Cost;
    };
    EscortAwardConfig: Table<ConvoyKind>;
    /** By level. */
    EscortExpConfig: Table<{ Baseexp: number }>;
  }
}
