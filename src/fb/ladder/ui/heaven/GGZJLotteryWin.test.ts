/*
 * Checks the timing of the prize wheel with sample tables, a simulated server and a clock that
 * moves by ui.advance. Each test begins at layer 18 with 13 draws made, so 5 are left. Draw
 * results arrive as GGZJ_LOTTERY_UPDATE messages and progress as server pushes, and the mock
 * `given` records when a prize is shown.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { sampleTables } from '../../../../../sample/build';
import { setTables } from '../../../../config/testing';
import { MessageDef } from '../../../../core/events/MessageDef';
import { GG } from '../../../../core/registry/GG';
import { S2cProtocol } from '../../../../net/ids/s2c';
import { startUi, type TestUi } from '../../../../ui/testing';
import { GGZJModel } from '../../GGZJModel';
import { GGZJLotteryWin } from './GGZJLotteryWin';

let ui: TestUi;
let wheel: GGZJLotteryWin;
const prize = (count: number) => [{ type: 0, id: 2, count }];
const draw = (sector: number | undefined, count: number) => {
  GG.MessageCenter.dispatch(MessageDef.GGZJ_LOTTERY_UPDATE, sector, prize(count));
  ui.advance(100);
};
const tellProgress = (totalDrawCount: number) => {
  ui.server.push(S2cProtocol.sc_fuben_heavenFb_info, { layer: 18, totalDrawCount, drawItemIndex: [2, 5, 9] });
  ui.advance(100);
};
const given = vi.fn();

beforeEach(() => {
  setTables(sampleTables);
  ui = startUi();
  given.mockClear();
  Object.assign(GG.UserTips, { showGetRewardTips: given });
  Object.assign(GG, { RideModel: {}, UserBag: { GetCount: () => 0 } });
  // The model comes before the first push and before the window, which reads its counts while
  // opening.
  GG.GGZJModel = new GGZJModel();
  GG.GGZJModel.InitConfig();
  tellProgress(13);
  wheel = ui.manager.open(GGZJLotteryWin)!;
  ui.advance(500);
});

test('the wheel turns to the sector that was drawn, and gives its prize at the end', () => {
  draw(3, 7);
  // The new count arrives during the spin, so the label must still show 5 and not 4.
  tellProgress(14);
  expect(wheel.lbCount.text).toBe('剩余次数:5');
  ui.stage.tap(wheel.btnSpin);
  expect([ui.toasts, given.mock.calls]).toEqual([['等待抽奖完成'], []]);
  ui.advance(1000);
  // Sector 3 ends at -(72 + 18) = -90 degrees, so adding 90 gives 0; the remainder also accepts
  // full turns. The highlight sits at the start of the sector, 72.
  expect([Math.round(wheel.wheel.rotation + 90) % 360, wheel.imgChosen.rotation]).toEqual([0, 72]);
  expect(given.mock.calls).toEqual([[prize(7)]]);
  // With the 1200 ms already advanced this passes the end of the rest, 1000 + 1300 ms after the
  // draw.
  ui.advance(1400);
  expect([wheel.imgChosen.visible, wheel.lbCount.text]).toEqual([false, '剩余次数:4']);
  // A later push must reach the label again after the spin held updates back.
  tellProgress(15);
  expect(wheel.lbCount.text).toBe('剩余次数:3');
});

test('a failed draw moves nothing; no prize is lost, neither to the next draw nor to closing', () => {
  for (const sector of [undefined, 0, 11]) draw(sector, 1);
  expect([wheel.wheel.rotation, given.mock.calls]).toEqual([0, []]);
  draw(1, 5);
  // The second draw comes 100 ms into the first spin, so the first prize is given at once and the
  // second is held until closing.
  draw(2, 6);
  expect(given.mock.calls).toEqual([[prize(5)]]);
  ui.manager.close(GGZJLotteryWin);
  expect(given.mock.calls).toEqual([[prize(5)], [prize(6)]]);
});
