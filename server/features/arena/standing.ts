import { arena, powerOfPlace } from '../../../sample/dungeons/arena';
import { ArenaMarkTargetConfig } from '../../../sample/tables/arena';
import type { Sproto } from '../../../src/net/schema';
import { rivalSeen, rivalWith } from '../../battle/rivals';
import type { GameServer } from '../../game/GameServer';
import { type Player, slice } from '../../game/Player';
import { renewing } from '../../game/terms';
import { weekOf } from '../../game/times';
import type { Actor } from '../../game/World';
import { eachOf, untaken } from '../mail/rest';
import { powerOf } from '../strength';

type Fight = Required<Sproto['record_data_kai']>;

const keptFights = 20;
/** The kind of goals that begin anew each week. */
export const ofChallenges = 1;
/** Always shown, whoever looks. */
const podium = [1, 2, 3];
/** Others whom he may challenge; the first one is the furthest ahead. */
const offers = 6;

/** All who have not won yet share the last place. */
export const standing = slice('rankArena', () => ({
  place: arena.lastPlace,
  /** 0 until he has won. */
  best: 0,
  /** The midnight at which the week of the next two counts began. */
  week: 0,
  fought: 0,
  claimedOfWeek: [] as number[],
  claimed: [] as number[],
  /** The latest comes last. */
  fights: [] as Fight[],
}));

/** The player's standing, with the counts of this week. */
export const thisWeek = renewing(standing, {
  isOver: ({ week }, { server }) => week !== weekOf(server),
  begin: (own, { server }) => Object.assign(own, { week: weekOf(server), fought: 0, claimedOfWeek: [] }),
  owed: untaken('竞技场每周奖励', {
    cs_arena_maxrank_get_reward: eachOf(ArenaMarkTargetConfig, (id) => ({ id, rewardtype: ofChallenges })),
  }),
});

/** Players who have won a place, by place. */
export function placed({ world }: GameServer, serverId: number): Map<number, Actor> {
  const all = world.saved.actors.filter((actor) => actor.serverId === serverId && 'rankArena' in actor.slices);
  const places = all.map((actor) => [standing({ actor }).place, actor] as const);
  return new Map(places.filter(([place]) => place < arena.lastPlace));
}

/** 0 for whoever has not won a place yet. */
export function placeInArena(actor: Actor): number {
  const { place } = 'rankArena' in actor.slices ? standing({ actor }) : { place: 0 };
  return place < arena.lastPlace ? place : 0;
}

export interface Holder {
  place: number;
  actor: Actor;
  power: number;
}

/** The holder of a place: a player, or else a bot of a power that fits it. */
export function holderOf(place: number, players: Map<number, Actor>): Holder {
  const actor = players.get(place);
  const power = actor ? powerOf(actor) : powerOfPlace(place);
  return { place, actor: actor ?? rivalSeen(power, place), power };
}

/**
 * One random place from each of several stretches: so there is always a weaker opponent, and asking again brings
 * others. A player with too few ahead of him also gets some behind.
 */
function placesAround(place: number): number[] {
  const stretch = Math.max(2, Math.floor(place / 25));
  const first = Math.max(1, place - offers * stretch);
  const drawn = Array.from({ length: offers }, (_, at) => first + stretch * at + Math.floor(Math.random() * stretch));
  return drawn.map((one) => (one < place ? one : one + 1));
}

/** Whom each player may challenge. */
const offered = new WeakMap<Actor, readonly Holder[]>();

/** The first three, and some whom the player may challenge, anew each time. */
export function offer(player: Player): Holder[] {
  const { actor, server, serverId } = player;
  const players = placed(server, serverId);
  const holders = (places: readonly number[]) => places.map((place) => holderOf(place, players));
  const around = holders(placesAround(standing(player).place));
  offered.set(actor, around);
  return [...holders(podium), ...around];
}

/** The opponent whom the player was offered at that place, with his generals; unless somebody else has taken it since. */
export function opponentAt({ actor, server, serverId }: Player, place: number): Actor | undefined {
  const seen = offered.get(actor)?.find((one) => one.place === place);
  const holder = seen && (placed(server, serverId).get(place) ?? rivalWith(powerOfPlace(place), place));
  return holder?.id === seen?.actor.id ? holder : undefined;
}

function note(actor: Actor, fight: Fight): void {
  const { fights } = standing({ actor });
  fights.push(fight);
  if (fights.length > keptFights) fights.shift();
}

/**
 * Whoever wins against somebody ahead of him takes the place. Others may have fought for it meanwhile: whoever holds it
 * by now steps back. Both sides remember the fight.
 */
export function settleFight(attacker: Player, defender: Actor, place: number, isWin: boolean): void {
  const { server, actor, serverId } = attacker;
  const time = server.time;
  const own = standing(attacker);
  const before = own.place;
  // Bots keep their places.
  const other = defender.account ? standing({ actor: defender }) : undefined;
  const held = other?.place ?? place;
  if (isWin && place < before) {
    const holder = placed(server, serverId).get(place);
    if (holder) standing({ actor: holder }).place = before;
    own.place = place;
    own.best = Math.min(own.best || place, place);
  }
  note(actor, { iswin: isWin, time, name: defender.name, initiative: true, rank: own.place, orank: before });
  if (!other) return;
  note(defender, { iswin: !isWin, time, name: actor.name, initiative: false, rank: other.place, orank: held });
}
