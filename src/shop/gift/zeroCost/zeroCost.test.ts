/*
 * Tests the refundable gifts through the real model and panel, against a test server and stage.
 * Pushes set the states, taps on the panel cause requests, and the tests compare button, label,
 * toasts and requests with what is expected. The first test varies what the player has; the second
 * follows the states of two gifts in order, each step building on the last.
 */
import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../../../config/testing';
import { setHostPage } from '../../../core/host/page';
import { MoneyConst } from '../../../core/money/MoneyConst';
import { GG } from '../../../core/registry/GG';
import { GameServer } from '../../../core/time/GameServer';
import { C2sProtocol } from '../../../net/ids/c2s';
import { S2cProtocol } from '../../../net/ids/s2c';
import { startUi, type TestUi } from '../../../ui/testing';
import type { TabItem } from './ui/TabItem';
import { ZeroPurchasePanel } from './ui/ZeroPurchasePanel';
import { ZeroPurchaseModel } from './ZeroPurchaseModel';

let ui: TestUi;
let model: ZeroPurchaseModel;

const gift = (day: number, lv: number) => ({
  titleicon: '',
  icon: '',
  condes: '登录%s天',
  condes2: '100元宝购买',
  condes3: '',
  itemtype: 0,
  reward: [],
  buycondition: { day, lv },
  recondition: { value: 3 },
  cost: [{ type: 0, id: MoneyConst.yuanbao, count: 100 }],
});

beforeEach(() => {
  ui = startUi();
  model = GG.ZeroPurchaseModel = new ZeroPurchaseModel();
  // Gift 1 asks for exactly the day, level and price that the player below has, so one step down
  // in any of them blocks it. Gift 2 asks for less and costs the same.
  setTables({ FreeGiftRewardConfig: { 1: gift(5, 30), 2: gift(1, 10) }, ItemConfig: {} });
  Object.assign(GG, { actorModel: { level: 30, yb: 100 } });
  GameServer.serverOpenDay = 5;
});

const tell = (push: { status?: number[]; events?: { giftIndex: number; value: number }[] }) => {
  ui.server.push(S2cProtocol.sc_refund_info, push);
  // Lets time pass on the stage, so that an open panel has redrawn before anything is compared.
  ui.stage.pass(40);
};

// In the row for "too early" the level is too low as well: the day must win, with the button still
// there and no word of the level.
test.each<[what: string, day: number, level: number, yb: number, seen: unknown[], sent: number, told: string[]]>([
  ['sold', 5, 30, 100, ['100元宝购买', ''], 1, []],
  ['too early', 3, 1, 100, ['100元宝购买', ''], 0, ['2天之后可购买礼包']],
  ['for higher levels', 5, 29, 100, [false, '30级才可购买礼包'], 0, []],
  ['too dear', 5, 30, 99, ['100元宝购买', ''], 0, ['元宝不足']],
])('a gift that is %s', (_, day, level, yb, seen, sent, told) => {
  GameServer.serverOpenDay = day;
  Object.assign(GG.actorModel, { level, yb });
  setHostPage({ __CONFIG__: { __CLIENT_CONFIG_PARAM__: { unRecharge: true } } });
  // Gift 1 is offered and gift 2 claimed, so the panel opens on the first tab in each case, even
  // where nothing can be bought.
  tell({ status: [1, 4], events: [] });
  const panel = ui.stage.show(new ZeroPurchasePanel());
  panel.DoOpen();
  expect([panel.btnBuy.visible && panel.btnBuy.label, panel.lbUnlock.text]).toEqual(seen);
  if (panel.btnBuy.visible) ui.stage.tap(panel.btnBuy);
  expect(ui.server.requests(C2sProtocol.cs_refund_buy)).toEqual(Array(sent).fill({ giftindex: 1 }));
  expect(ui.toasts).toEqual(told);
});

test('it opens where something waits, and tells how far the rest is', () => {
  const first = () => [model.GetReceiveIndex(), model.GetCanBuyIndex()];
  // Before any push there are no states, so neither search finds a gift.
  expect(first()).toEqual([-1, -1]);
  tell({ status: [1, 1] });
  // Both are offered, but gift 1 is sold from day 5. On day 4 only gift 2 is left, at place 1.
  GameServer.serverOpenDay = 4;
  expect(first()).toEqual([-1, 1]);
  // Gift 1 now runs and gift 2 can be claimed, so the panel opens on the second tab.
  tell({ status: [2, 3], events: [{ giftIndex: 1, value: 2 }] });
  expect(first()).toEqual([1, -1]);
  const panel = ui.stage.show(new ZeroPurchasePanel());
  panel.DoOpen();
  expect([panel.btnBuy.label, panel.btnBuy.redPoint.visible]).toEqual(['领  取', true]);
  ui.stage.tap(panel.btnBuy);
  expect(ui.server.requests(C2sProtocol.cs_refund_get_reward)).toEqual([{ giftindex: 2 }]);
  // A reply without `res` counts as a failure.
  ui.server.reply(C2sProtocol.cs_refund_get_reward, {});
  expect(ui.toasts).toEqual(['领取失败']);
  ui.stage.pass(40);
  ui.stage.tap(panel.tabBar.children[0] as TabItem);
  expect([panel.btnBuy.visible, panel.lbUnlock.text]).toEqual([false, '登录2 / 3天']);
  // An empty list wipes the progress, so the open panel falls back to the text with its bare %s.
  tell({ events: [] });
  expect(panel.lbUnlock.text).toBe('登录%s天');
});
