/*
 * Tests the welfare model and its windows by playing the server: a test fills the tables it needs,
 * calls the model, lets the kernel's server reply or push, and compares dots, texts or gains. `GG`
 * is shared, so kernel, tables and model are set up anew before each test. Rewards announced to
 * the player end up in `gains`, one entry for each announcement.
 */
import { beforeEach, expect, onTestFinished, test } from 'vitest';
import { setTables } from '../../config/testing';
import type { RewardEntry } from '../../core/helpers/Util';
import { startTestHost } from '../../core/host/testLauncher';
import { GG } from '../../core/registry/GG';
import { type Kernel, startKernel } from '../../core/testing';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import type { Sproto } from '../../net/schema';
import { TagType } from '../../redpoint/constants/TagType';
import { showRedDot } from '../../redpoint/testing';
import { BaseView } from '../../ui/framework/BaseView';
import { forgetWindows, registerWindowClass } from '../../ui/framework/windowClasses';
import { SignKind } from '../constants/SignKind';
import { FuliModel } from './FuliModel';
import { OpenDayGifModel } from './OpenDayGifModel';
import { signDays } from './signRewards';
import { FuliWin } from './ui/FuliWin';
import { MonthCardView } from './ui/MonthCardView';
import { OpenDayGifWin } from './ui/OpenDayGifWin';
import { signProgress } from './ui/signProgress';

const goods = (id: number, count = 1): RewardEntry => ({ type: 1, id, count });
/**
 * Each box holds goods whose id equals its number of signatures, so a gain of `goods(15)` tells
 * which box it came from.
 */
const boxes = Object.fromEntries([7, 15, 22, 28].map((times) => [times, { times, reward: [goods(times)] }]));

let kernel: Kernel;
let model: FuliModel;
const gains: (readonly Partial<RewardEntry>[])[] = [];

beforeEach(() => {
  kernel = startKernel();
  gains.length = 0;
  // An announcement without rewards still adds an empty entry, so one that should not have been
  // made cannot slip past the comparison.
  GG.UserTips.showGetRewardTips = (rewards) => void gains.push(rewards ?? []);
  setTables({ SignComboConfig: boxes });
  Object.assign(GG, { RechargeModel: { dailyRechare: 0 } });
  model = GG.FuliModel = new FuliModel();
  model.InitConfig();
});

type Signing = Sproto['sc_welfare_signin_info_request'];

// Taken boxes are told by `totalreward`: at 7, the box of 15 is next and 15 signatures reach it;
// at 28 none is left, however many signatures there are.
test.each<[title: string, info: Signing, recharged: number, isRed: boolean]>([
  ['a fresh month', {}, 0, true],
  ['today is signed', { oversign: 3, cansign: 3 }, 0, false],
  ['and the player has recharged', { oversign: 3, cansign: 3 }, 6, true],
  ['whose reward was taken', { oversign: 3, cansign: 3, rechargesign: 1 }, 6, false],
  ['a box is reached', { oversign: 15, cansign: 15, totalreward: 7 }, 0, true],
  ['all boxes were taken', { oversign: 30, cansign: 30, totalreward: 28 }, 0, false],
])('the red dot of signing: %s', (_title, info, recharged, isRed) => {
  const dot = showRedDot(TagType.SignBoard);
  GG.RechargeModel.dailyRechare = recharged;
  kernel.server.push(S2cProtocol.sc_welfare_signin_info, info);
  // The dot changes with the clock and not within the push, so time has to pass before it is read.
  kernel.advance(100);
  expect(dot.visible).toBe(isRed);
});

// Four boxes make parts of 25. Twelve signatures are past the box of 7 and 5 of the 8 steps
// towards 15: 25 + floor(5 / 8 * 25) = 40. From 28 on no box is ahead, and the bar is full.
test.each([
  [0, 0],
  [7, 25],
  [12, 40],
  [28, 100],
  [31, 100],
])('%i signatures fill the bar to %i', (signed, value) => {
  expect(signProgress(signed, 100, 4)).toBe(value);
});

test('a month has as many days as the calendar says', () => {
  // Both months get 31 rows, so a right length can only come from the calendar. `Date` counts
  // months from 0 and the table from 1: `new Date(2028, 1, 3)` lies in February of a leap year and
  // uses key 2.
  const days = Array.from({ length: 31 }, (_, at) => ({ day: at + 1, reward: [] }));
  setTables({ SignDayawardConfig: { 2: days, 4: days } });
  expect(
    [new Date(2028, 1, 3), new Date(2027, 1, 3), new Date(2027, 3, 3)].map((date) => signDays(date).length),
  ).toEqual([29, 28, 30]);
});

test('what was gained belongs to what was asked for, and a refusal shows nothing', () => {
  setTables({
    SignComboConfig: boxes,
    NewMonthCardConfig: { 2: { money: 98, reward: [goods(1)], reward2: [goods(2), goods(9)], reward3: [goods(3)] } },
    SevenDayConfig: { 1: { index: 1, rewards: [goods(11)] }, 2: { index: 2, rewards: [goods(12)] } },
  });
  const { server } = kernel;
  model.sendGetMon(2, true, false);
  // The gain expected here is `reward` together with the first entry of `reward2`; its second
  // entry, `goods(9)`, is not announced.
  server.reply(C2sProtocol.cs_welfare_got_month_reward, { ret: true });
  model.sendGetMon(2, false, true);
  server.reply(C2sProtocol.cs_welfare_got_month_reward, { ret: false });
  model.sendGetSevenReward(1);
  model.sendGetSevenReward(2);
  // Two requests are open, and replies go to the oldest first. The empty reply therefore refuses
  // day 1, and the next one grants day 2, whose bit is set in flag 4.
  server.reply(C2sProtocol.cs_welfare_got_login_reward, {});
  server.reply(C2sProtocol.cs_welfare_got_login_reward, { ret: true, flag: 4 });
  model.sendSignIn(SignKind.Box, 15);
  server.reply(C2sProtocol.cs_welfare_signin_req, { ret: true });
  expect(gains).toEqual([[goods(1), goods(2)], [goods(12)], [goods(15)]]);
});

test('a box whose experience lifts the player to better ones is told as what it was; online rewards are told once', () => {
  setTables({
    WelfareConfig: {
      1: { level: [1, 30], goldreward: [goods(1)], expreward: [] },
      2: { level: [31, 60], goldreward: [goods(2)], expreward: [] },
    },
    onlineRewardCardConfig: { 1: { id: 1, time: 0, reward: [goods(3)] }, 2: { id: 2, time: 0, reward: [goods(4)] } },
  });
  const actorModel = { level: 30 };
  Object.assign(GG, { actorModel });
  model.ReceiveItem(1);
  // The level rises between request and reply. A lookup made on the reply would find row 2 and
  // announce `goods(2)`, but the row of the time of asking counts, which is `goods(1)`.
  actorModel.level = 31;
  kernel.server.reply(C2sProtocol.cs_welfare_reward, { ret: true, welfareReward: 2 });
  model.SendGetOnlineAward(1);
  model.SendGetOnlineAward(0);
  // Two requests came before this one push, yet `goods(3)` may be announced only once.
  kernel.server.push(S2cProtocol.sc_Online_awrad_info, { record: [1, 0] });
  expect(gains).toEqual([[goods(1)], [goods(3)]]);
});

test('a level gift that others have taken is told of, and the numbers are asked for anew', () => {
  setTables({ LvRewardConfig: { 9: { id: 9, level: 1, number: 5 }, 10: { id: 10, level: 1 } } });
  Object.assign(GG, { actorModel: { level: 10 } });
  // Position 8 belongs to gift 9: 4 of its 5 are gone, which leaves 1. Gift 10 has no `number` and
  // reads as 0.
  kernel.server.push(S2cProtocol.sc_welfare_info, { nums: [0, 0, 0, 0, 0, 0, 0, 0, 4] });
  // Bit 10 marks gift 10 as taken, so that gift 9 alone decides the red dot from here on.
  kernel.server.push(S2cProtocol.sc_welfare_info, { lvReward: 2 ** 10 });
  expect([model.GetLvGiftSurpNum(9), model.GetLvGiftSurpNum(10), model.lvShowRedPoint()]).toEqual([1, 0, true]);
  model.sendLvGiftBag(9);
  kernel.server.reply(C2sProtocol.cs_welfare_lv_reward, { ret: false });
  expect([kernel.toasts, kernel.server.requests(C2sProtocol.cs_welfare_lv_nums).length]).toEqual([['领取人数已满'], 1]);
  // Now 5 of 5 are gone, and the dot goes out although the player has the level and never got the
  // gift.
  kernel.server.push(S2cProtocol.sc_welfare_update_lv_nums, { nums: [0, 0, 0, 0, 0, 0, 0, 0, 5] });
  expect(model.lvShowRedPoint()).toBe(false);
});

const cards = { NewMonthCardConfig: { 1: { money: 30, reward: [] }, 2: { money: 98, reward: [] } } };

// The sums lie just below and exactly at the prices 30 and 98 of `cards`. In the case "once a day"
// the card's price is reached again, but the dot stays dark because the card runs and has paid
// today.
test.each<[title: string, dot: TagType, info: Sproto['sc_welfare_info_request'], isRed: boolean]>([
  ['too little was recharged', TagType.Month, { cardrecharge: 29, cardrecharge2: 97 }, false],
  ['a card can be had', TagType.Month, { cardrecharge: 30 }, true],
  ['so can the greater one', TagType.Month, { cardrecharge2: 98 }, true],
  ['one that runs pays', TagType.Month, { month: 3 }, true],
  ['once a day', TagType.Month, { month: 3, cardrewardflag: 1, cardrecharge: 30 }, false],
  ['the gift of the second day waits', TagType.LoginDay, { logincount: 2, loginreward: 0b010 }, true],
  ['both were taken', TagType.LoginDay, { logincount: 2, loginreward: 0b110 }, false],
])('the red dots of cards and of login gifts: %s', (_title, type, info, isRed) => {
  setTables(cards);
  GG.OpenDayGifModel = new OpenDayGifModel();
  const dot = showRedDot(type);
  kernel.server.push(S2cProtocol.sc_welfare_info, info);
  kernel.advance(100);
  expect(dot.visible).toBe(isRed);
});

test('where nothing may be sold, only the pages that are free are there', () => {
  const paid = ['MonthSignPanel', 'FuliNewMonthlyCardPanel', 'FuliLifelongCardPanel', 'LifetimeCardPanel'];
  const funds = ['FuliLifeLongMainPanel', 'MoonFundPanel'];
  const free = ['FuliActivationCodePanel', 'AntiFraudPanel'];
  // Makes a page class with a name and an answer of its own to whether it may be shown. The one
  // that answers false below must be missing from both lists.
  const pageCalled = (name: string, isThere: boolean) =>
    class extends BaseView {
      static override NAME = name;
      static IsShowTar = () => isThere;
    };
  for (const name of [...paid, ...funds, ...free]) registerWindowClass(name, pageCalled(name, true));
  registerWindowClass('FuliJoinGroupPanel', pageCalled('FuliJoinGroupPanel', false));
  // Runs after the test even if it fails, so these made-up pages do not reach later tests.
  onTestFinished(forgetWindows);
  const shown = () => FuliWin.GET_TAB_DATAS().flatMap(({ name, notShow }) => (notShow ? [] : [name]));
  startTestHost();
  expect(shown()).toEqual([...paid, ...funds, ...free]);
  // The same pages stay registered; only the host's setting differs, so whatever disappears does
  // so because of `unRecharge`.
  startTestHost({ __CONFIG__: { __CLIENT_CONFIG_PARAM__: { unRecharge: true } } });
  expect(shown()).toEqual(free);
});

test('a monthly card counts what it still pays, without what was taken today', () => {
  setTables({ NewMonthCardConfig: { 1: { money: 30, reward: [{ type: 0, id: 2, count: 300 }] } } });
  const card = new MonthCardView();
  const tips = () => [card.lbMonthTips0, card.lbMonthTips1, card.lbMonthTips2].map(({ text }) => text);
  // Five days are left and today's share is taken, so 4 days at 300 make 1200.
  card.show(1, { recharged: 45, days: 5, isTaken: true });
  expect([...tips(), card.BuyGroup.visible]).toEqual([
    '剩余可领取元宝：1200',
    '可领取天数：4',
    '本日可领取元宝：0',
    false,
  ]);
  // Without days left nothing is due today either, even though `isTaken` is false. The bar stops
  // at the price of 30 although 45 was recharged.
  card.show(1, { recharged: 45, days: 0, isTaken: false });
  expect([...tips(), card.probar.value, card.buyBtn.label]).toEqual([
    '剩余可领取元宝：0',
    '可领取天数：0',
    '本日可领取元宝：0',
    30,
    '激活',
  ]);
});

// The middle column is a bit record, which the title prints as a decimal number: 10 for 0b1010,
// days 1 and 3.
test.each([
  [0, 0, 1],
  [3, 0b1010, 2],
  [2, 0b110, 3],
  [3, 0b1110, 3],
])(
  'after %i days of signing in, of which %i were taken, the gift of day %i is shown',
  (logincount, loginreward, day) => {
    setTables({ SevenDayConfig: Object.fromEntries([1, 2, 3].map((index) => [index, { index, rewards: [] }])) });
    // The model from `beforeEach` read its tables before these rows were set, so a new one has to
    // run `InitConfig` after them.
    model = GG.FuliModel = new FuliModel();
    model.InitConfig();
    kernel.server.push(S2cProtocol.sc_welfare_info, { logincount, loginreward });
    // `GetIndex` reads nothing but the model's data, so the window need not be opened.
    expect(new OpenDayGifWin().GetIndex()).toBe(day);
  },
);
