/*
 * Plays one short round of red packets with four clients, using the `packets` command and a clock
 * moved by hand. Four players make ceil(4 * 0.7) = 3 shares, so the last client to ask goes
 * without.
 */
import { expect, test } from 'vitest';
import { createTestServer, TestClient } from '../../testing';
import { amountOf } from '../actor';
import { currency } from '../character';

test('of a red packet each player gets one share, as long as there are any and it has not ended', () => {
  let now = Date.UTC(2024, 4, 5, 4);
  const server = createTestServer({ now: () => now, masters: ['p1'] });
  const clients = ['p1', 'p2', 'p3', 'p4'].map((account) => TestClient.enter(server, account));
  const player = server.findPlayer('p1')!;
  const ingots = () => amountOf(player, currency.yuanbao);
  server.runCommand(player, 'packets 2');
  // The command drops the first packet at once and leaves one due, which this tick drops.
  server.tick();
  const [first, second] = clients[3]!.pushes.flatMap(({ name, body }) =>
    name === 'sc_welfare_bonus_add' ? [(body as { id: number }).id] : [],
  );
  const open = (client: TestClient, id = first) => client.request('cs_welfare_bonus_open', { id })?.bybNum ?? 0;
  const before = ingots();
  const shares = clients.map((client) => open(client));
  expect(shares.map((share) => share > 0)).toEqual([true, true, true, false]);
  // A second try yields nothing, so the balance has grown by one share only.
  expect([open(clients[0]!), ingots()]).toEqual([0, before + shares[0]!]);
  // Thirty seconds outlast the ten that a packet stays open, though the second still has all its
  // shares.
  now += 30_000;
  expect(open(clients[0]!, second)).toBe(0);
});
