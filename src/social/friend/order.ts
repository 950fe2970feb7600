import type { Fan, Follow, Person } from './FriendData';

type Compare<T> = (one: T, other: T) => number;

/** When a player left; one who is online counts as having left last. */
const leftAt = ({ offlineTime }: Person = {}): number => offlineTime || Number.MAX_SAFE_INTEGER;

/** Those who are there, in the order received, then those who left last. */
export const onlineFirst: Compare<Person | undefined> = (one, other) => leftAt(other) - leftAt(one);

export const newestGiftFirst: Compare<Fan> = (one, other) => (other.gifttime ?? 0) - (one.gifttime ?? 0);

export const strongestFirst: Compare<Person> = (one, other) => (other.power ?? 0) - (one.power ?? 0);

/** For the window: those who are there, then those who have been away longest; among equals the strongest. */
export const friendsOrder: Compare<Follow> = ({ friendInfo: one = {} }, { friendInfo: other = {} }) =>
  (one.offlineTime ?? 0) - (other.offlineTime ?? 0) ||
  strongestFirst(one, other) ||
  (other.level ?? 0) - (one.level ?? 0);
