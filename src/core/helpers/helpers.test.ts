import { expect, test, vi } from 'vitest';
import { seedRandom } from '../../engine/base/random';
import { Bezier } from './Bezier';
import { BitUtil } from './BitUtil';
import { CommonUtils } from './CommonUtils';
import { MathUtils } from './MathUtils';
import { RandomUtil } from './RandomUtil';
import { Util } from './Util';

const yi = 100_000_000;

test.each([
  [CommonUtils.overLength, [undefined, ''], [9999, 9999], [10_000, '1万'], [12_345, '1.2万'], [99_999_999, '9999.9万']],
  [
    CommonUtils.overLength,
    [yi + 10_000, '1亿'],
    [yi + 10_001, '1亿1万'],
    [123_456_789, '1亿2345万'],
    [15 * yi, '15亿'],
  ],
  [
    CommonUtils.overLengthTwo,
    [0, '0'],
    [12_345, '1.2万'],
    [12_345_678, '1234万'],
    [1.5 * yi, '1.50亿'],
    [2 * yi, '2亿'],
  ],
  [CommonUtils.overLengthOne, [undefined, 0], [yi, '100000000'], [1.26 * yi, '1.3亿']],
  [CommonUtils.Int2String, [0, '零'], [10, '十'], [11, '十一'], [20, '二十'], [99.9, '九十九'], [100, ''], [-1, '']],
  [CommonUtils.ChangeChinese, [0, '零'], [105, '一百零五'], [1001, '一千零一'], [10, '一十'], [10_000, '一万']],
  [CommonUtils.ChangeChinese, [100_000, '一十'], [7.5, ''], [-3, ''], [2 ** 32, '']],
] as [(value: number) => unknown, ...[number, unknown][]][])('%o', (write, ...cases) => {
  expect(cases.map(([value]) => write(value))).toEqual(cases.map(([, text]) => text));
});

test('flags', () => {
  expect([BitUtil.Has(-1, 31), BitUtil.Has(2, 33), BitUtil.Set(0, 31, true), BitUtil.Set(-1, 0, false)]).toEqual([
    false,
    true,
    -(2 ** 31),
    -2,
  ]);
  expect(CommonUtils.uintToVecBool(5, 40)).toHaveLength(32);
  expect(CommonUtils.uintToVecBool(5, 3)).toEqual([true, false, true]);
  const set = [0, 30, 31, 40, 61];
  for (const bit of set) {
    expect(set.filter((other) => CommonUtils.IsOneInBinary(2 ** bit, other))).toEqual([bit]);
  }
});

test('texts as bytes', () => {
  const text = 'aé中😀\ud800';
  const bytes = BitUtil.encodeUTF8(text);
  expect(BitUtil.UTF8ByteCount(text)).toBe(bytes.length);
  expect(BitUtil.decodeUTF8(bytes)).toBe('aé中😀\ufffd');
  expect(BitUtil.decodeUTF8(new Uint8Array([97, 0, 98, 0xe4, 0xb8, 99]))).toBe('ab\ufffdc');
});

test('records as lists and copies', () => {
  const record = { b: { n: 1 }, 10: { n: 3 }, 2: { n: 2 } };
  expect(CommonUtils.GetArray(record).map((entry) => entry.n)).toEqual([2, 3, 1]);
  expect(CommonUtils.GetArray(record, 'n', false).map((entry) => entry.n)).toEqual([3, 2, 1]);
  const copy = CommonUtils.copyDataHandler({ list: [record], map: new Map([[1, record]]) });
  expect(copy).toEqual({ list: [record], map: new Map([[1, record]]) });
  copy.list[0].b.n = copy.map.get(1)!.b.n = 9;
  expect(record.b.n).toBe(1);
});

test('rewards add up by id', () => {
  const list = [
    { id: 1, type: 1, count: 5 },
    { id: 2, type: 0, count: 1 },
  ];
  expect(Util.AddRewardList(list, { id: 1, type: 0, count: 2 }, 3)).toEqual([{ id: 1, type: 1, count: 11 }, list[1]]);
  expect(Util.AddRewardList(list, { id: 2, type: 0, count: -1 })).toEqual([list[0]]);
  expect(Util.AddRewardList([], { id: 3, type: 1, count: 0 })).toEqual([]);
});

test('geometry', () => {
  const point = { x: 0, y: 0 };
  expect({ ...MathUtils.Normalize(0.000001, 0, point) }).toEqual({ x: 0, y: 0 });
  expect({ ...MathUtils.VectorMagnitude(3, 4, 10, point) }).toEqual({ x: 6, y: 8 });
  expect({ ...MathUtils.Lerp(0, 0, 10, 20, 1.5, point) }).toEqual({ x: 10, y: 20 });
  expect(MathUtils.getAngle(MathUtils.getRadian2(1, 1, 0, 1))).toBe(180);
  const curve = new Bezier({ x: 0, y: 0 }, { x: 0, y: 8 }, { x: 8, y: 8 }, { x: 8, y: 0 });
  expect({ ...curve.Get(0.5, point) }).toEqual({ x: 4, y: 6 });
  expect({ ...curve.Get(1, point) }).toEqual({ x: 8, y: 0 });
});

test('chance reaches both ends and repeats with its seed', () => {
  const draw = () => Array.from({ length: 100 }, () => MathUtils.limitInteger(-1, 2));
  seedRandom(5);
  const first = draw();
  seedRandom(5);
  expect(draw()).toEqual(first);
  expect([...new Set(first)].sort((a, b) => a - b)).toEqual([-1, 0, 1, 2]);
  seedRandom(undefined);
});

test('ids are the second and a counter that starts again after a while', () => {
  const now = vi.spyOn(Date, 'now').mockReturnValue(1_700_000_000_900);
  const first = RandomUtil.randomID();
  expect([first, RandomUtil.randomID()]).toEqual([17_000_000_001_001, 17_000_000_001_002]);
  now.mockReturnValue(1_700_010_001_000);
  expect(RandomUtil.randomID()).toBe(17_000_100_011_001);
  now.mockRestore();
});

test('places for what drops', () => {
  const places = (count: number) => RandomUtil.getSites(count).map(({ x, y }) => `${x},${y}`);
  expect(places(1)).toEqual(['0,0']);
  expect(places(4)).toEqual(['0,0', '1,0', '0,1', '1,1']);
  expect(places(5)).toEqual(['-1,-1', '0,-1', '1,-1', '-1,0', '0,0']);
});
