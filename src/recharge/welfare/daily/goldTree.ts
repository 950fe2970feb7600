import type { ConfigTables } from '../../../config/tables';
import type { RewardEntry } from '../../../core/helpers/Util';
import type { GoldTreeRow } from './tables';

/** The kinds of shakes, as requests number them: the first is free. */
export const shakeKinds = [1, 2, 3] as const;
export type ShakeKind = (typeof shakeKinds)[number];

const firstWeek = 7;

type Base = Pick<ConfigTables['yqsBaseConfig'], 'cost1' | 'cost2' | 'resetNumber' | 'resetNumber1'>;

/** How often each kind can be had in a day. */
export const shakeLimits = (base: Base | undefined, openDay: number): readonly number[] =>
  (openDay <= firstWeek ? base?.resetNumber1 : base?.resetNumber) ?? [];

export const shakeCost = (base: Base | undefined, kind: ShakeKind): readonly RewardEntry[] =>
  (kind === 1 ? undefined : base?.[kind === 2 ? 'cost1' : 'cost2']) ?? [];

export const shakeReward = (row: GoldTreeRow | undefined, kind: ShakeKind): readonly RewardEntry[] =>
  row?.[`reward${kind}`] ?? [];

/**
 * What the server tells of the boxes for many shakes: those of the day, how many boxes they have earned, and the
 * number of the one that comes next, one more than there are once all were taken.
 */
export interface TreeBoxes {
  shakes: number;
  earned: number;
  next: number;
}

export const readBoxes = ([shakes = 0, earned = 0, next = 1]: readonly number[] = []): TreeBoxes => ({
  shakes,
  earned,
  next,
});
