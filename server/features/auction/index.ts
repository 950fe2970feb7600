/*
 * Links the auction code to client requests and to server events. Requests to look at a house, its
 * records or one listing first settle the sales whose time is over, then turn stored listings into
 * records and push them back. Bids, purchases and choices about drops are handed on, with a
 * missing listing or house id read as 0. Entering and leaving both mail the drops still undecided.
 */
import { AuctionStatus } from '../../../src/shop/auction/AuctionInfo';
import type { Feature } from '../../game/feature';
import type { Player } from '../../game/Player';
import { guildOf } from '../guild/own';
import { choose, keepAll } from './drops';
import { dealsIn, listingsIn, recordOf, settleDue } from './house';
import { furnish, stock } from './merchants';
import { quotaOf, tellQuota } from './quota';
import { bid, buyOut, houseFor } from './trading';

function tellHouse(player: Player, auctype = 0): void {
  const { server } = player;
  settleDue(server);
  // Must follow settling, since stock counts the merchants' goods still listed: with three left it
  // adds four.
  if (server.options.timetable) stock(player);
  // Who has no guild finds its house empty.
  const guild = auctype > 0 ? guildOf(player).id : 0;
  // House 0 is the world's, so without this check its goods would be shown as the guild's.
  const listings = auctype > 0 && !guild ? [] : listingsIn(player, guild);
  const items = listings.map((one) => recordOf(server, one));
  player.push('sc_auction_list', { guildid: auctype, items, ...quotaOf(player) });
}

function tellDeals(player: Player, auctype = 0): void {
  settleDue(player.server);
  // The deal noted last comes first, at most 50 for each house.
  const items = dealsIn(player, houseFor(player, auctype)).map((one) => recordOf(player.server, one));
  player.push('sc_auction_record', { items });
}

/** What is no longer for sale leaves the player's list. */
function tellOne(player: Player, id: number, guildid: number): void {
  const { server } = player;
  settleDue(server);
  const listing = listingsIn(player, houseFor(player, guildid)).find((one) => one.id === id);
  // Only open listings are searched, so a sold one is answered as Unsold too.
  player.push('sc_auction_update', {
    guildid,
    item: listing ? recordOf(server, listing) : { id, status: AuctionStatus.Unsold },
  });
}

/** Houses in which players sell to each other: one for everybody, and one for each guild. */
export const auction: Feature = {
  requests: {
    cs_auction_list: (player, { auctype }) => tellHouse(player, auctype),
    cs_auction_record: (player, { auctype }) => tellDeals(player, auctype),
    cs_auction_update: (player, { id = 0, guildid = 0 }) => tellOne(player, id, guildid),
    cs_auction_offer: (player, { id = 0, guildid = 0 }) => bid(player, id, guildid),
    cs_auction_buy: (player, { id = 0, guildid = 0 }) => buyOut(player, id, guildid),
    // A missing choice stays undefined, so the default applies and the drop is mailed.
    cs_auction_select: (player, { choose: choice }) => choose(player, choice),
  },

  enter: keepAll,
  leave: keepAll,
  tick: settleDue,
  /** Recharges and activity raise it. */
  answered: tellQuota,
  veteran: furnish,
};
