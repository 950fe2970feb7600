import { FightActionState } from '../constants/actions';
import { readState } from './keywords';

/** How tables write a state: a word or number, or a word with milliseconds. */
export type StateRecord = string | number | readonly [string | number, number];

export interface FightActionStateInfo {
  readonly state: FightActionState;
  /** Milliseconds; 0 lasts until something replaces it. */
  readonly time: number;
}

const none: FightActionStateInfo = { state: FightActionState.None, time: 0 };

export function toState(value: StateRecord | null | undefined): FightActionStateInfo {
  if (value === undefined || value === null) return none;
  if (typeof value !== 'object') return { state: readState(value), time: 0 };
  return { state: readState(value[0]), time: value[1] ?? 0 };
}

export const toStates = (values: readonly StateRecord[] | undefined): readonly FightActionStateInfo[] =>
  (values ?? []).map(toState);
