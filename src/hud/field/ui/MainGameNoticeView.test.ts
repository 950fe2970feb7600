/*
 * Checks the notice strip on a test stage, first counting down and then leading to a running
 * event. The show helper keeps the order the strip needs: on the stage, then SetData, then DoOpen.
 * A strip whose stage is null has closed itself.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { GG } from '../../../core/registry/GG';
import { startUi, type TestUi } from '../../../ui/testing';
import { MainGameNoticeView } from './MainGameNoticeView';

const { TYPE_CROSSBATTER, TYPE_XIANDAO, SHOW_TYPE_TIME, SHOW_TYPE_GOTO } = MainGameNoticeView;

let ui: TestUi;
/**
 * Stands in for the request to enter, so that the tests can count how often it is sent.
 */
const enter = vi.fn();

beforeEach(() => {
  ui = startUi();
  enter.mockClear();
  Object.assign(GG, { ActivityModel: { sendActivityEnter: enter } });
});

function show(type: number, seconds: number, showType: number): MainGameNoticeView {
  const strip = ui.stage.stage.addChild(new MainGameNoticeView());
  strip.SetData(type, seconds, showType);
  strip.DoOpen();
  return strip;
}

test('an event is counted down to, and the strip goes with its time', () => {
  const strip = show(TYPE_XIANDAO, 2, SHOW_TYPE_TIME);
  expect([strip.typeLabel.text, strip.lbAnswerInfo.text]).toEqual(['仙道会活动', '将在2s后开始']);
  ui.stage.tap(strip);
  expect(strip.stage).toBeTruthy();
  // A little more than the two seconds, so that the tick that finds nothing left has run.
  ui.stage.pass(2100);
  expect(strip.stage).toBeNull();
  // With no time left, the first count already closes the strip while it opens.
  expect(show(TYPE_XIANDAO, 0, SHOW_TYPE_TIME).stage).toBeNull();
});

test('while it runs, a tap leads to it', () => {
  for (const [type, asked] of [
    [TYPE_CROSSBATTER, 1],
    [TYPE_XIANDAO, 0],
  ] as const) {
    // Calls add up over the loop. Without this the second event would read 1 instead of 0.
    enter.mockClear();
    const strip = show(type, 60, SHOW_TYPE_GOTO);
    expect([strip.gotoLabel.visible, strip.lbAnswerInfo.visible]).toEqual([true, false]);
    ui.stage.tap(strip.typeLabel);
    expect([enter.mock.calls.length, strip.stage]).toEqual([asked, null]);
  }
  // The event whose tap does send a request, so the zero below can come only from the close
  // picture.
  const strip = show(TYPE_CROSSBATTER, 60, SHOW_TYPE_GOTO);
  enter.mockClear();
  ui.stage.tap(strip.imgAnswerClose);
  expect([enter.mock.calls.length, strip.stage]).toEqual([0, null]);
});
