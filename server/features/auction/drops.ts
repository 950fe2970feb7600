import { AuctionListConfig } from '../../../sample/tables/auction';
import { DeblockingType } from '../../../src/core/deblocking/DeblockingType';
import type { RewardEntry } from '../../../src/core/helpers/Util';
import { type Player, slice } from '../../game/Player';
import { isOpen } from '../functions';
import { guildOf } from '../guild/own';
import { deliver } from '../mail/deliver';
import { putUp, tellAll } from './house';

const [intoBag, intoHouse] = [1, 2];

/** Drops for which the player has not decided yet whether to keep or sell them. */
const drops = slice('auctionDrops', (): RewardEntry[] => []);

export const maySell = (player: Player, { type, id, add }: RewardEntry): boolean =>
  type === 1 && !add && AuctionListConfig[id] !== undefined && isOpen(player, DeblockingType.TYPE_112);

function askNext(player: Player): void {
  const [drop] = drops(player);
  if (drop) player.push('sc_auction_select', { rewards: [drop] });
}

/** Asks the player whether he keeps it or has it sold. */
export function offerDrop(player: Player, drop: RewardEntry): void {
  if (drops(player).push(drop) === 1) askNext(player);
}

/** A member's goods are for his guild first. */
export function choose(player: Player, choice = intoBag): void {
  const { server, serverId, actor } = player;
  const drop = drops(player).shift() ?? player.refuse('拍品已退还，请查收邮件');
  const { id: itemid, count } = drop;
  if (choice === intoHouse) {
    tellAll(server, putUp(server, { serverId, guild: guildOf(player).id, itemid, count, seller: actor.id }));
  } else keep(player, drop);
  askNext(player);
}

const keep = ({ server, actor }: Player, drop: RewardEntry): void =>
  deliver(server, actor, { title: '拍品', text: '您的物品没有放入拍卖行，请查收。', rewards: [drop] });

/** A player who left without an answer keeps everything. */
export function keepAll(player: Player): void {
  for (const drop of drops(player).splice(0)) keep(player, drop);
}
