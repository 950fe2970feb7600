/*
 * Prices each auction lot in one currency from a single number, and sets the base values of the
 * auction. Three lots are priced by hand, the treasures by quality; a quality without a price
 * keeps its treasures out of the list.
 */
import { MoneyConst } from '../../src/core/money/MoneyConst';
import { treasures } from '../treasures';
import type { Sample } from '../types';

export const AuctionBaseConfig: Sample<'AuctionBaseConfig'> = {
  showtime: 300,
  auctiontime: 3600,
  robtime: 600,
  goldratio: 5,
  activeratio: 10,
};

/**
 * Prices divide by 20 so that the step stays whole: 280 starts at 140 and rises by 14.
 */
const ingots = (count: number) => ({ id: MoneyConst.yuanbao, count });

/** Bids begin at half of the fixed price, and rise by a twentieth. */
const row = (price: number, showlevel = 35) => ({
  price: ingots(price),
  startprice: ingots(price / 2),
  addprice: ingots(price / 20),
  showlevel,
});

/** Treasures by their quality. */
const worth: Readonly<Record<number, number>> = { 3: 80, 4: 400, 5: 2000 };

export const AuctionListConfig: Sample<'AuctionListConfig'> = {
  1001010: row(100),
  1001011: row(280),
  1001012: row(300),
  ...Object.fromEntries(treasures.flatMap(({ id, quality }) => (worth[quality] ? [[id, row(worth[quality])]] : []))),
};
