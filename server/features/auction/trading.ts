import { AuctionListConfig } from '../../../sample/tables/auction';
import { DeblockingType } from '../../../src/core/deblocking/DeblockingType';
import { AuctionStatus } from '../../../src/shop/auction/AuctionInfo';
import { nextBid } from '../../../src/shop/auction/phases';
import type { Player } from '../../game/Player';
import { exchange, ingots, item, pay } from '../../goods/trade';
import { countSpent } from '../actor';
import { levelOf } from '../character';
import { refuseLocked } from '../functions';
import { guildFor } from '../guild/state';
import { close, type Listing, listingsIn, payBack, settleDue, statusOf, tellAll } from './house';
import { countSpending, quotaLeft } from './quota';

/**
 * Milliseconds after a bid in which nobody can bid more: until then it may be on its way to him, and his answer on its
 * way here. Clients call a line late that takes longer.
 */
const newsTime = 2000;

/** The guild whose house a request means; 0 for the house of the world. */
export const houseFor = (player: Player, guildid = 0): number => (guildid > 0 ? guildFor(player).id : 0);

/** What the player may buy now, with its row. */
function find(player: Player, id: number, guildid: number) {
  refuseLocked(player, DeblockingType.TYPE_112);
  settleDue(player.server);
  const listing = listingsIn(player, houseFor(player, guildid)).find((one) => one.id === id);
  if (!listing) return player.refuse('该拍品已下架');
  const row = AuctionListConfig[listing.itemid]!;
  if (levelOf(player.actor) < row.showlevel) player.refuse('等级不足');
  if (listing.seller === player.actor.id) player.refuse('不能购买自己的拍品');
  if (statusOf(listing, player.server) === AuctionStatus.Shown) player.refuse('展示阶段，暂不能购买');
  return { listing, row };
}

/** Counts what was paid, and tells everybody how it stands. */
function note(player: Player, listing: Listing, price: number): void {
  Object.assign(listing, { price, bidder: player.actor.id });
  countSpending(player.server, player.actor, price * listing.count);
}

export function bid(player: Player, id: number, guildid: number): void {
  const { listing, row } = find(player, id, guildid);
  if (listing.bidder === player.actor.id) player.refuse('您已出价，不需要重复出价');
  // The player agreed to the price on his screen, which may be older than the last bid.
  const now = player.server.present.milliseconds;
  if (Math.abs(now - (listing.bidAt ?? 0)) < newsTime) player.refuse('刚有人出价，请确认价格后再试');
  const price = nextBid(listing.price, listing.bidder > 0, row);
  if (price > row.price.count) player.refuse('竞价已达一口价，请直接购买');
  const cost = price * listing.count;
  if (quotaLeft(player) <= cost) player.refuse('拍卖额度不足');
  pay(player, [ingots(cost)]);
  countSpent(player, -cost);
  payBack(player.server, listing);
  note(player, listing, price);
  listing.bidAt = now;
  tellAll(player.server, listing);
}

/** What the player has bid himself is a part of what he pays. */
export function buyOut(player: Player, id: number, guildid: number): void {
  const { server, actor } = player;
  const { listing, row } = find(player, id, guildid);
  const price = row.price.count;
  const cost = price * listing.count;
  const bid = listing.bidder === actor.id ? listing.price * listing.count : 0;
  if (quotaLeft(player) + bid < cost) player.refuse('拍卖额度不足');
  exchange(player, [ingots(cost - bid)], [item(listing.itemid, listing.count)]);
  if (bid) {
    countSpent(player, bid);
    countSpending(server, actor, -bid);
  } else payBack(server, listing, '拍品已被一口价买走');
  note(player, listing, price);
  close(server, listing, true);
}
