/*
 * Checks practice fights between two players on one server with a clock that the test moves. It
 * covers the refused rivals, the counts after each of ten won fights, the refusal of an eleventh,
 * and the new day.
 */
import { expect, test } from 'vitest';
import { FightType } from '../../src/battle/constants/FightType';
import { battleOf } from '../battle/hall';
import { createTestServer, mondayNoon, TestClient } from '../testing';
import { character } from './character';

test('ten practice fights a day, against others', () => {
  // The server reads this variable through a function, so changing it moves the server's time.
  let now = mondayNoon;
  const server = createTestServer({ now: () => now });
  TestClient.enter(server, '曹操');
  const client = TestClient.enter(server, '刘备');
  const player = server.findPlayer('刘备')!;
  character(player).level = 40;
  const rival = server.findPlayer('曹操')!.actor.id;
  const error = (actid: number) => {
    client.request('cs_fuben_trial_challenge', { actid });
    return client.last('sc_error_code')?.msg;
  };
  expect([error(player.actor.id), error(77)]).toEqual(['不能与自己切磋', '玩家不存在']);
  for (let fights = 1; fights <= 10; fights++) {
    client.request('cs_fuben_trial_challenge', { actid: rival });
    expect(client.last('enter_map')?.fbType).toBe(FightType.Decisive);
    battleOf(player)!.end(true);
    expect(client.last('sc_fuben_trial_info')).toEqual({ times: fights, totalTimes: fights });
    client.request('cs_raid_exit_raid');
  }
  expect(error(rival)).toBe('今日切磋次数已用完');
  // One day in milliseconds. The tick lets the server notice it: the daily count falls to 0, the
  // total stays at 10.
  now += 86_400_000;
  server.tick();
  expect(client.last('sc_fuben_trial_info')).toEqual({ times: 0, totalTimes: 10 });
});
