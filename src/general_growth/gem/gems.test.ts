import { beforeEach, expect, it, test } from 'vitest';
import { setTables } from '../../config/testing';
import { GG } from '../../core/registry/GG';
import { type Kernel, startKernel } from '../../core/testing';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import { ItemBaseData } from '../../shared/items/ItemBaseData';
import { GemRequest } from './constants/GemRequest';
import { GeneralGemData } from './GeneralGemData';
import { GeneralGemModel } from './GeneralGemModel';

/** Kinds of gems by type and power: 23 is the second type, with a power of 3. */
const kinds = [1, 2, 3, 4, 5, 6, 7, 8].flatMap((type) => [1, 2, 3, 4, 5, 6, 7, 8, 9].map((power) => 10 * type + power));
const attack = (value: number) => [{ type: 2, value }];
const dust = { type: 1, id: 500, count: 2 };

const tables = {
  ItemConfig: Object.fromEntries(kinds.map((id) => [id, { id, name: `宝石${id}`, quality: 1 }])),
  AttrPowerConfig: { 2: { power: 100 } },
  baoshiBaseConfig: { openId: 0, NeedStars: [0, 0, 3, 5, 7, 9] },
  baoshiListConfig: Object.fromEntries(
    kinds.map((id) => [id, { type: Math.floor(id / 10), quality: 1, maxstar: 1, atter1: attack(id % 10) }]),
  ),
};

const dbid = 7;
let mstar: number;
let kernel: Kernel;
let model: GeneralGemModel;
const bag: ItemBaseData[] = [];

beforeEach(() => {
  kernel = startKernel();
  setTables(tables);
  bag.length = 0;
  mstar = 4;
  const generals = { GetActPetInfo: (id: number) => (id === dbid ? { mstar } : undefined) };
  const UserBag = { getItemListConcat: () => [...bag], GetCount: () => dust.count, AddListenerItem() {} };
  Object.assign(GG, { GeneralModel: generals, UserBag, ViewManager: { close() {} } });
  model = GG.genGemModel = new GeneralGemModel();
});

function keep(...gems: number[]): void {
  for (const id of gems) {
    const item = new ItemBaseData();
    item.parser({ handle: 1000 + bag.length, id, count: 1 });
    bag.push(item);
  }
}
const wear = (...gems: number[]) => {
  const slots = gems.map((id, index) => ({ pos: index + 1, id }));
  kernel.server.push(S2cProtocol.sc_herocard_gemdata_init, { list: [{ dbid, gems: slots }] });
};
const asked = () => kernel.server.requests(C2sProtocol.cs_herocard_Gem_Common);
/** What goes where, such as 1:25 for the gem 25 in the first slot. */
const dressed = () =>
  asked().map((request) => `${request?.pos}:${bag.find(({ handle }) => handle === request?.handle)?.configID ?? 0}`);

// Four stars open three slots.
test.each<[string, number[], number[], string]>([
  ['the three strongest types, the weakest first', [11, 22, 33, 44, 55, 66, 77, 88], [], '1:66 2:77 3:88'],
  ['nothing that is only as good', [13], [13], ''],
  ['what beats a worn gem, in its slot', [15, 23], [13, 29], '1:15'],
  ['what finds a free slot', [15, 34], [13, 29], '1:34 3:15'],
  ['nothing while better types keep their slots', [45], [11, 22, 33], ''],
  ['nothing that a locked slot would take', [45], [11, 22, 33, 0, 0, 0], ''],
])('a general wears %s', (_title, inBag, worn, expected) => {
  keep(...inBag);
  wear(...worn);
  expect(model.canWearBetter(dbid)).toBe(expected !== '');
  model.sendDress(dbid);
  expect(dressed().join(' ')).toBe(expected);
});

it('a worn gem makes way when six better types are in the bag', () => {
  mstar = 9;
  keep(22, 33, 44, 55, 66, 77, 88);
  wear(0, 11);
  model.sendDress(dbid);
  expect(dressed().join(' ')).toBe('1:33 2:44 3:55 4:66 5:77 6:88');
});

it('of equal gems in the bag the last is worn', () => {
  keep(13, 13);
  model.sendDress(dbid);
  expect(asked().map((request) => request?.handle)).toEqual([1001]);
});

it('slots open with stars; gems of the bag are always at hand', () => {
  const isOpen = (id: number) => [1, 2, 3, 4].map((pos) => model.slotOf(id, pos).isUnlock);
  expect([isOpen(dbid), isOpen(8)]).toEqual([
    [true, true, true, false],
    [false, false, false, false],
  ]);
  expect([model.slotOf(dbid, 4).needStar, model.wrapGem(11).isUnlock]).toEqual([5, true]);
});

it('a slot is offered what the general does not wear yet, the strongest first', () => {
  keep(12, 23, 19, 38);
  wear(0, 11);
  expect(model.getGeneraGemsByGenId(dbid, 1).map(({ gemData }) => gemData.gemId)).toEqual([38, 23]);
});

it('all is taken off but what is locked', () => {
  wear(11, 0, 33, 44);
  model.sendUnfix(dbid);
  expect(asked()).toEqual([1, 3].map((pos) => ({ type: GemRequest.Wear, handle: 0, dbid, pos, count: 0 })));
});

it('each part of the power is rounded by itself', () => {
  setTables({
    ...tables,
    AttrPowerConfig: { 2: { power: 50 } },
    baoshiListConfig: { 11: { type: 1, quality: 3, atter1: attack(199) } },
    baoshiLevelUpConfig: { 3: { 2: { atter: attack(101) } } },
    baoshiProConfig: {
      11: { 1: { exp: 10, proexp: 25, attrpower: attack(4), attrpower1: attack(1), attrpower3: attack(2) } },
    },
    baoshiDiaoZhuoConfig: { 3: { 1: { attrpower: 10 } } },
    baoshiShenWenConfig: { 11: { 6: { atter: attack(3), attrpower: [...attack(1000), ...attack(500)] } } },
    baoshiStarProConfig: { 11: { 1: { attr: attack(5) } } },
  });
  const gem = new GeneralGemData(11);
  gem.update({
    id: 11,
    data: { strengthen: 2, refine: 1, refinexp: 3, devourlv: 1, attrs: attack(7), shengjie: 6, star: 1 },
  });
  // Own 201, base 101 + 2 x 4 + 3 x 1 + 3 + 7, stars 5, a tenth of the level's 101, and 15 percent of its own.
  expect([gem.gemCharAttrs, gem.gemBaseAttrs, gem.gemTexCharValue]).toMatchObject([attack(201), attack(122), 15]);
  expect(gem.gemPower).toBe(100 + 61 + 2 + 5 + 15);
});

it('asks only for what the player can pay, and names gems by where they are', () => {
  const carving = { cost: [dust], attr: { 2: 10 } };
  setTables({
    ...tables,
    baoshiLevelUpConfig: { 1: [{ cost: [dust] }] },
    baoshiDiaoZhuoConfig: { 1: [carving] },
    baoshiShenWenConfig: { 11: [{ cost: [{ ...dust, count: 3 }] }] },
  });
  keep(11);
  wear(11);
  const [inBag, worn] = [model.getAllGeneralGemBagDatas()[0]!, model.slotOf(dbid, 1)];
  model.sendGemUplv(worn);
  model.sendGemUpTex(worn);
  // Ten carvings are requested even if only one can be paid: the server decides.
  model.sendGemUpCar(inBag, 10);
  inBag.gemData.update({ id: 11, data: { attrs: attack(10) } });
  model.sendGemUpCar(inBag, 10);
  model.sendGemUpStar(worn, inBag);
  expect(asked()).toEqual([
    { type: GemRequest.Level, handle: 0, dbid, pos: 1, count: 0 },
    { type: GemRequest.Carve, handle: 1000, dbid: 0, pos: 0, count: 10 },
    { type: GemRequest.CarvingLevel, handle: 1000, dbid: 0, pos: 0, count: 0 },
    { type: GemRequest.Star, handle: 0, dbid, pos: 1, count: 1000 },
  ]);
  expect(kernel.toasts).toEqual(['数量不足']);
});
