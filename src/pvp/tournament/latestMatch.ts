import type { Match } from './vlwsModel';

/** Matches of the knockout come first, and of each kind the latest. */
export function latestMatch(matches: readonly Match[] = []): Match | undefined {
  const byRound = [...matches].sort((one, other) => (other.round ?? 0) - (one.round ?? 0));
  return byRound.find(({ type }) => type === 1) ?? byRound[0];
}
