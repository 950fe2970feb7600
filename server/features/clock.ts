import type { Feature } from '../game/feature';
import { type Player, slice } from '../game/Player';

/** Days on which the player was in the game, and the last of them. */
const logins = slice('logins', () => ({ days: 0, last: 0 }));

export function tellTime(player: Player): void {
  const { time, world } = player.server;
  player.push('sc_base_game_time', { time, serverOpenTime: world.saved.openedAt });
}

function sendDay(player: Player): void {
  const { openDay } = player.server;
  const login = logins(player);
  if (login.last !== openDay) {
    login.last = openDay;
    login.days++;
  }
  player.push('sc_base_open_day', { serverRunDay: openDay, loginDay: login.days, mergeDay: 0 });
}

function sendAll(player: Player): void {
  tellTime(player);
  sendDay(player);
}

export const clock: Feature = {
  enter: sendAll,
  newDay: sendAll,

  commands: {
    /** Moves the server's clock forward by so many days. */
    day({ server }, days = 1) {
      server.world.saved.ahead += 86400 * Math.max(0, days);
      server.tick();
    },
  },
};
