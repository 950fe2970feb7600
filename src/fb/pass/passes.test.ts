/*
 * Tests the rules of the two passes: fog, progress and soul values at the red cliff, then instant
 * kills, medicines and the ranking at Sishui. Before each test, sample tables, a test interface
 * and new models are put in place. The model and panel tests mostly push server messages, let the
 * models take them in, and then check model state, panels, toasts or the requests sent back.
 */
import { beforeEach, expect, it, test } from 'vitest';
import { sampleTables } from '../../../sample/build';
import { setTables } from '../../config/testing';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import { startUi, type TestUi } from '../../ui/testing';
import { isSeen } from './fog';
import { RedCliffModel } from './RedCliffModel';
import { SiShuiGuanModel } from './SiShuiGuanModel';
import { soulsFor } from './strongholds';
import { choice } from './ui/sishui/choice';
import { SiShuiRankPanel } from './ui/sishui/SiShuiRankPanel';
import { SiShuiSeckillPanel } from './ui/sishui/SiShuiSeckillPanel';
import { SiShuiYaoShuiPanel } from './ui/sishui/SiShuiYaoShuiPanel';

let ui: TestUi;
let cliff: RedCliffModel;
let pass: SiShuiGuanModel;
const { sc_chibibattle_init, sc_chibibattle_updateStronghold, sc_sishui_info } = S2cProtocol;

beforeEach(() => {
  setTables(sampleTables);
  ui = startUi();
  // This test has no main screen that windows could cover.
  ui.manager.mViewImpl = undefined;
  Object.assign(GG, {
    actorModel: { name: '阿斗', power: 9000, level: 50, GetNum: () => 100 },
    UserFb: { IsFighting: () => false },
    RideModel: {},
  });
  // The same instance goes into GG and into the local variable, so panels and assertions see one
  // state. New models start with zero counts, and their constructors register the handlers for the
  // messages pushed below.
  cliff = GG.RedCliffModel = new RedCliffModel();
  pass = GG.SiShuiGuanModel = new SiShuiGuanModel();
});

test('fog lies two steps ahead; the middle lane looks into the others, and they into it', () => {
  // Progress is listed by lane. A side lane looks to the middle one alone: with [0, 2, 4],
  // position 3 in lane 1 stays hidden, although lane 3 has reached 4. A neighbour shows positions
  // up to its own progress, without the extra step: with [3, 2, 3], position 4 in lane 2 is
  // hidden.
  const cases: [lane: number, position: number, progress: number[], isSeen: boolean][] = [
    [1, 1, [0, 0, 0], true],
    [1, 2, [0, 0, 0], false],
    [1, 3, [0, 3, 0], true],
    [1, 3, [0, 2, 4], false],
    [2, 3, [0, 0, 3], true],
    [2, 4, [3, 2, 3], false],
    [3, 4, [0, 0, 3], true],
  ];
  for (const [lane, position, progress, expected] of cases) {
    // The inputs stand beside the result so that a failure names its case. Lanes count from 1, the
    // array from 0.
    expect([lane, position, ...progress, isSeen(lane, position, (one) => progress[one - 1]!)]).toEqual([
      lane,
      position,
      ...progress,
      expected,
    ]);
  }
});

it('at the red cliff only what is named has changed, and no stronghold comes that was not there', () => {
  const hold = { x: 2, y: 1, status: 1, name: '曹仁' };
  const counts = { level: 1, challengetimes: 3, resetcount: 1, freeRewardTimes: 1, payrewardtimes: 2 };
  ui.server.push(sc_chibibattle_init, { ...counts, currentstronghold: [{ x: 1, y: 4 }], stronghold: [hold] });
  // Lane 1 stands at 4, so the way is open, but one free chest still waits and the floor isn't
  // done. With 3 challenges used, 21 are left of the 24 in the sample tables.
  expect([cliff.IsOpen(), cliff.isFloorDone, cliff.challengesLeft]).toEqual([true, false, 21]);
  const change = (news: object) => ui.server.push(sc_chibibattle_updateStronghold, news);
  // The 0 for challenges keeps the old 3, while the 0 for free chests is taken literally and
  // finishes the floor. Two chests were bought, so the third price, 200, comes next.
  change({ challengetimes: 0, freeerewardtimes: 0, strongholdnode: { ...hold, status: 2 } });
  expect([cliff.challengeTimes, cliff.isFloorDone, cliff.chestPrice]).toEqual([3, true, 200]);
  // Lane 3 has no list, so this stronghold is dropped and lane 2 keeps its changed entry.
  change({ challengetimes: 4, strongholdnode: { x: 3, y: 9 } });
  expect([cliff.challengeTimes, [...cliff.mStrongholdList]]).toEqual([4, [[2, [{ ...hold, status: 2 }]]]]);
});

it('a stronghold is worth more when its defender is strong, without rounding', () => {
  setTables({
    HundredPowerConfig: {
      2: [{ basereward: [{ type: 0, id: 58, count: 33 }], maxpowersec: [500], rewardadd1: 1500, rewardadd2: 100 }],
    },
  });
  const worth = (floor: number, power: number) => soulsFor(floor, { y: 1, power });
  // The limit itself isn't above the limit: 501 adds 15% of 33, which is 4.95, but 500 adds 1%,
  // which is 0.33. Floor 3 has no row and gives 0.
  expect([worth(2, 501), worth(2, 500), worth(3, 1)]).toEqual([33 + 4.95, 33.33, 0]);
});

it('the boss of a chapter dies at once while such kills are left, at the last price in the end', () => {
  const kill = (used: number) => {
    ui.server.push(sc_sishui_info, { seckill_use_time: used });
    const panel = ui.manager.open(SiShuiSeckillPanel)!;
    ui.stage.pass(300);
    const { price } = panel.price;
    ui.stage.tap(panel.btnY);
    // Read before the close below, which would hide the difference between an accepted and a
    // refused tap.
    const isOpen = ui.manager.isShow(panel);
    ui.manager.close(panel);
    return [price, isOpen];
  };
  // With 0 and 2 kills used the tap goes through and closes the panel. With 3 used it is refused:
  // the panel stays open, still at 100, which accounts for one toast and two requests.
  expect([kill(0), kill(2), kill(3)]).toEqual([
    [30, false],
    [100, false],
    [100, true],
  ]);
  expect(ui.toasts).toEqual(['本轮秒杀次数不足!']);
  expect(ui.server.requests(C2sProtocol.cs_sishui_seckill)).toHaveLength(2);
});

it('a medicine is for a wounded general, and the player must have it', () => {
  const use = (fighter: number, held: number, life: number) => {
    // This choice lives in its module and outlasts a panel, so each run sets it before opening
    // one.
    choice.mSelectdbid = fighter;
    const outPetInfo = [{ id: 7, count: life }];
    ui.server.push(sc_sishui_info, { outPetInfo, medicineInfo: [{ id: 1, count: held }] });
    const panel = ui.manager.open(SiShuiYaoShuiPanel, pass.findOf(3, 1))!;
    ui.stage.pass(300);
    ui.stage.tap(panel.btnY);
    ui.manager.close(panel);
  };
  // Each of the first three runs breaks one condition: no general chosen, no medicine held, full
  // life. The last meets them all at 99 percent and sends the single request.
  use(0, 1, 50);
  use(7, 0, 50);
  use(7, 1, 100);
  use(7, 1, 99);
  expect(ui.toasts).toEqual(['请选择武将!', '道具数量不足!', '武将满血不可使用!']);
  expect(ui.server.requests(C2sProtocol.cs_sishui_medicine)).toEqual([{ medcineid: 1 }]);
});

it('the player finds himself in the ranking of the pass by his name', () => {
  const panel = ui.manager.open(SiShuiRankPanel)!;
  const show = (...names: string[]) => {
    // Set directly, which dispatches no event, so the panel is refreshed by hand.
    pass.mRank = names.map((name) => ({ name, layer: 3 }));
    panel.UpdateContent();
    return [panel.lbNoPlace.visible, panel.lbPlace.text];
  };
  expect([show('卧龙'), show('卧龙', '阿斗', '凤雏')]).toEqual([
    [true, '0'],
    [false, '2'],
  ]);
});
