/*
 * Checks on the real task page that a box's state and its request follow the id in the table, not
 * the box's position.
 */
import { expect, test } from 'vitest';
import { sampleTables } from '../../sample/build';
import { GuildEverydayConfig } from '../../sample/tables/guild';
import { setTables } from '../config/testing';
import { GG } from '../core/registry/GG';
import { C2sProtocol } from '../net/ids/c2s';
import { S2cProtocol } from '../net/ids/s2c';
import { startUi } from '../ui/testing';
import { GangModel } from './GangModel';
import { GangTaskPanel } from './ui/activities/GangTaskPanel';

test('the mark of a box of the day goes by its id, wherever the box stands', () => {
  const [first, second] = Object.values(GuildEverydayConfig);
  // The first box gets id 3 and the second id 1, so position and id disagree.
  setTables({ ...sampleTables, GuildEverydayConfig: { 1: { ...first, id: 3 }, 2: { ...second, id: 1 } } });
  const ui = startUi();
  GG.GangModel = new GangModel();
  const page = new GangTaskPanel();
  ui.stage.stage.addChild(page);
  page.DoOpen();
  // This mark says that id 1 is gained, and so the second box shows it.
  ui.server.push(S2cProtocol.sc_guild_protector_info, { todayActive: 200, rewardMark: 0b100 });
  ui.stage.pass(100);
  expect([page.box1, page.box2].map((box) => [box.redPoint.visible, box.imgGained.visible])).toEqual([
    [true, false],
    [false, true],
  ]);
  for (const box of [page.box1, page.box2]) ui.stage.tap(box);
  // The gained box sends nothing when tapped.
  expect(ui.server.requests(C2sProtocol.cs_guild_protector_everyday_reward)).toEqual([{ rewardId: 3 }]);
});
