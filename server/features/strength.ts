import { forGenerals } from '../../sample/gifts';
import { AttrPowerConfig } from '../../sample/tables/attributes';
import { CharacterConfig } from '../../sample/tables/equipment';
import type { Attribute } from '../../src/core/attr/AttributeData';
import type { GameServer } from '../game/GameServer';
import { type Player, perServer, slice } from '../game/Player';
import type { Owner } from '../game/terms';
import type { Actor } from '../game/World';
import type { Held } from '../goods/bag';
import { levelOf } from './character';
import { attributesOfProfessions } from './classChange/own';
import { attributesOfMedal } from './daily/ownDay';
import { attributesOfOffice } from './daily/ownOffice';
import { army, type General } from './generals/army';
import { attributesOfPairs } from './generals/ownPairs';
import { attributesOfRecords } from './generals/ownRecords';
import { attributesInPlace, giftsOfGenerals, skillPowerOf } from './generals/strength';
import { attributesOfBagua } from './growths/baguaCards';
import { attributesOfGrowths, giftsOfGrowths } from './growths/own';
import { attributesOfBooks } from './growths/ownBooks';
import { attributesOfGuildSkills } from './guild/ownSkills';
import { attributesOfHandbook } from './handbook/own';
import { attributesOfDeities } from './ownDeities';
import { attributesOfForging } from './ownForging';
import { attributesOfSouls } from './soulGrowth';
import { attributesOfSwords } from './swords/own';
import { vigourOf } from './vigour';
import { attributesOfLooks } from './wardrobe';

const slots = Array.from({ length: 10 });

/** What the role wears and has learnt. */
export const gear = slice('gear', () => ({
  /** By slot. */
  worn: slots.map((): Held | null => null),
  deity: slots.map((): Held | null => null),
  /** Levels: the normal attack first. */
  skills: [1, 1, 1, 1, 1],
}));

/** What the level gives, and the skills with theirs. */
function attributesOfLevel(actor: Actor): Attribute[] {
  const level = levelOf(actor);
  const learnt = gear({ actor }).skills.reduce((sum, skill) => sum + skill, 0);
  const share = 100 * Math.floor(level / 5);
  const sums = { 1: 2400 + 260 * level, 2: 70 + 9 * level + 2 * learnt, 3: 40 + 3 * level, 4: 300, 5: 100 };
  Object.assign(sums, { 6: 5 * level, 7: 4 * level, 8: share, 9: share, 10: share, 12: 2 * share, 13: share });
  Object.assign(sums, { 14: level, 15: level, 16: share, 17: share, 18: 3 * level, 19: 2 * level });
  Object.assign(sums, { 21: 6 * level, 22: 5 * level });
  return Object.entries(sums).map(([type, value]) => ({ type: Number(type), value }));
}

function attributesOfGear(actor: Actor): Attribute[] {
  const { worn, deity } = gear({ actor });
  const pieces = deity.map((piece) => piece?.id ?? 0);
  const ofPieces = [...worn, ...deity].flatMap((piece) => (piece && CharacterConfig[piece.id]?.attrs) || []);
  return [...ofPieces, ...attributesOfDeities(actor, pieces)];
}

/** Everything that makes the role stronger by himself. */
const sources: readonly ((actor: Actor) => readonly Attribute[])[] = [
  attributesOfLevel,
  attributesOfGear,
  attributesOfForging,
  attributesOfLooks,
  attributesOfGrowths,
  attributesOfBagua,
  attributesOfBooks,
  attributesOfSouls,
  attributesOfSwords,
  attributesOfRecords,
  attributesOfHandbook,
  attributesOfProfessions,
  attributesOfMedal,
  attributesOfOffice,
  attributesOfGuildSkills,
  attributesOfPairs,
];

/** Attributes by type, with their fractions. */
export type Sums = readonly number[];

/** Aptitudes stand for others and come last. */
const types = Math.min(
  ...Object.keys(AttrPowerConfig).flatMap((type) => (AttrPowerConfig[type]?.attrType ? Number(type) : [])),
);

function sumUp(lists: readonly (readonly Attribute[])[], share = 1, sums: number[] = Array(types).fill(0)): number[] {
  for (const list of lists) for (const { type, value } of list) sums[type]! += share * value;
  return sums;
}

/** Attributes of the role that raise attack and life of his generals, in ten-thousandths. */
const [attackOfGenerals, lifeOfGenerals] = [16, 17];
const [Life, Attack, Defence, MoreLife, MoreAttack] = [1, 2, 3, 8, 9];

interface Forces {
  role: Sums;
  /** In the order of the line. */
  generals: readonly { general: General; sums: Sums }[];
}

/**
 * The player and the generals of his line, with all that makes them strong. Battles and the power both go by this alone,
 * so nothing counts for one and not for the other. Assistants share out what they have among those in the line.
 */
export function forcesOf(actor: Actor): Forces {
  const { owned, line, assistants } = army({ actor });
  const records = attributesOfRecords(actor);
  const on = (places: readonly number[], first: number) =>
    places.flatMap((id, at) => {
      const general = id && owned.find(({ dbid }) => dbid === id);
      return general ? { general, own: attributesInPlace(actor, general, first + at, records) } : [];
    });
  const fighters = on(line, 0);
  const help = on(assistants, line.length).map(({ own }) => own);
  const gifts = [...giftsOfGrowths(actor), ...giftsOfGenerals(actor)];
  const role = sumUp([...sources.map((source) => source(actor)), gifts.filter(({ field }) => field !== forGenerals)]);
  const common = sumUp([gifts.filter(({ field }) => field === forGenerals)]);
  common[MoreAttack]! += role[attackOfGenerals]!;
  common[MoreLife]! += role[lifeOfGenerals]!;
  if (fighters.length) sumUp(help, 1 / fighters.length, common);
  return { role, generals: fighters.map(({ general, own }) => ({ general, sums: sumUp([own], 1, [...common]) })) };
}

/** Life, attack and defence with the shares that raise them. */
export const basicsOf = (sums: Sums): number[] =>
  [Life, Attack, Defence].map((type) => Math.round(sums[type]! * (1 + sums[type - Life + MoreLife]! / 10_000)));

const scoreOf = (sums: Sums): number =>
  Math.floor(sums.reduce((score, value, type) => score + value * (AttrPowerConfig[type]?.power ?? 0), 0) / 100 + 1e-6);

const powerOfLine = ({ generals }: Forces): number =>
  generals.reduce((power, { general, sums }) => power + scoreOf(sums) + skillPowerOf(general), 0);

/** What the generals of the formation add to the player's power. */
export const powerOfGenerals = (actor: Actor): number => powerOfLine(forcesOf(actor));

/** What others see of a general: with all that he has on his place, also as an assistant. */
export function strengthInPlace(actor: Actor, general: General, place: number) {
  const inLine = forcesOf(actor).generals.find((one) => one.general === general);
  const sums = inLine?.sums ?? sumUp([attributesInPlace(actor, general, place)]);
  return { basics: basicsOf(sums), power: scoreOf(sums) + skillPowerOf(general) };
}

const powerWith = (actor: Actor, forces: Forces): number =>
  Math.floor(((scoreOf(forces.role) + powerOfLine(forces)) * vigourOf(actor)) / 100);

/** Of the role, together with the generals of his formation. */
export const powerOf = (actor: Actor): number => powerWith(actor, forcesOf(actor));

/** Seconds for which others see the same power of somebody who is told of no other one. */
const seenFor = 600;
const seen = perServer(() => new WeakMap<Actor, { power: number; until: number }>());

/** What a player is told himself; others see it from then on. */
export function powerToTell({ server, actor }: Owner, forces = forcesOf(actor)): number {
  const power = powerWith(actor, forces);
  seen(server).set(actor, { power, until: server.time + seenFor });
  return power;
}

/** For lists, in which many see many: it takes long to work out, so it is kept for a while. */
export function powerSeen(actor: Actor, server: GameServer): number {
  const known = seen(server).get(actor);
  return known && server.time < known.until ? known.power : powerToTell({ server, actor });
}

/** The strongest player, and at least so much: events for everybody go by him. */
export const strongestSeen = (server: GameServer, least: number): number =>
  Math.max(least, ...server.world.saved.actors.map((actor) => powerSeen(actor, server)));

/** Whole numbers by type, as clients show them. */
function shownOf({ role }: Forces): number[] {
  const [, life, ...others] = role.map(Math.floor);
  return [life!, life!, ...others];
}
export const attributesOf = (actor: Actor): number[] => shownOf(forcesOf(actor));

/** To be called whenever something changed that makes the role or his generals stronger or weaker. */
export function tellStrength(player: Player): void {
  const forces = forcesOf(player.actor);
  player.push('sub_role_att_change', { attributeData: shownOf(forces), power: powerToTell(player, forces) });
}
