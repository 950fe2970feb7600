/*
 * Exercises the checks in Checker against a fixed player: level 10, VIP 1, 100 of every currency
 * and 3 of every item. The dialogs and the three kinds of tip are replaced with recorders that
 * append to one list, `shown`, so a row can state both the answer and exactly what the player was
 * told, in order. Both `shown` and the player are rebuilt before each test.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { setTables } from '../../config/testing';
import { startTestHost, type TestHost } from '../host/testLauncher';
import { type Question, setDialogs } from '../registry/dialogs';
import { GG } from '../registry/GG';
import { GameServer } from '../time/GameServer';
import { Checker, type Cost } from './Checker';

let host: TestHost;
let shown: unknown[][];

beforeEach(() => {
  host = startTestHost();
  shown = [];
  // Undefined arguments are dropped, so a call with one argument is recorded as a pair such as
  // ['plain', text] and a call with none as ['recharge'].
  const note = (kind: string) => (what?: unknown, more?: unknown) =>
    void shown.push([kind, what, more].filter((part) => part !== undefined));
  setDialogs({ ask: note('ask'), buyGoods: note('buy'), openRecharge: note('recharge') });
  const names = { 101: '铜钱', 102: '元宝', 5001: '木头', 5002: '石头' };
  setTables({ ItemConfig: Object.fromEntries(Object.entries(names).map(([id, name]) => [id, { name }])) });
  Object.assign(GG, {
    UserTips: { showTips: note('plain'), InfoTip: note('info'), ErrorTip: note('error') },
    actorModel: { level: 10, vipLv: 1, GetNum: () => 100 },
    UserBag: { GetCount: () => 3 },
    RechargeModel: { IsFinishFirstRecharged: () => false },
  });
  GameServer.serverOpenDay = 3;
});

afterEach(() => setDialogs());

const wood = (count: number) => ({ type: 1, id: 5001, count });
/**
 * The cast lets a cost go without its type. Id 2 still counts as a currency: 50 of 100 suffice,
 * whereas only 3 of item 5001 are there, so the tip names the wood.
 */
const untyped = (id: number) => ({ id, count: 50 }) as Cost;
/**
 * Too many as well, 9 against 3, yet no tip names it because `every` stops at the wood.
 */
const stone = { type: 1, id: 5002, count: 9 };

test.each<[string, () => boolean, boolean, unknown[][]]>([
  ['level 0', () => Checker.Level(0), true, []],
  ['level 11', () => Checker.Level(11), false, [['plain', '等级不足']]],
  ['VIP 2', () => Checker.VipLevel(2), false, [['plain', 'vip等级不足']]],
  ['VIP 2, silent', () => Checker.VipLevel(2, false), false, []],
  ['gold', () => Checker.Money(1, 101), false, [['plain', '铜钱不足']]],
  ['ingots', () => Checker.Money(2, 101), false, [['plain', '元宝不足']]],
  ['ingots, no tip mode', () => Checker.Money(2, 101, false), false, []],
  ['items', () => Checker.Data(wood(3)), true, []],
  ['missing items', () => Checker.Data(wood(5), false, true), false, [['buy', 5001, 2]]],
  ['two missing items', () => Checker.Datas([wood(5), stone]), false, [['info', '木头数量不足']]],
  ['a price without a type', () => Checker.Datas([untyped(2), untyped(5001)]), false, [['info', '木头数量不足']]],
  ['no costs', () => Checker.Datas([]), false, []],
  ['today', () => Checker.OpenDay(3), true, []],
  ['tomorrow', () => Checker.OpenDay(4), false, [['error', '开服第4天开启']]],
])('%s', (_name, check, isMet, tips) => {
  expect(check()).toBe(isMet);
  expect(shown).toEqual(tips);
});

test('offers a recharge for missing ingots, unless nothing is sold', () => {
  // One more than the 100 the player has.
  const cost = { type: 0, id: 2, count: 101 };
  expect(Checker.Data(cost, Checker.YUNBAO_FRAME)).toBe(false);
  const question = shown[0][1] as Question;
  expect(question).toMatchObject({ confirmLabel: '首充', title: '温馨提示' });
  // No action was passed along, so confirming does nothing but open the recharge.
  question.onConfirm!();
  // From here on the same shortage must give a plain tip instead of a second question.
  host.page.__CONFIG__ = { __CLIENT_CONFIG_PARAM__: { unRecharge: true } };
  Checker.Data(cost, Checker.YUNBAO_FRAME);
  expect(shown.slice(1)).toEqual([['recharge'], ['plain', '元宝不足']]);
});

test('runs the action when there is enough', () => {
  const action = vi.fn();
  // Exactly the amount owned, which still counts as enough.
  expect(Checker.Money(1, 100, true, undefined, action)).toBe(true);
  expect(action).toHaveBeenCalledTimes(1);
});
