import { AuctionStatus } from './AuctionInfo';
import type { AuctionBaseRow, AuctionItemRow } from './tables';

/** Seconds after which a phase ends, counted from the beginning of the first; nothing for what is over. */
export function endOfPhase(status: number, { showtime, auctiontime, robtime }: AuctionBaseRow): number | undefined {
  if (status === AuctionStatus.Shown) return showtime;
  if (status === AuctionStatus.Bidding) return showtime + auctiontime;
  return status === AuctionStatus.Rush ? showtime + auctiontime + robtime : undefined;
}

/** What the next bid pays for each piece. */
export const nextBid = (price: number, hasBidder: boolean, { addprice }: AuctionItemRow): number =>
  hasBidder ? price + addprice.count : price;
