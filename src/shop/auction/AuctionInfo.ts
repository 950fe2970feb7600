import type { Sproto } from '../../net/schema';

export enum AuctionStatus {
  Shown = 1,
  Bidding = 2,
  /** The last chance. */
  Rush = 3,
  Sold = 4,
  Unsold = 5,
}

/** The houses: one for everybody, and one for the player's guild. */
export enum AuctionHouse {
  World = 0,
  Guild = 1,
}

/** Something that is for sale, or was sold. */
export class AuctionInfo {
  id = 0;
  itemid = 0;
  count = 0;
  /** Of each piece: what the first bid pays, and later the best bid. */
  price = 0;
  /** Who sells it. */
  playername = '';
  /** Who bids most; of what was sold, who bought it. */
  offername = '';
  status = 0;
  /** Server seconds. */
  createtime = 0;
  dealtime = 0;
  /** 1 for what was bought at its fixed price. */
  isbuy = 0;
  addprice = 0;

  constructor(
    record: Sproto['auction_info'],
    readonly house = AuctionHouse.World,
  ) {
    this.parser(record);
  }

  parser(record: Sproto['auction_info']): void {
    const none = { isbuy: 0, dealtime: 0, offername: '', playername: '', price: 0, count: 0, status: 0, addprice: 0 };
    Object.assign(this, none, record);
  }
}
