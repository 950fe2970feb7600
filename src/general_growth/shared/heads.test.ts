/*
 * Shows a prop in a head item on a test stage and checks its picture, filter and name.
 */
import { expect, test } from 'vitest';
import { setTables } from '../../config/testing';
import { GodSoldierHeadItem } from '../../role_growth/ui/GodSoldierHeadItem';
import { startUi } from '../../ui/testing';

test.each([
  ['its own picture', '', 'horse.png'],
  ['another picture', 'saddle', 'saddle.png'],
])('a prop is shown by %s', (_name, icon, file) => {
  const ui = startUi();
  setTables({ ItemConfig: { 200003: { id: 200003, name: '良驹', quality: 3, icon: 'horse' } } });
  const head = ui.stage.show(new GodSoldierHeadItem());
  // An empty icon falls back to the item's own; the name is the one given here, 赤兔, not 良驹 from
  // the table.
  head.setPropInfo({ id: 200003, name: '赤兔' }, icon);
  expect(head.itemIcon.imgIcon.source).toMatch(file);
  expect([head.itemIcon.imgIcon.filters, head.nameTxt.text]).toEqual([null, '赤兔']);
});
