/*
 * Runs one announcement through plainSpans: escaped and literal tags stay visible as text, while
 * size 400 drops to 28 and size 1 rises to 16.
 */
import { expect, it } from 'vitest';
import { escapeMarkup } from './escapeMarkup';
import { plainSpans } from './plainSpans';

it('words stay what they are, and no letter leaves the line', () => {
  const markup = `恭喜|C:0xff0000&S:400&T:${escapeMarkup('a|C:1&T:<b>&')}|得到<a href="event:1">青龙刀</a>|S:1&T:!|`;
  expect(plainSpans(markup, 28)).toEqual([
    { text: '恭喜' },
    { text: 'a|C:1&T:<b>&', style: { color: 0xff0000, size: 28 } },
    { text: '得到<a href="event:1">青龙刀</a>' },
    { text: '!', style: { size: 16 } },
  ]);
});
