import { expect, it } from 'vitest';
import { createTestServer, mondayNoon, TestClient } from '../testing';

it('makes a ranking once a second, however many ask for it', () => {
  let now = mondayNoon;
  const server = createTestServer({ now: () => now, masters: ['master'] });
  const client = TestClient.enter(server, 'master');
  const power = () => {
    client.request('cs_rank_req', { type: 1 });
    return client.last('sc_rank_data')!.datas![0]!.power!;
  };
  const before = power();
  client.command('level 30');
  expect(power()).toBe(before);
  now += 1000;
  expect(power()).toBeGreaterThan(before);
});

it('lets players know those who walk in the city, and follow them', () => {
  const client = TestClient.enter(createTestServer(), '曹操');
  client.request('cs_maincity_enter');
  const { playerid = 0, shows } = client
    .last('sc_maincity_entitys')!
    .entitydatas!.find((one) => one.playerid! < 10_000)!;
  client.request('cs_get_other_actor_info', { otherid: playerid });
  expect(client.last('sc_show_other_player')).toMatchObject({ dbid: playerid, name: shows!.name, sex: shows!.sex });
  expect(client.request('cs_friend_add_follow', { targetid: playerid })).toEqual({ ret: true });
  client.request('cs_get_other_actor_info', { otherid: 9 });
  expect(client.last('sc_error_code')?.msg).toBe('玩家不存在');
});
