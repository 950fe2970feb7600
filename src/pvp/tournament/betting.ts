/** Odds count hundredths, so that no winnings come out short. */
export const gainOf = (stake: number, odds: number): number => Math.floor((stake * odds) / 100);

/** For both sides, until the server has told. */
export const usualOdds = 200;

/** A stake may be placed between the two moments, and still at the second one. */
export const isBettingTime = (now: number, readyTime: number, guessTime: number): boolean =>
  readyTime < now && now <= guessTime;
