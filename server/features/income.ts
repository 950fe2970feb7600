import { ChaptersCommonConfig } from '../../sample/tables/income';
import type { Feature } from '../game/feature';
import { type Player, slice } from '../game/Player';
import { coins, experience, give, lessons } from '../goods/trade';
import { campaign } from './stage';

const MINUTE = 60;
/** So much the income of a new player has piled up already. */
const GIFT = 40 * MINUTE;

/** From when on it counts, in server seconds; 0 for who never took any. */
const income = slice('income', () => ({ since: 0 }));

function tell(player: Player): void {
  player.push('sc_raid_chapter_drop_times', { droptimes: income(player).since });
}

/** What the player's figures earn on their field, until he takes it or there is no more room. */
export const idleIncome: Feature = {
  requests: {
    cs_raid_chapter_offline_reward(player) {
      const own = income(player);
      const { state_times: times, drop_times: most } = ChaptersCommonConfig;
      const minutes = Math.min(most, Math.floor((player.server.time - own.since) / MINUTE));
      if (minutes < times[1]!) return;
      const { stage } = campaign(player);
      own.since = player.server.time;
      give(player, [experience(4 + 4 * stage), lessons(40 + 8 * stage), coins(50 + 10 * stage)], minutes);
      tell(player);
    },
  },

  enter(player) {
    const own = income(player);
    own.since ||= player.server.time - GIFT;
    tell(player);
  },
};
