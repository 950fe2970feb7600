/*
 * Leads one player through a day of box events, from noon to nine in the evening. He takes boxes
 * until he has maxcnt, and a restart of the server then shows that his count is kept.
 */
import { expect, test } from 'vitest';
import { TreasureBoxConfig } from '../../sample/tables/scenes';
import { createTestServer, mondayNoon, restart, TestClient } from '../testing';

const { maxcnt, roundtime } = TreasureBoxConfig;
const [over, running] = [0, 1];

test('at some hours boxes fall on the city, and call a player until he has had enough', () => {
  let now = mondayNoon;
  let server = createTestServer({ now: () => now, timetable: true });
  let client = TestClient.enter(server);
  const isAt = (hour: number, minute = 0) => {
    now = new Date(mondayNoon).setHours(hour, minute);
    server.tick();
  };
  const boxes = () => client.last('sc_maincity_treasure_box_list')?.box_list ?? [];
  // The status is the player's own, the boxes lie there for everybody, so the two can differ.
  const seen = () => [client.last('sc_maincity_treasure_box_status')?.status, boxes().length > 0];
  client.request('cs_maincity_enter');
  expect(seen()).toEqual([over, false]);
  isAt(14, 58);
  expect([seen(), client.last('sc_announce_update')?.starttime]).toEqual([
    [over, false],
    new Date(mondayNoon).setHours(15) / 1000,
  ]);
  isAt(15);
  let taken = 0;
  // Each pass empties one round. Then the clock moves on by a round, and the tick lays new boxes.
  while (taken < maxcnt) {
    expect(seen()).toEqual([running, true]);
    for (const { boxid } of boxes()) {
      client.request('cs_maincity_open_treasure_box', { boxid });
      // Only a reward that was granted counts, so boxes tried beyond the limit do not raise the
      // number.
      taken += client.request('cs_maincity_reward_treasure_box', { boxid })?.ret ? 1 : 0;
    }
    now += 1000 * roundtime;
    server.tick();
  }
  expect(seen()).toEqual([over, true]);
  // He has had enough, whatever becomes of the server.
  server = restart(server);
  server.tick();
  client = TestClient.enter(server);
  client.request('cs_maincity_enter');
  expect(seen()).toEqual([over, true]);
  isAt(15, 59);
  expect(seen()).toEqual([over, true]);
  isAt(16);
  expect(seen()).toEqual([over, false]);
  isAt(21);
  // This is another event, so what he took in the afternoon no longer counts.
  expect(seen()).toEqual([running, true]);
});
