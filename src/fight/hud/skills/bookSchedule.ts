import type { ThingSkillInfo } from '../../../battle/skills/ThingSkillInfo';

type Book = Pick<ThingSkillInfo, 'cd' | 'checkIsCoolCD'> | undefined;

const SECOND = 1000;
const SLOTS = 3;

/** Which of the books has its turn, in milliseconds. */
export interface BookTurn {
  slot: number;
  /** How long it charges already, and how long it takes; nothing once every book was used. */
  elapsed?: number;
  length?: number;
  /** Milliseconds since the first book began to charge, if each was used in time. */
  offset?: number;
}

/** The sum of the delays before so many slots. */
const bookTime = (delays: readonly number[], slots: number): number =>
  SECOND * delays.slice(0, slots).reduce((sum, delay) => sum + delay, 0);

/** Each book charges from when the one before it was used, or should have been. */
export function bookTurn(books: readonly Book[], delays: readonly number[], begin: number, now: number): BookTurn {
  let start = begin;
  for (let slot = 0; slot < SLOTS; slot++) {
    const length = (delays[slot] ?? 0) * SECOND;
    const elapsed = now - start;
    if (elapsed < length) return { slot, elapsed, length, offset: elapsed + bookTime(delays, slot) };
    const book = books[slot];
    if (book && !book.checkIsCoolCD(now)) {
      return { slot, elapsed: length, length, offset: bookTime(delays, slot + 1) };
    }
    start = book?.cd || start + length;
  }
  return { slot: SLOTS };
}

/** Half a second before and after a book is due it is marked. */
export function isBookMarked({ offset }: BookTurn, slot: number, delays: readonly number[]): boolean {
  if (offset === undefined) return false;
  const away = offset - bookTime(delays, slot + 1);
  return away > -SECOND / 2 && away <= SECOND / 2;
}
