/*
 * Tells players the server's time and day, and counts the days on which they came. Both are sent
 * on entering and on a new day; commands can move the clock forward.
 */
import type { Feature } from '../game/feature';
import type { GameServer } from '../game/GameServer';
import { type Player, slice } from '../game/Player';
import { daySeconds } from '../game/times';

/** Days on which the player was in the game, and the last of them. */
const logins = slice('logins', () => ({ days: 0, last: 0 }));

export function tellTime(player: Player): void {
  const { time, world } = player.server.present;
  player.push('sc_base_game_time', { time, serverOpenTime: world.saved.openedAt });
}

function sendDay(player: Player): void {
  const { openDay } = player.server;
  const login = logins(player);
  // Entering again on the same day leaves the count alone, so it holds days and not visits.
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

function moveOn({ present: server }: GameServer, seconds: number): void {
  // The clock only goes forward: a negative number of days or hours adds nothing.
  server.world.saved.ahead += Math.max(0, seconds);
  for (const player of server.playing) tellTime(player);
  server.tick();
}

export const clock: Feature = {
  enter: sendAll,
  newDay: sendAll,

  commands: {
    /** Moves the server's clock forward by so many days, or hours. */
    day: ({ server }, days = 1) => moveOn(server, daySeconds * days),
    hour: ({ server }, hours = 1) => moveOn(server, 3600 * hours),
  },
};
