/*
 * Checks the arithmetic on attribute lists and the texts made from them. The texts depend on the
 * `AttrPowerConfig` rows that are put into the registry before each test; the sums use no table.
 */
import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../../config/testing';
import { AttributeData as A } from './AttributeData';

const list = (...pairs: [type: number, value: number][]) => pairs.map(([type, value]) => ({ type, value }));

beforeEach(() => {
  setTables({
    AttrPowerConfig: {
      1: { name: '生命', icon: 'hp', showType: 1, power: 0.5 },
      2: { name: '攻击', icon: 'atk', showType: 1, power: 1 },
      5: { name: '暴击率', icon: 'cri', showType: 10000, power: 2 },
      6: { name: '暗', icon: '', power: -1 },
    },
  });
});

test('merges lists by type', () => {
  expect(A.AttrAddition([], list([3, 10], [1, 5]))).toEqual(list([1, 5], [3, 10]));
  // The repeated type 1 replaces in the first list and adds in the second: 2 + 10 + 10 = 22. A
  // zero value keeps its entry.
  expect(A.AttrAddition(list([1, 1], [1, 2]), list([1, 10], [1, 10], [4, 0]))).toEqual(list([1, 22], [4, 0]));
  const sums: Record<number, number> = { 1: 1 };
  A.AttrAddTo(sums, list([1, 2], [3, 4]));
  expect(sums).toEqual({ 1: 3, 3: 4 });
  expect(A.AttrXCoefficient(list([2, 7]), 0.5, true)).toEqual(list([2, 3]));
  expect(A.AttrXCoefficient(list([2, 7]), 0)).toEqual([]);
  expect(A.AttrMulti(undefined, 2)).toEqual([]);
  // 100 * 1.15 is slightly below 115 in floating point, so `MathUtils.Floor` must allow for that.
  expect(A.AttrMulti(list([2, 100]), 1.15)).toEqual(list([2, 115]));
});

test('totals a base with what raises it', () => {
  const baseAttrs = list([1, 1005], [2, 10]);
  // 1005 * 1000 / 10000 = 100.5 adds 100; type 5 is dropped because the base lacks it.
  expect(A.GetTotalAttr({ baseAttrs, rateAttrs: list([1, 1000], [5, 9]), rate: 10000 })).toEqual(
    list([1, 1105], [2, 10]),
  );
  expect(A.GetTotalAttr({ baseAttrs, rateAll: 0.5, extraAttrs: list([5, 1]) })).toEqual(
    list([1, 1507], [2, 15], [5, 1]),
  );
  expect(A.GetTotalAttr(undefined)).toEqual([]);
});

test('writes attributes', () => {
  expect(A.toAttValue(5, 1200)).toBe('12%');
  expect(A.toAttValue(5, 1250, 1)).toBe('12.5%');
  // Type 6 has no `showType` and 99 has no row.
  expect(A.toAttValue(6, 5) + A.toAttValue(99, 5)).toBe('');
  expect(A.getAttStr(new A({ type: 1, value: 120 }), 0)).toBe('生命+120');
  // Width 1 fills names to 8 columns, and each Chinese character takes two.
  expect(A.getAttStr(list([1, 120], [2, 3]), 1, 2, '：')).toBe('生命    ：120\n\n攻击    ：3');
  expect(A.GetAttrTabString(list([1, 120], [2, 3]))).toEqual([
    { text: '生命', style: { color: 0xffffff } },
    { text: '+120', style: { color: 0x58bc58 } },
    { text: '\n' },
    { text: '攻击', style: { color: 0xffffff } },
    { text: '+3', style: { color: 0x58bc58 } },
  ]);
  // Only the first value counts: 500 / 100 = 5.
  expect(A.GetSumRateAttrText(list([1, 500], [2, 500]), 100, '将魂{0}+{1}%')).toBe('将魂生命、攻击+5%');
});
