/*
 * Pins down two promises of HashMap: keys match by their text in order of arrival, and the shared
 * list stays as it is until `getArray` is called again.
 */
import { expect, test } from 'vitest';
import { HashMap } from './HashMap';

test('compares keys by their text and keeps their order', () => {
  const map = new HashMap<string>();
  for (const key of [3, 1, 2]) map.push(key, `v${key}`);
  expect(map.push('3', 'other')).toBe(false);
  expect(map.getArray()).toEqual(['v3', 'v1', 'v2']);
  map.add('1', 'new');
  expect(map.getList()).toEqual(['v3', 'new', 'v2']);
  expect([map.del(3), map.del(3), map.has(3), map.get(3)]).toEqual([true, false, false, undefined]);
  // A deleted key that returns goes to the end, whereas replacing the value of key 1 above kept
  // its place.
  map.push(3, 'again');
  expect(map.getArray()).toEqual(['new', 'v2', 'again']);
  expect(map.length).toBe(3);
});

test('the shared list changes only when it is asked for', () => {
  const map = new HashMap<string>();
  map.push('a', 'A');
  const list = map.getArray();
  map.push('b', 'B');
  map.add('a', 'A');
  expect(list).toEqual(['A']);
  expect(map.getArray()).toBe(list);
  expect(list).toEqual(['A', 'B']);
  map.clear();
  // Clearing starts a new list, so this one keeps its entries.
  expect(list).toEqual(['A', 'B']);
  expect(map.getArray()).toEqual([]);
});
