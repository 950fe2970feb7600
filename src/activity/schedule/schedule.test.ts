/*
 * Drives `ActivityModel` with pushed server messages and checks what it reports and which notices
 * it opens. Each test starts from a fresh UI, model and tables, with the server clock set to
 * `now`. The first test covers the time limits of an event, the second the life of its notices.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { setTables } from '../../config/testing';
import { GG } from '../../core/registry/GG';
import { serverClock } from '../../core/time/serverClock';
import { S2cProtocol } from '../../net/ids/s2c';
import { registerWindowClass } from '../../ui/framework/windowClasses';
import { startUi } from '../../ui/testing';
import { ActivityModel } from '../ActivityModel';
import { ActNoticeType } from '../constants/ActNoticeType';
import { ActivityNoticeTipsPanel } from './ui/ActivityNoticeTipsPanel';
import { ActivityStartTipsPanel } from './ui/ActivityStartTipsPanel';

const { worldBoss, question } = ActNoticeType;
const now = 1_800_000_000;
let ui: ReturnType<typeof startUi>;
let model: ActivityModel;
let isInMap = false;

beforeEach(() => {
  ui = startUi();
  isInMap = false;
  // The mock reads `isInMap` at each call, so a test can enter or leave a battle halfway through.
  vi.spyOn(GG, 'getFightModel').mockImplementation(() => ({ isInMap: () => isInMap }) as never);
  serverClock.set(now);
  // The row of `question` is there but empty: its notices do open, yet have no target to lead to.
  setTables({ ActivityNoticeConfig: { [worldBoss]: { activitytips: '开战', activityjump: 2006 }, [question]: {} } });
  for (const cls of [ActivityNoticeTipsPanel, ActivityStartTipsPanel]) registerWindowClass(cls.name, cls);
  model = new ActivityModel();
});

const [waiting, running] = [0, 1];
// `start` and `end` are seconds from `now`; the expected values stand for button, waiting and
// open. An event ending exactly at `now` already counts as over.
test.each([
  ['is announced', waiting, 60, 600, [true, true, false]],
  ['should have begun, but the server has not said so', waiting, 0, 600, [false, false, false]],
  ['goes on', running, -60, 60, [true, false, true]],
  ['ends now', running, -60, 0, [false, false, false]],
])('an event that %s', (_, type, start, end, expected) => {
  ui.server.push(S2cProtocol.sc_announce_update, {
    noticeid: worldBoss,
    starttime: now + start,
    endtime: now + end,
    type,
  });
  const { CheckIsActivityShowBtn, CheckIsWaitOpen, CheckAcitvityOpen } = model;
  const tests = [CheckIsActivityShowBtn, CheckIsWaitOpen, CheckAcitvityOpen];
  // The methods were taken off the model, so `call` has to give them back their `this`.
  expect(tests.map((isSo) => isSo.call(model, worldBoss))).toEqual(expected);
});

test('one notice at a time, none in a battle, and each goes by itself', () => {
  const { sc_announce_notice, sc_announce_start } = S2cProtocol;
  const shown = () => ui.manager.openNames();
  isInMap = true;
  ui.server.push(sc_announce_notice, { noticeid: worldBoss });
  isInMap = false;
  // Id 99 has no row and opens nothing; the notice pushed during the battle is not made up for
  // afterwards either.
  ui.server.push(sc_announce_notice, { noticeid: 99 });
  expect(shown()).toEqual([]);
  ui.server.push(sc_announce_notice, { noticeid: worldBoss });
  ui.server.push(sc_announce_notice, { noticeid: question });
  expect(shown()).toEqual(['ActivityNoticeTipsPanel']);
  ui.server.push(sc_announce_start, { noticeid: question });
  expect(shown()).toEqual(['ActivityNoticeTipsPanel', 'ActivityStartTipsPanel']);
  // The start of `worldBoss` removes its advance notice but does not replace the start notice of
  // `question`.
  ui.server.push(sc_announce_start, { noticeid: worldBoss });
  expect(shown()).toEqual(['ActivityStartTipsPanel']);
  const start = ui.manager.getView('ActivityStartTipsPanel')!;
  ui.stage.pass(500);
  // This event has no window to open.
  ui.stage.tap(start.btnGo);
  expect(start.isShow()).toBe(true);
  // A notice closes on its 601st tick, so it still stands after 599 seconds and is gone three
  // seconds later.
  ui.advance(599_000);
  expect(shown()).toHaveLength(1);
  ui.advance(3000);
  expect(shown()).toEqual([]);
});
