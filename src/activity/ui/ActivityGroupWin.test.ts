/*
 * Drives the window of an activity group as a player would meet it: activities arrive as server
 * messages, the window is opened by name, and title, page and red dots are read back from its
 * frame. The first test follows one group through sorting, rewards, expiry and reopening. The
 * second jumps to an activity by the way it claims. UI, model and clock are set anew before each
 * test, because both tests move the clock and fill the model.
 */
import { beforeEach, expect, test } from 'vitest';
import { setTables } from '../../config/testing';
import { GG } from '../../core/registry/GG';
import { serverClock } from '../../core/time/serverClock';
import { S2cProtocol } from '../../net/ids/s2c';
import { BaseView } from '../../ui/framework/BaseView';
import { registerWindowClass } from '../../ui/framework/windowClasses';
import { startUi, type TestUi } from '../../ui/testing';
import '../schema';
import { NewActivityJumpAssist } from '../../shared/activities/NewActivityJumpAssist';
import { NewActivityModel } from '../NewActivityModel';
import { ActivityGroupWin as Window } from './ActivityGroupWin';

const now = 1_800_000_000;
const [race, noPage, targets] = [4, 5, 74];
const way = 4021;
let ui: TestUi;

/** Without the bar of currencies, which would need tables. */
class ActivityGroupWin extends Window {
  override topItems = [];
}
class MoMaLiBingPanel extends BaseView {}
class RankActPanel extends BaseView {}

beforeEach(() => {
  ui = startUi();
  serverClock.set(now);
  setTables({ ActivityShowConfig: {}, ActivityType4Config: {}, ActivityType5Config: {}, ActivityType74Config: {} });
  Object.assign(GG, { actorModel: { level: 50 }, NewActivityModel: new NewActivityModel() });
  // Windows are found by class name, so the subclass without currencies must itself be called
  // `ActivityGroupWin`; the real one is therefore imported as `Window`.
  for (const cls of [ActivityGroupWin, MoMaLiBingPanel, RankActPanel]) registerWindowClass(cls.name, cls);
});

/**
 * Pushes one activity that is open until 60 seconds after `now`. Its only target asks for 5, so
 * progress of 4 leaves nothing to take and 5 makes a reward ready.
 */
const tell = (id: number, type: number, show: object, isReached = false) =>
  ui.server.push(S2cProtocol.sc_activity_mult_info, {
    activitys: [
      {
        baseData: { id, type, openState: 1, startTime: now - 10, endTime: now + 60 },
        btncfg: JSON.stringify({ actType: type, name: `第${id}个`, ...show }),
        config: JSON.stringify([{ id: 1, condition: { value: 5 } }]),
        taskcond: [{ value: isReached ? 5 : 4 }],
      },
    ],
  });

/**
 * Looked up on each call, since opening another group may bring a different window.
 */
const frame = () => GG.ViewManager.getView('ActivityGroupWin')!.commonWindowBg;
const shown = () => [
  frame().nameIcon?.text,
  (frame().GetCurViewStackElement() as { _activityId?: number })._activityId,
];
const dots = () => frame().tabBar.children.map((_tab, at) => frame().GetTalRedTarget(at)?.visible);

test('a group shows its open activities in their order, each under its own name, with red dots', () => {
  tell(1, targets, { actGroup: 2, sortValue: 5 });
  tell(2, targets, { actGroup: [2, 101], sortValue: 1 });
  tell(3, noPage, { actGroup: 2 });
  tell(4, targets, { actGroup: 2, openLV: 99 });
  tell(5, race, { actGroup: 2, sortValue: 5 });
  GG.ViewManager.open('ActivityGroupWin', 1, 2);
  ui.stage.pass(100);
  // The tabs are 2, 1, 5: the lowest `sortValue` leads, and 1 stands before 5 where both have 5.
  // Activity 3 has no page and 4 asks for level 99, so neither gets a tab. Tab 1, counted from 0,
  // is thus activity 1.
  expect(shown()).toEqual(['第1个', 1]);
  expect(dots()).toEqual([false, false, false]);
  tell(2, targets, {}, true);
  ui.stage.pass(100);
  expect(dots()).toEqual([true, false, false]);
  // Nothing can be taken any more once it is over.
  ui.stage.pass(60_000);
  // The reward of activity 2 is still untaken, but the clock has passed `endTime`, and a dot needs
  // both an open activity and a reward.
  expect(dots()).toEqual([false, false, false]);
  // Back before the end, so that the activities count as open again for the steps below.
  serverClock.set(now);
  // Asked for again it only changes the page, and where there is no such page it shows the first.
  GG.ViewManager.open('ActivityGroupWin', 2, 2);
  expect(shown()).toEqual(['第5个', 5]);
  GG.ViewManager.open('ActivityGroupWin', 9, 2);
  expect(shown()).toEqual(['第2个', 2]);
  // A different group makes `goesOn` answer false, so the tabs are built again, here from the one
  // activity that lists 101.
  GG.ViewManager.open('ActivityGroupWin', 0, 101);
  expect(dots()).toHaveLength(1);
});

test('a way leads to the activity that claims it, while that is open', () => {
  // Three answers are told apart: undefined when no activity claims the way, true when its page
  // was opened, false when the claiming activity is not open.
  expect(NewActivityJumpAssist.JumpToWin(way)).toBe(undefined);
  tell(1, targets, { actGroup: 3 });
  tell(3, noPage, { actGroup: 2 });
  tell(4, targets, { actGroup: 2 });
  tell(6, targets, { actGroup: 2, sortValue: 1, relationJump: way });
  // Starts in group 3, so the jump has to change the group as well as the tab.
  GG.ViewManager.open('ActivityGroupWin', 0, 3);
  expect(NewActivityJumpAssist.JumpToWin(way)).toBe(true);
  expect(shown()).toEqual(['第6个', 6]);
  // This is exactly `endTime`, which already counts as over.
  serverClock.set(now + 60);
  ui.toasts.length = 0;
  // With false as second argument the refusal stays silent; without it a toast tells the player.
  expect([NewActivityJumpAssist.JumpToWin(way, false), ui.toasts]).toEqual([false, []]);
  expect([NewActivityJumpAssist.JumpToWin(way), ui.toasts]).toEqual([false, ['活动未开启']]);
});
