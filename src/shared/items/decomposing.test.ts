import { beforeEach, expect, test } from 'vitest';
import { sampleTables } from '../../../sample/build';
import { pieceOf } from '../../../sample/equipment';
import { setTables } from '../../config/testing';
import { remainsOfAll, upToQuality } from './decomposing';
import { ItemData } from './ItemData';

const piece = (handle: number, set: number) => {
  const item = new ItemData();
  item.parser({ handle, id: pieceOf(set, 0), count: 1 });
  return item;
};
const handles = (items: ItemData[]) => items.map(({ handle }) => handle);

beforeEach(() => setTables(sampleTables));

test.each([
  ['nothing above it', 3, [4, 2, 3]],
  ['exactly that one too', 4, [4, 2, 3, 1]],
  ['nothing so plain', 0, []],
])('a quality takes everything up to it, the plainest first: %s', (_, quality, expected) => {
  const pieces = [piece(1, 4), piece(2, 2), piece(3, 3), piece(4, 1)];
  expect(handles(upToQuality(pieces, quality))).toEqual(expected);
  expect(handles(pieces)).toEqual([1, 2, 3, 4]);
});

test('what several pieces return is told as one sum', () => {
  expect(remainsOfAll([piece(1, 3), piece(2, 4)])).toEqual([
    { type: 0, id: 1, count: 4500 },
    { type: 1, id: 1001015, count: 45 },
  ]);
});
