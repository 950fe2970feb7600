/*
 * Walks through the panel by taps and checks after each one which of its three views is visible.
 * The order is overview, types of a category, achievements of a type, and back again by the tab
 * that is already open.
 */
import { expect, test } from 'vitest';
import { setTables } from '../../../config/testing';
import { GG } from '../../../core/registry/GG';
import { S2cProtocol } from '../../../net/ids/s2c';
import { startUi } from '../../../ui/testing';
import { userAchievement } from '../userAchievement';
import { AchievementPanle } from './AchievementPanle';

test('a tap on the open tab leads back from the achievements of a type to its types', () => {
  const { stage, server } = startUi();
  const row = { id: 1, quantity: 5, class: '角色', module: '等级', taskname: '%a' };
  const tab = { max: 10, label1: '', label2: '' };
  setTables({
    AchievementTaskConfig: { 1: [{ ...row, type: 1 }], 2: [{ ...row, type: 2, module: '战力' }] },
    AchievementMaxConfig: { 1: { ...tab, name: '总览', typename: [] }, 2: { ...tab, name: '角色', typename: [1, 2] } },
  });
  GG.userAchievement = new userAchievement();
  const datas = [{ achId: 1, rewardSta: 0 }];
  server.push(S2cProtocol.sc_achievement_init, { totalData: [{ achType: 2, process: 5, datas }] });
  const panel = stage.show(new AchievementPanle());
  panel.DoOpen();
  stage.pass(60);
  // In the order overview, types, achievements; just one of the three is expected to be true at
  // each step.
  const seen = () => [panel.gpOverview, panel.typesView, panel.rowsView].map(({ visible }) => visible);
  const tap = (row: Parameters<typeof stage.tap>[0]) => {
    stage.tap(row);
    stage.pass(60);
    return seen();
  };
  expect(seen()).toEqual([true, false, false]);
  expect(tap(panel.tabBar.rows[1]!)).toEqual([false, true, false]);
  // The second row is type 2, as the category lists its types as [1, 2].
  expect(tap(panel.types.rows[1]!)).toEqual([false, false, true]);
  expect(panel.rows.rows).toHaveLength(1);
  expect(tap(panel.tabBar.rows[1]!)).toEqual([false, true, false]);
  // The same type is tapped a second time, so opening it must not depend on the selection having
  // changed.
  expect(tap(panel.types.rows[1]!)).toEqual([false, false, true]);
});
