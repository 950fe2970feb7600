import { AuctionBaseConfig, AuctionListConfig } from '../../../sample/tables/auction';
import { ItemConfig } from '../../../sample/tables/items';
import { MoneyConst } from '../../../src/core/money/MoneyConst';
import type { Sproto } from '../../../src/net/schema';
import { AuctionStatus } from '../../../src/shop/auction/AuctionInfo';
import { endOfPhase } from '../../../src/shop/auction/phases';
import type { GameServer } from '../../game/GameServer';
import { type Player, perWorld } from '../../game/Player';
import type { Actor } from '../../game/World';
import { ingots, item } from '../../goods/trade';
import { changeMoney, countSpent } from '../actor';
import { findGuild, memberIn } from '../guild/state';
import { sendMail } from '../mail/box';
import { deliver } from '../mail/deliver';
import { countSpending } from './quota';

const { Shown, Bidding, Rush, Sold, Unsold } = AuctionStatus;

/** Something for sale, as it is stored. It holds role ids, since players may change their names. */
export interface Listing {
  id: number;
  serverId: number;
  /** The guild in whose house it stands; 0 for the house of the world. */
  guild: number;
  itemid: number;
  count: number;
  /** Of each piece: where bids begin, then the best bid. */
  price: number;
  /** Roles; 0 for a merchant, and while nobody has bid. */
  seller: number;
  merchant?: string;
  bidder: number;
  /** Server milliseconds of the last bid. */
  bidAt?: number;
  createtime: number;
  /** Set once it is over. */
  status?: AuctionStatus;
  dealtime?: number;
  isBought?: boolean;
}

const keptDeals = 50;

const houses = perWorld('auctions', () => ({ lastId: 0, listings: [] as Listing[], deals: [] as Listing[] }));

const nameOf = (server: GameServer, role: number): string => server.world.findActor(role)?.name ?? '';

export const statusOf = (listing: Listing, { time }: GameServer): AuctionStatus => {
  const passed = time - listing.createtime;
  const phase = [Shown, Bidding, Rush].find((one) => passed < (endOfPhase(one, AuctionBaseConfig) ?? 0));
  return listing.status ?? phase ?? Rush;
};

export const recordOf = (server: GameServer, listing: Listing): Sproto['auction_info'] => {
  const { id, itemid, count, price, seller, merchant, bidder, createtime, dealtime = 0, isBought } = listing;
  return {
    id,
    itemid,
    count,
    price,
    playername: merchant ?? nameOf(server, seller),
    offername: nameOf(server, bidder),
    status: statusOf(listing, server),
    createtime,
    dealtime,
    isbuy: Number(isBought ?? false),
    addprice: AuctionListConfig[itemid]?.addprice.count ?? 0,
  };
};

const inHouse = (all: readonly Listing[], serverId: number, guild: number): Listing[] =>
  all.filter((one) => one.serverId === serverId && one.guild === guild);

export const listingsIn = ({ server, serverId }: Player, guild: number): Listing[] =>
  inHouse(houses(server).listings, serverId, guild);

export const dealsIn = ({ server, serverId }: Player, guild: number): Listing[] =>
  inHouse(houses(server).deals, serverId, guild);

/** Everybody who may see it learns how it stands. */
export function tellAll(server: GameServer, listing: Listing): void {
  const guild = findGuild(server, listing.guild);
  const sees = ({ serverId, actor }: Player) =>
    serverId === listing.serverId && (!listing.guild || (guild && memberIn(guild, actor.id)));
  const record = recordOf(server, listing);
  for (const player of server.playing.filter(sees)) {
    player.push('sc_auction_update', { guildid: listing.guild, item: record });
  }
}

export function putUp(
  server: GameServer,
  goods: Pick<Listing, 'serverId' | 'guild' | 'itemid' | 'count' | 'seller' | 'merchant'> & Partial<Listing>,
): Listing {
  const own = houses(server);
  const price = AuctionListConfig[goods.itemid]!.startprice.count;
  const listing = { price, bidder: 0, createtime: server.time, ...goods, id: ++own.lastId };
  own.listings.push(listing);
  return listing;
}

const goodsOf = ({ itemid, count }: Listing): string => `${ItemConfig[itemid]?.name ?? ''}x${count}`;

/** Whoever was outbid has his money back at once, also while he is away. */
export function payBack(server: GameServer, listing: Listing, reason = '您的出价已被超过'): void {
  const actor = server.world.findActor(listing.bidder);
  if (!actor) return;
  const amount = listing.price * listing.count;
  const title = '竞拍元宝退还';
  const text = `${reason}：${goodsOf(listing)}。${amount}元宝已退还。`;
  const player = server.playerOf(actor);
  if (player) changeMoney(player, MoneyConst.yuanbao, amount);
  sendMail(server, actor, { title, text, ...(!player && { rewards: [ingots(amount)] }) });
  countSpending(server, actor, -amount);
}

/** Each house remembers its last ones. */
export function noteDeal(server: GameServer, listing: Listing): void {
  const own = houses(server);
  own.deals.unshift(listing);
  const forgotten = inHouse(own.deals, listing.serverId, listing.guild).slice(keptDeals);
  own.deals = own.deals.filter((one) => !forgotten.includes(one));
}

/** The price goes to the seller, and the sale into the records. The buyer has paid and has his goods. */
export function close(server: GameServer, listing: Listing, isBought: boolean): void {
  const own = houses(server);
  Object.assign(listing, { status: Sold, dealtime: server.time, isBought });
  own.listings = own.listings.filter((one) => one !== listing);
  noteDeal(server, listing);
  const seller = server.world.findActor(listing.seller);
  const amount = listing.price * listing.count;
  const text = `您的拍品${goodsOf(listing)}已成交，所得${amount}元宝请查收。`;
  if (seller) sendMail(server, seller, { title: '拍卖成交', text, rewards: [ingots(amount)] });
  tellAll(server, listing);
}

function win(server: GameServer, listing: Listing, winner: Actor): void {
  const amount = listing.price * listing.count;
  countSpent({ actor: winner, server }, amount);
  const text = `恭喜您以${amount}元宝拍得${goodsOf(listing)}。`;
  deliver(server, winner, { title: '竞拍成功', text, rewards: [item(listing.itemid, listing.count)] });
  close(server, listing, false);
}

/** Ends a sale without a buyer: goods of a guild's house go on to the world's, others return to the seller. */
function withdraw(server: GameServer, listing: Listing): void {
  const own = houses(server);
  own.listings = own.listings.filter((one) => one !== listing);
  listing.status = Unsold;
  tellAll(server, listing);
  const { serverId, guild, itemid, count, seller, merchant } = listing;
  const owner = server.world.findActor(seller);
  if (guild) putUp(server, { serverId, guild: 0, itemid, count, seller, ...(merchant && { merchant }) });
  else if (owner) {
    const text = `您的拍品${goodsOf(listing)}无人出价，现已退还。`;
    sendMail(server, owner, { title: '拍品流拍', text, rewards: [item(itemid, count)] });
  }
}

/** Ends the sales whose time is over. */
export function settleDue(server: GameServer): void {
  const whole = endOfPhase(Rush, AuctionBaseConfig) ?? 0;
  for (const listing of houses(server).listings.filter(({ createtime }) => createtime + whole <= server.time)) {
    const winner = server.world.findActor(listing.bidder);
    if (winner) win(server, listing, winner);
    else withdraw(server, listing);
  }
}
