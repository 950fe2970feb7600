import { expect, test } from 'vitest';
import { createTestServer, mondayNoon, TestClient } from '../testing';
import { dropShield } from './shieldGifts';

test("pieces of a boss's shield are taken once, in time, and drop three times a day", () => {
  let now = mondayNoon;
  const server = createTestServer({ now: () => now });
  const client = TestClient.enter(server);
  const drop = () => dropShield(server.findPlayer('tester')!);
  const take = () => {
    const before = client.pushes.length;
    client.request('cs_welfare_reward_drop_gift', { index: 1, giftid: 1 });
    return client.pushes.slice(before).some(({ name }) => name === 'gold_change');
  };
  const told = () => {
    const { giftlist = [], giftcnt = 0 } = client.last('sc_welfare_drop_gift')!;
    return [giftlist.length, giftcnt];
  };
  drop();
  expect([take(), take(), told()]).toEqual([true, false, [0, 1]]);
  drop();
  now += 1800 * 1000;
  expect(take()).toBe(false);
  drop();
  drop();
  expect([take(), take(), told()[1]]).toEqual([true, false, 3]);
});
