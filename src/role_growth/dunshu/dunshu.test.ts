import { beforeEach, expect, it, test } from 'vitest';
import { setTables } from '../../config/testing';
import { GG } from '../../core/registry/GG';
import { type Kernel, startKernel } from '../../core/testing';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { colorOfValue, delayOf, rerollCost } from './bookRules';
import { NewDunShuModel } from './NewDunShuModel';

const attack = (value: number) => [{ type: 2, value }];
const cost = [{ type: 1, id: 500, count: 1 }];
const tables = {
  AttrPowerConfig: { 2: { power: 100 } },
  newdunshuListConfig: { 1: { id: 1, quality: 4, atter: attack(100), skill: 41, actreward: cost } },
  newdunshuLvupConfig: { 4: { 0: { cost }, 3: { attrs: attack(7) }, 4: { attrs: attack(9) } } },
  newdunshuLvproConfig: {
    1: { 0: { cost, skill: 50 }, 1: { cost, skill: 51, attrpower1: attack(5), attrpower2: attack(10) }, 2: {} },
  },
  newdunshuZhulingConfig: { 1: { 0: { cost }, 1: { attrpower2: attack(0), attrpower3: 12.5 } } },
};

let kernel: Kernel;
let model: NewDunShuModel;
let held: number;
beforeEach(() => {
  kernel = startKernel();
  setTables(tables);
  held = 1;
  Object.assign(GG, { UserBag: { GetCount: () => held } });
  model = GG.NewDunShuModel = new NewDunShuModel();
});

const tell = (data: Sproto['dunshu_info']) => kernel.server.push(S2cProtocol.sc_dunshu_update, { data });

it('a book is as strong as its levels and steps make it; what was rerolled is not raised by infusing', () => {
  const cases: [book: Sproto['dunshu_info'], power: number][] = [
    [{ level: 3 }, 107],
    [{ level: 3, refine: 1 }, 117],
    [{ level: 3, refine: 1, refinenum: 3 }, 132],
    // An eighth of 107 is 13.375.
    [{ level: 3, inject: 1 }, 120],
    [{ level: 3, inject: 1, honeattr: attack(40) }, 160],
    // No such level.
    [{ level: 99 }, 0],
  ];
  for (const [book, power] of cases) {
    tell({ id: 1, ...book });
    expect(model.GetNewDSInfo(1)!.GetPower(), JSON.stringify(book)).toBe(power);
  }
});

it('infusing begins where refining ends, and waits for its material', () => {
  const waits = (refine: number) => {
    tell({ id: 1, refine, level: 3 });
    const book = model.GetNewDSInfo(1)!;
    return [book.IsStrength(), book.IsRefine(), book.IsZhuLing()];
  };
  expect([model.IsNoAwake(1), model.GetSkillId(1)]).toEqual([true, 41]);
  // Its level is the last one, though the table has another.
  expect([waits(1), waits(2), model.GetSkillId(1)]).toEqual([[false, true, false], [false, false, true], 0]);
  held = 0;
  expect([model.IsNoAwake(1), waits(1), waits(2)]).toEqual([false, [false, false, false], [false, false, false]]);
});

it('a push without a book changes nothing, and one without slots clears them', () => {
  kernel.server.push(S2cProtocol.sc_dunshu_init, { list: [{ id: 1 }], equiplist: [{ id: 1 }] });
  kernel.server.push(S2cProtocol.sc_dunshu_update, {});
  expect([model.mEquiplist, model.HasFreeSlot()]).toEqual([[{ id: 1 }], false]);
  kernel.server.push(S2cProtocol.sc_dunshu_equip_update, {});
  expect([model.mEquiplist, model.HasFreeSlot()]).toEqual([[], true]);
});

test('rerolling costs material, or else money; locks cost money in any case', () => {
  const ingots = (count: number) => ({ type: 0, id: 2, count });
  const material = { type: 1, id: 500, count: 2 };
  const base = { xlcost1: [material], xlcost2: [ingots(50)], freshMoney: [[ingots(20)], [ingots(60)]] };
  const cases: [locks: number, held: number, cost: object[]][] = [
    [0, 2, [material]],
    [1, 2, [material, ingots(20)]],
    [2, 9, [material, ingots(60)]],
    // There is no price for three.
    [3, 2, [material]],
    [0, 1, [ingots(50)]],
    [2, 1, [ingots(110)]],
    [3, 0, [ingots(50)]],
  ];
  for (const [locks, count, cost] of cases) expect(rerollCost(base, locks, () => count)).toEqual(cost);
});

test('the colour of a value tells how close it is to the highest one', () => {
  const ranges = (max: number) => [
    { min: 1, max: max / 2 },
    { min: max / 2, max },
  ];
  const rows = {
    newdunshuBaseConfig: { xlcolor: [20, 40, 60, 80, 100] },
    // The first is a list that begins with type 1.
    newdunshuxiliannumConfig: { 4: { 0: ranges(10), 1: ranges(200) }, 5: { 2: ranges(400) } },
  };
  const cases: [quality: number, value: number, color: number][] = [
    [4, 40, 1],
    [4, 41, 1],
    [4, 42, 2],
    [4, 200, 5],
    [4, 999, 5],
    [5, 200, 3],
    // The table has no row for this one.
    [6, 1, 5],
  ];
  for (const [quality, value, color] of cases) expect(colorOfValue(rows, quality, { type: 2, value })).toBe(color);
});

test('each slot waits for those before it', () => {
  expect([1, 2, 3].map((slot) => delayOf({ castCD: [5, 3, 4] }, slot))).toEqual([5, 8, 12]);
  expect([delayOf({ castCD: [5] }, 3), delayOf({}, 1)]).toEqual([5, 0]);
});
