import { expect, test } from 'vitest';
import { Roamer } from './roam/Roamer';

test('a player who taps everything twice pays once', async () => {
  const roamer = await Roamer.start({ isImpatient: true });
  await roamer.visit(['ByMoneyWin', 'ZhanLingMainPanel', 'ZhuanZhiUpgradePanel', 'TreasureHuntMainPanel', 'ShopLayer']);
  expect([roamer.paidTwice.lines(), roamer.watch.errors.lines()]).toEqual([[], []]);
  expect(roamer.watch.paid.length).toBeGreaterThan(3);
});
