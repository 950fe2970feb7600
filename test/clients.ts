import { vi } from 'vitest';
import { createTestServer, mondayNoon } from '../server/testing';
import type { TestGame, TestGameOptions } from './client';

/** The server's clock goes with those of the clients. */
let now = mondayNoon;

/** For several clients; its game masters are `a`, `b` and `c`. */
export const newServer = () => createTestServer({ now: () => now, masters: ['a', 'b', 'c'] });

/**
 * A whole client of its own, with everything that exists once in a page: a test may have several. What it needs of the
 * client's modules it takes from here, or imports after this; classes that it imports before only tell `page()` which
 * page is meant.
 */
export async function newClient(options: TestGameOptions = {}) {
  vi.resetModules();
  const { startGame } = await import('./client');
  const { GG } = await import('../src/core/registry/GG');
  const game = await startGame({ server: newServer(), account: 'a', ...options });
  const ask = (id: number, record?: object) => GG.GameSocket.Rpc(id, record);
  return { ...game, GG, ask };
}

/** Time goes by for all of them. */
export async function pass(games: readonly TestGame[], milliseconds: number): Promise<void> {
  for (let passed = 0; passed < milliseconds; passed += 20) {
    now += 20;
    for (const game of games) await game.pass(20);
    if (now % 2000 < 20) games[0]!.server.tick();
  }
}

/** Until something holds, or it takes too long. */
export async function until(games: readonly TestGame[], holds: () => boolean, most = 120_000): Promise<void> {
  for (let passed = 0; !holds(); passed += 20) {
    if (passed > most) throw new Error('It never happened.');
    await pass(games, 20);
  }
}
