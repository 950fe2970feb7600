import { battleOf } from '../../battle/hall';
import type { GameServer } from '../../game/GameServer';
import type { Actor } from '../../game/World';
import { hasRoomFor } from '../../goods/trade';
import { earn } from '../guild/funds';
import { type Letter, sendMail } from './box';

/** Gives the rewards at once to somebody who is there and not busy; to everybody else they come by mail. */
export function deliver(server: GameServer, actor: Actor, letter: Letter): void {
  const { rewards = [] } = letter;
  const player = server.playerOf(actor);
  if (player && !battleOf(player) && hasRoomFor(player, rewards)) earn(player, rewards);
  else sendMail(server, actor, letter);
}
