/*
 * Checks three pure helpers of the main screen: how power is written, how wide the menu spreads
 * and what a typed line expands to.
 */
import { expect, it } from 'vitest';
import { setTables } from '../../config/testing';
import { commandsOf } from './gmCommands';
import { powerText } from './powerText';
import { menuGap } from './ui/MainBottomPanel';

it.each([
  [999_999, '999999'],
  [1_000_000, '100万'],
  [99_999_999, '9999万'],
  [123_456_789, '1.23亿'],
])('power of %d is written as %s', (power, text) => expect(powerText(power)).toBe(text));

it('the buttons of the menu move apart on wide screens', () => {
  // 960 gives 932 / 8 - 90 = 26.5; 720 would give -3.5 and is raised to 0, 1200 would give 56.5
  // and is cut to 36.
  expect([720, 960, 1200].map(menuGap)).toEqual([0, 26.5, 36]);
});

it('one line of a game master can ask for all that a table names', () => {
  setTables({
    Shop: {
      1: { item: 200012, list: [{ id: 5 }, { id: 6 }] },
      2: { item: 0, list: [] },
      3: { item: { id: 7 }, list: 'x' },
    },
  } as never);
  const lines = ['level 30', 'getitems Shop item', 'getitems Shop list', 'getitems None item', 'getitems Shop item 1'];
  // The item 0 and the text 'x' yield no id, and a fifth word makes the line void.
  expect(lines.map(commandsOf)).toEqual([['level 30'], ['200012', '7'], ['5', '6'], [], []]);
});
