import { expect, it } from 'vitest';
import { group } from '../../engine/ui/Group';
import { list } from '../../engine/ui/List';
import { label } from '../../engine/ui/parts';
import { scroller } from '../../engine/ui/Scroller';
import { skinned } from '../../engine/ui/skin';
import { startUi } from '../testing';
import { BaseView } from './BaseView';
import { pageSkin } from './pageSkin';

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
      const top = part.localToGlobal(0, 0).y - page.localToGlobal(0, 0).y;
      return [top, part.height];
    });
  expect(places().join(' ')).toBe('0,120 200,700 200,700 220,660 400,30 960,30');
  page.height += 280;
  stage.pass(20);
  expect(places().join(' ')).toBe('0,120 200,980 200,980 220,940 400,30 1240,30');
});
