/*
 * Drives a real recharge model through messages pushed by a test server and reads its answers
 * back. Each test gets a new kernel and model, so no sums or rewards carry over. The cases cover
 * the platform filter, the order and visibility of the offers, the payment totals, and the daily
 * gifts after a first recharge, mostly at the values where an answer flips.
 */
import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../config/testing';
import { startTestHost } from '../core/host/testLauncher';
import { GG } from '../core/registry/GG';
import { type Kernel, startKernel } from '../core/testing';
import { GameServer } from '../core/time/GameServer';
import { S2cProtocol } from '../net/ids/s2c';
import { RechargeModel } from './RechargeModel';

let kernel: Kernel;
let model: RechargeModel;

beforeEach(() => {
  kernel = startKernel();
  // The test's platform is number 3.
  startTestHost({ __CONFIG__: { __CLIENT_CONFIG_PARAM__: { forceRecharType: 1 } } });
  model = GG.RechargeModel = new RechargeModel();
});

// A leading 0 turns a list into exclusions: [0, 8] shows on platform 3, [0, 8, 3] does not. No
// list or an empty one excludes nobody.
test.each<[list: number[] | undefined, isShown: boolean]>([
  [undefined, true],
  [[], true],
  [[1, 3], true],
  [[1, 8, 9], false],
  [[0, 8], true],
  [[0, 8, 3], false],
])('of the platforms %j the third is one: %s', (list, isShown) => {
  expect(RechargeModel.filterPlat(list)).toBe(isShown);
});

test('the list of recharges shows what this player can buy here, cards and offers first', () => {
  const items = {
    1: { show: 1, amount: 600, type: 1 },
    2: { show: 1, amount: 60, type: 1 },
    3: { show: 1, amount: 60, type: 1 },
    4: { show: 0, amount: 1, type: 1 },
    5: { show: 1, amount: 1, type: 1, exPingTai: 2 },
    6: { show: 1, amount: 2, type: 1, exPingTai: 1 },
    7: { show: 1, amount: 1, type: 1, qudao: [0, 3] },
    20: { show: 1, amount: 1, type: 2 },
    30: { show: 1, amount: 2, type: 3 },
    31: { show: 1, amount: 1, type: 3 },
    60: { show: 1, amount: 9, type: 6 },
  };
  // The default stands before the row's own fields, so that items 5 and 6 keep their `exPingTai`.
  const rows = Object.entries(items).map(([id, row]) => [id, { exPingTai: 3, ...row, id: Number(id) }]);
  setTables({ PayItemsConfig: Object.fromEntries(rows) });
  const welfare: Record<string, number> = {};
  // The stub below reads this at call time, so assigning it starts or ends activity 60.
  let endTime = 0;
  Object.assign(GG, {
    FuliModel: { FuliData: welfare },
    NewActivityModel: { GetActivityDataById: (id: number) => (id === 60 && endTime ? { endTime } : undefined) },
  });
  const shown = () => model.getListItemData().source.map((row) => (row as { id: number }).id);
  // By amount: 2, 60, 60, 600. Item 4 is hidden by `show`, 5 by its device and 7 by its platform
  // list.
  const ingots = [6, 2, 3, 1];

  expect(shown()).toEqual([20, ...ingots]);
  model.MaxRechargeNum = 6;
  endTime = GameServer.serverTime + 1;
  expect(shown()).toEqual([60, 31, 30, 20, ...ingots]);
  // An end equal to the current second already counts as over, so 60 disappears.
  endTime = GameServer.serverTime;
  Object.assign(welfare, { lifelong: 1, month: 5, moncardlv: 2 });
  expect(shown()).toEqual([31, 30, ...ingots]);
  welfare.moncardlv = 3;
  expect(shown()).toEqual(ingots);
});

test('what the server tells of payments', () => {
  const { server } = kernel;
  Object.assign(GG, { actorModel: { level: 1 } });
  expect([model.IsFirstRecharged(), model.choicerechare]).toEqual([false, 0]);
  // The total of 900 stays the same in both rounds; only the greatest single payment decides, with
  // 200 as the first value that suffices.
  for (const [maxrecharge, isFinished] of [
    [199, false],
    [200, true],
  ] as const) {
    server.push(S2cProtocol.sc_recharge_count, { rechargeNum: 900, maxrecharge, firstrecharge: 30 });
    expect([model.getTotalMoney(), model.todayRechargeNum, model.hlczRecharge]).toEqual([900, 0, 30]);
    expect([model.IsFirstRecharged(), model.IsFinishFirstRecharged()]).toEqual([true, isFinished]);
  }
  server.push(S2cProtocol.sc_recharge_double, { reward: [2, 3] });
  expect([...model.reward]).toEqual([2, 3]);
  // A message without the list empties the set, because each one replaces the former.
  server.push(S2cProtocol.sc_recharge_double, {});
  expect([...model.reward]).toEqual([]);
});

test('the gifts of first recharges wait for their day', () => {
  const show = [1, 2, 3].map((day) => ({ day, rewards: [] }));
  setTables({ FirstChongConfig: { 4: { id: 4, recharge: 6, show } } });
  // Bit n of `reward` stands for day n, so 0b10 means that day 1 was taken.
  const tell = (daycnt: number, reward: number) =>
    kernel.server.push(S2cProtocol.sc_recharge_max_login_reward, { loginreward: [{ id: 4, daycnt, reward }] });
  const now = () => [model.FirstRechargeRed(4), model.getRewardDay(4), model.IsFinishFirstReward()];

  expect(now()).toEqual([false, -1, true]);
  tell(1, 0);
  expect(now()).toEqual([true, -1, true]);
  tell(2, 0b10);
  expect(now()).toEqual([true, 0, true]);
  tell(2, 0b110);
  // Days 1 and 2 are taken and day 3 has not come: nothing waits, yet something is left.
  expect(now()).toEqual([false, 1, true]);
  // On this platform the tier is the only one, though its number is not 1.
  tell(3, 0b1110);
  expect(now()).toEqual([false, 2, false]);
  // An empty message is ignored and the earlier record stays.
  kernel.server.push(S2cProtocol.sc_recharge_max_login_reward, {});
  expect(model.loginreward).toHaveLength(1);
});
