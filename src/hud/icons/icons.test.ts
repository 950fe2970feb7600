/*
 * Checks the countdown texts row by row, then drives a small panel with two icons the way a screen
 * does: open it, let a frame pass, push a server message or dispatch a minute, and look at the
 * buttons. The clock starts at 1000 server seconds, so the times in the tests are to be read
 * against that. Rules are asked in the next frame, which is why stage time has to pass before a
 * result can be seen.
 */
import { expect, it, vi } from 'vitest';
import { ActivityModel, EventState } from '../../activity/ActivityModel';
import { ActNoticeType } from '../../activity/constants/ActNoticeType';
import { MessageDef } from '../../core/events/MessageDef';
import { GG } from '../../core/registry/GG';
import { serverClock } from '../../core/time/serverClock';
import { row } from '../../engine/ui/Group';
import { skin, skinned } from '../../engine/ui/skin';
import { S2cProtocol } from '../../net/ids/s2c';
import { BaseView } from '../../ui/framework/BaseView';
import { open } from '../../ui/navigation/Route';
import { startUi } from '../../ui/testing';
import { countdownText } from './countdownText';
import { iconHost } from './iconHost';
import { iconClasses } from './iconRules';

// The rows sit on the borders. Exactly 86400 s is not more than a day and still reads as 24 hours,
// and 3599 s is the longest time that leaves room for the suffix. Without a suffix even 3725 s
// shows its seconds.
it.each([
  [90_000, '结束', '1天1时'],
  [86_400, '结束', '24时'],
  [7_500, '结束', '2时05分'],
  [3_600, '开始', '1时'],
  [3_599, '结束', '59:59结束'],
  [59, '开始', '00:59开始'],
  [86_400, '', '1天0时'],
  [3_725, '', '01:02:05'],
])('writes %i seconds with "%s" as %s', (seconds, suffix, text) => {
  expect(countdownText(seconds, suffix)).toBe(text);
});

/**
 * The condition reads `endOfGifts`, which is declared below. That works because it is read only
 * when an icon is asked, not while the classes are made.
 */
const { QuizIcon, GiftIcon } = iconClasses({
  QuizIcon: { event: ActNoticeType.question, effect: 'flames', tap: 2002 },
  GiftIcon: { isShown: () => endOfGifts > serverClock.seconds, tap: open('FuliWin') },
});
let endOfGifts = 0;

const PanelSkin = skin('IconTestSkin', { width: 720, height: 200 }, row('icons', {}));

class Panel extends iconHost(skinned(BaseView, PanelSkin)) {
  /**
   * The empty row has no class and yields no button, so the two buttons stand side by side in the
   * array.
   */
  readonly buttons = this._addRuleToGroup(this.icons, [{ cls: QuizIcon }, {}, { cls: GiftIcon }]);

  override OnOpen(): void {
    this.openIcons();
  }
}

function openPanel() {
  const ui = startUi();
  serverClock.set(1000);
  GG.ActivityModel = new ActivityModel();
  const visited: unknown[] = [];
  GG.ViewManager.Guide = (id) => void visited.push(id);
  // Only the window's name is recorded; nothing is opened.
  vi.spyOn(GG.ViewManager, 'open').mockImplementation((name) => void visited.push(name));
  const panel = ui.stage.show(new Panel());
  const [quiz, gift] = panel.buttons;
  panel.DoOpen();
  ui.stage.pass(100);
  const tell = (type: EventState, starttime: number, endtime: number) => {
    ui.server.push(S2cProtocol.sc_announce_update, { noticeid: ActNoticeType.question, type, starttime, endtime });
    ui.stage.pass(100);
  };
  return { ...ui, panel, quiz: quiz!, gift: gift!, visited, tell };
}

it('counts down to the start of an event, waits for the server, and counts down to the end', () => {
  const { quiz, stage, tell, toasts, visited, panel } = openPanel();
  expect(quiz.visible).toBe(false);
  tell(EventState.waiting, 1010, 1900);
  expect([quiz.visible, quiz.time_txt!.text, quiz.time_txt!.textColor]).toEqual([true, '00:10开始', 0x00ff00]);
  stage.tap(quiz);
  // The panel answers this tap itself while the event is announced, so the rule's own `tap` is not
  // reached.
  expect([toasts, visited]).toEqual([['活动即将开启，请耐心等候'], []]);
  // This passes the start at 1010. The icon goes away until the server says that the event runs.
  stage.pass(11_000);
  expect(quiz.visible).toBe(false);
  tell(EventState.running, 1010, 1900);
  // The clock stands at 1011, and 1900 - 1011 = 889 s, which is 14:49.
  expect([quiz.visible, quiz.time_txt!.text, quiz.time_txt!.textColor]).toEqual([true, '14:49结束', 0xff2929]);
  stage.tap(quiz);
  expect(visited).toEqual([2002]);
  panel.DoClose();
});

it('leaves no gap for a hidden icon, and asks again when the screen opens', () => {
  const { panel, gift, stage, bus, visited } = openPanel();
  endOfGifts = 2000;
  bus.dispatch(MessageDef.NEW_MINUTE);
  stage.pass(100);
  expect([gift.visible, gift.x]).toEqual([true, 0]);
  panel.DoClose();
  endOfGifts = 0;
  bus.dispatch(MessageDef.NEW_MINUTE);
  stage.pass(100);
  // A closed panel hears nothing: the offer is over, yet the icon stays until the panel opens
  // again.
  expect([gift.visible, bus.countListeners()]).toEqual([true, 0]);
  panel.DoOpen();
  stage.pass(100);
  expect(gift.visible).toBe(false);
  endOfGifts = 2000;
  bus.dispatch(MessageDef.NEW_MINUTE);
  stage.pass(100);
  stage.tap(gift);
  // One entry for one tap shows that reopening did not bind the click twice.
  expect(visited).toEqual(['FuliWin']);
  endOfGifts = 0;
  bus.dispatch(MessageDef.NEW_MINUTE);
  stage.pass(100);
  expect(gift.visible).toBe(false);
  panel.DoClose();
});
