import { join } from 'node:path';
import type { ListenOptions } from './listen';

type Values = Readonly<Record<string, string | undefined>>;

function readNumber(values: Values, name: string, most: number): number | undefined {
  const text = values[name];
  if (!text) return undefined;
  const number = Number(text);
  if (Number.isInteger(number) && number >= 0 && number <= most) return number;
  throw new Error(`${name} must be a whole number up to ${most}, not "${text}".`);
}

function readServer(address: string | undefined): string | undefined {
  if (!address || /^[^:/\s]+:\d+$/.test(address)) return address;
  throw new Error(`GAME_SERVER must be a host and a port such as "game.example.com:8080", not "${address}".`);
}

/** The settings that README.md lists. Fails where one cannot be meant so. */
export function readSettings(values: Values): Omit<ListenOptions, 'page'> {
  const { DATA_DIR = '.data', MASTERS, RESOURCES } = values;
  return {
    port: readNumber(values, 'PORT', 65535) ?? 8080,
    file: join(DATA_DIR, 'world.json'),
    ...(MASTERS && { masters: MASTERS.split(',').map((name) => name.trim()) }),
    gameServer: readServer(values['GAME_SERVER']),
    resources: RESOURCES,
    resourceVersion: readNumber(values, 'RESOURCE_VERSION', Number.MAX_SAFE_INTEGER),
  };
}
