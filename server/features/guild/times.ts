import type { GameServer } from '../../game/GameServer';

/** The server second of a time of today, given as hours:minutes:seconds. */
export function todayAt({ time }: GameServer, text: string): number {
  const [hours = 0, minutes = 0, seconds = 0] = text.split(':').map(Number);
  return new Date(time * 1000).setHours(hours, minutes, seconds, 0) / 1000;
}
