import { readFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname } from 'node:path';
import { expect, it, onTestFinished } from 'vitest';
import { TestClient } from '../server/testing';
import { plainFiles } from '../tools/resources/plainFiles';
import { getBrowser } from './browser';
import { startServer } from './game';

type Files = ReadonlyMap<string, () => string | Uint8Array>;

const types: Record<string, string> = {
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.svg': 'image/svg+xml',
};

/** A server that knows nothing of the game: it goes by the endings of its files. */
async function serve(files: Files): Promise<string> {
  const server = createServer(({ url = '' }, response) => {
    const path = decodeURIComponent(new URL(url, 'http://any').pathname.slice(1));
    const type = types[extname(path)] ?? 'application/octet-stream';
    response.writeHead(files.has(path) ? 200 : 404, { 'Content-Type': type, 'Access-Control-Allow-Origin': '*' });
    response.end(files.get(path)?.());
  });
  await new Promise<void>((listening) => server.listen(0, listening));
  onTestFinished(() => void server.close());
  return `http://localhost:${(server.address() as AddressInfo).port}/`;
}

it("plays in somebody else's page, with resources from a server of plain files", async () => {
  const page = new Map([
    ['index.html', () => readFileSync('host/example/index.html')],
    ['game.js', () => readFileSync('dist/game/game.js')],
  ]);
  const [address, resources, { game, port }] = await Promise.all([serve(page), serve(plainFiles()), startServer()]);
  TestClient.createRole(game);
  const tab = await (await getBrowser()).newPage({ viewport: { width: 720, height: 1280 } });
  const errors: string[] = [];
  tab.on('console', (message) => message.type() === 'error' && errors.push(message.text() + message.location().url));
  tab.on('pageerror', (error) => errors.push(String(error)));
  await tab.goto(`${address}index.html?server=localhost:${port}&resources=${resources}&account=tester`);
  await tab.waitForSelector('#loading', { state: 'detached', timeout: 120_000 });
  await tab.screenshot({ path: 'test-results/ownPage.png' });
  expect(game.findPlayer('tester')?.isInGame).toBe(true);

  // Another device takes his place: he gets it back with a tap, and not before.
  const other = TestClient.enter(game, 'tester');
  await tab.getByText('点击屏幕进入游戏').click();
  await tab.waitForSelector('#loading', { state: 'detached', timeout: 120_000 });
  expect(other.last('sc_base_replace_account')).toBeDefined();
  expect(errors).toEqual([]);
});
