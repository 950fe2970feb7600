import { type Player, slice } from '../game/Player';

const kept = slice('loginDays', () => ({ count: 0, last: 0 }));

/** On how many days the player has been in the game, today among them. */
export function loginDaysOf(player: Player): number {
  const own = kept(player);
  const { openDay } = player.server;
  if (own.last !== openDay) Object.assign(own, { count: own.count + 1, last: openDay });
  return own.count;
}

/** As if the player had been there on more days. */
export function addLoginDays(player: Player, days: number): void {
  loginDaysOf(player);
  kept(player).count += days;
}
