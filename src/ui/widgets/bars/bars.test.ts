/*
 * Checks the bars by what can be seen of them: scales, masks, picture names and texts. Most tests
 * put a bar on a test stage, set values and let time pass with page.pass, since drawing and
 * gliding happen later than the change. Stage, kernel and tables are made anew before each test.
 */
import { beforeEach, expect, it } from 'vitest';
import { setTables } from '../../../config/testing';
import { startKernel } from '../../../core/testing';
import type { Rectangle } from '../../../engine/display/geometry';
import { TestStage } from '../../../engine/testing';
import type { Image } from '../../../engine/ui/Image';
import { BarMore } from './BarMore';
import { BossProgressAddBar } from './BossProgressAddBar';
import { BossProgressBar } from './BossProgressBar';
import { MultiProgressBar } from './MultiProgressBar';

let page: TestStage;

beforeEach(() => {
  page = new TestStage();
  startKernel();
  // With these numbers the damage layers hold 1000, 2000 and 4000, each twice the one before.
  setTables({ InstanceBaseConfig: { initialHp: 1000, magnification: 2 } });
});

/** What part of a picture is left to be seen, in percent; nothing for one that is hidden. */
function seen(image: Image): number | undefined {
  if (!image.visible) return undefined;
  // A curtain makes its mask as wide as the visible part and takes it away when the whole picture
  // shows.
  return image.mask ? Math.round(((image.mask as Rectangle).width / image.width) * 100) : 100;
}

// Three layers share 300, so each holds 100: 150 fill one layer and half of the second. Each case
// starts from 220 and changes after 100 ms, so that leftovers of the earlier value would show.
it.each([
  [100, [1], '33.33%'],
  [150, [1, 0.5], '50.00%'],
  [0, [0], '0.00%'],
  [300, [1, 1, 1], '100.00%'],
])('spreads %i of 300 over the layers %j', (value, layers, text) => {
  const bar = page.show(new BarMore());
  bar.setMaxValue(300);
  bar.value = 220;
  page.pass(100);
  bar.value = value;
  page.pass(600);
  const shown = [bar.thumb0, bar.thumb1, bar.thumb2].filter(({ visible }) => visible);
  expect([shown.map(({ scaleX }) => scaleX), bar.labelRadioDisplay.text]).toEqual([layers, text]);
});

// Each of the five layers stands for 20 percent. 79 percent leave 19 of 20 in the second layer,
// thus 95; 1 percent leaves 1 of 20 in the last, thus 5, with no picture beneath.
it.each([
  [100, '3/2', 100, '100%'],
  [80, '4/3', 100, '80%'],
  [79, '4/3', 95, '79%'],
  [1, '/6', 5, '1%'],
  [0, undefined, undefined, '0%'],
])('shows %i percent of a boss in the right one of five layers', (value, pictures, part, text) => {
  const bar = page.show(new BossProgressBar());
  bar.maximum = 100;
  bar.value = value;
  page.pass(600);
  const numberOf = (image: Image) => String(image.source ?? '').replace('ui_zd_bosstx_', '');
  const layers = bar.thumbTop.visible ? `${numberOf(bar.thumbDown)}/${numberOf(bar.thumbTop)}` : undefined;
  expect([layers, seen(bar.thumbTop), bar.barNum_txt.text]).toEqual([pictures, part, text]);
});

it('lets what was just lost stay for a moment, and begins anew with the next boss', () => {
  const bar = page.show(new BossProgressBar());
  bar.maximum = 100;
  bar.value = 100;
  page.pass(40);
  bar.value = 90;
  // Long enough for the top part to stand at 50, since 90 is half of the layer from 80 to 100, but
  // too short for the white part to catch up.
  page.pass(100);
  expect(seen(bar.thumbTop)).toBe(50);
  expect(seen(bar.thumb)).toBeGreaterThan(70);
  page.pass(500);
  expect(seen(bar.thumb)).toBe(50);
  // Nine layers are more than there are pictures. Picture 1 beneath the first layer is what
  // showLayer gives for a count of 7.
  bar.changeBarNum(9);
  bar.init();
  page.pass(40);
  expect(bar.thumbDown.source).toBe('ui_zd_bosstx_1');
});

// 1200 fill the first 1000 and 200 of the next 2000, thus X1 and 10 percent. 7000 are exactly 1000
// + 2000 + 4000, so three layers are full and nothing of a fourth shows.
it('counts the damage in layers that grow, also when one blow fills several', () => {
  const bar = page.show(new BossProgressAddBar());
  const states = [0, 600, 1200, 2500, 7000, 0].map((total) => {
    bar.value = total;
    page.pass(40);
    return [bar.barNum_txt.text, seen(bar.thumbTop)];
  });
  expect(states).toEqual([
    ['X0', undefined],
    ['X0', 60],
    ['X1', 10],
    ['X1', 75],
    ['X3', undefined],
    ['X0', undefined],
  ]);
});

it('shows whether a value would rise or fall', () => {
  // Needs no stage, as SetProgData writes straight to the two inner bars.
  const bar = new MultiProgressBar();
  bar.SetProgData(100, 40, 70);
  expect([bar.bgProg.value, bar.prog.value, bar.bgProg.thumb!.source]).toEqual([70, 40, 'tyzy_jindutiao3']);
  bar.SetProgData(100, 40, 30);
  expect([bar.bgProg.value, bar.prog.value, bar.bgProg.thumb!.source]).toEqual([40, 30, 'tyzy_jindutiao1']);
});
