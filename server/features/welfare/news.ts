import type { Feature } from '../../game/feature';
import { type Player, perServer } from '../../game/Player';

/** What each player was told last. */
const told = perServer(() => new WeakMap<Player, string>());

function tell(player: Player): void {
  const news = player.server.welfareOf(player);
  const text = JSON.stringify(news);
  if (told(player.server).get(player) === text) return;
  told(player.server).set(player, text);
  player.push('sc_welfare_info', news);
}

/** Tells what the features say of the player's welfare, whenever that has changed. */
export const welfareNews: Feature = { enter: tell, answered: tell, newDay: tell };
