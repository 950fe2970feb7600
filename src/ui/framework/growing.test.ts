/*
 * Checks how page skins drawn 1070 high spread over a higher page. Pages built by `pageSkin`, some
 * through `inMiddle`, are shown on a test stage; two tests then add 280 to the page's height and
 * compare positions before and after. The last test checks only the drawing order.
 */
import { expect, it } from 'vitest';
import type { DisplayObject } from '../../engine/display/DisplayObject';
import { type Group, group } from '../../engine/ui/Group';
import { Image } from '../../engine/ui/Image';
import { list } from '../../engine/ui/List';
import { image, label } from '../../engine/ui/parts';
import { scroller } from '../../engine/ui/Scroller';
import { skinned } from '../../engine/ui/skin';
import { startUi } from '../testing';
import { BaseView } from './BaseView';
import { inMiddle } from './growing';
import { pageSkin } from './pageSkin';
import { whole } from './skinParts';

/**
 * At 120 high this is under the 260 a list needs to grow, so `heads` keeps its size; `rows`
 * overrides `y` and `height` to pass that limit.
 */
const row = { x: 0, y: 0, width: 600, height: 120 };
const GrowingSkin = pageSkin(
  'GrowingTestSkin',
  scroller('heads', row, list('heads0', {})),
  group('ground', { x: 0, y: 200, width: 700, height: 700 }),
  group('frame', { x: 0, y: 200, width: 700, height: 700 }, scroller('rows', { ...row, y: 20, height: 660 }, list({}))),
  label('hint', { x: 0, y: 400, height: 30 }),
  label('total', { x: 0, y: 960, height: 30 }),
);
class GrowingPage extends skinned(BaseView, GrowingSkin) {}

it('on a high screen the lowest list grows with its frame, and what lies beneath stays at the bottom', () => {
  const { stage } = startUi();
  const page = stage.show(new GrowingPage());
  const places = () =>
    [page.heads, page.ground, page.frame, page.rows, page.hint, page.total].map((part) => {
      // Measured from the page, so nested parts count too: `rows` at 20 inside `frame` at 200
      // gives 220.
      const top = part.localToGlobal(0, 0).y - page.localToGlobal(0, 0).y;
      return [top, part.height];
    });
  expect(places().join(' ')).toBe('0,120 200,700 200,700 220,660 400,30 960,30');
  page.height += 280;
  stage.pass(20);
  // `frame` ends at 900 and keeps 1070 - 900 = 170 beneath it, so it takes all 280; `total` starts
  // below 900 - 70 and moves down whole.
  expect(places().join(' ')).toBe('0,120 200,980 200,980 220,940 400,30 1240,30');
});

const light = image('light', { source: 'ui_js_zhandi', x: 0, y: 200, width: 460, height: 400 });
const parts = [
  image('scene', { horizontalCenter: 0, verticalCenter: 0, width: 960, height: 1390 }),
  label('heads', { x: 0, y: 20, height: 30 }),
  label('power', { x: 0, y: 560, height: 30 }),
  label('cost', { x: 0, y: 960, height: 30 }),
] as const;
/**
 * `light` starts exactly at `from`, which already counts as the middle.
 */
class LitPage extends skinned(BaseView, pageSkin('LitTestSkin', ...inMiddle(200, 600, light, ...parts))) {}
class ScenePage extends skinned(BaseView, pageSkin('SceneTestSkin', ...inMiddle(100, 900, ...parts))) {}

it.each([LitPage, ScenePage])('without a list the middle of a page keeps to the middle of high screens: %o', (Page) => {
  const { stage } = startUi();
  const page = stage.show(new Page());
  const tops = () =>
    [page.scene, page.heads, page.power, page.cost].map(
      (part) => part.localToGlobal(0, 0).y - page.localToGlobal(0, 0).y,
    );
  expect(tops()).toEqual([-160, 20, 560, 960]);
  page.height += 280;
  stage.pass(20);
  // Centred parts move by half of 280, `cost` by all of it, `heads` not at all.
  expect(tops()).toEqual([-20, 20, 700, 1240]);
});

const at = (y: number) => image({ y, height: 300 });
/**
 * The tops 200 and 300 both belong to the middle but aren't neighbours, so they get separate
 * groups; one shared group would change the order.
 */
const OrderSkin = pageSkin('OrderTestSkin', ...inMiddle(100, 600, at(200), at(20), at(700), at(300), image(whole)));

it('whatever a page names last lies over the rest, wherever it stands', () => {
  const drawn = (part: DisplayObject): number[] =>
    part instanceof Image ? [part.y] : (part as Group).children.flatMap(drawn);
  const page = startUi().stage.show(new (class extends skinned(BaseView, OrderSkin) {})());
  expect(drawn(page)).toEqual([200, 20, 700, 300, 0]);
});
