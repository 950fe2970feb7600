/*
 * Drives the sample window on a test stage, where touches and the passing of time are under the
 * test's control. The first test covers placing, scrolling and choosing rows, the second the
 * form's controls and the closing.
 */
import { expect, test } from 'vitest';
import { TestStage } from '../../src/engine/testing';
import { clock } from '../../src/engine/time/clock';
import type { Button } from '../../src/engine/ui/Button';
import { Component } from '../../src/engine/ui/Component';
import { SampleWin } from './SampleWin';

const soldiers = Array.from({ length: 500 }, (_, index) => ({ name: `将${index}`, power: index, icon: '' }));

function open(): { page: TestStage; win: SampleWin } {
  const page = new TestStage();
  const layer = new Component();
  layer.width = 720;
  layer.height = 1280;
  const win = new SampleWin();
  page.show(layer).addChild(win);
  win.open(soldiers);
  page.pass(20);
  return { page, win };
}

test('the window stands in the middle and shows the rows that fit', () => {
  const { page, win } = open();
  // The layer is 720 by 1280 and the window 680 by 1100, so centring leaves 20 and 90.
  expect([win.x, win.y]).toEqual([20, 90]);
  // The pages are 1100 - 144 - 28 = 928 px high and a row with its gap takes 106, so the ninth row
  // is the last to show.
  expect(win.soldiers.rows.map((row) => row.data.name)).toEqual(soldiers.slice(0, 9).map(({ name }) => name));
  page.drag(win.scroller, 0, -400, 4, 0);
  page.pass(3000);
  // The first row whose lower edge is still below the scroll position, even if its upper part is
  // cut off.
  const top = win.soldiers.rows.find((row) => row.y + row.height > win.soldiers.scrollV)!;
  // Dividing y by 106 gives the row's index, which its name must match. The drag itself covers 400
  // px, so a row beyond 1000 shows that the list ran on after the release.
  expect([top.data.name, top.y > 1000]).toEqual([`将${top.y / 106}`, true]);
  page.tap(top);
  expect([win.lbTitle.text, top.currentState]).toEqual([top.data.name, 'selected']);
});

test('its pages change, its controls work together, and nothing is left when it closes', () => {
  const { page, win } = open();
  page.tap(win.tabs.getElementAt(1)!);
  // Eight characters are typed, but the field takes six, so the report below has the name without
  // its last two.
  win.inName.field.typed('关羽字云长的那位');
  page.tap(win.cbAuto);
  // The middle of a slider from 0 to 20, hence the 10 in the report and the bar.
  const slider = win.slFood.localToGlobal(win.slFood.width / 2, 30);
  page.touches.begin(slider.x, slider.y);
  page.touches.end(slider.x, slider.y);
  page.tap(win.btnGo);
  page.tap(win.btnLeave as Button);
  expect(win.lbReport.text).toBe('关羽字云长的自动出征，携粮 10 车');
  expect([win.barFood.value, win.barFood.labelDisplay!.text]).toEqual([10, '10/20']);
  page.tap(win.btnClose);
  expect([win.stage, clock.countWaiting()]).toEqual([null, 0]);
});
