import { coins, ingots, item } from '../entries';
import type { Sample } from '../types';

/** Most of the day belongs to it, so that every player of this world finds it open. */
export const GuildWarfareBaseConfig: Sample<'GuildWarfareBaseConfig'> = {
  challengetime: 5,
  gainbuff: [5, 10, 15, 20, 30],
  opentime: ['05:30', '06:00', '22:00', '24:00'],
  openday: [1, 2, 3, 4, 5, 6, 7],
  retaintime: 2,
};

const strongholds = 20;
const strengths = [60, 80, 100];

/** The first strongholds are worth most. A harder fight brings more stars and score, but no other goods. */
export const GuildWarfareChallengeawardConfig: Sample<'GuildWarfareChallengeawardConfig'> = Object.fromEntries(
  Array.from({ length: strongholds }, (_, at) => {
    const worth = strongholds - at;
    const reward = [coins(3000 * (5 + worth)), item(200_001, 15), item(200_002, 3)];
    const difficulties = strengths.map((power, index) => ({ power, record: (index + 1) * (10 + worth), reward }));
    return [at + 1, difficulties];
  }),
);

const places = [
  [1, 1],
  [2, 2],
  [3, 3],
  [4, 10],
  [11, 20],
  [21, 50],
] as const;

const worth = (share: number) => [ingots(15 * share), coins(20_000 * share), item(200_018, share)];

export const GuildWarfareRecordawardConfig: Sample<'GuildWarfareRecordawardConfig'> = Object.fromEntries(
  places.map((rewardwin, at) => {
    const share = places.length - at;
    return [at + 1, { rewardwin, reward1: worth(2 * share), reward2: worth(share) }];
  }),
);
