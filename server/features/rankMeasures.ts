/*
 * Turns an actor into a ranking value and then into the row that clients see. Each measure pairs a
 * function for the value with an optional one for the row's own fields, and the numbers in
 * `measures` choose between them. `rowOf` takes a value that was computed before and does not
 * measure again, though `tell` may read the actor's present state.
 */
import { GemConfig } from '../../sample/tables/equipment';
import type { Sproto } from '../../src/net/schema';
import type { Player } from '../game/Player';
import type { Actor } from '../game/World';
import { passLevelOf } from './battlePass/own';
import { levelOf } from './character';
import { heaven } from './dungeons/ladders/progress';
import { mostSouls } from './dungeons/passes/progress';
import { army } from './generals/army';
import { powerOf as powerOfGeneral } from './generals/strength';
import { type GrowthKind, growths, powerOfGrowth } from './growths/own';
import { forging } from './ownForging';
import { seenRanked } from './seenRanked';
import { campaign } from './stage';
import { powerOfStars } from './stars/own';
import { powerOf, powerOfGenerals, powerSeen } from './strength';

type RankEntry = Sproto['rank_data_list'];

interface Measure {
  of(actor: Actor, server: Player['server']): number;
  /** What a row tells of it. Without that, it is a part of the power. */
  tell?(value: number, actor: Actor): Partial<RankEntry>;
}

export const byPower = 1;

/**
 * Gem ids without a row in the table add nothing: levels 3 and 5 beside one unknown id make 8.
 */
const levelOfGems = (actor: Actor): number =>
  forging({ actor })
    .gems.flat()
    .reduce((sum, gem) => sum + (GemConfig[gem]?.level ?? 0), 0);

const byGrowth = (kind: GrowthKind): Measure => ({
  // A growth still at stage 1 counts as 0, whatever power it has.
  of: (actor) => (growths({ actor })[kind].stage > 1 ? powerOfGrowth(actor, kind) : 0),
  tell: (power, actor) => ({ power, lv: growths({ actor })[kind].stage }),
});
/**
 * Sorts a copy, since `sort` works in place and would reorder the player's own generals. Undefined
 * when he owns none.
 */
const strongestOf = (actor: Actor) =>
  [...army({ actor }).owned].sort((one, other) => powerOfGeneral(other) - powerOfGeneral(one))[0];

/** What the rankings go by, by the number that clients know. */
export const measures: Readonly<Record<number, Measure>> = {
  [byPower]: { of: powerSeen },
  2: { of: levelOf, tell: () => ({}) },
  3: {
    // The 0 is for an actor without generals, for whom `Math.max` would otherwise give -Infinity.
    of: (actor) => Math.max(0, ...army({ actor }).owned.map(powerOfGeneral)),
    tell: (power, actor) => ({ power, outpet: strongestOf(actor)?.petid }),
  },
  4: { of: powerOfGenerals },
  5: byGrowth('ride'),
  7: { of: powerOfStars },
  17: { of: (actor) => campaign({ actor }).stage, tell: (chapterlevel) => ({ chapterlevel }) },
  19: { of: (actor) => heaven({ actor }).top, tell: (chapterlevel) => ({ chapterlevel }) },
  21: { of: levelOfGems, tell: (lv) => ({ lv }) },
  25: byGrowth('guard'),
  26: byGrowth('halo'),
  27: byGrowth('weapon'),
  30: { of: passLevelOf, tell: (lv) => ({ lv }) },
  35: byGrowth('formation'),
  48: { of: (actor) => mostSouls({ actor }).count, tell: (count) => ({ count }) },
};

/** Somebody in a ranking. */
export function rowOf({ actor, value }: { actor: Actor; value: number }, pos: number, type: number): RankEntry {
  // `type` has to be a key of `measures`; for any other number, such as 6, this throws.
  const { tell } = measures[type]!;
  // The order matters: a `power` from `tell` replaces the actor's whole power set before it, so
  // growths and generals show their own.
  return {
    pos,
    ...seenRanked(actor),
    power: tell ? powerOf(actor) : value,
    ...tell?.(value, actor),
  };
}
