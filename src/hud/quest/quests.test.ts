/*
 * Tests the order of quests, the quest display in FubenBossWinView and the questions that UserTask
 * answers. Before a test, a fresh UI, small tables, a recording GuideUtil and a new UserTask are
 * set up. The tests then push quest lists as the server would, tap the view, and compare its
 * texts, the guides begun and the requests sent.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { setTables } from '../../config/testing';
import { Deblocking } from '../../core/deblocking/Deblocking';
import { GG } from '../../core/registry/GG';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import { FubenBossWinView } from '../../shared/screen/FubenBossWinView';
import { startUi, type TestUi } from '../../ui/testing';
import { orderQuests, UserTask } from './UserTask';

/**
 * The numbers are those of TaskState: 1 is FINISH, which means in progress, and 2 is GET, which
 * means claimable.
 */
const [running, done] = [1, 2];
const quest = (id: number, state: number, value = 0) => ({ id, state, value });
/**
 * The condition asks for 5, so a progress of 3 reads 3/5. The guide has the number of the quest
 * and a guidecount of 2.
 */
const row = (id: number, type: number, nextid: number) => ({
  id,
  name: '',
  desc: `任务${id}`,
  condition: { type, value: 5 },
  nextid,
  guide: id,
  guidecount: 2,
  showAward: [],
});

// Fewer than three quests skip the sorting, so 5 stays before 7 although 7 is in progress. With
// three, 6 and 7 come first by number, and the finished 5 goes last.
it.each([
  ['two stay as they came', [quest(5, done), quest(7, running)], [5, 7]],
  ['of more those in progress come first', [quest(5, done), quest(7, running), quest(6, running)], [6, 7, 5]],
  ['when all are done, the lowest number', [quest(10, done), quest(9, done), quest(8, done)], [8, 9, 10]],
])('%s', (_, quests, order) => {
  expect(orderQuests(quests).map(({ id }) => id)).toEqual(order);
});

let ui: TestUi;
let view: FubenBossWinView;
let guides: unknown[];

/**
 * Turns the short form of a quest into the server's fields, with state as status and value inside
 * progress, then lets 50 ms pass so that the view can catch up.
 */
const tell = (type: number, ...tasks: { id: number; state: number; value: number }[]) => {
  const list = tasks.map(({ id, state, value }) => ({ id, status: state, progress: { value } }));
  ui.server.push(S2cProtocol.sc_task_info, { type, tasks: list });
  ui.stage.pass(50);
};

beforeEach(() => {
  ui = startUi();
  setTables({ TaskConfig: { 1: row(1, 10010, 2), 2: row(2, 40010, 9) }, GuideStepConfig: {} });
  guides = [];
  // Notes in guides what the view begins or ends. Guide 2 counts as done twice, which equals its
  // guidecount, so it does not begin by itself.
  const GuideUtil = {
    mGuideDoneCount: { 2: 2 },
    Start: (id: number) => guides.push(id),
    Finish: () => guides.push('hand'),
    GetTargetGuideViewById: () => {},
    HideGuideHand: () => {},
  };
  // The new UserTask has to be in GG before the view opens, so that no quest is left over from the
  // test before.
  Object.assign(GG, { GuideUtil, UserTask: new UserTask() });
  // An open chat of another test may have forbidden it.
  FubenBossWinView.ishowHand = true;
  view = ui.stage.show(new FubenBossWinView());
  view.DoOpen();
});

afterEach(() => vi.restoreAllMocks());

it('shows each quest that comes, also after a time without any', () => {
  expect(view.visible).toBe(false);
  tell(1, quest(1, running, 3));
  expect([view.visible, view.lbMission.text]).toEqual([true, '任务1(3/5)']);
  // Lists of another kind are not the main quests.
  tell(2, quest(2, running));
  expect(view.lbMission.text).toBe('任务1(3/5)');
  // Quest 2 has another type of condition, and its 3 of 5 is shown as 0/1. Guides still holds just
  // 1, as guide 2 has used up its count.
  tell(1, quest(2, running, 3));
  expect([view.lbMission.text, guides]).toEqual(['任务2(0/1)', [1]]);
});

it.each([
  ['to its place', 10010, {}, [10010]],
  ['to the boss', 30010, {}, ['hand', 99999]],
  ['nowhere while the hand leads', 10010, { guide: 3 }, []],
  ['nowhere while its function is locked', 10010, { funcopen: 900 }, ['locked']],
])('a tap on a quest in progress leads %s', (_, type, more, way) => {
  // The row has guide 0 unless the case overrides it, as the one with guide 3 does.
  const TaskConfig = { 3: { ...row(3, type, 4), guide: 0, ...more } };
  setTables({ TaskConfig, GuideStepConfig: { 3: { 0: { panel: 1, pos: 1, index: 1, skip: 0 } } } });
  const seen: unknown[] = [];
  // push returns the new length, which is at least 1, so its negation makes Check answer false and
  // note the call at once.
  vi.spyOn(Deblocking, 'Check').mockImplementation(() => !seen.push('locked'));
  vi.spyOn(GG.GuideUtil, 'HideGuideHand').mockImplementation(() => void seen.push('hand'));
  vi.spyOn(GG.ViewManager, 'TaskGuide').mockImplementation((place) => void seen.push(place));
  tell(1, quest(3, running));
  ui.stage.tap(view.gp);
  expect([seen, ui.server.requests(C2sProtocol.cs_task_reward)]).toEqual([way, []]);
});

it('only claims a quest that no table knows', () => {
  tell(1, quest(77, done));
  ui.stage.tap(view.gp);
  expect([ui.server.requests(C2sProtocol.cs_task_reward), ui.toasts]).toEqual([[{ id: 77 }], []]);
});

// The tap empties the list before any answer arrives, which hides the view and makes the type 0.
// Sending the same quest again stands for the refusal.
it('claims the last quest, and shows it again when the server refuses', () => {
  tell(1, quest(2, done, 5));
  expect([view.lbMission.text, guides]).toEqual(['任务2(完成)', ['hand']]);
  ui.stage.tap(view.gp);
  ui.stage.pass(50);
  expect([view.visible, GG.UserTask.GetCurTaskType(), ui.toasts]).toEqual([false, 0, ['已完成所有任务!']]);
  expect(ui.server.requests(C2sProtocol.cs_task_reward)).toEqual([{ id: 2 }]);
  tell(1, quest(2, done, 5));
  expect(view.visible).toBe(true);
});

// The quest has to be past landCity: 5 against 5 is not enough, 6 is. Without a quest the number
// counts as infinite, and without landCity the answer is no.
it.each([
  [undefined, 5, false],
  [5, 5, false],
  [5, 6, true],
  [5, undefined, true],
])('with %s as the last quest of the field, quest %s begins in the city: %s', (landCity, id, isCity) => {
  setTables({ GuideBaseConfig: { landCity }, TaskConfig: {} });
  if (id) tell(1, quest(id, running));
  expect(GG.UserTask.IsJumpToMainCity()).toBe(isCity);
});
