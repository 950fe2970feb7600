/*
 * Moves friend coins from one player to another in two steps. Sending marks the coin in the
 * receiver's fans entry for the sender, and only taking it pays the coin out. The daily limits for
 * both sides are counted in today, while the coin itself stays in fans beyond the day.
 */
import { FriendBaseConfig } from '../../../sample/tables/friends';
import { MoneyConst } from '../../../src/core/money/MoneyConst';
import type { GameServer } from '../../game/GameServer';
import type { Player } from '../../game/Player';
import type { Actor } from '../../game/World';
import { give } from '../../goods/trade';
import { fans, fansOf, followed } from './own';
import { tellCoins, tellFan, tellFriend, today } from './telling';

const coin = { type: 0, id: MoneyConst.FriendCion, count: 1 };

/** It waits until it is taken, or until the next one comes. */
function send(server: GameServer, from: Actor, to: Actor): void {
  today({ server, actor: from }).given.push(to.id);
  // The entry is replaced, so an untaken coin and a new one do not add up to two.
  fans({ actor: to })[from.id] = { gifttime: server.time, receive: false };
  const player = server.playerOf(to);
  if (player) tellFan(player, from);
}

export function giveCoin(player: Player, id: number): void {
  const { server, actor } = player;
  const { given } = today(player);
  const friend = server.world.findActor(id);
  if (!friend || !followed(player).ids.includes(id)) player.refuse('请先关注对方');
  // Asked before the daily limit, so a second gift to the same friend gets this message even when
  // no gifts are left.
  if (given.includes(id)) player.refuse('今天已赠送过该好友');
  if (given.length >= FriendBaseConfig.givecoin) player.refuse('今天赠送次数已用完');
  send(server, actor, friend);
  tellFriend(player, friend);
  tellCoins(player);
}

export function takeCoin(player: Player, id: number): void {
  const gift = fans(player)[id];
  const fan = player.server.world.findActor(id);
  // A gifttime of 0 means that this follower never sent a coin; receive means that the last one is
  // already taken.
  if (!fan || !gift?.gifttime || gift.receive) player.refuse('没有可接收的友情币');
  if (today(player).taken >= FriendBaseConfig.receivecoin) player.refuse('今天接收次数已达上限');
  // Paid out before it is marked, so a coin that could not be given would not count as taken.
  give(player, [coin]);
  gift.receive = true;
  today(player).taken++;
  tellFan(player, fan);
  tellCoins(player);
}

/** Bots among the followers send theirs once a day. */
export function takeTurns({ server, actor }: Player): void {
  for (const id of fansOf(actor)) {
    const fan = server.world.findActor(id);
    // An actor without an account is a bot. The bot's own list for today stops a second coin, so
    // this may be called several times a day.
    if (fan && !fan.account && !today({ server, actor: fan }).given.includes(actor.id)) send(server, fan, actor);
  }
}
