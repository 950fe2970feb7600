/*
 * Covers the object sets, the enum lists and the sorting helpers, mostly by their order and by
 * when a list that was handed out changes.
 */
import { expect, test } from 'vitest';
import { HashObject } from '../../engine/base/identity';
import { EnumUtil } from './EnumUtil';
import { HashObjectMap } from './HashObjectMap';
import { HashObjectTable } from './HashObjectTable';
import { SortTools } from './SortTools';

test('a table of objects lists the older ones first', () => {
  const [older, newer] = [new HashObject(), new HashObject()];
  const table = new HashObjectTable<HashObject>();
  // Pushed in reverse, so that insertion order alone would fail the next check.
  expect([table.push(newer), table.push(older), table.push(older), table.length]).toEqual([true, true, false, 2]);
  const list = table.getList();
  expect(list).toEqual([older, newer]);
  expect(table.filter((object) => object === newer)).toEqual([newer]);
  table.del(older);
  // Deleting only marks the list as stale; the next call of `getArray` refills this same object.
  expect(list).toHaveLength(2);
  expect(table.getArray()).toBe(list);
  table.clear();
  expect([list, table.getList(), table.del(newer)]).toEqual([[newer], [], false]);
});

test('a key lasts as long as an object that carries it', () => {
  const [a, b, c] = [{}, {}, {}];
  const map = new HashObjectMap<object>();
  map.push(a, 7);
  map.push(b, '7');
  map.push(c);
  // The calls run from left to right: with `b` gone, `a` still carries the key 7, and only
  // deleting `a` removes it.
  expect([map.hasKey(7), map.hasKey(0), map.del(b), map.hasKey(7), map.del(a), map.hasKey(7)]).toEqual([
    true,
    false,
    true,
    true,
    true,
    false,
  ]);
});

test('enums as lists', () => {
  enum Mixed {
    Below = -1,
    Second = 1,
    First = 0,
  }
  // 0 and 1 come by value; -1 is no index and goes last although it is declared first.
  expect(EnumUtil.enumToKeyStrList(Mixed)).toEqual(['First', 'Second', 'Below']);
  expect(EnumUtil.enumToValueList(Mixed)).toEqual([-1, 1, 0]);
});

test('sorting by fields', () => {
  // The three fields order differently: by power 1, 2, 10; by the negated stats 10, 2, 1; by name
  // as text n1, n10, n2.
  const list = [2, 10, 1].map((power) => ({ power, name: `n${power}`, stats: { power: -power } }));
  const powers = () => list.map((entry) => entry.power);
  SortTools.sortMap(undefined, 'power' as never);
  SortTools.sortMap(list, 'power');
  expect(powers()).toEqual([1, 2, 10]);
  SortTools.sortMap1(list, true, 'stats', 'power');
  expect(powers()).toEqual([10, 2, 1]);
  SortTools.sortArray(list, 'name');
  expect(powers()).toEqual([1, 10, 2]);
  SortTools.sortArray(list, 'power', false);
  expect(powers()).toEqual([10, 2, 1]);
});
