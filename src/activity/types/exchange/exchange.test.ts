import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../../../config/testing';
import { GG } from '../../../core/registry/GG';
import { startKernel } from '../../../core/testing';
import { ActivityType12Data } from '../shops/ActivityType12Data';
import { ActivityType10Data } from './ActivityType10Data';
import { ActivityType58Data } from './ActivityType58Data';
import type { ExchangeData } from './ExchangeData';

const [item, currency] = [7, 8];

beforeEach(() => {
  startKernel();
  Object.assign(GG, {
    actorModel: { GetNum: () => 10 },
    UserBag: { GetCount: (id: number) => (id === item ? 10 : 0) },
  });
});

function make<Data extends ExchangeData>(kind: new () => Data, type: number, rows: object[], taken?: number[]): Data {
  setTables({ [`ActivityType${type}Config`]: { 1: rows } });
  const data = new kind();
  data.UpdateBase({ id: 1, type });
  data.update({ data: taken });
  return data;
}

const cost = (count: number, id = item) => ({ type: 1, id, count });

test.each<[state: string, rows: object[], taken: number[] | undefined, waits: boolean, order: number[]]>([
  ['within reach', [{ index: 1, cost: cost(10), count: 1 }], undefined, true, [1]],
  ['too dear', [{ index: 1, cost: cost(11), count: 1 }], [0], false, [1]],
  ['used up', [{ index: 1, cost: cost(1), count: 2 }], [2], false, [1]],
  ['open at any time, which calls nobody', [{ index: 1, cost: cost(1) }], [99], false, [1]],
  [
    'partly used up: that comes last',
    [1, 2, 3].map((index) => ({ index, cost: cost(1), count: 1 })),
    [1, 0, 1],
    true,
    [2, 1, 3],
  ],
  [
    'compared with what the first row costs',
    [
      { index: 1, cost: cost(99), count: 1 },
      { index: 2, cost: cost(5, 70), count: 1 },
    ],
    [],
    true,
    [1, 2],
  ],
])('an exchange is %s', (_state, rows, taken, waits, order) => {
  const coins = rows.map((row) => ({ ...row, moneytype: currency }));
  const traders = [() => make(ActivityType10Data, 10, rows, taken), () => make(ActivityType58Data, 58, coins, taken)];
  for (const trader of traders) {
    const data = trader();
    expect([data.hasReward(), data.GetShowList().map(({ index }) => index)]).toEqual([waits, order]);
  }
});

test('without a currency nothing can be paid', () => {
  const data = make(ActivityType58Data, 58, [{ index: 1, cost: cost(1), count: 1 }]);
  expect([data.count, data.GetCoinName(), data.hasReward()]).toEqual([0, '未知', false]);
});

test('what a shop has sold out comes last, with its limit', () => {
  const goods = [1, 2].map((index) => ({ index, type: index, count: 1, cost: cost(5), reward: [cost(3, 70 + index)] }));
  const shown = make(ActivityType10Data, 10, goods, [1]).getShopPanelShowList();
  expect(shown).toMatchObject([
    { index: 2, id: 72, count: 3, buyTime: 0, type: 3 },
    { index: 1, id: 71, count: 3, buyTime: 1, type: 6 },
  ]);

  setTables({
    ActivityType12Config: { 1: [1, 2, 3].map((index) => ({ index, id: cost(1, 70 + index), gold: cost(5) })) },
  });
  const random = new ActivityType12Data();
  random.UpdateBase({ id: 1, type: 12 });
  random.update({ countlist: [{ index: 1, count: 1 }, { index: 3 }] });
  expect(random.getShopPanelShowList().map(({ id, buyTime }) => [id, buyTime])).toEqual([
    [73, 0],
    [71, 1],
  ]);
});
