/*
 * Tests the three pack models without windows: messages are pushed through a test kernel, then
 * model answers, red dots, opened windows and gained rewards are compared. The last two are
 * recorded by stubs into arrays that start empty before each test. End times are built from a
 * server time noted during setup, so they stay fixed while a test advances the clock.
 */
import { afterEach, beforeEach, expect, test } from 'vitest';
import { setTables } from '../../../config/testing';
import { setFreeTest } from '../../../core/display/whenFree';
import { startTestHost } from '../../../core/host/testLauncher';
import { GG } from '../../../core/registry/GG';
import { type Kernel, startKernel } from '../../../core/testing';
import { GameServer } from '../../../core/time/GameServer';
import { C2sProtocol } from '../../../net/ids/c2s';
import { S2cProtocol } from '../../../net/ids/s2c';
import type { Sproto } from '../../../net/schema';
import { TagType } from '../../../redpoint/constants/TagType';
import { showRedDot } from '../../../redpoint/testing';
import { ConditionGiftModel } from './ConditionGiftModel';
import { GrowUpGiftModel } from './GrowUpGiftModel';
import { PetBagModel } from './PetBagModel';

const reward = [{ type: 0, id: 2, count: 10 }];
/**
 * Ids and indexes count from 1 as in the models' lookups, and all parts share one reward, so a
 * gain can be compared with that same object.
 */
const parts = (count: number) => Array.from({ length: count }, (_, at) => ({ id: at + 1, index: at + 1, reward }));

/** Server seconds. */
let now: number;
let kernel: Kernel;
let host: ReturnType<typeof startTestHost>;
let opened: unknown[][];
let gained: unknown[];

// One test replaces the check for a free screen. Without this reset, its replacement would stay in
// force for the tests that follow.
afterEach(() => setFreeTest(() => true));

beforeEach(() => {
  kernel = startKernel();
  host = startTestHost();
  kernel.advance(2000);
  now = GameServer.serverTime;
  setTables({
    NewLimitedPackConfig: { 1: parts(2), 2: parts(1) },
    AssistancePackConfig: { 5: [parts(4)], 6: [parts(4)] },
    StarLevelPackConfig: { 6: parts(3) },
    growgiftBaseConfig: { 1: { Id: 1 }, 2: { Id: 2 } },
    growgiftConfig: { 1: parts(2), 2: parts(2) },
  });
  opened = [];
  gained = [];
  Object.assign(GG, {
    ConditionGiftModel: new ConditionGiftModel(),
    GrowUpGiftModel: new GrowUpGiftModel(),
    PetBagModel: new PetBagModel(),
    ViewManager: { open: (...args: unknown[]) => opened.push(args) },
  });
  Object.assign(GG.UserTips, { showGetRewardTips: (rewards: unknown) => gained.push(rewards) });
});

/**
 * Needs no undoing, because the setup starts a new host for every test.
 */
const hideAllPaid = () => (host.page.__CONFIG__ = { __CLIENT_CONFIG_PARAM__: { unRecharge: true } });

/**
 * Fills in index 1, type 1 and an end in 60 seconds where a test names nothing else, then advances
 * 40 ms so that deferred work can run before the checks.
 */
const condition = (...datas: Sproto['condition_gift'][]) => {
  const full = datas.map((gift) => ({ index: 1, type: 1, endtime: now + 60, ...gift }));
  kernel.server.push(S2cProtocol.sc_condition_update, { datas: full });
  kernel.advance(40);
};

// The end itself still counts, as the model compares with >=: 0 seconds left is shown, -1 is not.
// The dot needs a bought gift, so an offered one is shown without it.
test.each([
  ['offered', 0, 60, true, false],
  ['bought', 1, 60, true, true],
  ['bought in the last second', 1, 0, true, true],
  ['bought before its end', 1, -1, false, false],
  ['taken', 2, 60, false, false],
])('an offer that is %s', (_, status, left, isShown, isRed) => {
  const dot = showRedDot(TagType.ConditionGift);
  condition({ status, endtime: now + left });
  expect([GG.ConditionGiftModel.IsShowIndex('1_1'), dot.visible]).toEqual([isShown, isRed]);
});

test('new offers open their window for the first of them, where something may cost money', () => {
  // Both gifts are new, but the model opens one window, for the first new one in the message.
  condition({ index: 2, newgift: true }, { type: 2, newgift: true });
  expect([opened, GG.ConditionGiftModel.getShownGifts().length]).toEqual([[['ConditionGiftWin', 2]], 2]);
  hideAllPaid();
  condition({ newgift: true });
  // The third gift is stored although paid things are hidden; just its window is held back.
  expect([opened.length, GG.ConditionGiftModel.getShownGifts().length]).toEqual([1, 3]);
});

test('an offer that ends while the player is busy does not come any more', () => {
  let isFree = false;
  setFreeTest(() => isFree);
  condition({ newgift: true, endtime: now + 1 });
  const datas = [{ id: 6, endtime: now + 1, newgift: true }];
  kernel.server.push(S2cProtocol.sc_supergeneral_update, { datas });
  // Three seconds pass the end at one second while the windows still wait. Both models check the
  // time again inside the delayed call, so nothing opens once the screen is free.
  kernel.advance(3000);
  isFree = true;
  kernel.advance(40);
  expect(opened).toEqual([]);
});

test('the reward of an offer is shown when the server says that it was taken, whatever else comes before', () => {
  condition({ status: 1 });
  GG.ConditionGiftModel.SendGetReward(1, 1);
  // Neither news of another gift nor a repeated bought status settles the claim. The first taken
  // status shows the reward, and the repeated one adds nothing.
  condition({ type: 2 });
  condition({ status: 1 });
  expect(gained).toEqual([]);
  condition({ status: 2 });
  condition({ status: 2 });
  expect(gained).toEqual([reward]);
});

const growth = (list?: Sproto['growth_pack'][]) => kernel.server.push(S2cProtocol.sc_gift_bag_init, { list });

test('parts of growth packs are sold once, and shown as gained when they were', () => {
  const { GrowUpGiftModel: model } = GG;
  // With no packs stored, isAllBuy is true, since a check of every element holds for an empty
  // list.
  expect([model.getShowGift(), model.isAllBuy()]).toEqual([[], true]);
  // The first part is already bought when the pack is first seen. No earlier 0 is known for it, so
  // it isn't shown as a gain.
  growth([{ id: 1, buyData: [1, 0], endtime: now + 90_000 }]);
  growth();
  expect([model.hasBuy(1, 0), model.hasBuy(1, 1), model.isAllBuy(), gained]).toEqual([false, true, false, []]);
  // The request counts parts from 1 while hasBuy counts from 0: index 2 here is position 1 above.
  model.SendBuy(1, 2);
  growth([{ id: 2, buyData: [1, 1] }]);
  expect([gained, kernel.server.requests(C2sProtocol.cs_gift_bag_buy)]).toEqual([[], [{ id: 1, index: 2 }]]);
  // Just the second part goes from 0 to 1, so one reward is shown. The message has no end time,
  // which becomes 0 and leaves no time to display.
  growth([{ id: 1, buyData: [1, 1] }]);
  expect([gained, model.isAllBuy(), model.getTimeString(1)]).toEqual([
    [reward],
    true,
    expect.stringContaining('00:00:00'),
  ]);
});

const pack = (rewardupflag: number[], getrewardflag: number[], more: Sproto['assistance_pack'] = {}) => {
  const datas = [{ quality: 5, type: 1, isopen: 1, endtime: now + 60, rewardupflag, getrewardflag, ...more }];
  kernel.server.push(S2cProtocol.sc_helpherogift_update, { datas });
  kernel.advance(40);
};

// Expected are whether the pack is shown, whether it can be bought whole, and the red dot. Of four
// parts, three are sold singly: with two taken, 2 < 3 keeps the pack shown, with three it goes. A
// bought part keeps its dot after the end, and a closed pack still counts as unsold.
test.each([
  ['new', [], [], {}, [true, true, false]],
  ['bought in part', [0, 1], [], {}, [true, false, true]],
  ['taken but for one part', [0, 1, 1, 0], [0, 1, 1, 0], {}, [true, false, false]],
  ['taken part by part', [0, 1, 1, 1], [0, 1, 1, 1], {}, [false, false, false]],
  ['bought as a whole', [1], [], {}, [true, false, true]],
  ['taken as a whole', [1], [1], {}, [false, false, false]],
  ['over, with something left', [0, 1], [], { endtime: 1 }, [false, false, true]],
  ['closed', [], [], { isopen: 0 }, [false, true, false]],
])('a pack for generals that is %s', (_, bought, taken, more, expected) => {
  const dot = showRedDot(TagType.PetBag);
  pack(bought, taken, more);
  const { PetBagModel: model } = GG;
  expect([model.isShow(5, 1), model.isShowBtn(5, 1), dot.visible]).toEqual(expected);
});

test('the last new pack for generals waits for the main screen; known ones do not', () => {
  const tell = (newgift: boolean, ...qualities: number[]) => {
    const datas = qualities.map((quality) => ({ quality, type: 1, isopen: 1, endtime: now + 60 }));
    kernel.server.push(S2cProtocol.sc_helpherogift_update, { datas, newgift });
    return GG.PetBagModel.showPetBagPanel;
  };
  // Quality 5 is known from the first message, so it doesn't replace 6 even though it comes later
  // in the second.
  expect([tell(false, 5), tell(true, 6, 5)]).toEqual([undefined, 6]);
});

test('a pack for stars opens by itself while it lasts; one part is bought and taken', () => {
  const dot = showRedDot(TagType.PetUpLvBag);
  const tell = (more: Sproto['star_pack']) => {
    kernel.server.push(S2cProtocol.sc_supergeneral_update, { datas: [{ id: 6, endtime: now + 60, ...more }] });
    kernel.advance(40);
    return [GG.PetBagModel.isUpLvBagAct(), dot.visible];
  };
  // Here the end is exclusive: a pack that ends right now is neither active nor opened, and no
  // notice appears for it.
  expect([tell({ newgift: true, endtime: now }), opened]).toEqual([[false, false], []]);
  expect([tell({ newgift: true }), opened]).toEqual([[true, false], [['PetUpLvBagPanel', 6]]]);
  expect(tell({ buyindex: 2 })).toEqual([true, true]);
  GG.PetBagModel.sengGetBagReward(6);
  // The pack is bought but its reward isn't taken yet, so the pending claim shows nothing until
  // rewardstatus becomes 1.
  expect([tell({ buyindex: 2 }), gained]).toEqual([[true, true], []]);
  expect([tell({ buyindex: 2, rewardstatus: 1 }), gained]).toEqual([[false, false], [reward]]);
  GG.PetBagModel.showPetUpLvBag();
  hideAllPaid();
  // With paid things hidden the call returns before its notice, so the one toast comes from the
  // call before.
  GG.PetBagModel.showPetUpLvBag();
  expect([kernel.toasts, opened.length]).toEqual([['活动已过期'], 1]);
});
