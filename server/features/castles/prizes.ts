/*
 * Keeps siege prizes with the player until they can go out by mail, at once if he is online and
 * otherwise when he enters.
 */
import type { RewardEntry } from '../../../src/core/helpers/Util';
import type { GameServer } from '../../game/GameServer';
import { type Player, slice } from '../../game/Player';
import { deliver } from '../mail/deliver';

/** What a player has won and not got yet. */
const waiting = slice('castlePrizes', (): RewardEntry[] => []);

/** As soon as he is there. */
export function takePrizes(player: Player): void {
  // Takes the prizes out of the slice as it reads them, so none is mailed twice.
  const rewards = waiting(player).splice(0);
  const letter = { title: '攻城奖励', text: '您在攻城战中赢得的奖励，请查收。', rewards };
  if (rewards.length) deliver(player.server, player.actor, letter);
}

export function award(server: GameServer, actorId: number, prizes: readonly RewardEntry[]): void {
  const actor = server.world.findActor(actorId);
  if (!actor) return;
  waiting({ actor }).push(...prizes);
  const player = server.playerOf(actor);
  if (player) takePrizes(player);
}
