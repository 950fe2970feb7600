/*
 * Opens a window with nine tabs and taps the arrows to the far end and back, checking after each
 * tap which arrows show and how far the bar has scrolled. The positions are computed from the
 * measured width of the scroller, so the test does not depend on the size of the stage.
 */
import { expect, test } from 'vitest';
import { setTables } from '../../config/testing';
import type { Component } from '../../engine/ui/Component';
import { skin, skinned } from '../../engine/ui/skin';
import { BaseView } from '../../ui/framework/BaseView';
import { FullView } from '../../ui/framework/FullView';
import { CreateTabViewData } from '../../ui/framework/TabViewData';
import { registerWindowClass } from '../../ui/framework/windowClasses';
import { startUi } from '../../ui/testing';
import type { ActivityTabBarItem } from './ActivityTabBarItem';
import { commonActivityBg } from './CommonActivityBg';

const ManyTabsSkin = skin('ManyTabsSkin', {}, commonActivityBg('commonWindowBg'));
class ManyTabs extends skinned(FullView, ManyTabsSkin) {
  override topItems = [];
  static GET_TAB_DATAS = () =>
    Array.from({ length: 9 }, (_, at) =>
      Object.assign(CreateTabViewData(BaseView), { name: `第${at}个`, icon: at ? '' : 'picture' }),
    );
}

test('arrows lead along many tabs, whose pictures stand for their names', () => {
  const { manager, stage } = startUi();
  setTables({});
  registerWindowClass('ManyTabs', ManyTabs);
  const { commonWindowBg: frame } = manager.open(ManyTabs)!;
  stage.pass(500);
  const state = () => [frame.leftBtn.visible, frame.rightBtn.visible, frame.tabBar.scrollH];
  const turn = (button: Component) => {
    stage.tap(button);
    // Gives the glide time to finish before the state is read.
    stage.pass(1000);
    return state();
  };
  const room = frame.scrollTab.width;
  // Nine tabs of 120 and eight gaps of 4 make 1112; less the visible width, that is the furthest
  // scroll.
  const end = 9 * 120 + 8 * 4 - room;
  expect(state()).toEqual([false, true, 0]);
  expect(turn(frame.rightBtn)).toEqual([true, true, room]);
  // A second full step would overshoot, so it stops at `end` and the right arrow goes.
  expect(turn(frame.rightBtn)).toEqual([true, false, end]);
  expect(turn(frame.leftBtn)).toEqual([true, true, end - room]);
  expect(turn(frame.leftBtn)).toEqual([false, true, 0]);
  const labels = frame.tabBar.children.map((tab) => (tab as ActivityTabBarItem).labelDisplay.visible);
  expect(labels.slice(0, 3)).toEqual([false, true, true]);
});
