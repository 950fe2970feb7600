import { beforeEach, expect, it } from 'vitest';
import { setTables } from '../../config/testing';
import { GG } from '../../core/registry/GG';
import { type Kernel, startKernel } from '../../core/testing';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { BaGuaPModel } from './BaGuaPModel';
import { placeAt } from './ringPlaces';

const attack = (value: number) => [{ type: 2, value }];
const cost = (count: number) => [{ type: 1, id: 500, count }];
const rows = <Row>(count: number, row: (index: number) => Row) =>
  Object.fromEntries(Array.from({ length: count }, (_, index) => [index, row(index)]));

const tables = {
  AttrPowerConfig: { 2: { power: 100 } },
  baguapaiBaseConfig: { initiallevel: 10, addlevel: 10 },
  baguapaiTypeConfig: { 1: { type: 1, quality: 4, sort: 1, skill: 41 }, 2: { type: 2, quality: 5, sort: 2 } },
  baguapaiPartConfig: {
    1: Object.fromEntries([1, 2, 3, 4, 5, 6, 7, 8].map((id) => [1000 + id, { cost: cost(1), attrs: attack(1.5) }])),
    2: { 2001: { cost: cost(9) } },
  },
  baguapaiLevelupConfig: { 1: rows(36, (level) => ({ cost: cost(1), attrs: attack(level) })) },
  baguapaiAddtionConfig: { 1: rows(3, (row) => ({ addlevel: row + 1, attrs: attack(100) })) },
  baguapaiSkillConfig: {
    1: { 1: { level: 1, skill: [42], icon: 'a' }, 2: { level: 3, skill: [43, 44], icon: 'b' }, 3: { level: 9 } },
  },
  baguapaiFuyinConfig: {
    1: rows(18, (level) => ({ attrs1: attack(level), ...(level && level % 8 === 0 && { attrs2: attack(1000) }) })),
  },
  baguapaiQimenConfig: { 1: { 2: { attrpower1: attack(3), attrpower2: attack(10), attrpower3: 25 } } },
};

let kernel: Kernel;
let model: BaGuaPModel;
beforeEach(() => {
  kernel = startKernel();
  setTables(tables);
  Object.assign(GG, { UserBag: { GetCount: () => 1, AddListenerItem() {} } });
  model = GG.BaGuaPModel = new BaGuaPModel();
  model.InitConfig();
});

const tell = (data: Sproto['bagua_card']) => kernel.server.push(S2cProtocol.sc_bagua_update_data, { data });
const awake = (...levels: number[]) => levels.map((level, index) => ({ id: 1001 + index, level }));

it('all parts together decide how far a card can be strengthened, and which skill it has', () => {
  const cases: [levels: number[], limit: number, skill: number][] = [
    [[9, 9, 9, 9, 9, 9, 9], 10, 41],
    [[3, 3, 3, 3, 3, 3, 3, 1], 20, 42],
    [[3, 3, 3, 3, 3, 3, 3, 8], 35, 43],
    [[9, 9, 9, 9, 9, 9, 9, 9], 35, 0],
  ];
  for (const [levels, limit, skill] of cases) {
    tell({ type: 1, data: awake(...levels) });
    expect([model.GetStreLvLimit(1), model.GetSkillId(1)]).toEqual([limit, skill]);
  }
  expect(['41', '44', '99'].map((id) => model.GetSkillResIcon(Number(id)))).toEqual(['', 'b', '']);
});

it('the first card that is complete goes into battle; no answer takes it back', () => {
  const asked = () => kernel.server.requests(C2sProtocol.cs_bagua_skill);
  tell({ type: 1, data: awake(1, 1, 1, 1, 1, 1, 1) });
  tell({ type: 2, data: awake(1, 1, 1, 1, 1, 1, 1, 1) });
  expect(asked()).toEqual([]);
  tell({ type: 1, data: awake(1, 1, 1, 1, 1, 1, 1, 1) });
  expect(asked()).toEqual([{ skill: 1 }]);
  kernel.server.push(S2cProtocol.sc_bagua_update_skill, { skill: 1 });
  kernel.server.push(S2cProtocol.sc_bagua_update_skill, { skill: 0 });
  tell({ type: 1, data: awake(2, 1, 1, 1, 1, 1, 1, 1) });
  expect([model.IsBattleId(1), asked().length]).toEqual([true, 1]);
});

it('the power counts every way in which a card grows, each rounded for itself', () => {
  const cases: [card: Sproto['bagua_card'], power: number][] = [
    // An awakened piece gives 1.5 for each of its levels.
    [{ data: awake(1, 2) }, 4],
    // Levels, and a stage for every ten of them; there are three stages.
    [{ level: 29 }, 29 + 200],
    [{ level: 30 }, 30 + 300],
    // Runes, with a gift for every eight.
    [{ runnesLevel: 15 }, 15 + 1000],
    [{ runnesLevel: 16 }, 16 + 2000],
    // Gates raise their own attributes by a quarter.
    [{ qimeng: { level: 2 } }, 10 + 2],
    [{ qimeng: { level: 2, exp: 3 } }, 19 + 4],
  ];
  for (const [card, power] of cases) {
    tell({ type: 1, ...card });
    expect(model.GetBaGuaInfo(1)!.GetPower(), JSON.stringify(card)).toBe(power);
  }
});

it('what waits needs an activated card, room to rise and the material', () => {
  tell({ type: 1 });
  const card = model.GetBaGuaInfo(1)!;
  expect([card.IsCanAwake(), model.IsNoAwake(2), card.IsStrength()]).toEqual([true, false, false]);
  tell({ type: 1, data: awake(1), level: 9 });
  // Without a cost nothing can be written any more.
  expect([card.IsStrength(), card.IsFuYin(), card.IsSpeical()]).toEqual([true, false, false]);
  tell({ type: 1, data: awake(1), level: 10 });
  expect(card.IsStrength()).toBe(false);
});

it('a tap on the ring means the part in that direction', () => {
  const cases: [x: number, y: number, place: number | undefined][] = [
    [160, 40, 0],
    [245, 75, 1],
    [280, 160, 2],
    [160, 280, 4],
    [40, 160, 6],
    [75, 75, 7],
    [165, 165, undefined],
    [5, 5, undefined],
  ];
  for (const [x, y, place] of cases) expect(placeAt(x, y), `${x} ${y}`).toBe(place);
});
