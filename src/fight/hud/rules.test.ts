/*
 * Pins down the rounding and the limits of the functions behind the battle displays: life,
 * cooldowns, idle income and the turn of the books. Times go in as arguments, so no view or
 * running clock is needed.
 */
import { describe, expect, it } from 'vitest';
import { pileHeight } from './side/HangProfitBoxView';
import { bookTurn, isBookMarked } from './skills/bookSchedule';
import { coolText } from './skills/SkillCDBg';
import { lifeText } from './top/lifeText';

// 2 of 500 is 0.4% but reads 1%, and 498 is 99.6% but reads 99%, so a living side never shows 0%
// nor a hurt one 100%.
it.each([
  [0, 0, '0%'],
  [0, 500, '0%'],
  [2, 500, '1%'],
  [498, 500, '99%'],
  [500, 500, '100%'],
])('a side with %i of %i life has %s', (value, maximum, text) => expect(lifeText(value, maximum)).toBe(text));

it.each([
  [840, '0.8'],
  [999, '1'],
  [1500, '2'],
  [12_300, '12'],
])('%i ms of a cooldown read %s', (left, text) => expect(coolText(left)).toBe(text));

// The limits are minutes and must be exceeded: 60 seconds is not yet past one minute, 61 is.
it.each([
  [0, -1],
  [60, 0],
  [61, 1],
  [1800, 1],
  [99_999, 3],
])('after %i seconds the idle income is %i high', (seconds, height) => {
  expect(pileHeight(seconds, [0, 1, 30, 120])).toBe(height);
});

describe('books', () => {
  const delays = [10, 20, 30];
  /** Used at that second, cooling for so many. */
  const book = (used = 0, cools = 0) => ({
    cd: used * 1000,
    checkIsCoolCD: (now: number) => now < (used + cools) * 1000,
  });
  const turn = (books: Parameters<typeof bookTurn>[0], second: number) => bookTurn(books, delays, 0, second * 1000);

  it('charge one after the other, each from the use of the one before', () => {
    expect(turn([book(), book()], 4)).toEqual({ slot: 0, elapsed: 4000, length: 10_000, offset: 4000 });
    expect(turn([book(), book()], 12)).toEqual({ slot: 0, elapsed: 10_000, length: 10_000, offset: 10_000 });
    // The first book was used at second 12, so at 15 the second has charged for 3 of its 20
    // seconds.
    expect(turn([book(12, 90), book()], 15)).toMatchObject({ slot: 1, elapsed: 3000, length: 20_000 });
  });

  it('do not wait for an empty slot longer than its time', () => {
    expect(turn([undefined, book()], 11)).toMatchObject({ slot: 1, elapsed: 1000 });
  });

  it('rest when all of them were used', () => {
    // Slot 3 is one past the last book, and there is no time to show.
    expect(turn([book(10, 90), book(30, 90), book(60, 90)], 95)).toEqual({ slot: 3 });
  });

  it('are marked from half a second before they are due until half a second after their use', () => {
    const marked = (books: Parameters<typeof bookTurn>[0], second: number) =>
      [0, 1, 2].filter((slot) => isBookMarked(turn(books, second), slot, delays));
    expect([9.4, 9.6, 14].map((second) => marked([book(), book()], second))).toEqual([[], [0], [0]]);
    expect([10.4, 10.6].map((second) => marked([book(10, 90), book()], second))).toEqual([[0], []]);
  });
});
