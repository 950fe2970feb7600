/*
 * Builds the messages about friends, followers and blocked people, and sends them. The entries are
 * put together from the stored ids and the actors' present data, so whatever changes that data
 * must do so before calling these functions. Some messages carry a whole list and others a single
 * person. Presence messages go the other way, to players who follow somebody or are followed by
 * him, and a remembered summary keeps them from being repeated without a change.
 */
import type { Sproto } from '../../../src/net/schema';
import type { GameServer } from '../../game/GameServer';
import type { Player } from '../../game/Player';
import { dailySlice, nothingOwed } from '../../game/terms';
import type { Actor } from '../../game/World';
import { blocked } from '../blocking';
import { levelOf, vipOf } from '../character';
import { describePerson } from '../guild/describe';
import { guildOf } from '../guild/own';
import { frameOf } from '../ownFrames';
import { fans, fansOf, followed } from './own';

/** Whom the player gave a coin, and how many he took. */
export const today = dailySlice('friendCoins', () => ({ given: [] as number[], taken: 0 }), nothingOwed);

export function personOf(server: GameServer, actor: Actor): Sproto['player_whole_data'] {
  const { vip, level, power, logouttime: offlineTime } = describePerson(server, actor);
  const { id: guildId, name: guildName } = guildOf({ actor });
  const { id: dbid, name, job, sex } = actor;
  return { dbid, name, job, sex, avatarid: frameOf(actor), vip, level, power, offlineTime, guildId, guildName };
}

/**
 * Ids without an actor in the world are left out.
 */
const known = ({ server }: Player, ids: readonly number[]): Actor[] =>
  ids.flatMap((id) => server.world.findActor(id) ?? []);

const friendEntry = (player: Player, actor: Actor): Sproto['friend_follow'] => ({
  friendInfo: personOf(player.server, actor),
  gift: today(player).given.includes(actor.id),
});

function fanEntry(player: Player, actor: Actor): Sproto['friend_fan'] {
  // Somebody who is no follower is described as one who never sent a coin.
  const { gifttime = 0, receive = false } = fans(player)[actor.id] ?? {};
  return { funsInfo: personOf(player.server, actor), gift: gifttime > 0, receive, gifttime };
}

export const tellFriend = (player: Player, actor: Actor) =>
  player.push('sc_friend_follow_update', { friendinfo: friendEntry(player, actor) });

export const tellFan = (player: Player, actor: Actor) =>
  player.push('sc_friend_funs_update', { funsinfo: fanEntry(player, actor) });

export function tellFriends(player: Player): void {
  const friendlist = known(player, followed(player).ids).map((actor) => friendEntry(player, actor));
  player.push('sc_friend_follow_data', { friendlist });
}

export function tellCoins(player: Player): void {
  const { given, taken } = today(player);
  // Both fields hold counts here, although gifttime in a follower's entry is the time of a coin.
  player.push('sc_friend_gift_receive_info', { receivetime: taken, gifttime: given.length });
}

export function tellAll(player: Player): void {
  tellFriends(player);
  const { server, actor } = player;
  player.push('sc_friend_funs_data', { funslist: known(player, fansOf(actor)).map((one) => fanEntry(player, one)) });
  const blacklist = known(player, blocked(player).ids).map((one) => personOf(server, one));
  player.push('sc_friend_black_list', { blacklist });
  tellCoins(player);
}

/** What others were last told of somebody. */
const seen = new WeakMap<Player, string>();
/**
 * One string of all that others should hear about, so a single comparison finds any change. Power
 * is not part of it, and a change of power alone sends nothing.
 */
const looksOf = ({ actor }: Player): string =>
  [actor.name, levelOf(actor), vipOf(actor), guildOf({ actor }).name].join();

/** Friends and followers see who has risen or has another name. */
export function tellRise(player: Player): void {
  const known = seen.get(player);
  // Before the first tellPresence there is nothing to compare with, so nothing is sent.
  if (known !== undefined && known !== looksOf(player)) tellPresence(player);
}

/** Friends and followers see who comes and goes. */
export function tellPresence(player: Player): void {
  const { server, actor } = player;
  // Remembered at once, so the next tellRise stays silent until something changes again.
  seen.set(player, looksOf(player));
  for (const other of server.playing) {
    // Somebody who follows the player and is followed by him gets both messages, as they belong to
    // two different lists.
    if (followed(other).ids.includes(actor.id)) tellFriend(other, actor);
    if (fans(other)[actor.id]) tellFan(other, actor);
  }
}
