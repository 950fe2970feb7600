/*
 * Checks what draws cost, how many remain until one of the best, which general a draw completes,
 * and how previews group the possible rewards. Before each test the kernel starts anew and gets
 * small tables and a stub of the hunt model. The stub reads `owned` when it is called, so a test
 * can set its tokens after the setup.
 */
import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../config/testing';
import { GG } from '../core/registry/GG';
import { startKernel } from '../core/testing';
import { ItemType } from '../items/constants/itemKinds';
import { completedGeneral } from './completedGeneral';
import { drawsToTheBest, recruitCost } from './recruitCost';
import { previewByQuality, previewByStar } from './recruitPreview';

const tokens = { type: 1, id: 10, count: 1 };
const money = { type: 0, id: 2, count: 280 };
const tenmoney = { type: 0, id: 2, count: 2500 };
/**
 * Without `needed` there is no count in `useArg`, which stands for fragments that compose nobody.
 */
const fragments = (needed: number | undefined, card: number) => ({
  type: ItemType.GENERAL_DEBRIS,
  useArg: needed === undefined ? {} : { count: needed },
  view: [{ id: card }],
});

let owned = 0;
beforeEach(() => {
  startKernel();
  owned = 0;
  setTables({
    ItemConfig: {
      2031: { relationid: 7, star: 5, subType: 2 },
      2032: { relationid: 8, star: 4, subType: 2 },
      2033: { star: 4, subType: 2, ...fragments(40, 2031) },
      2034: { ...fragments(30, 2032) },
      2035: { ...fragments(undefined, 2031) },
    },
    petBiographyConfig: { 7: { quality: 6 }, 8: { quality: 3 } },
    LuckTypeConfig: { 1: { drawcost: tokens }, 2: { drawcost: tokens, money, tenmoney, dropcount: 10 } },
    LuckRewardshowConfig: { 2: [{ item: 2031 }, { item: 2033, count: 5, type2: 2 }, { item: 2032 }] },
    LuckStageConfig: { 5: { probability: { 4: 20, 5: 10, 100: 70 } } },
  });
  // Camp 2 becomes lottery type 5, and the stage type is the same number, so the previews read
  // their chances from row 5 of `LuckStageConfig`.
  Object.assign(GG, {
    TreasureHuntModel: {
      CheckTreasureItemRp: (_: number, count: number) => owned >= count,
      GetDrawItemData: (_: number, count: number) => ({ ...tokens, count }),
      // With a `dropcount` of 10, 25 draws leave a remainder of 5, and 10 - 5 makes 5 more draws.
      GetTreasureInfo: () => ({ luckcnt: 25 }),
      GetStageType: (kind: number) => kind,
      GetLotteryType: (camp: number) => camp + 3,
    },
  });
});

// Type 1 has no price in the table, so it asks for tokens even when none are held. For type 2, 9
// tokens do not cover ten draws and the whole price is due in money.
test.each([
  ['tokens where there is no price', 1, 10, 0, { ...tokens, count: 10 }],
  ['the price of one', 2, 1, 0, money],
  ['the price of ten', 2, 10, 9, tenmoney],
  ['tokens if there are enough', 2, 10, 10, { ...tokens, count: 10 }],
])('recruiting costs %s', (_, type, count, held, cost) => {
  owned = held;
  expect(recruitCost(type, count)).toEqual(cost);
});

test('only some kinds of draws count down to one of the best', () => {
  expect([drawsToTheBest(1), drawsToTheBest(2)]).toEqual([undefined, 5]);
});

// 2033 needs 40 fragments for card 2031, whose kind is 7; 39 give nobody. Where two are complete,
// the order of the rewards decides: 2034 comes first and leads to kind 8.
test.each([
  ['all fragments of one', [{ type: 1, id: 2033, count: 40 }], 7],
  ['too few', [{ type: 1, id: 2033, count: 39 }], 0],
  ['the first of two', [2034, 2033].map((id) => ({ type: 1, id, count: 80 })), 8],
  ['a currency with the same number', [{ type: 0, id: 2033, count: 80 }], 0],
  ['fragments that compose nobody', [{ type: 1, id: 2035, count: 80 }], 0],
])('a draw completes a general: %s', (_, rewards, kind) => {
  expect(completedGeneral(rewards)).toBe(kind);
});

test('previews put together what is equally good, and leave out what there is nothing of', () => {
  const groups = (list: ReturnType<typeof previewByStar>) =>
    list.map(({ title, percent, entries }) => [title, percent, entries.map(({ id }) => id)]);
  // The fragments stand last although their item has 4 stars, because `type2` puts them into the
  // group of 3. Their chance of 70 comes from key 100.
  expect(groups(previewByStar(2))).toEqual([
    ['五星武将', 10, [2031]],
    ['四星武将', 20, [2032]],
    ['武将碎片', 70, [2033]],
  ]);
  // Quality 6 is capped at 5, and no row has quality 4, so that title is missing.
  expect(groups(previewByQuality(2))).toEqual([
    ['无双', undefined, [2031]],
    ['猛将', undefined, [2032]],
    ['武将碎片', undefined, [2033]],
  ]);
});
