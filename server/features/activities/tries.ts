import type { OwnActivity } from './own';

/** What a player may do some times a day. */
export interface Tries {
  /** The day of the activity on which he last did it, and how often. */
  day: number;
  used: number;
}

export const triesUsed = ({ day, state }: OwnActivity<Tries, object>): number => (state.day === day ? state.used : 0);

export function useTry(own: OwnActivity<Tries, object>): void {
  const used = triesUsed(own) + 1;
  Object.assign(own.state, { day: own.day, used });
}
