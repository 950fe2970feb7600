import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../../config/testing';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { type Kernel, startKernel } from '../../core/testing';
import { S2cProtocol } from '../../net/ids/s2c';
import { CardState } from './NewHandbookConst';
import { NewHandbookModel } from './NewHandbookModel';

const attack = (value: number) => [{ type: 2, value }];
const price = (id: number, count = 1) => [{ type: 1, id, count }];
const [relic, notes] = [50, 60];

/** Two types, the second shown first; the cards of type 1 have the qualities 1, 2, 2 and 3. */
const tables = {
  AttrPowerConfig: { 2: { power: 100 } },
  tujianSortConfig: { 1: { id: 1, sortid: 2 }, 2: { id: 2, sortid: 1 } },
  tujianListConfig: {
    11: { id: 11, type: 1, quality: 1, atter: attack(5), actreward: price(relic) },
    12: { id: 12, type: 1, quality: 2, atter: attack(7), actreward: price(relic + 1) },
    13: { id: 13, type: 1, quality: 2, atter: attack(9), actreward: price(relic + 2) },
    14: { id: 14, type: 1, quality: 3, atter: attack(1), actreward: price(relic + 3) },
    15: { id: 15 },
  },
  tujianLvproConfig: {
    0: { cost: price(notes) },
    1: { atter: attack(10), cost: price(notes) },
    2: { atter: attack(20), cost: price(notes) },
    3: { atter: attack(30) },
  },
  tujianBaseConfig: { maxLv: [1, 2, 9] },
  tujianMasterConfig: { 1: [{ totalStar: 3, atter: attack(100) }, { totalStar: 5 }] },
};

let kernel: Kernel;
let model: NewHandbookModel;
const watched: [item: number, event: MessageDef][] = [];
const init = (cardlist: { id: number; star: number }[], suitlv: number[] = []) =>
  kernel.server.push(S2cProtocol.sc_herocard_init, { cardlist, suitlv });
/** What lies in the bag. */
let bag: readonly number[] = [];
const hold = (...ids: number[]) => {
  bag = ids;
};
const typeOf = (type: number) => model.GetHandbookTypeArray().find((info) => info.type === type)!;

beforeEach(() => {
  kernel = startKernel();
  setTables(tables);
  hold();
  watched.length = 0;
  const AddListenerItem = (item: number, event: MessageDef) => watched.push([item, event]);
  const GetCount = (id: number) => Number(bag.includes(id));
  Object.assign(GG, { UserBag: { AddListenerItem, GetCount } });
  model = GG.NewHandbookModel = new NewHandbookModel();
  model.InitConfig();
});

test('levels of types come in the order in which they are shown, and nothing is lost that a push leaves out', () => {
  init(
    [
      { id: 11, star: 1 },
      { id: 99, star: 4 },
    ],
    [0, 2, 7],
  );
  init([{ id: 12, star: 0 }]);
  expect([typeOf(2).suitLv, typeOf(1).suitLv, model.GetCardStarNumById(1)]).toEqual([0, 2, 1]);
  expect([11, 12, 13, 15, 99].map((id) => model.HasCardInfo(id))).toEqual([true, true, false, false, false]);
});

test('activated cards come first, then those that can be paid, the best in front', () => {
  init([{ id: 11, star: 1 }]);
  hold(relic + 1);
  const order = () => model.GetAllCardArrayById(1).map(({ id }) => id);
  expect(order()).toEqual([11, 12, 14, 13]);
  hold(relic + 2);
  expect(order()).toEqual([11, 13, 14, 12]);
  expect(model.GetCardInfoById(12)!.status).toBe(CardState.LOCK);
});

test('a card gives its own attributes and those of its stars', () => {
  init(
    [
      { id: 12, star: 1 },
      { id: 13, star: 2 },
    ],
    [0, 1],
  );
  const card = model.GetCardInfoById(12)!;
  expect([card.GetCardAllAttrs(), card.GetCardAllAttrs(true)]).toEqual([attack(17), attack(27)]);
  expect([model.GetAllCardPowerById(1), typeOf(1).GetSuitPower()]).toEqual([17 + 29, 100]);
});

test.each<[string, [card: number, star: number][], suit: number, items: number[], isRed: boolean]>([
  ['a card can be activated', [], 0, [relic], true],
  ['a card can gain a star', [[12, 1]], 0, [notes], true],
  ['it has all stars of its quality', [[12, 2]], 0, [notes], false],
  ['there are no more stars for any card', [[14, 3]], 1, [notes], false],
  [
    'the type can rise',
    [
      [12, 2],
      [14, 1],
    ],
    0,
    [],
    true,
  ],
  [
    'it lacks a star for the next level',
    [
      [12, 2],
      [14, 2],
    ],
    1,
    [],
    false,
  ],
  [
    'it has reached its last level',
    [
      [12, 2],
      [14, 3],
    ],
    2,
    [],
    false,
  ],
])('the handbook waits for the player or does not: %s', (_, cards, suit, items, isRed) => {
  init(
    cards.map(([id, star]) => ({ id, star })),
    [0, suit],
  );
  hold(...items);
  expect(model.IsRed()).toBe(isRed);
});

test('it hears of the items that cards are activated with and rise by', () => {
  const items = [relic, relic + 1, relic + 2, relic + 3, notes];
  expect(watched).toEqual(items.map((item) => [item, MessageDef.NEW_HANDBOOK_ITEM]));
});
