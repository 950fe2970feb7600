import type { Feature } from '../../game/feature';
import { newsFilter } from '../../game/news';
import type { Player } from '../../game/Player';

const isNews = newsFilter();

function tell(player: Player): void {
  const news = player.server.welfareOf(player);
  if (isNews(player, news)) player.push('sc_welfare_info', news);
}

/** Tells what the features say of the player's welfare, whenever that has changed. */
export const welfareNews: Feature = { enter: tell, answered: tell, newDay: tell };
