import type { GameServer } from './GameServer';

type Clock = Pick<GameServer, 'today'>;

export const daySeconds = 86_400;

/** The server second of a time of today, given as hours:minutes:seconds. At 24:00 the next day begins. */
export function todayAt({ today }: Clock, text: string): number {
  const [hours = 0, minutes = 0, seconds = 0] = text.split(':').map(Number);
  return new Date(today * 1000).setHours(hours, minutes, seconds, 0) / 1000;
}

/** The midnight at which the present week began, in server seconds. */
export function weekOf({ today }: Clock): number {
  return midnightOf(today, -((new Date(today * 1000).getDay() + 6) % 7));
}

/**
 * The midnight before a server second, or so many days after that one: where clocks change, some have 23 or 25 hours.
 */
export const midnightOf = (second: number, daysLater = 0): number =>
  new Date(second * 1000).setHours(24 * daysLater, 0, 0, 0) / 1000;

/** The last server second of a day since the server's opening. */
export const lastSecondOf = ({ world }: Pick<GameServer, 'world'>, openDay: number): number =>
  midnightOf(world.saved.openedAt, openDay) - 1;
