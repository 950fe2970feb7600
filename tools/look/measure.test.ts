/*
 * Each row hands findFaults a small window built by hand and compares what it tells, word for word
 * and in order. `box` gives the edges and `part` fills in what a row leaves out, so that a row
 * names only what matters to it. The order of the parts is the order of drawing: a later part lies
 * over an earlier one, and a panel must come before the text that lies on it.
 */
import { expect, it } from 'vitest';
import { findFaults } from './measure';
import type { Box, Part } from './readParts';

/**
 * Takes a size but keeps edges: box(650, 10, 100, 22) ends at 750, which is 30 beyond a page 720
 * wide.
 */
const box = (left: number, top: number, width: number, height: number): Box => ({
  left,
  top,
  right: left + width,
  bottom: top + height,
});
const page = box(0, 0, 720, 1280);
/**
 * Unless `more` says otherwise, a part is wholly seen, and its letters of 22 lie above the limit
 * of 20, so no unasked fault slips in.
 */
const part = (kind: Part['kind'], name: string, at: Box, more: Partial<Part> = {}): Part => ({
  kind,
  name,
  box: at,
  seen: at,
  room: page,
  ...(kind === 'text' && { text: name, size: 22 }),
  ...more,
});
/**
 * Spans 100 to 152 downwards. Its height of 52 is just over the 50 from which closeness to an edge
 * counts.
 */
const panel = part('frame', 'panel', box(100, 100, 200, 52));

it.each<[string, Part[], string[]]>([
  ['nothing where all is well', [panel, part('text', 'a', box(110, 110, 180, 22))], []],
  ['a text beyond the page', [part('text', 'a', box(650, 10, 100, 22))], ['! "a" (a) is cut off by 30']],
  [
    'a text that can be scrolled into view',
    [part('text', 'a', box(0, 1270, 90, 22), { room: box(0, 0, 720, 3000) })],
    [],
  ],
  [
    'a text wider than its panel',
    [panel, part('text', 'a', box(90, 110, 220, 22))],
    ['"a" (a) stands out of panel by 10'],
  ],
  [
    'a text that nearly touches its panel',
    [panel, part('text', 'a', box(110, 128, 90, 22))],
    ['"a" (a) touches the edge of panel'],
  ],
  [
    'texts over each other',
    [part('text', 'a', box(0, 0, 90, 22)), part('text', 'b', box(50, 10, 90, 22))],
    ['"b" (b) lies over "a" (a)'],
  ],
  [
    'a text on a panel that covers another',
    [part('text', 'a', box(110, 110, 90, 22)), panel, part('text', 'b', box(110, 115, 90, 22))],
    [],
  ],
  ['small letters', [part('text', 'a', box(0, 0, 90, 22), { size: 16 })], ['"a" (a) has letters of 16']],
  ['a small control', [part('control', 'a', box(0, 0, 90, 30))], ['a is small for a thumb: 90 x 30']],
  [
    'a control whose taps go to another',
    [part('control', 'a', box(0, 0, 90, 60), { cover: 'b' }), part('control', 'b', box(0, 30, 90, 60))],
    ['b lies over a'],
  ],
  ['a cover larger than the page', [part('control', 'a', box(-900, -900, 3000, 3000))], []],
  ['what is scrolled out of sight', [part('text', 'a', box(0, 0, 90, 16), { size: 9, seen: box(0, 0, 0, 0) })], []],
])('tells of %s', (_, parts, faults) => {
  expect(findFaults(parts).map(({ text, isCertain }) => (isCertain ? `! ${text}` : text))).toEqual(faults);
});
