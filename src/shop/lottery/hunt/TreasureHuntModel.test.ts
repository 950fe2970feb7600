/*
 * Exercises TreasureHuntModel through the messages it receives, the requests it sends and the
 * questions it answers. The kernel plays the server and the clock, while held feeds the stubs for
 * bag, recharged total and result window. A test sets held or pushes a message, lets time pass
 * where events or timers matter, and then asks the model. Kernel, tables and model are made anew
 * before each test, so no draw is known until list has told of it.
 */
import { beforeEach, expect, it, test } from 'vitest';
import { setTables } from '../../../config/testing';
import { MessageDef } from '../../../core/events/MessageDef';
import { GG } from '../../../core/registry/GG';
import { type Kernel, startKernel } from '../../../core/testing';
import { GameServer } from '../../../core/time/GameServer';
import { C2sProtocol } from '../../../net/ids/c2s';
import { S2cProtocol } from '../../../net/ids/s2c';
import { TreasureHuntModel } from './TreasureHuntModel';

const [tokens, ingots, gold] = [10, 2, 0];
const reward = { type: 1, id: 5, count: 1 };

let kernel: Kernel;
let model: TreasureHuntModel;
/**
 * The stubs in GG read this object at each call, so a test can change it after the model was
 * built. It is reset in place for the next one.
 */
const held = { count: 0, isResultShown: false, recharged: 0 };
beforeEach(() => {
  kernel = startKernel();
  Object.assign(held, { count: 0, isResultShown: false, recharged: 0 });
  setTables({
    ItemConfig: { 2031: { relationid: 7 }, 2032: { relationid: 8 } },
    petBiographyConfig: { 7: {} },
    LuckBaseConfig: { rewardCondition: 6, luckreward: [50, 100, 200].map((score) => [score, reward]) },
    LuckTypeConfig: {
      2: {
        drawcost: { type: 1, id: tokens, count: 2 },
        money: { type: gold, id: ingots, count: 280 },
        tenmoney: { type: gold, id: ingots, count: 2500 },
        luckType: [
          { day: [1, 7], type: 21 },
          { day: [8, 9999], type: 22 },
        ],
      },
      4: { drawcost: { type: 1, id: tokens, count: 1 }, luckType: [{ type: 9 }, { day: [1, 9], type: 41 }] },
    },
  });
  Object.assign(GG, {
    UserBag: { AddListenerItem() {}, GetCount: () => held.count },
    RechargeModel: { getTotalMoney: () => held.recharged },
    ViewManager: { isShow: () => held.isResultShown },
  });
  model = new TreasureHuntModel();
});

/**
 * Updates one draw. The model stores it only if list has made that kind known before, though score
 * and flags are taken regardless.
 */
const tell = (luck_info: object, score = 0, rewardflag = 0) =>
  kernel.server.push(S2cProtocol.sc_one_luck_info, { luck_info, score, rewardflag });
const list = (...luck_list: object[]) => kernel.server.push(S2cProtocol.sc_luck_info_list, { luck_list });

it('tells of what changed in a draw that is known, and takes the score in any case', () => {
  const { LUCK_STAGE_UPDATE, LUCK_REWARDFLAG_UPDATE, LUCK_RESULT_UPDATE } = MessageDef;
  const told: MessageDef[] = [];
  for (const event of [LUCK_STAGE_UPDATE, LUCK_REWARDFLAG_UPDATE, LUCK_RESULT_UPDATE]) {
    GG.MessageCenter.addListener(event, () => told.push(event), model);
  }
  tell({ lucktype: 2 }, 30);
  // Time passes before the check, so an event that arrives late would be noticed too.
  kernel.advance(100);
  expect([told, model.mLuckScore, model.GetTreasureInfo(2)]).toEqual([[], 30, undefined]);
  list({ lucktype: 2, stage: 1 });
  tell({ lucktype: 2, stage: 2, rewardflag: 2 });
  // Only luckcnt differs from the message before, so stage and reward flag are not told again.
  // LUCK_RESULT_UPDATE is dispatched for both messages but expected once, since the clock has not
  // moved between them.
  tell({ lucktype: 2, stage: 2, rewardflag: 2, luckcnt: 5 });
  kernel.advance(100);
  expect([told, model.GetTreasureInfo(2)?.luckcnt]).toEqual([
    [LUCK_STAGE_UPDATE, LUCK_REWARDFLAG_UPDATE, LUCK_RESULT_UPDATE],
    5,
  ]);
});

// Bit n of the flags stands for reward n and bit 0 is unused. With 120 points and 0b110 the first
// two are taken and 200 is still ahead, hence stage 3 with nothing waiting. With 5 recharged
// instead of 6 no reward can be taken, so the search passes 50 and 100 and also stops at the
// third.
test.each([
  ['nothing is reached', 49, 0, 6, [false, 0]],
  ['the first one waits', 50, 0, 6, [true, 1]],
  ['the second one waits', 120, 0b10, 6, [true, 2]],
  ['the last one is yet to be reached', 120, 0b110, 6, [false, 3]],
  ['all were taken', 900, 0b1110, 6, [false, 0]],
  ['too little was recharged', 120, 0, 5, [false, 3]],
])('rewards for recruiting: %s', (_, score, flags, recharged, expected) => {
  held.recharged = recharged;
  tell({}, score, flags);
  expect([model.CanDraw(), model.GetCanDrawStage()]).toEqual(expected);
});

// A draw of kind 2 takes 2 tokens, so ten take 20, and with 19 the cost turns to money. Kind 4 is
// not sold for money and names its tokens even when none are held.
test.each([
  ['tokens', 2, 10, 20, { type: 1, id: tokens, count: 20 }],
  ['money without enough of them', 2, 10, 19, { type: gold, id: ingots, count: 280 }],
  ['only tokens', 4, 1, 0, { type: 1, id: tokens, count: 1 }],
])('a draw costs %s', (_, kind, draws, owned, cost) => {
  held.count = owned;
  expect(model.GetDrawCost(kind, draws)).toEqual(cost);
});

// At the very second it is due GetIsFree already holds, as it compares with <=, while
// CheckTreasureRp compares with < and follows a second later. IsShowRp is also true with 2 tokens,
// the cost of one draw. Without a message the free time counts as Infinity.
test.each([
  ['the server has not told', undefined, 1, [false, false, false]],
  ['it is due in a second', 1, 1, [false, false, false]],
  ['it is due', 0, 1, [true, false, true]],
  ['it has been due for a second', -1, 1, [true, true, true]],
  ['there are tokens meanwhile', 1, 2, [false, false, true]],
])('a draw for nothing: %s', (_, wait, owned, expected) => {
  held.count = owned;
  if (wait !== undefined) list({ lucktype: 2, freetime: GameServer.serverTime + wait });
  expect([model.GetIsFree(2), model.CheckTreasureRp(2), model.IsShowRp(2)]).toEqual(expected);
});

// Day 7 is the last of the range 1 to 7, and day 8 the first of the next. The first entry of kind
// 4 has no days, which ends the search and yields the kind itself, although 1 to 9 would match
// too. Kind 5 has no row and also stays as it is.
it('what can be drawn changes with the days of the server', () => {
  const on = (day: number) => {
    GameServer.serverOpenDay = day;
    return [2, 4, 5].map((kind) => model.GetStageType(kind));
  };
  expect([on(7), on(8)]).toEqual([
    [21, 4, 5],
    [22, 4, 5],
  ]);
});

// Kind 4 goes out without the auto field at all, not with a false one, even though the switch is
// on.
it('asks about lesser generals only where the server wants to know', () => {
  model.isAutoResGeneral = true;
  model.SendTreasure(9, 10);
  model.SendTreasure(4, 1);
  expect(kernel.server.requests(C2sProtocol.cs_luck_draw)).toEqual([
    { lucktype: 9, drawcnt: 10, auto: true },
    { lucktype: 4, drawcnt: 1 },
  ]);
});

test.each([
  ['until the window that shows them has closed', true],
  ['not for ever where no window does', false],
])('new generals do not present themselves beside their draw, %s', (_, isResultShown) => {
  held.isResultShown = isResultShown;
  // Item 2031 leads to 7, which has a biography. 2032 leads to 8, which has none, and the last
  // reward has no id, so both drop out. Duplicates stay, hence 7 twice.
  kernel.server.push(S2cProtocol.sc_luck_ret, {
    luck_type: 4,
    rewards: [{ id: 2031 }, { id: 2032 }, { id: 2031 }, {}],
  });
  expect([model.isRecruitReward, model.getHeroList]).toEqual([true, [7, 7]]);
  // Just past the 1000 ms after which the model clears the flag, unless the result window is open.
  kernel.advance(1100);
  expect(model.isRecruitReward).toBe(isResultShown);
});
