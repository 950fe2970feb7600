import { expect, test } from 'vitest';
import { Roamer } from './roam/Roamer';

test('a player who taps everything twice pays once', async () => {
  const roamer = await Roamer.start({ isImpatient: true });
  await roamer.visitAll(() => roamer.taps < 300);
  expect([roamer.paidTwice.lines(), roamer.watch.errors.lines()]).toEqual([[], []]);
  expect(roamer.watch.paid.length).toBeGreaterThan(0);
});
