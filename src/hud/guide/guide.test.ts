/*
 * Plays guides against a test stage and a test server, and checks where the hand stands after a
 * given number of ticks. Each test starts with an open BagWin and a fresh GuideUtil whose quest
 * list is empty. Taps go through the stage, so listeners, delays and window closing work together
 * as in play. Most expected numbers follow from the skin's coordinates and from the delays in
 * StepRunner.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { FightNotify } from '../../battle/models/FightNotify';
import { setTables } from '../../config/testing';
import { GG } from '../../core/registry/GG';
import type { DisplayObject } from '../../engine/display/DisplayObject';
import { holdTap, Touch } from '../../engine/input/touch';
import { image } from '../../engine/ui/parts';
import { skin, skinned } from '../../engine/ui/skin';
import { C2sProtocol } from '../../net/ids/c2s';
import { S2cProtocol } from '../../net/ids/s2c';
import { BaseEuiView } from '../../ui/framework/BaseEuiView';
import { LayerManager } from '../../ui/framework/LayerManager';
import { shade } from '../../ui/framework/skinParts';
import { registerWindowClass } from '../../ui/framework/windowClasses';
import { startUi, type TestUi } from '../../ui/testing';
import { TaskState } from '../quest/constants/TaskState';
import { GuideUtil } from './GuideUtil';
import { KuaFuGuideModel } from './KuaFuGuideModel';

/**
 * The middles are 150, 125 for the first control and 150, 675 for the second. The tests expect the
 * hand at these points.
 */
const BagSkin = skin(
  'GuidedBagSkin',
  {},
  image('first', { x: 100, y: 100, width: 100, height: 50, touchEnabled: true }),
  image('second', { x: 100, y: 650, width: 100, height: 50, touchEnabled: true }),
);

/** A guided window, as panel 10010. */
class BagWin extends skinned(BaseEuiView, BagSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Popup;
  /**
   * GuideConst reads this from the view of its last search, so a test can switch it while a guide
   * runs.
   */
  isBusy = false;

  /**
   * Knows positions 1 and 2 only. Asking for 3 gives undefined, which one of the tests needs.
   */
  GetGuideTarget(): Record<number, DisplayObject> {
    return { 1: this.first, 2: this.second };
  }
}

class RoleWin extends skinned(BaseEuiView, skin('CoveringSkin', {}, shade(0.9, true))) {
  static override LAYER_LEVEL = LayerManager.UI_Popup;
}

/** The field, whose quest is panel 1. */
class PlayFunView extends skinned(BaseEuiView, BagSkin) {
  static override LAYER_LEVEL = LayerManager.UI_Popup;

  GetGuideTarget(): Record<number, DisplayObject> {
    return { 1: this.second };
  }
}

let ui: TestUi;
let guide: GuideUtil;
let bag: BagWin;

/** The guide acts on every second frame. */
function ticks(count: number): void {
  // Two frames of 16 milliseconds make one tick of 32.
  for (let frame = 0; frame < 2 * count; frame++) ui.stage.pass(16);
}

/**
 * Positions and index count from 1, whereas the keys of the steps in the tables count from 0.
 */
const at = (pos: number) => ({ panel: 10010, pos, index: pos });
/**
 * Undefined stands for both ways of being away: off the stage, or on it but invisible.
 */
const handAt = () => {
  const { stage, group, visible } = guide.mGuideHand;
  return stage && visible ? [group.x, group.y] : undefined;
};

beforeEach(() => {
  ui = startUi();
  setTables({
    GuideStepConfig: { 5: { 0: at(1), 1: at(2) }, 6: { 0: at(3) } },
    VipGuideConfig: { 6: { 0: { ...at(1), masktype: 1 }, 1: at(2) } },
  });
  registerWindowClass('BagWin', BagWin);
  // Without a main quest no quest counts as done, so closing the hand does not lead back to the
  // field.
  Object.assign(GG, { UserTask: { mainTaskData: [] } });
  guide = GG.GuideUtil = new GuideUtil();
  guide.Init();
  bag = ui.manager.open(BagWin)!;
  // Also sets the runner's last time, so that the next elapsed time covers one tick and not
  // everything since zero.
  ticks(1);
});

it('leads from control to control: the next step comes a moment after the tap, and the hand glides there', () => {
  guide.Start(5);
  ticks(1);
  expect(handAt()).toEqual([150, 125]);
  ui.stage.tap(bag.first);
  // The delay of 3 uses up three ticks. The step runs in the fourth, and the hand has not yet
  // moved from its place.
  ticks(4);
  expect(handAt()).toEqual([150, 125]);
  // 550 pixels take half a second, which is 16 ticks.
  ticks(8);
  // Eight ticks are 256 milliseconds, about half the way. The bounds are wide, so the exact course
  // of the glide does not matter.
  expect(handAt()![1]).toBeGreaterThan(300);
  expect(handAt()![1]).toBeLessThan(500);
  ticks(8);
  expect(handAt()).toEqual([150, 675]);
});

it('goes on once a tap has sent what it asks for, and the server has answered', () => {
  const tapAndWait = () => {
    ui.stage.tap(bag.first);
    ticks(24);
    return handAt();
  };
  guide.Start(5);
  ticks(1);
  // The first tap is held, so OnTargetTap returns before it queues a step, and the hand stays for
  // good.
  bag.first.once(Touch.TAP, holdTap);
  expect(tapAndWait()).toEqual([150, 125]);
  // The second tap does queue the step, but the countdown stands still while the socket waits. Its
  // three ticks begin only after the answer, and 24 ticks suffice for them and the glide.
  ui.server.isWaiting = true;
  expect(tapAndWait()).toEqual([150, 125]);
  ui.server.isWaiting = false;
  ticks(24);
  expect(handAt()).toEqual([150, 675]);
});

it('waits while the window is at work, and then never goes back to what was tapped', () => {
  guide.Start(5);
  ticks(1);
  ui.stage.tap(bag.first);
  bag.isBusy = true;
  ticks(10);
  expect(handAt()).toBeUndefined();
  bag.isBusy = false;
  // The delay ran out while the window was busy, so one tick is enough. The hidden hand does not
  // glide but appears at the second control at once.
  ticks(1);
  expect(handAt()).toEqual([150, 675]);
});

it('hides while the page of its control still loads its pictures', () => {
  guide.Start(5);
  bag.alpha = 0;
  ticks(1);
  expect(handAt()).toBeUndefined();
  bag.alpha = 1;
  ticks(1);
  expect(handAt()).toBeDefined();
});

it('leaves on the third tick, and comes on the fourth for the step that a tap has called', () => {
  guide.Start(5);
  ticks(1);
  ui.stage.tap(bag.first);
  // The state falls from 5 to 4, 3 and 2, and at 2 the hand closes: the third tick. The queued
  // step has its turn in the fourth.
  guide.HideGuideHand();
  const places = [1, 2, 3, 4].map(() => {
    ticks(1);
    return handAt();
  });
  expect(places).toEqual([[150, 125], [150, 125], undefined, [150, 675]]);
});

it('goes at once when a battle begins', () => {
  guide.Start(5);
  ticks(1);
  expect(handAt()).toBeDefined();
  // No tick follows, because enterFight closes the hand directly.
  FightNotify.n.doFunc('enterFight');
  expect(handAt()).toBeUndefined();
});

it('hides while another window lies over its control', () => {
  registerWindowClass('RoleWin', RoleWin);
  guide.Start(5);
  ui.manager.open('RoleWin');
  // The guide goes on running under the cover. Only the hand's visibility changes, so one tick
  // after the closing brings it back.
  ticks(3);
  expect(handAt()).toBeUndefined();
  ui.manager.close('RoleWin');
  ticks(1);
  expect(handAt()).toEqual([150, 125]);
});

it('counts a guide once, however often its last control is tapped', () => {
  // Number 2 is the step with key 1, the last of guide 5.
  guide.ShowGuideStep(5, 2);
  ticks(6);
  for (let tap = 0; tap < 3; tap++) ui.stage.tap(bag.second);
  ticks(6);
  ui.stage.tap(bag.second);
  expect(guide.mGuideDoneCount).toEqual({ 5: 1 });
  // Start allows counting again. The tap is then reported by hand for the last step while the hand
  // stands at the first: it counts, but moves nothing.
  guide.Start(5);
  guide.OnTargetTap(5, 1);
  expect(guide.mGuideDoneCount).toEqual({ 5: 2 });
});

it('goes with its control, unless the next step needs the hand', () => {
  guide.Start(5);
  ui.manager.close('BagWin');
  // Closing the window starts the countdown of three ticks, so after two the hand is still on the
  // stage.
  ticks(2);
  expect(guide.mGuideHand.stage).toBeTruthy();
  ticks(1);
  expect(guide.mGuideHand.stage).toBeNull();

  bag = ui.manager.open(BagWin)!;
  guide.Start(5);
  ticks(1);
  guide.HideGuideHand();
  // Start sets the state back to shown, which cancels the countdown begun one line above.
  guide.Start(5);
  ticks(6);
  expect(handAt()).toEqual([150, 125]);
});

it('does not stay behind when its last control goes a moment after the tap', () => {
  guide.ShowGuideStep(5, 2);
  ticks(6);
  ui.stage.tap(bag.second);
  ticks(2);
  // The hand is already leaving when the queued end of the guide comes two ticks later. That end
  // may only quiet a hand that is shown; if it also stopped a leaving one, the hand would stay
  // without a control.
  ui.manager.close('BagWin');
  ticks(4);
  expect(handAt()).toBeUndefined();
});

it('goes when the tap on the one control of no guide closes its window', () => {
  // Finish leaves NO_GUIDE as the current number. The bond carries the same number, so the removal
  // of the control is still recognised and sends the hand away.
  guide.Finish(bag, bag.second);
  ticks(2);
  expect(handAt()).toEqual([150, 675]);
  bag.second.addEventListener(Touch.TAP, () => ui.manager.close('BagWin'));
  ui.stage.tap(bag.second);
  ticks(6);
  expect(handAt()).toBeUndefined();
});

it('hears a tap whose own handler has closed the window and pointed elsewhere', () => {
  guide.ShowGuideStep(5, 2);
  ticks(6);
  // Start moves the hand to step 0 during the tap on step 1. The tap is counted, yet must not
  // queue a further step, because the hand no longer stands where it was tapped.
  bag.second.addEventListener(Touch.TAP, () => guide.Start(5));
  ui.stage.tap(bag.second);
  ticks(24);
  expect([handAt(), guide.mGuideDoneCount]).toEqual([[150, 125], { 5: 1 }]);
});

it('sends the hand away where there is nothing to point at', () => {
  const note = vi.spyOn(console, 'error').mockImplementation(() => {});
  // Guide 6 has a step at a position that BagWin does not know, which logs an error. Guide 7 has
  // no steps at all and goes silently, hence the single message below.
  for (const unknown of [6, 7]) {
    guide.Start(5);
    ticks(1);
    guide.Start(unknown);
    ticks(4);
    expect(handAt()).toBeUndefined();
  }
  expect(note.mock.calls).toEqual([['not find target => BagWin; targetId => 3']]);
});

it('darkens all but one control, and tells the server once when the player went through', () => {
  const model = (GG.KuaFuGuideModel = new KuaFuGuideModel());
  model.InitConfig();
  // Shows that the guide makes an untouchable control touchable, and takes that back afterwards.
  bag.first.touchEnabled = false;
  // Finds what a touch 10 pixels inside the control's corner would meet, and climbs the parents,
  // since a child of the control may be hit first.
  const hit = (control: DisplayObject) => {
    const { x, y } = control.localToGlobal(10, 10);
    let found = ui.stage.stage.hitTest(x, y);
    while (found && found !== control) found = found.parent;
    return found === control;
  };
  model.TriggerGuide(6);
  ticks(2);
  expect([hit(bag.first), hit(bag.second)]).toEqual([true, false]);
  ui.stage.tap(bag.first);
  ticks(10);
  // The second step has no masktype and so a round hole of radius 80 around 150, 675. The first
  // control lies far outside it and has its old touch state back.
  expect([hit(bag.first), bag.first.touchEnabled]).toEqual([false, false]);
  ui.stage.tap(bag.second);
  // The last tap finishes at once, without a queued step, so no ticks are needed.
  expect(ui.server.requests(C2sProtocol.sc_common_guide_finish)).toEqual([{ guideid: 6 }]);
  expect([model.guideItem.mGuideHand.stage, hit(bag.second)]).toEqual([null, true]);

  // Only the server's list marks the guide as known. With 6 in it, TriggerGuide returns before it
  // starts anything.
  ui.server.push(S2cProtocol.sc_common_guide_info, { guidelist: [6] });
  model.TriggerGuide(6);
  expect(model.guideItem.mGuideHand.stage).toBeNull();
});

it('whoever closes the window in his own way is led back to the quest that he has finished', () => {
  registerWindowClass('PlayFunView', PlayFunView);
  ui.manager.open('PlayFunView');
  // Only the state GET counts as done. With FINISH the hand just goes; with GET it moves to the
  // field's position 1, which is its second image at 150, 675.
  for (const [state, hand] of [
    [TaskState.FINISH, undefined],
    [TaskState.GET, [150, 675]],
  ] as const) {
    Object.assign(GG, { UserTask: { mainTaskData: [{ state }] } });
    bag = ui.manager.open(BagWin)!;
    guide.Start(5);
    ticks(2);
    expect(handAt()).toEqual([150, 125]);
    ui.manager.close('BagWin');
    // Three ticks close the hand. closeHand then points at the quest, and this lasts because the
    // tick has set the state to idle before that call and not after it.
    ticks(8);
    expect(handAt()).toEqual(hand);
  }
});
