/*
 * Drives the three pack windows as a player would meet them: the server pushes a message, the
 * model stores it, and the test reads what the open window shows. Tables, models and the list of
 * orders are made anew before each test. Taps and passing time go through the test stage, and
 * payments end in a stub that records their ids.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { setTables } from '../../../config/testing';
import { GG } from '../../../core/registry/GG';
import { GameServer } from '../../../core/time/GameServer';
import { S2cProtocol } from '../../../net/ids/s2c';
import type { Sproto } from '../../../net/schema';
import { startUi, type TestUi } from '../../../ui/testing';
import { ConditionGiftModel } from './ConditionGiftModel';
import { PetBagModel } from './PetBagModel';
import { ConditionGiftWin } from './ui/ConditionGiftWin';
import type { PetBagBuyItem } from './ui/PetBagBuyItem';
import { PetBagPanel } from './ui/PetBagPanel';
import type { PetUpLvBagBuyItem } from './ui/PetUpLvBagBuyItem';
import { PetUpLvBagPanel } from './ui/PetUpLvBagPanel';

let ui: TestUi;
/** What was sent to the cashier. */
let ordered: number[];

/**
 * Number 2 costs 12 and has the recharge id 102. The extra fields are spread last, so they replace
 * the counted ones, as with the fixed index or a recharge of 0 below.
 */
const parts = (count: number, more: object = {}) =>
  Array.from({ length: count }, (_, at) => {
    const number = at + 1;
    const price = { recharge: number * 6, rechargeid: 100 + number, reward: [] };
    return { id: number, type: number, index: number, tab: `第${number}个`, slogan: '', ...price, ...more };
  });

beforeEach(() => {
  ui = startUi();
  ordered = [];
  // The models register their message handlers in their constructors, so they are created after
  // the test UI has started and before anything is pushed.
  Object.assign(GG, {
    ConditionGiftModel: new ConditionGiftModel(),
    PetBagModel: new PetBagModel(),
    RechargeModel: { sendRecharge: (id: number) => ordered.push(id) },
  });
  // New gifts make the models open windows by themselves; this stub prevents that, as the tests
  // create and open their own.
  GG.ViewManager.open = () => undefined as never;
  const pack = parts(3, { index: 5, type: 1 }).map((part, at) => ({ ...part, package: at ? 0 : 1 }));
  setTables({
    NewLimitedPackConfig: { 1: parts(2, { index: 1 }), 2: parts(1, { index: 2, recharge: 0 }) },
    AssistancePackConfig: { 5: [pack] },
    StarLevelPackConfig: { 6: parts(3, { id: 6 }) },
    ItemConfig: {},
  } as never);
});

const later = (seconds: number) => GameServer.serverTime + seconds;

test('offers that come one after the other get their tabs; the chosen one stays, also when it is over', () => {
  const tell = (index: number, type: number, status = 0) => {
    const datas = [{ index, type, status, endtime: later(60), newgift: true }];
    ui.server.push(S2cProtocol.sc_condition_update, { datas });
    ui.stage.pass(300);
  };
  const win = ui.stage.show(new ConditionGiftWin());
  win.DoOpen();
  // Gives the number of tabs, the selected one, the price label and which of the three buttons is
  // visible: 0 to buy, 1 to take, 2 for taken, -1 for none.
  const seen = () => {
    const buttons = [win.btnRecharge, win.btnReward, win.imgGain].map(({ visible }) => visible);
    return [win.tabBar.numElements, win.tabBar.selectedIndex, win.btnRecharge.label, buttons.indexOf(true)];
  };
  expect([win.tabBar.numElements, win.content.visible]).toEqual([0, false]);
  tell(2, 1);
  expect([win.content.visible, ...seen()]).toEqual([true, 1, 0, '998元', 0]);
  // Tabs follow the order of arrival, so the second one is index 1, type 2, with a price of 12 and
  // the order id 102.
  tell(1, 2);
  tell(1, 1);
  expect(seen()).toEqual([3, 0, '998元', 0]);
  ui.stage.tap(win.tabBar.children[1] as never);
  expect(seen()).toEqual([3, 1, '12元', 0]);
  ui.stage.tap(win.btnRecharge);
  tell(1, 2, 1);
  expect(seen()).toEqual([3, 1, '12元', 1]);
  tell(1, 2, 2);
  expect(seen()).toEqual([3, 1, '12元', 2]);
  ui.stage.tap(win.tabBar.children[2] as never);
  // The offers last 60 seconds, so after 61 the tap brings the notice instead of a second order.
  ui.stage.pass(61_000);
  ui.stage.tap(win.btnRecharge);
  expect([ordered, ui.toasts]).toEqual([[102], ['活动已过期']]);
});

/** What stands on the buttons; in brackets on those that take no tap. */
const labels = (rows: readonly unknown[]) =>
  (rows as (PetBagBuyItem | PetUpLvBagBuyItem)[]).map(({ btnGet }) =>
    btnGet.touchEnabled ? btnGet.label : `(${btnGet.label})`,
  );

// The flags count parts from 0, and the first stands for the whole pack. The three booleans are
// its buy button, take button and taken image; the labels belong to the parts after it. With [0,
// 1] the second part can be taken while the third still sells for 18.
test.each<[what: string, bought: number[], taken: number[], bundle: boolean[], parts: string[]]>([
  ['new', [], [], [true, false, false], ['12元', '18元']],
  ['bought as a whole', [1], [], [false, true, false], ['(已购买)', '(已购买)']],
  ['taken as a whole', [1], [1], [false, false, true], ['(已购买)', '(已购买)']],
  ['bought in part', [0, 1], [], [false, false, false], ['领取', '18元']],
  ['taken in part', [0, 1, 1], [0, 1], [false, false, false], ['(已领取)', '领取']],
])('the buttons of a pack for generals that is %s', (_, rewardupflag, getrewardflag, bundle, expected) => {
  const tell = (more: Sproto['assistance_pack']) => {
    const datas = [{ quality: 5, type: 1, isopen: 1, endtime: later(60), ...more }];
    ui.server.push(S2cProtocol.sc_helpherogift_update, { datas });
    ui.stage.pass(40);
  };
  tell({});
  const win = ui.stage.show(new PetBagPanel());
  win.DoOpen();
  // Pushed after opening, so the window has to redraw itself from the message.
  tell({ rewardupflag, getrewardflag });
  expect([win.btnBuy, win.btnGet, win.getimg].map(({ visible }) => visible)).toEqual(bundle);
  expect(labels(win.list.children)).toEqual(expected);
});

test.each<[what: string, bag: Sproto['star_pack'], expected: string[]]>([
  ['new', {}, ['6元', '12元', '18元']],
  ['bought', { buyindex: 2 }, ['(购买)', '领取', '(购买)']],
  ['taken', { buyindex: 2, rewardstatus: 1 }, ['(已领取)', '(已领取)', '(已领取)']],
])('the buttons of a pack for stars that is %s; it closes with its time', (_, bag, expected) => {
  const tell = (more: Sproto['star_pack']) => {
    ui.server.push(S2cProtocol.sc_supergeneral_update, { datas: [{ id: 6, endtime: later(60), ...more }] });
    ui.stage.pass(40);
  };
  tell({});
  const win = ui.stage.show(new PetUpLvBagPanel());
  // Replaced before opening, so that a close during opening would be counted too. The stub leaves
  // the window on the stage, where it may ask to close repeatedly; hence the last check doesn't
  // count the calls.
  const close = vi.spyOn(win, 'CloseSelf').mockImplementation(() => {});
  win.DoOpen();
  tell(bag);
  expect([labels(win.list.children), close.mock.calls.length]).toEqual([expected, 0]);
  ui.stage.pass(61_000);
  expect(close).toHaveBeenCalled();
});
