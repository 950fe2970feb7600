/*
 * Runs the countdown label and the self-starting check box on a test stage, with a kernel whose
 * clock moves only when a test advances it. Besides texts and callbacks, the tests watch that
 * timers end once a component has left the stage.
 */
import { beforeEach, expect, it } from 'vitest';
import { type Kernel, startKernel } from '../../../core/testing';
import { GameServer } from '../../../core/time/GameServer';
import { TestStage } from '../../../engine/testing';
import { AutoDoCheckBox } from './AutoDoCheckBox';
import { DurationLabel } from './DurationLabel';

let page: TestStage;
let kernel: Kernel;

beforeEach(() => {
  page = new TestStage();
  kernel = startKernel();
  // The record is static and would carry its entries from one test into the next.
  AutoDoCheckBox.recordAuto.clear();
});

// The texts stand in the order of types 1 to 5. 90000 seconds are 25 hours: type 2 writes them as
// 1500 minutes, and type 5 alone changes to days.
it.each([
  [3725, ['1:02:05', '62:05', '1:02', '3725', '1:02:05']],
  [86399, ['23:59:59', '1439:59', '23:59', '86399', '23:59:59']],
  [90000, ['25:00:00', '1500:00', '25:00', '90000', '1天1时']],
  [5, ['0:00:05', '00:05', '0:00', '5', '0:00:05']],
])('writes %i seconds in every form', (seconds, texts) => {
  expect([1, 2, 3, 4, 5].map((type) => DurationLabel.textOf(seconds, type))).toEqual(texts);
});

it('counts down to the end, empties itself and tells once', () => {
  const label = page.show(new DurationLabel());
  let ends = 0;
  label.SetCallbackFunc(() => ends++);
  label.SetTextFormat('剩余|C:0x58bc58&T:{0}|{0}');
  const end = GameServer.serverTime + 2;
  label.SetEndTime(end, DurationLabel.TIMETEXT_TYPE_MMSS);
  // Only the first "{0}" gives way to the time; the second stays as plain text.
  expect(label.label.text).toBe('剩余00:02{0}');
  kernel.advance(1100);
  expect([label.label.text, ends]).toEqual(['剩余00:01{0}', 0]);
  kernel.advance(3000);
  // The same end was already told, so this call returns early and the callback isn't run again.
  label.SetEndTime(end, DurationLabel.TIMETEXT_TYPE_MMSS);
  kernel.advance(1100);
  expect([label.label.text, ends]).toEqual(['', 1]);
  const registrations = kernel.timers.countRegistrations();
  label.SetEndTime(GameServer.serverTime + 100);
  label.removeFromParent();
  expect(kernel.timers.countRegistrations()).toBe(registrations);
  // Off the stage the timer does start, but its first tick finds no stage and removes it.
  label.SetEndTime(GameServer.serverTime + 100);
  kernel.advance(1100);
  expect(kernel.timers.countRegistrations()).toBe(registrations);
});

/**
 * The box is also passed as owner, because `SetInfo` ignores both functions without one.
 */
function makeBox(left: number, seconds = 3): { box: AutoDoCheckBox; fired: () => number } {
  const box = page.show(new AutoDoCheckBox());
  let count = 0;
  box.SetInfo(
    7,
    seconds,
    () => count++,
    () => left,
    box,
  );
  return { box, fired: () => count };
}

it('counts its seconds and then does it, staying on', () => {
  const { box, fired } = makeBox(2);
  // `SetInfo` has recorded the type as on; closing it first makes the tap below a real tick.
  box.CloseAuto();
  page.tap(box.checkBox);
  // Each label is read before its second passes, so the third advance is the one that fires.
  const texts = [0, 1, 2].map(() => {
    const text = box.checkBox.label;
    kernel.advance(1010);
    return text;
  });
  expect(texts).toEqual(['3s后自动挑战', '2s后自动挑战', '1s后自动挑战']);
  expect([box.checkBox.label, fired(), box.GetSelected(), AutoDoCheckBox.IsAuto(7)]).toEqual([
    '自动挑战',
    1,
    true,
    true,
  ]);
  box.CheckAuto();
  expect(box.checkBox.label).toBe('3s后自动挑战');
  box.removeFromParent();
  kernel.advance(5000);
  // Counting may begin off the stage, but at its end nothing is done, and the type stays recorded
  // as on.
  box.CheckAuto();
  kernel.advance(5000);
  expect([fired(), AutoDoCheckBox.IsAuto(7)]).toEqual([1, true]);
});

it('turns itself off when nothing is left to do', () => {
  const { box, fired } = makeBox(0);
  box.CheckAuto();
  kernel.advance(5000);
  expect([fired(), box.GetSelected(), AutoDoCheckBox.IsAuto(7)]).toEqual([0, false, false]);
});

it('never counts for ever', () => {
  // A length of 0 falls back to 5 seconds. Firing doesn't start a new count, so 20 seconds still
  // give one call.
  const { box, fired } = makeBox(1, 0);
  box.CheckAuto();
  kernel.advance(20000);
  expect(fired()).toBe(1);
});
