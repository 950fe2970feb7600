/*
 * Runs the rules of equipment against small tables first, and then the model that the server
 * feeds. The first half calls plain functions and hands them the tables as an argument, so it
 * needs no running game. The second half starts a kernel and a new model before every test, pushes
 * server messages, and reads the outcome from events, red dots or getters. Items are numbered so
 * that their digits give suit and grade, which lets the expected values be worked out by hand.
 */
import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../../config/testing';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { type Kernel, startKernel } from '../../core/testing';
import { UserBag } from '../../items/UserBag';
import { S2cProtocol } from '../../net/ids/s2c';
import { TagType } from '../../redpoint/constants/TagType';
import { showRedDot } from '../../redpoint/testing';
import { HeroTreasureModel } from '../treasure/HeroTreasureModel';
import { HeroEquipModel } from './HeroEquipModel';
import { laggingSlots, refining, trackCost } from './pieceSteps';
import { attributesOfSuits, powerOfSuits, type WornPiece } from './placeStrength';
import { rebirthReturns } from './rebirth';

/**
 * All costs share one type and id, so amounts from different sources can add up to a single entry.
 */
const stone = (count: number) => [{ type: 1, id: 7, count }];
const attack = (value: number) => [{ type: 2, value }];
/**
 * An id of 0 makes an empty slot, as `idOf` then returns 0.
 */
const piece = (id: number, attrs: NonNullable<WornPiece['item']>['attrs'] = {}): WornPiece => ({ item: { id, attrs } });

/** Levels 0 to 6 in each slot. */
const levels = Array.from({ length: 7 }, (_, level) => (level < 6 ? { strengthencost: stone(level) } : {}));
/**
 * Rows must stay in the order of their levels, because `refining` finds level 1 at index 0. Each
 * level takes 100 / 10 = 10 steps of one stone.
 */
const refined = [1, 2, 3].map((refinelevel) => ({
  refinelevel,
  refinepro: attack(refinelevel),
  refinecost: stone(1),
  starexp: 100,
  singleclick: 10,
}));
/** 512 belongs to the suit 1 and has the grade 2. */
const kinds = [511, 512, 514, 523, 524];
/**
 * The last digit of an id is its star and grade, the one before it its suit: 523 has suit 2 and
 * grade 3. Suit 2 has no entry in `heroeSuitConfig`, so its pieces count as none.
 */
const tables = {
  AttrPowerConfig: { 2: { power: 100 } },
  BagBaseConfig: { exceed: 100 },
  ItemConfig: Object.fromEntries(kinds.map((id) => [id, { id, type: 3, subType: 0, star: id % 10 }])),
  heroConfig: Object.fromEntries(
    kinds.map((id) => [id, { heroattrs: attack(10), suitid: Math.floor(id / 10) % 10, Qualification: id % 10 }]),
  ),
  heroeSuitConfig: { 1: { Partid: [511, 512, 514] } },
  heroSuitConfig: {
    1: { 2: { Attributes: attack(50), power: 7 }, 4: { Attributes: attack(100), power: 9 } },
  },
  herostrengthenConfig: { 0: levels, 1: levels, 2: levels, 3: levels },
  heroequiprefineConfig: { 0: refined },
};
// Only what these tests read of each table.
const rules = tables as unknown as Parameters<typeof laggingSlots>[0];

// The last level is 6.
test.each<[string, number[], number[]]>([
  ['those that lag behind', [5, 3, 3, 5], [1, 2]],
  ['the same ones until they have caught up', [5, 4, 4, 5], [1, 2]],
  ['all when they stand even', [5, 5, 5, 5], [0, 1, 2, 3]],
  ['no empty slot', [3, -1, 2, -1], [2]],
  ['whatever can still rise, when others are at their top', [6, 4, 4, 6], [1, 2]],
  ['nothing at the top', [6, 6, 6, 6], []],
])('one tap raises %s', (_title, strengthened, raised) => {
  // A negative level stands for an empty slot. With [6, 4, 4, 6] there is no level 7, so slots 0
  // and 3 drop out; the best of the rest is 4, nobody lags, and both are raised.
  const pieces = strengthened.map((strengthen) => (strengthen < 0 ? piece(0) : piece(511, { strengthen })));
  expect(laggingSlots(rules, pieces)).toEqual(raised);
});

// Three pieces find no row for 3, hence no attributes, but their power adds the tiers 1 to 3: 0 +
// 7 + 0 = 7. Four give 7 + 9 = 16. The second 514 counts like any other piece, since worn pieces
// are counted and not kinds.
test.each<[string, number[], number, number]>([
  ['two pieces reach the first tier', [511, 512], 50, 7],
  ['a third counts only when a tier is for three, but the reached power stays', [511, 512, 514], 0, 7],
  ['four reach the last one', [511, 512, 514, 514], 100, 16],
  ['pieces of another suit do not help', [511, 524], 0, 0],
])('suits: %s', (_title, worn, attribute, power) => {
  const pieces = worn.map((id) => piece(id));
  const [gained] = attributesOfSuits(rules, pieces);
  expect([gained?.value ?? 0, powerOfSuits(rules, pieces)]).toEqual([attribute, power]);
});

// The price stands in the row of the present level, and the row after it must exist too. Level 0
// looks at index -1 and finds no price, though level 1 lies ahead; level 3 has a price but no row
// after it.
test.each<[string, number, number | undefined]>([
  ['a piece that was never refined has no row, and is not refined for free', 0, undefined],
  ['a level costs what its row says', 2, 1],
  ['the last level has no further step', 3, undefined],
])('refining: %s', (_title, refine, count) => {
  expect(trackCost(rules, refining, piece(511, { refine }), 0)?.[0]?.count).toBe(count);
});

// Strengthening to 4 returns the costs of levels 1 to 3, as level 0 is left out. Refining to 3
// with a progress of 25 returns 10 steps for each of the levels 1 and 2, and floor(25 / 10) = 2
// for the present one.
test.each<[string, object, number]>([
  ['what was paid for strengthening from the first level on', { strengthen: 4 }, 1 + 2 + 3],
  ['complete levels of refining, and the steps since', { refine: 3, refinexp: 25 }, 10 + 10 + 2],
  ['both in one entry', { strengthen: 2, refine: 1, refinexp: 10 }, 1 + 1],
])('a rebirth returns %s', (_title, growth, count) => {
  const reborn = stone(5);
  const own = { ...rules, heroConfig: { 511: { Qualification: 1, reborn } } };
  expect(rebirthReturns(own, { id: 511, slot: 0, growth })).toEqual(stone(5 + count));
});

// Without the check for 0 the division 100 / 0 would give Infinity. Each row now yields an entry
// with a count of 0, and the empty list expects that adding up drops such entries.
test('steps that bring no progress are nobody’s, and return nothing', () => {
  const endless = { ...rules, heroequiprefineConfig: { 0: refined.map((row) => ({ ...row, singleclick: 0 })) } };
  expect(rebirthReturns(endless, { id: 511, slot: 0, growth: { refine: 3 } })).toEqual([]);
});

// What the server tells

let kernel: Kernel;
let model: HeroEquipModel;

// The tables are set before the models are made. The equipment model is kept in a variable, so a
// test that needs it in `GG` has to put it there itself.
beforeEach(() => {
  kernel = startKernel();
  setTables(tables);
  GG.HeroTreasureModel = new HeroTreasureModel();
  model = new HeroEquipModel();
});
/**
 * Tells of place 3 alone; tests use place 4 as one of which the model has heard nothing.
 */
const init = (equip: WornPiece[], treasure: { id: number }[] = []) =>
  kernel.server.push(S2cProtocol.sc_station_init, { list: [{ id: 3, equip, treasure }] });

test('what changes of a piece is told in order, also when it comes at once', () => {
  const told: string[] = [];
  const { HERO_EQUIP_PLAUEFF, HERO_EQUIP_ONEREFINE, HERO_EQUIP_UPDATE } = MessageDef;
  // Listeners are added in the reverse of the expected order, so the order in `told` cannot come
  // from that of their registration.
  for (const event of [HERO_EQUIP_UPDATE, HERO_EQUIP_ONEREFINE, HERO_EQUIP_PLAUEFF] as const) {
    kernel.bus.addListener(event, (what?: unknown) => told.push(`${MessageDef[event]} ${Number(what)}`), told);
  }
  init([piece(511, { strengthen: 1, refine: 1 }), piece(0)]);
  // Strengthening and refining both rise in one message, which must bring both events and then the
  // general one. Only the first carries a number, the slot; the others read as NaN.
  const equip = piece(511, { strengthen: 2, refine: 2 });
  kernel.server.push(S2cProtocol.sc_station_equip_update, { id: 3, equipPos: 0, equip });
  // A place of which nothing is known yet.
  kernel.server.push(S2cProtocol.sc_station_equip_update, { id: 4, equipPos: 0, equip });
  // A slot that does not exist.
  kernel.server.push(S2cProtocol.sc_station_equip_update, { id: 3, equipPos: 1e9, equip });
  kernel.bus.deliverAll();
  expect(told).toEqual(['HERO_EQUIP_PLAUEFF 0', 'HERO_EQUIP_ONEREFINE NaN', 'HERO_EQUIP_UPDATE NaN']);
  // The list of place 3 still has two entries, so the slot 1e9 has not stretched it.
  expect([model.GetHeroEquipData(3), model.GetHeroEquipData(4)]).toEqual([[equip, piece(0)], undefined]);
});

test('strengthening calls for the player while he can pay for it', () => {
  let owned = 5;
  // The count is read through a function, so the later change of `owned` reaches the model without
  // a new bag.
  Object.assign(GG, { UserBag: { GetCount: () => owned }, HeroEquipModel: model });
  const dot = showRedDot(TagType.GeneralEquipStre);
  init([piece(511, { strengthen: 4 })]);
  kernel.advance(100);
  const before = dot.visible;
  owned = 1;
  // Level 4 costs 4 stones and 5 are owned, so the dot shows. Level 5 costs 5 with 1 owned; level
  // 6 still lies ahead, so it is the price that hides the dot and not the last level.
  const equip = piece(511, { strengthen: 5 });
  kernel.server.push(S2cProtocol.sc_station_equip_update, { id: 3, equipPos: 0, equip });
  kernel.advance(100);
  expect([before, dot.visible]).toEqual([true, false]);
});

test('all places told again bring new treasures, while known equipment stays', () => {
  const worn = [piece(511, { strengthen: 5 }), piece(512, { strengthen: 3 }), piece(512, { strengthen: 3 }), piece(0)];
  init(worn);
  init([piece(0), piece(0), piece(0), piece(0)], [{ id: 0 }, { id: 524 }]);
  // Slots 1 and 2 are both at 3, and the first of them is named; the empty slot 3 does not win as
  // the lowest. A place without pieces gives -1. The treasure with the id 0 brings no entry, and
  // the other keeps its index as `pos`.
  expect([model.GetHeroEquipData(3), model.GetWearEquipPos(3), model.GetWearEquipPos(4)]).toEqual([worn, 1, -1]);
  expect(GG.HeroTreasureModel.getDressBwInfos()).toMatchObject([{ itemid: 524, handle: -8, pos: 1 }]);
});

// Grades are compared strictly: 514 against 523 is 4 to 3 and better, 524 against 514 is 4 to 4
// and not.
test.each<[string, number, number, boolean]>([
  ['anything, while the slot is empty', 0, 511, true],
  ['a higher grade', 523, 514, true],
  ['nothing of a lower grade', 514, 523, false],
  ['nothing that is only as good', 514, 524, false],
])('the bag offers %s', (_title, worn, inBag, isBetter) => {
  init([piece(worn)]);
  // The bag is fetched before its data is pushed, so it exists when the message arrives.
  GG.UserBag = UserBag.ins();
  kernel.server.push(S2cProtocol.sc_bag_init_data, { datas: [{ handle: 1, id: inBag, count: 1 }] });
  expect(model.DoOneBattleEquipRed(3, 0)).toBe(isBetter);
});
