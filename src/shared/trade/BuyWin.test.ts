/*
 * Runs the purchase window on a test stage with a stubbed player and checks what is shown, what is
 * sent and when the window closes. `beforeEach` sets up the stage, the item table and the services
 * that the window reads from `GG`. The tests then open the window through `open`, press buttons
 * through `tap`, and compare texts, toasts and the requests that reached the test server.
 */
import { beforeEach, expect, it, onTestFinished, test } from 'vitest';
import { setTables } from '../../config/testing';
import { MoneyConst } from '../../core/money/MoneyConst';
import { type Question, setDialogs } from '../../core/registry/dialogs';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import { SHOP_MONEY } from '../../shop/constants/shopMoney';
import { ShopManage } from '../../shop/ShopManage';
import { registerWindowClass } from '../../ui/framework/windowClasses';
import { startUi, type TestUi } from '../../ui/testing';
import { BuyWin } from './BuyWin';
import type { ShopNormalData } from './ShopNormalData';

let ui: TestUi;

beforeEach(() => {
  ui = startUi();
  // This test has no main screen that windows could cover.
  ui.manager.mViewImpl = undefined;
  setTables({ ItemConfig: { 7: { id: 7, name: '令牌', level: 3, quality: 2 } } });
  // The player has 100 of a money and no items in the bag. At the default price of 10 he can
  // therefore pay for ten pieces.
  Object.assign(GG, {
    ShopManage: new ShopManage(),
    actorModel: { GetNum: () => 100 },
    UserBag: { GetCount: () => 0 },
    RechargeModel: { IsFinishFirstRecharged: () => true },
  });
  registerWindowClass('BuyWin', BuyWin);
});

/**
 * The given goods are copied into a new object over the defaults: shop 3, index 5, item 7 at 10
 * gold. `buy` is the function that takes the place of the shop request.
 */
function open(goods: Partial<ShopNormalData> = {}, buy?: () => void): BuyWin {
  const price = { id: MoneyConst.gold, count: 10 };
  const window = ui.manager.open('BuyWin', { shopType: 3, index: 5, id: 7, currency: price, ...goods }, undefined, buy);
  ui.stage.pass(300);
  return window as BuyWin;
}
const tap = (control: Parameters<TestUi['stage']['tap']>[0]) => {
  ui.stage.tap(control);
  ui.stage.pass(300);
};

// With a limit of 20 and 5 bought, 15 remain and cost 150, although the player has only 100. With
// 7 bought of 5 nothing remains, yet the amount stays at one. Free goods have no upper bound, so
// 999 is kept.
test.each<[state: string, goods: Partial<ShopNormalData>, typed: string, count: string, total: number]>([
  ['no more than the player can pay', {}, '999', '10', 100],
  ['what the limit leaves, whatever it costs', { daycount: 20, buyTime: 5 }, '999', '15', 150],
  ['at least one', { daycount: 5, buyTime: 7 }, '3', '1', 10],
  ['at least one', {}, '0', '1', 10],
  ['as many as he likes of what is free', { currency: { id: MoneyConst.gold, count: 0 } }, '999', '999', 0],
])('the player chooses %s', (_, goods, typed, count, total) => {
  const window = open(goods);
  window.numLabel.field.typed(typed);
  expect([window.numLabel.text, window.totalPrice.price]).toEqual([count, total]);
});

// Two of five remain. The amount starts at 1, so only the upward steps work; +10 is cut to 2,
// which turns all four around.
test('a step that leads nowhere cannot be tapped', () => {
  const window = open({ daycount: 5, buyTime: 3 });
  const steps = () => [window.sub10Btn, window.sub1Btn, window.add1Btn, window.add10Btn].map(({ enabled }) => enabled);
  expect(steps()).toEqual([false, false, true, true]);
  tap(window.add10Btn);
  expect(steps()).toEqual([true, true, false, false]);
});

// Goods without a limit show nothing, those with one show the count, and those used up show that
// they are sold out.
test.each([
  [{}, ''],
  [{ daycount: 5, buyTime: 2 }, '(限购2/5)'],
  [{ daycount: 5, buyTime: 5, type: 4 }, '售罄(每周重置次数)'],
])('a limit is told: %j', (goods, text) => {
  expect(open(goods).used.text).toBe(text);
});

// The goods are handed over directly, since `open` would copy them and the later change of
// `buyTime` would not reach the window.
it('tells of a purchase that is reported only now', () => {
  const goods = { id: 7, currency: { id: MoneyConst.gold, count: 10 }, daycount: 1, buyTime: 0 };
  const window = ui.manager.open('BuyWin', goods) as BuyWin;
  ui.stage.pass(300);
  goods.buyTime = 1;
  // The message carries no counts; it only makes the window read the goods again.
  ui.server.push(S2cProtocol.sc_shop_buy_update, {});
  ui.stage.pass(40);
  expect(window.used.text).toBe('售罄');
});

// The emptied field counts as 1, and the maximum of sold out goods is 1 as well. Nothing has to be
// cut, so the field is not rewritten.
it('leaves an emptied field to the player when something changes, also of what is sold out', () => {
  const window = open({ daycount: 5, buyTime: 5 });
  window.numLabel.field.typed('');
  ui.server.push(S2cProtocol.sc_shop_buy_update, {});
  ui.stage.pass(40);
  expect(window.numLabel.text).toBe('');
});

// 1 + 10 is cut to the ten that the player can pay, and one less makes 9. In the second window the
// opener's function runs instead, so the number of requests stays at one.
it('buys as many as were chosen, or lets the opener buy', () => {
  const window = open();
  tap(window.add10Btn);
  tap(window.sub1Btn);
  tap(window.buyBtn);
  expect(ui.server.requests(C2sProtocol.cs_shop_buy)).toEqual([{ shopType: 3, index: 5, buynum: 9 }]);
  let bought = 0;
  tap(open({}, () => bought++).buyBtn);
  expect([bought, ui.server.requests(C2sProtocol.cs_shop_buy).length, ui.manager.isShow('BuyWin')]).toEqual([
    1,
    1,
    false,
  ]);
});

// Sold out goods leave the window open, a shortage of this money closes it.
test.each<[what: string, goods: Partial<ShopNormalData>, told: string, isOpen: boolean]>([
  ['is sold out', { daycount: 2, buyTime: 2 }, '售罄', true],
  ['costs too much', { currency: { id: SHOP_MONEY.weiwang, count: 1 } }, '威望值不足,无法兑换', false],
])('nothing is bought that %s', (_, goods, told, isOpen) => {
  tap(open(goods).buyBtn);
  expect([ui.toasts.at(-1), ui.manager.isShow('BuyWin')]).toEqual([told, isOpen]);
  expect(ui.server.requests(C2sProtocol.cs_shop_buy)).toEqual([]);
});

// One ingot more than the 100 he has is enough for the question. The dialog stub only collects it,
// so the test decides when the player agrees.
it('asks whether to recharge when ingots are missing, and stays until the player agrees', () => {
  const questions: Question[] = [];
  setDialogs({ ask: (question) => questions.push(question) });
  // Puts the dialogs back for the tests that follow, even if this one fails.
  onTestFinished(() => setDialogs());
  tap(open({ currency: { id: MoneyConst.yuanbao, count: 101 } }).buyBtn);
  expect([questions[0]?.text, ui.manager.isShow('BuyWin')]).toEqual(['所需元宝不足，是否前往充值？', true]);
  questions[0]?.onConfirm?.();
  ui.stage.pass(300);
  expect(ui.manager.isShow('BuyWin')).toBe(false);
});
