/*
 * Checks the limits that protect the game from single clients, with real sockets against a server
 * on a free port. Each test starts its own server through `connect`, then provokes one limit: too
 * many packages, too many unread bytes, too long a silence, or too much work at once. The size of
 * `game.players` tells whether the server has let go of the client.
 */
import { once } from 'node:events';
import { expect, it, onTestFinished, vi } from 'vitest';
import { WebSocket } from 'ws';
import { C2sProtocol } from '../../src/net/ids/c2s';
import { writePackage } from '../../src/net/packages';
import { listen } from '../listen';

const beat = writePackage({ type: C2sProtocol.cs_send_heart_beat, session: 1 });

async function connect() {
  const server = await listen({ port: 0, page: '' });
  onTestFinished(() => server.close());
  const socket = new WebSocket(`ws://127.0.0.1:${server.port}`);
  await once(socket, 'open');
  // The wait for "close" is set up here, before a test provokes it; a listener added afterwards
  // could miss the event.
  return { game: server.game, socket, closed: once(socket, 'close') };
}

it('serves a busy client, and cuts off one that floods', async () => {
  const { game, socket, closed } = await connect();
  let answers = 0;
  socket.on('message', () => answers++);
  // 400 packages stay below the 500 allowed within a second, so each must be answered; the 1000
  // that follow go beyond it.
  for (let sent = 0; sent < 400; sent++) socket.send(beat);
  await expect.poll(() => answers).toBe(400);
  expect(game.players.size).toBe(1);
  for (let sent = 0; sent < 1000; sent++) socket.send(beat);
  await closed;
  await expect.poll(() => game.players.size).toBe(0);
});

it('cuts off a client that reads nothing', async () => {
  const { game, socket, closed } = await connect();
  socket.pause();
  const [player] = game.players;
  // Each round sends 1 MiB, and more than 4 MiB waiting ends the connection. The system's own
  // buffers swallow some of it first, so the loop allows up to 100 rounds instead of expecting the
  // fifth to do it.
  for (let sent = 0; game.players.size && sent < 100; sent++) {
    player!.link.send(new Uint8Array(1 << 20));
    await new Promise(setImmediate);
  }
  expect(game.players.size).toBe(0);
  // A paused socket does not notice that the connection has ended; it has to read again before
  // "close" can come.
  socket.resume();
  await closed;
});

it('cuts off a client that has fallen silent', async () => {
  // Must come before `connect`, or the silence timer would be a real one. `setImmediate` stays
  // real because the server's queue of tasks runs on it.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  onTestFinished(() => void vi.useRealTimers());
  const { game, socket, closed } = await connect();
  const minutes = (count: number) => vi.advanceTimersByTime(count * 60_000);
  minutes(2);
  socket.send(beat);
  // The answer proves that the heartbeat arrived and restarted the timer. Four minutes after
  // connecting, only two have passed in silence, less than the limit of three; two more make four
  // and exceed it.
  await once(socket, 'message');
  minutes(2);
  expect(game.players.size).toBe(1);
  minutes(2);
  await closed;
  await expect.poll(() => game.players.size).toBe(0);
});

it('answers others while one client keeps it busy', async () => {
  const { game, socket } = await connect();
  const [busy] = game.players;
  let left = 100;
  const work = vi.spyOn(busy!.link, 'send').mockImplementation(() => {
    left--;
    // Blocks the process for 5 ms per answer, so 100 heartbeats mean about half a second of work.
    // With turns of 10 ms, the second client must get its answer while some of that is left.
    for (const end = performance.now() + 5; performance.now() < end; );
  });
  for (let sent = 0; sent < 100; sent++) socket.send(beat);
  await expect.poll(() => work.mock.calls.length).toBeGreaterThan(0);
  const other = new WebSocket(socket.url);
  await once(other, 'open');
  other.send(beat);
  await once(other, 'message');
  expect(left).toBeGreaterThan(0);
});
