import type { GameServer } from './GameServer';
import { perServer } from './Player';

const keptFor = 1000;

const kept = perServer(() => new Map<string, { at: number; value: unknown }>());

/** What takes long and is asked for by many at once: worked out anew only after a second. */
export function briefly<T>(server: GameServer, name: string, make: () => T): T {
  const now = server.present.milliseconds;
  const known = kept(server).get(name);
  if (known && now - known.at < keptFor) return known.value as T;
  const value = make();
  kept(server).set(name, { at: now, value });
  return value;
}
