/*
 * Plays through the life of a title that ends: it is activated and worn, its owner leaves, and
 * time passes.
 */
import { expect, test } from 'vitest';
import { TitleConf } from '../../sample/tables/titles';
import { daySeconds } from '../game/times';
import { createTestServer, mondayNoon, TestClient } from '../testing';
import { powerOf } from './strength';

test('a title counts until it ends, also for somebody who is away by then', () => {
  let now = mondayNoon;
  const server = createTestServer({ now: () => now, masters: ['tester'] });
  const client = TestClient.enter(server);
  const { actor } = server.findPlayer('tester')!;
  // Takes the first title that has both a time limit and a price.
  const { skinid: id = 0, itemid, time = 0 } = Object.values(TitleConf).find((row) => row?.time && row.itemid)!;
  const before = powerOf(actor);
  client.command(`item ${itemid!.id} ${itemid!.count}`);
  client.request('cs_effect_title_activate', { id });
  client.request('cs_effect_title_change', { id });
  expect(powerOf(actor)).toBeGreaterThan(before);
  client.close();
  // The clock counts milliseconds, a title's time seconds. One more day puts the end safely
  // behind.
  now += 1000 * (time + daySeconds);
  // The tick has to drop the title while the owner is away, since entering merely tells what is
  // kept.
  server.tick();
  const again = TestClient.enter(server);
  expect([again.last('sc_actor_base')?.power, again.last('sc_effect_title_update')?.wearid]).toEqual([before, 0]);
});
