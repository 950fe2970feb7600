/*
 * Produces the sign-in rewards of every month and the bonuses for 7, 15, 22 and 28 times. One week
 * of reward functions is repeated with a growing multiplier to fill 31 days.
 */
import type { RewardEntry } from '../../src/core/helpers/Util';
import { coins, ingots, item } from '../entries';
import type { Sample } from '../types';

const [recruiting, campRecruiting, refining, breaking, riding] = [1001001, 1001012, 200002, 1001002, 200003];
const [sweeping, potential, rebirth] = [200007, 1001005, 1001127];

/** What each week's days bring; its last day is worth twice as much for nobles. */
const week: readonly ((part: number) => RewardEntry)[] = [
  (part) => coins(20_000 * part),
  (part) => item(refining, 5 * part),
  (part) => item(recruiting, part),
  (part) => item(riding, 3 * part),
  (part) => item(sweeping, part),
  (part) => item(breaking, 5 * part),
  (part) => ingots(50 * part),
];

/**
 * Takes a position from 0. Position 13 gives part 2 and place 6, so day 14 brings 100 ingots and
 * guizu 2; day 31 has part 5 and brings five recruiting items.
 */
const signDay = (at: number) => {
  const [part, place] = [Math.floor(at / week.length) + 1, at % week.length];
  const isLast = place === week.length - 1;
  return { day: at + 1, reward: [week[place]!(part)], ...(isLast && { guizu: part }) };
};

/**
 * A single array that all twelve months refer to, so changing it through one month would change
 * the others.
 */
const longestMonth = Array.from({ length: 31 }, (_, at) => signDay(at));

/** All months have the same rewards; the short ones end earlier. */
export const SignDayawardConfig: Sample<'SignDayawardConfig'> = Object.fromEntries(
  Array.from({ length: 12 }, (_, at) => [at + 1, longestMonth]),
);

/**
 * Each key repeats its times value; keep both the same.
 */
export const SignComboConfig: Sample<'SignComboConfig'> = {
  7: { times: 7, reward: [item(recruiting, 3), item(refining, 20), coins(100_000)] },
  15: { times: 15, reward: [item(campRecruiting, 2), item(breaking, 20), coins(200_000)] },
  22: { times: 22, reward: [item(recruiting, 8), item(potential, 5), ingots(100)] },
  28: { times: 28, reward: [item(campRecruiting, 5), item(rebirth), ingots(300)] },
};
