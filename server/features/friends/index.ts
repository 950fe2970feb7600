/*
 * Answers the requests about following, followers, blocking and friend coins, and brings the lists
 * up to date when a player enters or a day begins. A following is kept on both sides, in followed
 * of the one and fans of the other, so join and part change both and tell whoever of the two is
 * playing. New followings may be answered by a bot, which follows back and sends a coin. Blocking
 * ends the following in both directions.
 */
import { FriendBaseConfig } from '../../../sample/tables/friends';
import { VipPrivilegeConfig } from '../../../sample/tables/guildMap';
import { SaveData } from '../../../src/core/funcopen/savedSettings';
import type { Feature } from '../../game/feature';
import type { Player } from '../../game/Player';
import type { Actor } from '../../game/World';
import { block, blocked, hasBlocked, unblock } from '../blocking';
import { hasSet, vipOf } from '../character';
import { giveCoin, takeCoin, takeTurns } from './coins';
import { fans, fansOf, follow, followed, unfollow } from './own';
import { followsBack, recommend, settleNames } from './strangers';
import { personOf, tellAll, tellCoins, tellFan, tellFriend, tellFriends, tellPresence, tellRise } from './telling';

function other(player: Player, id: number): Actor {
  if (id === player.actor.id) player.refuse('不能对自己操作');
  // The refusal never returns, so callers can count on getting an actor.
  return player.server.world.findActor(id) ?? player.refuse('玩家不存在');
}

/** Ends the following, and tells both. */
function part(player: Player, one: Actor, another: Actor): void {
  // Without a following nothing happens and nothing is sent, so blocking can call this for both
  // directions unchecked.
  if (!followed({ actor: one }).ids.includes(another.id)) return;
  unfollow(one, another);
  const [follower, idol] = [one, another].map((actor) => player.server.playerOf(actor));
  // The follower gets the whole list again, the other only the id that has gone.
  if (follower) tellFriends(follower);
  idol?.push('sc_friend_funs_remove', { dbid: one.id });
}

function join(player: Player, one: Actor, another: Actor): void {
  // Stored first, because the messages below are built from the stored entries.
  follow(one, another);
  const [follower, idol] = [one, another].map((actor) => player.server.playerOf(actor));
  if (follower) tellFriend(follower, another);
  if (idol) tellFan(idol, one);
}

function answerFollow(player: Player, friend: Actor): void {
  // A bot that is already among the followers does not join again.
  if (!followsBack(friend) || fans(player)[friend.id]) return;
  player.afterReply(() => {
    // Must come before takeTurns, which goes through the player's followers: only then does the
    // new one send a coin.
    join(player, friend, player.actor);
    takeTurns(player);
  });
}

/** Whom players follow, what they give each other, and of whom they want to hear nothing. */
export const friends: Feature = {
  requests: {
    cs_friend_add_follow(player, { targetid = 0 }) {
      const friend = other(player, targetid);
      const { ids } = followed(player);
      // Asked before the limits, so repeating a request succeeds even with a full list.
      if (ids.includes(targetid)) return { ret: true };
      // The limit depends on the VIP level; a level without a row allows nobody.
      if (ids.length >= (VipPrivilegeConfig[vipOf(player.actor)]?.friendnum ?? 0)) player.refuse('关注列表已满');
      const isRefused = hasBlocked({ actor: friend }, player.actor.id) || hasSet(friend, SaveData.SAVE_RUFUSEFEI);
      if (isRefused) player.refuse('对方拒绝了您的关注');
      if (fansOf(friend).length >= FriendBaseConfig.fanscount) return { ret: false };
      // Following somebody takes him off the player's own blacklist, but only once no check stands
      // in the way.
      unblock(player, targetid);
      join(player, player.actor, friend);
      answerFollow(player, friend);
      return { ret: true };
    },
    cs_friend_del_follow: (player, { targetid = 0 }) => part(player, player.actor, other(player, targetid)),
    // The same parting with the roles exchanged: here the player sends a follower away.
    cs_firend_remove_funs: (player, { targetid = 0 }) => part(player, other(player, targetid), player.actor),

    cs_friend_add_blacklist(player, { targetid = 0 }) {
      const nuisance = other(player, targetid);
      if (hasBlocked(player, targetid)) return;
      if (blocked(player).ids.length >= FriendBaseConfig.blacklist) player.refuse('黑名单已达上限，无法拉黑');
      // Both directions end, whichever of them exists, before the block is stored.
      part(player, player.actor, nuisance);
      part(player, nuisance, player.actor);
      block(player, targetid);
      player.push('sc_friend_blacklist_update', { blackdata: personOf(player.server, nuisance) });
    },
    cs_friend_del_blacklist: (player, { targetid = 0 }) => unblock(player, targetid),

    cs_friend_gift_friendcoin: (player, { targetid = 0 }) => giveCoin(player, targetid),
    cs_friend_receive_friendcoin: (player, { targetid = 0 }) => takeCoin(player, targetid),

    cs_friend_follow_nominate(player) {
      const playerinfos = recommend(player).map((actor) => personOf(player.server, actor));
      player.push('sc_friend_follow_nominate_list', { playerinfos });
    },
  },

  enter(player) {
    // Bots send first, so that the lists sent next already show their coins.
    takeTurns(player);
    tellAll(player);
    tellPresence(player);
  },

  newDay(player) {
    // The record of gifts is a daily one, so bots send again and the marks and counts of the day
    // before are replaced on the client.
    takeTurns(player);
    tellFriends(player);
    tellCoins(player);
  },

  leave: tellPresence,
  answered: tellRise,

  /** Some of everything: friends with and without a coin, followers with one to be taken, and somebody who was blocked. */
  veteran(player) {
    const { actor } = player;
    settleNames(player);
    const people = recommend(player);
    for (const [index, one] of people.entries()) {
      // Of four people in a row, the first and third are only followed, the second is followed and
      // follows back, and the fourth only follows.
      if (index % 4 !== 3) follow(actor, one);
      if (index % 2) follow(one, actor);
    }
    // Recommendations leave out those already followed, and the filter leaves out followers, so
    // the block hits somebody without ties to the player.
    const [nuisance] = recommend(player).filter(({ id }) => !fans(player)[id]);
    if (nuisance) block(player, nuisance.id);
    // Gives the followers' coins out first, since takeCoin below refuses where none was sent.
    takeTurns(player);
    tellAll(player);
    const [friend] = followed(player).ids;
    if (friend) giveCoin(player, friend);
    const [fan] = fansOf(actor);
    if (fan) takeCoin(player, fan);
  },
};
