import { DailyAttrsConfig } from '../../../sample/tables/daily';
import type { Attribute } from '../../../src/core/attr/AttributeData';
import { slice } from '../../game/Player';
import type { Actor } from '../../game/World';

/** How often, by task. */
export type Counts = Record<number, number>;

/** How far the player is with a target, and what he took for it: a bit for each reward. */
export interface Target {
  num: number;
  reward: number;
}

const newTarget = (): Target => ({ num: 0, reward: 0 });
export const newDay = () => ({
  done: {} as Counts,
  taken: [] as number[],
  points: 0,
  /** A bit for each. */
  boxes: 0,
  bounties: newTarget(),
  peace: newTarget(),
  team: newTarget(),
});

export const play = slice('dailyPlay', () => ({
  day: 0,
  today: newDay(),
  medal: { level: 0, exp: 0 },
  /**
   * Missed tasks that can be made up for today: the day of the offer, what was done yesterday, and what was made up for
   * since.
   */
  offer: 0,
  yesterday: {} as Counts,
  foundExp: {} as Counts,
  foundItems: {} as Counts,
  /** Bounties, and the server second at which the next one comes. */
  wanted: [] as number[],
  nextWanted: 0,
}));

export const attributesOfMedal = (actor: Actor): readonly Attribute[] =>
  DailyAttrsConfig[play({ actor }).medal.level]?.attrpower ?? [];
