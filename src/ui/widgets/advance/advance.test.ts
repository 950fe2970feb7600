/*
 * Checks the upgrade page and its request pacing against a simulated stage, server and clock. A
 * small panel records each request it would send, while the fake bag and dialogs read and fill
 * variables that are set afresh for every test. Time moves only through `ui.advance`, and answers
 * come only through `ui.server`, so a test decides which of tick, answer and page update is still
 * awaited. Two tests leave the panel out and use `SentSteps` or `RoleSendUpgradeData` directly.
 */
import { afterEach, beforeEach, expect, it } from 'vitest';
import { setTables } from '../../../config/testing';
import type { Cost } from '../../../core/checks/Checker';
import { type Question, setDialogs } from '../../../core/registry/dialogs';
import { GG } from '../../../core/registry/GG';
import { button } from '../../../engine/ui/Button';
import { skin, skinned } from '../../../engine/ui/skin';
import { S2cProtocol } from '../../../net/ids/s2c';
import { startUi, type TestUi } from '../../testing';
import { BaseAdvancePanel } from './BaseAdvancePanel';
import { RoleSendUpgradeData } from './RoleSendUpgradeData';
import { SentSteps } from './SentSteps';

const PanelSkin = skin(
  'TestAdvanceSkin',
  {},
  button('btnUp', { y: 0 }),
  button('btnAuto', { label: '自动进阶', y: 100 }),
  button('btnOnce', { y: 200 }),
);

class Panel extends skinned(BaseAdvancePanel, PanelSkin) {
  cost: Cost[] | undefined = [{ type: 1, id: 7, count: 10 }];
  sent: string[] = [];
  isLast = false;

  override OnOpen(): void {
    this.btns = [this.btnUp];
    this.autoBtns = [this.btnAuto, this.btnOnce];
    super.OnOpen();
    this.CreateAuto('自动进阶');
  }
  override GetCost(): readonly Cost[] | undefined {
    return this.cost;
  }
  override SendAdvance(index: number): void {
    this.sent.push(`step ${index}`);
  }
  override SendAutoAdvance(kind: number): void {
    this.sent.push(`auto ${kind}`);
  }
  override StopAuto(): boolean {
    return this.isLast;
  }
}

let ui: TestUi;
let owned: number;
let offers: number[][];
let asked: Question[];

beforeEach(() => {
  ui = startUi();
  owned = 100;
  offers = [];
  asked = [];
  // `GetCount` reads `owned` at each call, so a test can change the stock in the middle of a run.
  Object.assign(GG, { UserBag: { GetCount: () => owned }, actorModel: { GetNum: () => 500 } });
  setTables({ ItemConfig: {}, YuanBaoStore: { 1: { id: 7, currency: { count: 5 } } } });
  setDialogs({
    buyGoods: (...offer) => offers.push(offer),
    ask: (question) => asked.push(question),
  });
});
afterEach(() => setDialogs());

function open(): Panel {
  const panel = ui.stage.show(new Panel());
  panel.DoOpen();
  return panel;
}

it('asks for a step when its cost is met, and offers what is missing', () => {
  const panel = open();
  ui.stage.tap(panel.btnUp);
  owned = 4;
  ui.stage.tap(panel.btnUp);
  expect([panel.sent, offers]).toEqual([['step 0'], [[7, 6]]]);
  // An empty cost lets no step pass, whereas `undefined` skips the check, so these two taps add
  // just one step.
  panel.cost = [];
  ui.stage.tap(panel.btnUp);
  panel.cost = undefined;
  ui.stage.tap(panel.btnUp);
  expect(panel.sent).toEqual(['step 0', 'step 0']);
});

it('goes on by itself at the pace of the answers', () => {
  const panel = open();
  ui.stage.tap(panel.btnAuto);
  // Ticks come every 200 ms, yet only the first one sends, because the step stays unanswered.
  ui.advance(1000);
  expect([panel.sent, panel.btnAuto.label]).toEqual([['auto 0'], '停止']);
  // Something else has changed.
  panel.UpdateContent();
  ui.advance(1000);
  expect(panel.sent).toHaveLength(1);
  // The update above has already marked the page as shown, so this answer is the last thing the
  // next tick waits for.
  ui.server.told();
  ui.advance(1000);
  expect(panel.sent).toHaveLength(2);
  panel.isLast = true;
  panel.UpdateContent();
  expect([panel.sent.length, panel.btnAuto.label]).toEqual([2, '自动进阶']);
  ui.stage.tap(panel.btnOnce);
  expect(panel.sent).toHaveLength(3);
  ui.stage.tap(panel.btnAuto);
  // Closing comes before the new run's first tick, so the count stays at 3.
  panel.DoClose();
  ui.advance(1000);
  expect([panel.sent.length, panel.btnAuto.label]).toEqual([3, '自动进阶']);
});

it('begins and ends with a double tap as with a single one', () => {
  const panel = open();
  const labels = [0, 1].map(() => {
    // Two toggles would cancel each other and leave the label as it was, so a changed label shows
    // that the pair counts once.
    ui.stage.tap(panel.btnAuto, 2);
    ui.advance(500);
    return panel.btnAuto.label;
  });
  expect(labels).toEqual(['停止', '自动进阶']);
});

it.each([
  ['is refused', () => ui.server.push(S2cProtocol.sc_error_code, { msg: '服务器忙' }), []],
  ['gets no answer', () => ui.server.drop(), ['服务器没有回应，已停止']],
])('stops when a step %s', (_, end, toasts) => {
  const panel = open();
  ui.stage.tap(panel.btnAuto);
  // Long enough for the tick at 200 ms, too short for a second one.
  ui.advance(300);
  end();
  expect([panel.sent, panel.btnAuto.label, ui.toasts]).toEqual([['auto 0'], '自动进阶', toasts]);
});

it.each([
  ['the stage has left', 100, 3, 3],
  ['the material allows', 25, 5, 2],
  ['it takes to find out what is missing', 0, 5, 1],
])('has no more steps on their way than %s', (_, material, stepsLeft, count) => {
  owned = material;
  const sent = new SentSteps(
    () => true,
    () => {},
  );
  // Nothing answers, so the count only grows. With 25 in stock and a cost of 10, the second step
  // needs 20 and passes, but the third needs 30 and ends the loop. The first is never checked
  // against the stock, hence 1 with nothing owned.
  while (sent.canAdd(stepsLeft, [{ type: 1, id: 7, count: 10 }])) sent.add();
  expect(sent.count).toBe(count);
});

it('stops when it cannot pay', () => {
  const panel = open();
  owned = 0;
  ui.stage.tap(panel.btnAuto);
  ui.advance(1000);
  // The failed attempt stops the run, so the offer is made once and not at every tick.
  expect([panel.sent, panel.btnAuto.label, offers]).toEqual([[], '自动进阶', [[7, 10]]]);
});

it('buys what is missing once the player has agreed, for as long as it runs', () => {
  owned = 8;
  const sent: number[] = [];
  const driver = new RoleSendUpgradeData(
    undefined,
    (kind) => sent.push(kind),
    () => [{ id: 7, count: 10 }],
    () => true,
  );
  driver.SendOnce();
  expect([sent, asked[0]!.text]).toEqual([[], '道具不足，是否花费10元宝购买？']);
  // Two are missing at 5 each, hence the 10 in the question. Consent to a single step pays for
  // that step only, so the run started next has to ask again.
  asked[0]!.onConfirm!();
  driver.Toggle();
  ui.advance(250);
  expect([sent, driver.mIsAuto, asked.length]).toEqual([[2], false, 2]);
  // Asking stopped the run; this consent starts it again and holds until it stops.
  asked[1]!.onConfirm!();
  ui.advance(250);
  ui.server.told();
  driver.Continue();
  ui.advance(250);
  expect([sent, driver.mIsAuto, asked.length]).toEqual([[2, 2, 2], true, 2]);
  // An unanswered step would still count after the stop and hold back the first request of the
  // next run.
  ui.server.told();
  driver.Stop();
  driver.Toggle();
  ui.advance(250);
  expect(asked).toHaveLength(3);
  // The page closed before the player answered.
  driver.Stop();
  asked[2]!.onConfirm!();
  ui.advance(250);
  expect([sent.length, driver.mIsAuto]).toEqual([3, false]);
});
