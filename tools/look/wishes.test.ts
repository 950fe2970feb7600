/*
 * Sorts one mixed list of words with `readWords`; tabs and steps must go to the window named last
 * before them, while commands may stand anywhere.
 */
import { expect, it } from 'vitest';
import { readWords } from './wishes';

it('sorts the words of a call', () => {
  const words = [
    'level 30',
    'fresh',
    'RoleWin',
    '1',
    '.btnUp',
    'MailWin',
    'all',
    'win.setData(2, 3)',
    'win.x = 5',
    'item 200001 5',
  ];
  expect(readWords(words)).toEqual({
    wishes: [
      { name: 'RoleWin', args: [], tab: 1, steps: ['.btnUp'] },
      { name: 'MailWin', args: [], tab: 'all', steps: ['win.setData(2, 3)', 'win.x = 5'] },
    ],
    commands: ['level 30', 'item 200001 5'],
    isFresh: true,
  });
});
