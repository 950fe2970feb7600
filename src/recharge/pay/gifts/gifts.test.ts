/*
 * Drives gift pages and red dots with made-up server messages, then checks what is shown, sent and
 * gained. The UI, models and tables are set up anew before each test, while `gains` is one array
 * that is emptied. Tests push a message, let the stage's clock run, and only then look at the
 * result. The last two tests need no page: they check the arithmetic of the bar and of the visible
 * sums.
 */
import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../../../config/testing';
import { GG } from '../../../core/registry/GG';
import { GameServer } from '../../../core/time/GameServer';
import { C2sProtocol } from '../../../net/ids/c2s';
import { S2cProtocol } from '../../../net/ids/s2c';
import { TagType } from '../../../redpoint/constants/TagType';
import { showRedDot } from '../../../redpoint/testing';
import { startUi, type TestUi } from '../../../ui/testing';
import { RechargeModel } from '../../RechargeModel';
import { FuliModel } from '../../welfare/FuliModel';
import { daysBar, sumsOfStage } from './giftRules';
import { NewRecharge200Panel, NewRechargeAnyPanel } from './ui/NewRechargeAnyPanel';

let ui: TestUi;
const gains: unknown[] = [];
const rewards = [{ type: 0, id: 2, count: 10 }];
const show = [1, 2, 3].map((day) => ({ day, rewards }));

beforeEach(() => {
  ui = startUi();
  gains.length = 0;
  // Replaces this one method, so that rewards shown as gained are collected in `gains` and can be
  // counted.
  Object.assign(GG.UserTips, { showGetRewardTips: (gained: unknown) => gains.push(gained) });
  GG.RechargeModel = new RechargeModel();
  GG.FuliModel = new FuliModel();
  // Day 7 lies before both `overday` limits of 8 in the tables below.
  GameServer.serverOpenDay = 7;
  setTables({
    ItemConfig: {},
    FirstChongConfig: { 1: { id: 1, recharge: 6, pic: 'own', show }, 2: { id: 2, recharge: 30, show } },
    FirstRechargeBaseConfig: { overday1: 8, overday2: 8, everrechargeLimit: 6 },
    FirstRechargeConfig: { 3: { id: 3, recharge: 30, type: 1, item: rewards } },
    EverRechargeConfig: { 2: { id: 2, day: 2, reward: rewards } },
    WelfareBaseConfig: { dailychargeval: 60 },
  });
});

const { cs_recharge_got_max_login_reward: take } = C2sProtocol;
/**
 * `reward` is a set of bits in which bit n stands for day n: `0b10` says that day 1 was taken,
 * `0b1110` days 1 to 3.
 */
const tell = (daycnt: number, reward: number) => {
  ui.server.push(S2cProtocol.sc_recharge_max_login_reward, { loginreward: [{ id: 1, daycnt, reward }] });
  ui.stage.pass(40);
};

test('a gift is shown as gained once the server says that this day was taken, and only then', () => {
  const page = ui.stage.show(new NewRechargeAnyPanel());
  page.DoOpen();
  expect([page.imgBg.source, page.lbAmount.text, page.btnBuy.visible, page.btnTake.visible]).toEqual([
    'own',
    '0/6',
    true,
    false,
  ]);
  // The payment reaches the 6 of the first row, but no login record has come yet. The first tap is
  // therefore refused with a toast, and only the tap after `tell(1, 0)` sends a request.
  ui.server.push(S2cProtocol.sc_recharge_count, { maxrecharge: 6 });
  ui.stage.pass(40);
  ui.stage.tap(page.btnTake);
  tell(1, 0);
  ui.stage.tap(page.btnTake);
  expect([ui.toasts, ui.server.requests(take)]).toEqual([['尚未购买！'], [{ index: 1, daycnt: 1 }]]);
  // This message is about something else.
  tell(1, 0);
  expect(gains).toEqual([]);
  // The same news comes twice, yet the reward may be shown once: the first message uses up the
  // claim.
  tell(1, 0b10);
  tell(1, 0b10);
  expect([gains, page.btnTake.background.source, page.imgTaken1.visible]).toEqual([[rewards], 'ui_sc_detjl', true]);
  ui.stage.tap(page.btnTake);
  expect(ui.toasts.at(-1)).toBe('登录第2天可领取');
  // Days 2 and 3 are now marked as taken without a claim from this page, so the number of gains
  // stays 1.
  tell(3, 0b1110);
  expect([page.btnTake.background.source, page.btnTake.touchEnabled, gains.length]).toEqual(['ui_sc_dstjl', false, 1]);
});

test('a page for which the platform has no amount shows the first one, with its own picture', () => {
  const page = ui.stage.show(new NewRecharge200Panel());
  page.DoOpen();
  // The amount is that of row 1, but not its picture `own`.
  expect([page.imgBg.source, page.lbAmount.text]).toEqual(['ui_sc_200zlbg01', '0/6']);
});

const { sc_recharge_dailyrechare: daily, sc_recharge_first_info: sums, sc_welfare_info: welfare } = S2cProtocol;

// Each case first makes a reward wait, then reports it as taken. The numbers just reach the
// tables: 60 is `dailychargeval`, 30 the sum of row 3, and 2 the day of row 2, whose id is bit 2
// in `0b100`.
test.each<[tag: TagType, waits: () => void, isTaken: () => void]>([
  [TagType.ShouChongBasic, () => tell(1, 0), () => tell(1, 0b10)],
  [
    TagType.DailyFirstCharge,
    () => ui.server.push(daily, { dailyrechareyb: 60 }),
    () => ui.server.push(daily, { dailyrechareyb: 60, dailyrecharerec: 1 }),
  ],
  [
    TagType.Firstcharge,
    () => ui.server.push(S2cProtocol.sc_recharge_count, { firstrecharge: 30, maxrecharge: 30 }),
    () => ui.server.push(sums, { firstreward: [3] }),
  ],
  [
    TagType.LianXu,
    () => ui.server.push(welfare, { rechargedaycnt: 2 }),
    () => ui.server.push(welfare, { rechargedaycnt: 2, rechargedayflag: 0b100 }),
  ],
])('red dot %i is there while something waits', (tag, waits, isTaken) => {
  const dot = showRedDot(tag);
  const seen = [dot.visible];
  for (const happens of [waits, isTaken]) {
    happens();
    ui.stage.pass(40);
    seen.push(dot.visible);
  }
  expect(seen).toEqual([false, true, false]);
});

test.each([
  [0, 0],
  [1, 75],
  [2, 160],
  [3, 245],
  [5, 330],
  [9, 415],
])('after %i days the bar is %i long', (days, width) => {
  // The marks stand at 75, 245 and 415. Five days are halfway from 3 to 7, hence 245 + 85 = 330;
  // nine days stop at the last mark.
  const marks = [1, 3, 7].map((needed, at) => ({ days: needed, x: 75 + 170 * at }));
  expect(daysBar(days, marks)).toBe(width);
});

test.each([
  [0, [1, 2]],
  [29, [1, 2]],
  [30, [1, 2, 3]],
  [999, [1, 2, 3, 4]],
])('after %i yuan the player sees the sums %j', (recharged, ids) => {
  // At 29 the next sum is 30, still in stage 1. At 30 it is 98, which opens stage 2. At 999 none
  // is left, so the last row's stage counts.
  const rows = [6, 30, 98, 198].map((recharge, at) => ({ id: at + 1, recharge, type: [1, 1, 2, 3][at]!, item: [] }));
  expect(sumsOfStage(rows, recharged).map(({ id }) => id)).toEqual(ids);
});
