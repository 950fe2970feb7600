import { kinds } from '../../../sample/generals/list';
import { HandBookStarConfig, petbaseConfig } from '../../../sample/tables/generals';
import type { Sproto } from '../../../src/net/schema';
import type { Player } from '../../game/Player';
import { slice } from '../../game/Player';
import type { Actor } from '../../game/World';
import { noteCard } from './ownRecords';
import { returnGems } from './wornGems';

/** A general that somebody owns. His own id differs from those of all kinds. */
export type General = Sproto['pet_info'] & { dbid: number; petid: number; level: number; star: number; steps: number };

const half = 5;
const firstId = 100_001;
/** Who follows a new player. */
const starters = ['关平', '廖化', '周仓'];

interface Army {
  owned: General[];
  /** Instance ids by place, 0 for an empty one. */
  line: number[];
  assistants: number[];
  lastId: number;
  /** Number of times that room for more generals was bought. */
  rows: number;
  /** By kind that the player ever had: the most stars, and whether he took what the first one brought. */
  known: Record<number, { star: number; isTaken: boolean }>;
  /** By instance id: level of potential. */
  potential: Record<number, number>;
  /** By instance id: what earlier battles have left of their life, in percent. Most battles leave no wounds. */
  life?: Readonly<Record<number, number>>;
  /** They fight while the player himself stays behind. */
  isAlone?: boolean;
}

const empty = () => Array.from({ length: half }, () => 0);

/** The first generals of a new role, all in the battle line. */
export function raiseArmy(petids: readonly number[], level = 1): Army {
  const owned = petids.map((id, index) => ({ ...newGeneral(firstId + index, id), level }));
  const line = empty().map((_, place) => owned[place]?.dbid ?? 0);
  const known = Object.fromEntries(owned.map(({ petid, star }) => [petid, { star, isTaken: false }]));
  return { owned, line, assistants: empty(), lastId: firstId + owned.length - 1, rows: 0, known, potential: {} };
}

export const army = slice('generals', () =>
  raiseArmy(kinds.filter(({ name }) => starters.includes(name)).map(({ id }) => id)),
);

/** The player as he fights with a special line-up: other generals than those of his formation, with their wounds. */
export function leading(
  actor: Actor,
  troops: Required<Pick<Army, 'line' | 'assistants' | 'life'>> & Pick<Army, 'isAlone'>,
): Actor {
  return { ...actor, slices: { ...actor.slices, generals: { ...army({ actor }), ...troops } } };
}

function newGeneral(dbid: number, petid: number): General {
  const star = Number(Object.keys(HandBookStarConfig[petid] ?? {})[0] ?? 1);
  return { dbid, petid, level: 1, star, steps: 0 };
}

const room = 100;
const { rowSize = 0 } = petbaseConfig;

/** So many generals may the player own. */
export const roomOf = (player: Player): number => room + rowSize * army(player).rows;

/** Refuses if there is no room for so many more. */
export function refuseCrowded(player: Player, generals = 1): void {
  if (army(player).owned.length + generals > roomOf(player)) player.refuse('武将空间不足，请先扩充或遣散武将');
}

export const generalsOf = (player: Player): readonly General[] => army(player).owned;

/** Who takes the field, in order. */
export function lineOf(actor: Actor): General[] {
  const { owned, line } = army({ actor });
  return line.flatMap((id) => owned.find(({ dbid }) => dbid === id) ?? []);
}

export function findGeneral(player: Player, dbid: number): General {
  return army(player).owned.find((general) => general.dbid === dbid) ?? player.refuse('没有这名武将');
}

export function isPlaced(player: Player, { dbid }: General): boolean {
  const { line, assistants } = army(player);
  return line.includes(dbid) || assistants.includes(dbid);
}

export function tellGeneral(player: Player, general: General): void {
  player.push('sc_pet_update', { petinfo: general });
}

/** What the handbook notes of a kind: that the player had it, and its most stars. */
export function remember(player: Player, { petid, star }: General): void {
  const { known } = army(player);
  const before = known[petid];
  known[petid] = { star: Math.max(star, before?.star ?? 0), isTaken: before?.isTaken ?? false };
  if (!before) player.push('sc_pet_active_rewards', { rewards: [{ id: petid, reward: false }] });
  if (star > (before?.star ?? 0)) tellStars(player);
}

export function tellStars(player: Player): void {
  const herolist = Object.entries(army(player).known).map(([id, { star }]) => ({ heroId: Number(id), star }));
  player.push('sc_pet_herostar_update', { herolist });
}

/** Adds a general at once. Most rewards give his card instead (`give`), which the client then turns into him. */
export function addGeneral(player: Player, petid: number): General {
  const own = army(player);
  const general = newGeneral(++own.lastId, petid);
  own.owned.push(general);
  remember(player, general);
  noteCard(player, petid);
  tellGeneral(player, general);
  return general;
}

/** The generals with these ids, to be spent; refuses for one who is not there, is locked or has a place. */
export function spareGenerals(player: Player, ids: readonly number[]): General[] {
  if (new Set(ids).size < ids.length) player.refuse('武将重复');
  return ids.map((id) => {
    const general = findGeneral(player, id);
    if (general.lock || isPlaced(player, general)) player.refuse('武将已锁定或已上阵');
    return general;
  });
}

export function removeGenerals(player: Player, gone: readonly General[]): void {
  const own = army(player);
  // What they wear stays with the player.
  for (const { dbid } of gone) returnGems(player, dbid);
  own.owned = own.owned.filter((general) => !gone.includes(general));
  for (const { dbid } of gone) delete own.potential[dbid];
  player.push('sc_pet_hero_remove', { heroIdList: gone.map(({ dbid }) => dbid) });
}
