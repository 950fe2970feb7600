import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../../config/testing';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { type Kernel, startKernel } from '../../core/testing';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { MagicWeaponModel } from './MagicWeaponModel';

const [Life, Attack, Sharp] = [1, 2, 31];
const general = 100;
const attack = (value: number) => [{ type: Attack, value }];

const tables = {
  petBiographyConfig: { [general]: { quality: 4 } },
  AttrPowerConfig: { [Life]: { power: 100 }, [Attack]: { power: 100 }, [Sharp]: { attrType: [Attack] } },
  generalWeaponBaseConfig: { openId: 1, growOpen: 3, growMin: [{ type: Sharp }] },
  generalWeaponListConfig: {
    4: { 2: { cost: [{}], exp: 10, proexp: 50, attrpower2: attack(100), attrpower1: attack(10) } },
  },
  weaponProCostConfig: { 4: { 3: { needxilian: 2 }, 5: { needxilian: 3 } } },
  weaponProConfig: { 4: [{}, { 3: { attr: attack(7) } }] },
  weaponStarConfig: {
    4: {
      1: [
        { level: 0, starAttr: [{ type: Life, value: 50 }], attr1: [{ type: Life, value: 1 }] },
        { level: 1, attr1: [{ type: Life, value: 2 }] },
        { level: 2, skill: 9 },
      ],
    },
  },
  weaponShenduanConfig: {
    4: { 0: [1, 2, 3].map((type) => ({ type, exp: 10, proexp: 100, attr2: attack(1), attr1: attack(type) })), 1: [] },
  },
  weaponGrowConfig: { 4: { 0: { byattrs: [{ type: Sharp, value: 5 }] }, 2: { growMax: { [Sharp]: 200 } } } },
};

const part = (id: number, level: number, exps: number[] = []) => ({
  id,
  intensify: { level },
  shenduan: { exps, level: 0 },
});
const weapon = {
  id: general,
  xilianLevel: { level: 2, exp: 3 },
  upstar: { level: 1, exp: 1 },
  zizhi: [{ type: Sharp, value: 200 }],
  difValue: [{ type: Sharp, value: -40 }],
};

let kernel: Kernel;
let model: MagicWeaponModel;
const init = (list: Sproto['magicweapon_part'][]) =>
  kernel.server.push(S2cProtocol.sc_magicweapon_init, { list: [{ ...weapon, list }] });
const update = (change: Sproto['sc_magicweapon_update_request']) =>
  kernel.server.push(S2cProtocol.sc_magicweapon_update, change);

beforeEach(() => {
  kernel = startKernel();
  setTables(tables);
  model = new MagicWeaponModel();
  GG.MagicWeaponModel = model;
});

test.each([
  ['the strongest element, of equal ones the first', [2, 3, 4, 5], [3, 5, 5, 2], [3, 5]],
  ['none that was not strengthened', [1, 2, 3, 4, 5], [0, 0, 0, 0, 0], []],
])('the look of a weapon: %s', (_title, elements, levels, look) => {
  init(elements.map((element, at) => part(element, levels[at]!)));
  expect([model.getGeneralIdLv(general), model.getGeneralIdLv(101)]).toEqual([look, []]);
});

test('a weapon is worth its practice, its elements, its stars and its forging, raised by its aptitudes', () => {
  init([part(2, 3, [4, 0, 10])]);
  const info = model.GetInfos(general)!;
  const forged = 3 + 4 * 1 + 10 * 3;
  expect(info.GetAllAttr()).toEqual([
    { type: Life, value: 51 },
    { type: Attack, value: 130 + 7 + forged },
  ]);
  expect([info.GetSinglePctAttrRate(Attack), info.GetPower()]).toEqual([10, Math.floor(51 + 1.1 * (137 + forged))]);
  expect(info.GetSXSkillId()).toBe(0);
});

test('a grade is full at its amount, an element can break through when all are', () => {
  init([part(1, 0, [10, 9, 12]), part(2, 0, [10, 10, 10])]);
  const [first, second] = [model.GetInfo(general, 1)!, model.GetInfo(general, 2)!];
  expect([1, 2, 3].map((grade) => first.IsMaxExpSDByType(grade))).toEqual([true, false, true]);
  expect([first.IsAllMaxExpSD(), second.IsAllMaxExpSD(), second.IsMaxSD()]).toEqual([false, true, false]);
});

test.each([
  ['within a star', { level: 1, exp: 1 }, [false, false]],
  ['on the last step of the last star', { level: 1, exp: 2 }, [true, true]],
  ['on a star that is not known', { level: 7, exp: 0 }, [false, false]],
])('the end of a star, and of all stars: %s', (_title, upstar, ends) => {
  kernel.server.push(S2cProtocol.sc_magicweapon_init, { list: [{ ...weapon, upstar, list: [] }] });
  const info = model.GetInfos(general)!;
  expect([info.IsMaxSxExp(), info.IsMaxSx()]).toEqual(ends);
});

test('strengthening waits for practice', () => {
  init([part(1, 3), part(2, 5), part(3, 4)]);
  expect([1, 2, 3, 4].map((element) => model.IsCanIntensify(general, element))).toEqual([true, false, false, false]);
});

test('a change tells when the level of practice is another one, and brings no elements that were not there', () => {
  const events: string[] = [];
  for (const event of ['MAGIC_WEAPON_STOP_XL', 'MAGIC_WEAPON_UPDATE'] as const) {
    kernel.bus.addListener(MessageDef[event], () => events.push(event), events);
  }
  init([part(1, 3)]);
  const told = [
    { id: general, xilianLevel: { level: 2, exp: 4 }, info: part(1, 4) },
    { id: general, xilianLevel: { level: 3 }, upstar: { level: 2 }, info: part(4, 9) },
    { id: general, xilianLevel: { level: 9 } },
  ].map((change) => {
    update(change);
    kernel.bus.deliverAll();
    return events.splice(0);
  });
  expect(told).toEqual([['MAGIC_WEAPON_UPDATE'], ['MAGIC_WEAPON_STOP_XL', 'MAGIC_WEAPON_UPDATE'], []]);
  const info = model.GetInfos(general)!;
  expect([info.XL, info.SX, info.GetInfo(1)!.QH.level, info.GetInfo(4)]).toEqual([
    { level: 3, exp: 0 },
    { level: 2, exp: 0 },
    4,
    undefined,
  ]);
  expect(info.GetZZDiffGrowAttr(Sharp)).toEqual({ type: Sharp, value: -40 });
});

test('other aptitudes can be saved while the server has some', () => {
  init([]);
  const canSave = [0, -40, 0].map((value) => {
    update({ id: general, info: part(1, 0, []), difValue: [{ type: Sharp, value }] });
    return model.GetInfos(general)!.CanSave;
  });
  expect(canSave).toEqual([false, true, false]);
  expect(model.GetInfos(general)!.IsZZAllMax()).toBe(true);
  setTables({ ...tables, generalWeaponBaseConfig: { growMin: [] } });
  expect(model.GetInfos(general)!.IsZZAllMax()).toBe(false);
});

test('tables without rows for a weapon give nothing', () => {
  setTables({ petBiographyConfig: {}, AttrPowerConfig: {} });
  init([part(1, 3, [1])]);
  const info = model.GetInfos(general)!;
  expect([info.GetAllAttr(), info.GetPower(), info.IsMaxXL(), info.IsMaxSx(), model.IsRed(general)]).toEqual([
    [],
    0,
    true,
    true,
    false,
  ]);
  expect([info.GetInfo(1)!.IsMaxSD(), info.GetInfo(1)!.IsAllMaxExpSD()]).toEqual([false, false]);
});
