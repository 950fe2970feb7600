import { AuctionListConfig } from '../../../sample/tables/auction';
import { AuctionStatus } from '../../../src/shop/auction/AuctionInfo';
import type { Player } from '../../game/Player';
import { anyOf } from '../../goods/luck';
import { guildOf } from '../guild/own';
import { type Listing, listingsIn, noteDeal, putUp } from './house';
import { countSpending } from './quota';

const names = ['西域行商', '糜氏商号', '洛阳城东最大的古玩铺'];
const minute = 60;
/** Minutes since the goods of a new house were put up. */
const ages = [70, 64, 40, 25, 12, 6, 1];

/** Puts up something of a merchant, as if so many minutes ago. */
function sell({ server, serverId }: Player, ago: number, more: Partial<Listing> = {}): Listing {
  const itemid = Number(anyOf(Object.keys(AuctionListConfig)));
  const count = anyOf([1, 1, 2, 5]);
  const createtime = server.time - ago * minute;
  const goods = { serverId, guild: 0, itemid, count, seller: 0, merchant: anyOf(names), createtime, ...more };
  const listing = putUp(server, goods);
  const bidder = server.world.findActor(listing.bidder);
  if (bidder) countSpending(server, bidder, listing.price * count);
  return listing;
}

/** Merchants see to it that the world's house is never empty. */
export function stock(player: Player): void {
  const { length } = listingsIn(player, 0).filter(({ merchant }) => merchant);
  if (length < ages.length / 2) for (const ago of ages.slice(length)) sell(player, ago);
}

/** Goods in every phase, of the player and of others, with his bids and theirs, and what was sold before. */
export function furnish(player: Player): void {
  const { server, serverId, actor } = player;
  if (listingsIn(player, 0).length) return;
  const other = server.world.saved.actors.find((one) => one.serverId === serverId && one !== actor)?.id ?? 0;
  const { id: guild } = guildOf(player);
  for (const house of new Set([0, guild])) {
    for (const ago of ages) sell(player, ago, { guild: house });
    sell(player, 8, { guild: house, seller: actor.id, merchant: undefined });
    sell(player, 30, { guild: house, bidder: other });
    const own = sell(player, 50, { guild: house, bidder: actor.id });
    for (const [at, buyer] of [actor.id, other, other].entries()) {
      const dealt = { status: AuctionStatus.Sold, dealtime: server.time - at * 70 * minute, isBought: at === 1 };
      noteDeal(server, { ...own, id: 0, bidder: buyer, ...dealt });
    }
  }
}
