import { AuctionStatus } from './AuctionInfo';
import type { AuctionBaseRow, AuctionItemRow } from './tables';

/** Seconds from the beginning of the sale to the end of a phase; undefined for a sale that is over. */
export function endOfPhase(status: number, { showtime, auctiontime, robtime }: AuctionBaseRow): number | undefined {
  if (status === AuctionStatus.Shown) return showtime;
  if (status === AuctionStatus.Bidding) return showtime + auctiontime;
  return status === AuctionStatus.Rush ? showtime + auctiontime + robtime : undefined;
}

/** What the next bid pays for each piece. */
export const nextBid = (price: number, hasBidder: boolean, { addprice }: AuctionItemRow): number =>
  hasBidder ? price + addprice.count : price;
