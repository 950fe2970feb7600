import type { Table } from '../../config/tables';
import type { Cost } from '../../core/checks/Checker';

type Price = Pick<Cost, 'id' | 'count'>;

export interface AuctionBaseRow {
  /** Seconds for which goods are only shown, can be bid for, and can be bid for in a hurry. */
  showtime: number;
  auctiontime: number;
  robtime: number;
  /** Ingots that the player may spend for each that he recharged, and for each point of activity. */
  goldratio: number;
  activeratio: number;
}

/** What an item costs in the auction houses, each piece of it. */
export interface AuctionItemRow {
  price: Price;
  startprice: Price;
  addprice: Price;
  /** The player sees such goods from this level on. */
  showlevel: number;
}

declare module '../../config/tables' {
  interface ConfigTables {
    AuctionBaseConfig: AuctionBaseRow;
    AuctionListConfig: Table<AuctionItemRow>;
  }
}
