import { expect, it } from 'vitest';
import { createTestServer, TestClient } from '../testing';

it('makes a ranking once a second, however many ask for it', () => {
  let now = Date.now();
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
