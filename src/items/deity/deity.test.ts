/*
 * Checks the deity equipment model, its suit view and its table lookups against the sample tables
 * and a test server. The helpers wear and hold set up the slots and the bag, after which a test
 * asks the model directly or lets the server reply or push. Each test starts with a newly started
 * actor of level 60, so the slots and the bag have to be filled again in each test that needs
 * them.
 */
import { beforeEach, expect, test } from 'vitest';
import { sampleTables } from '../../../sample/build';
import { deityPieceOf } from '../../../sample/equipment';
import { startActor, type TestActor } from '../../actor/testing';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { DeityEquipConst } from './DeityEquipConst';
import { suitOf } from './growthViews';

const [attack, life] = [2, 1];
/**
 * Pieces for slot 0 from sets 1 and 4, the two ends of the awakening chain. The cast is needed
 * because `map` returns a plain array, not a pair.
 */
const [first, last] = [1, 4].map((set) => deityPieceOf(set, 0)) as [number, number];
const [fragment, jade] = [2107, 2110];
let game: TestActor;

/**
 * The position of an argument is its slot, and one without an id is an empty slot.
 */
const wear = (...slots: (Sproto['equip_data_red'] & { id?: number })[]) =>
  GG.DeityEquipModel.InitDeityEquipList(slots.map(({ id = 0, ...record }) => ({ item: { id }, ...record })));
/**
 * Handles start at 1, because the model uses handle 0 for no piece.
 */
const hold = (...items: [id: number, count: number][]) =>
  game.server.push(S2cProtocol.sc_bag_init_data, {
    datas: items.map(([id, count], index) => ({ handle: index + 1, id, count })),
  });

beforeEach(() => {
  game = startActor(sampleTables);
  game.logIn({ level: 60 });
});

// The last column lists the steps that are possible. Cases that expect nothing at the top have
// plenty of material, and for awaking level 99 too, so that only the top itself can be the reason.
test.each([
  ['an empty slot can be filled', 60, {}, [[fragment, 80]], 'compose awake'],
  ['the first piece is above the level, but can be made', 30, {}, [[fragment, 80]], 'compose'],
  ['a piece awakes', 60, { id: first }, [[fragment, 120]], 'awake'],
  ['its next one is above the level', 50, { id: first }, [[fragment, 120]], ''],
  ['the last one does not awake', 99, { id: last }, [[fragment, 9999]], ''],
  ['a piece takes a spirit', 60, { id: first }, [[jade, 1]], 'inject'],
  ['its spirit is at the top', 60, { id: first, injectstage: 10 }, [[jade, 99]], ''],
  ['an empty slot takes none', 60, {}, [[jade, 99]], ''],
] as const)('%s', (_, level, slot, items, expected) => {
  const model = GG.DeityEquipModel;
  GG.actorModel.level = level;
  wear(slot);
  // The table is `as const`, so its pairs are readonly and are rebuilt here as the tuples that
  // hold accepts.
  hold(...items.map(([id, count]): [number, number] => [id, count]));
  const can = { compose: model.CanDeityEquipCompose(0), awake: model.CanTheDeityEquipAwake(0) };
  const steps = Object.entries({ ...can, inject: model.CanTheDeityEquipInject(0) });
  // Steps that are not possible become empty arrays and vanish, and the rest keep the order of the
  // keys: compose, awake, inject.
  expect(steps.flatMap(([name, isSo]) => (isSo ? name : [])).join(' ')).toBe(expected);
});

test('infusions within a stage add to what the stage gives', () => {
  wear({ id: first, injectstage: 1, injectcount: 2 });
  expect(GG.DeityEquipModel.GetInjectAddAttr(0)).toEqual([
    { type: life, value: 480 + 2 * 80 },
    { type: attack, value: 96 + 2 * 16 },
  ]);
  // The two infusions must not carry over: the next stage gives its plain 960.
  expect(GG.DeityEquipModel.GetInjectAttr(0, 1, true)).toContainEqual({ type: life, value: 960 });
});

test('the result of a refining waits until the player keeps it', () => {
  const model = GG.DeityEquipModel;
  wear({ id: first, refineAttr: [{ type: attack, value: 10 }] });
  model.SendDeityEquipRefine(0, 1);
  // A refining can also lower an attribute, hence the negative change.
  game.server.reply(C2sProtocol.cs_equip_red_suit_refine, { ret: true, attrs: [{ type: attack, value: -3 }] });
  // The reply has arrived, yet the kept value is still 10; only the exchange makes it 10 - 3 = 7.
  expect(model.GetRefineAddAttr(0)).toEqual([{ type: attack, value: 10 }]);
  model.SendDeityEquipRefineExchange(0);
  game.server.reply(C2sProtocol.cs_equip_red_suit_replace, { ret: true });
  expect(model.GetDeityEquipData(0)).toMatchObject({ refineAttrs: [{ type: attack, value: 7 }], refineTempAttrs: [] });
});

test.each([
  ['nothing refined yet', [], false],
  ['one attribute below its limit', [240, 1199], false],
  ['all at theirs', [240, 1200], true],
])('refining is complete: %s', (_, [attackValue, lifeValue], isComplete) => {
  // The empty row leaves both values undefined, and the filter below then drops them, so the piece
  // is worn without any refined attribute.
  const values = [
    { type: attack, value: attackValue },
    { type: life, value: lifeValue },
  ];
  wear({ id: first, refineAttr: values.filter(({ value }) => value !== undefined) });
  expect(GG.DeityEquipModel.CheckIsRefineMax(0)).toBe(isComplete);
});

// With levels 3, 2 and 0 two pieces reach level 2 but only one reaches 3. A single piece of level
// 5 is not a pair, so the first level is shown as inactive.
test.each([
  [[1, 1], { level: 1, isActive: true }],
  [[3, 2, 0], { level: 2, isActive: true }],
  [[5], { level: 1, isActive: false }],
])('two pieces of a suit with the levels %j', (levels, expected) => {
  wear(...levels.map((suitlevel) => ({ id: first, suitlevel })));
  expect(suitOf(2)).toMatchObject(expected);
});

test('what is told of a slot that there is not changes nothing', () => {
  let count = 0;
  GG.MessageCenter.addListener(MessageDef.CHANGE_DEITY_EQUIP, () => count++, {});
  wear({ id: first });
  // Slot 7 is not in the list and slot 0 is. One message in total shows that the first push was
  // ignored.
  for (const equipPos of [7, 0]) {
    game.server.push(S2cProtocol.sc_equip_red_update_data, { equipPos, equipDatas: { item: { id: last } } });
    game.advance(500);
  }
  expect([count, GG.DeityEquipModel.GetDeityEquipNum()]).toEqual([1, 1]);
});

test('tables tell what holds at a number', () => {
  expect([0, 1, 5, 99].map((count) => DeityEquipConst.GetRateText(count))).toEqual([
    '灵气初凝',
    '灵气初凝',
    '灵气充盈',
    '即将突破',
  ]);
  const levels = (total: number) => [
    DeityEquipConst.GetCurInjectConfig(total)?.level,
    DeityEquipConst.GetNextInjectConfig(total)?.level,
  ];
  // A total between two thresholds keeps the lower one: 25 has reached 20 and heads for 40. Past
  // the last there is no next.
  expect([0, 25, 500].map(levels)).toEqual([
    [0, 20],
    [20, 40],
    [80, undefined],
  ]);
  expect([DeityEquipConst.GetDeltaNum(0, 1, 0, 3, 0), DeityEquipConst.GetDeltaNum(0, 1, 0, 3, 1)]).toEqual([20, 30]);
});
