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
  /** For whoever intercepts one, and for whoever avenges his own. */
  robreward: readonly Cost[];
  revengeaward: readonly Cost[];
}

declare module '../../config/tables' {
  interface ConfigTables {
    EscortBaseConfig: {
      /** A day: convoys, and those of others that the player may intercept. */
      escortnum: number;
      robtime: number;
      /** How often one can be intercepted. */
      robnum: number;
      /** Two times of day at which convoys bring twice as much. */
      doubletime: readonly DaySpan[];
      /** For another quality, for the best one at once, with the item that pays for that, too, and for the arrival. */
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
