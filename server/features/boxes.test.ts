import { expect, test } from 'vitest';
import { TreasureBoxConfig } from '../../sample/tables/scenes';
import { createTestServer, mondayNoon, TestClient } from '../testing';

const { maxcnt, roundnum, roundtime } = TreasureBoxConfig;

test('the boxes of the city call a player until he has had enough, and again when the first round comes', () => {
  let now = mondayNoon;
  const server = createTestServer({ now: () => now });
  const client = TestClient.enter(server);
  const status = () => client.last('sc_maincity_treasure_box_status')?.status;
  client.request('cs_maincity_enter');
  for (let taken = 0; taken < maxcnt; ) {
    expect(status()).toBe(1);
    for (const { boxid } of client.last('sc_maincity_treasure_box_list')!.box_list!) {
      client.request('cs_maincity_open_treasure_box', { boxid });
      taken += client.request('cs_maincity_reward_treasure_box', { boxid })?.ret ? 1 : 0;
    }
    now += 1000 * roundtime;
    server.tick();
  }
  expect([status(), client.last('sc_maincity_treasure_box_list')?.status]).toEqual([0, 0]);
  now = mondayNoon + 1000 * roundnum * roundtime;
  server.tick();
  expect(status()).toBe(1);
});
