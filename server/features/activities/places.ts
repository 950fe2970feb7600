/*
 * Builds a ranking of players and bots and turns it into the message that shows it and into
 * prizes. Both uses read a place from the position in the list, so the list has to come sorted, as
 * `rankStates` returns it.
 */
import type { RewardEntry } from '../../../src/core/helpers/Util';
import { rivalSeen } from '../../battle/rivals';
import type { PushBody } from '../../game/feature';
import type { GameServer } from '../../game/GameServer';
import type { Actor } from '../../game/World';
import { seenRanked } from '../seenRanked';
import { powerOf } from '../strength';
import type { Run } from './calendar';
import { stateOf } from './own';
import { award } from './prizes';

/**
 * A limit for the list that is shown; the player's own rank is looked up in the whole ranking and
 * can be greater.
 */
const shown = 20;

export interface Place {
  actor: Actor;
  value: number;
  /** The greatest power of bots. */
  power?: number;
}

export function describeRanking(
  all: readonly Place[],
  own: Actor,
  value: number,
): Omit<NonNullable<PushBody<'sc_activity_rank_info'>>, 'type'> {
  // Bots bring their power along; for an entry without one it is worked out from the actor.
  const datas = all.slice(0, shown).map(({ actor, value, power = powerOf(actor) }, at) => {
    const seen = seenRanked(actor);
    return { ...seen, outweapon: seen.outtiannv, pos: at + 1, rank: at + 1, count: value, power };
  });
  // Somebody who is not in the ranking gets rank 0, since `findIndex` answers -1.
  return { datas, selfRank: all.findIndex(({ actor }) => actor === own) + 1, value: [value] };
}

/** `worth` says what a place gives. */
export function awardPlaces(
  server: GameServer,
  run: Run,
  all: readonly Place[],
  worth: (place: number) => readonly RewardEntry[] | undefined,
): void {
  // Places count from 1. Where `worth` has nothing for a place, the empty list makes `award`
  // return without effect.
  for (const [at, { actor }] of all.entries()) award(server, actor.id, run.id, worth(at + 1) ?? []);
}

const strangers = 30;

/** A ranking over all servers, by the state that is kept of each player. Bots are among them, the best with `best`. */
export function rankStates<State>(
  server: GameServer,
  run: Run,
  measure: (state: State) => number,
  best: number,
): Place[] {
  const players = server.world.saved.actors.map((actor): Place => {
    const state = stateOf<State>(actor, run);
    return { actor, value: state ? measure(state) : 0 };
  });
  const others = Array.from({ length: strangers }, (_, at): Place => {
    // Each bot has nine tenths of the one before: with `best` 1000 the values run 1000, 900, 810,
    // and the powers 90000, 81000, 73000.
    const share = 0.9 ** at;
    const power = 1000 * Math.round(90 * share);
    const actor = rivalSeen(power, run.sample.id + 7 * at);
    return { actor: { ...actor, serverId: 1 + (at % 6) }, power, value: Math.round(best * share) };
  });
  // Whoever has no state or a value of 0 gets no place. The sort is stable, so on a tie players
  // stand before bots.
  return [...players, ...others].filter(({ value }) => value > 0).sort((one, other) => other.value - one.value);
}
