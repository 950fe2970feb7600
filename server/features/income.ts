import { ChaptersCommonConfig } from '../../sample/tables/income';
import type { Feature } from '../game/feature';
import { type Player, slice } from '../game/Player';
import { changeMoney, currency } from './actor';
import { campaign } from './stage';

const MINUTE = 60;
/** So much the income of a new player has piled up already. */
const GIFT = 40 * MINUTE;

/** From when on it counts, in server seconds; 0 for who never took any. */
const income = slice('income', () => ({ since: 0 }));

const now = (player: Player): number => Math.floor(player.server.milliseconds / 1000);

function tell(player: Player): void {
  player.push('sc_raid_chapter_drop_times', { droptimes: income(player).since });
}

/** What the player's figures earn on their field, until he takes it or there is no more room. */
export const idleIncome: Feature = {
  requests: {
    cs_raid_chapter_offline_reward(player) {
      const own = income(player);
      const { state_times: times, drop_times: most } = ChaptersCommonConfig;
      const minutes = Math.min(most, Math.floor((now(player) - own.since) / MINUTE));
      if (minutes < times[1]!) return;
      own.since = now(player);
      changeMoney(player, currency.gold, minutes * (50 + 10 * campaign(player).stage));
      tell(player);
    },
  },

  enter(player) {
    const own = income(player);
    own.since ||= now(player) - GIFT;
    tell(player);
  },
};
