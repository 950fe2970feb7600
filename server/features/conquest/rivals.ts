/*
 * Puts nine bots into the conquest and moves them between cities, one march at a time. Their place
 * and score live in the same `standing` that players use, so `occupants` counts them like anybody
 * else. `raiseRivals` has to run before `marchOn` does anything, because it fills the per-server
 * list that `marchOn` goes through in turn.
 */
import { PlunderCityConfig } from '../../../sample/tables/conquest';
import { companions, stranger } from '../../battle/strangers';
import type { GameServer } from '../../game/GameServer';
import { perServer } from '../../game/Player';
import type { Actor } from '../../game/World';
import { guildOf } from '../guild/own';
import { base, join, occupants, standing } from './standing';

const firstNumber = 40_000;
const names = [
  '长坂坡常胜',
  '凉州铁骑',
  '小乔流水',
  '白马义从',
  '江陵渔夫',
  '月下追韩信',
  '铜雀台',
  '火烧连营',
  '胡笳',
];
const guilds = ['青龙会', '虎贲营', '汉室复兴同盟会'];
/** Seconds between two marches, and inner cities that they leave to the players. */
const pause = 40;
const leftFree = 3;

const marches = perServer(() => ({ next: 0, done: 0, rivals: [] as Actor[] }));

export function freeInner(server: GameServer, city: number): number[] {
  const taken = new Set(occupants(server, city).map(({ inner }) => inner));
  const { count = 0 } = PlunderCityConfig[city] ?? {};
  return Array.from({ length: count }, (_, index) => index + 1).filter((inner) => !taken.has(inner));
}

/**
 * Moves the actor to the lowest free inner city, or changes nothing and answers false when three
 * or fewer are free. With ten inner cities and six taken he may enter; that leaves three, and the
 * next one is turned away.
 */
function settle(server: GameServer, actor: Actor, city: number): boolean {
  const free = freeInner(server, city);
  if (free.length <= leftFree) return false;
  Object.assign(standing({ actor }), { city, inner: free[0]! });
  return true;
}

/** Bots hold cities when the first player comes, the stronger ones farther from the base. */
export function raiseRivals(server: GameServer): void {
  const { rivals } = marches(server);
  if (rivals.length) return;
  for (const [index, name] of names.entries()) {
    const number = firstNumber + index;
    const actor = { ...stranger(number, 25 + 5 * index, companions(number, 2 + (index % 3))), name };
    const guild = index % guilds.length;
    Object.assign(guildOf({ actor }), { id: 2 + guild, name: guilds[guild] });
    rivals.push(actor);
    // Joining comes before score and city, since `join` resets the standing of a newcomer and
    // would wipe both.
    join(server, actor);
    standing({ actor }).score = 15 * (index + 1);
    settle(server, actor, index + 2);
  }
}

/** From time to time a bot goes to the next city. Answers which cities have changed. */
export function marchOn(server: GameServer): number[] {
  const own = marches(server);
  if (!own.rivals.length || server.time < own.next) return [];
  // The pause starts anew even if the march then fails because the target is too full.
  own.next = server.time + pause;
  const actor = own.rivals[own.done++ % own.rivals.length]!;
  const from = standing({ actor }).city;
  const nearby = (PlunderCityConfig[from]?.nearby ?? []).filter((city) => city !== base);
  // `done` has already risen here, so the first march takes rival 0 but nearby city 1 % length.
  const to = nearby[own.done % nearby.length]!;
  return settle(server, actor, to) ? [from, to] : [];
}
