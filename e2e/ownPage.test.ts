import { readFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname } from 'node:path';
import type { Page } from 'playwright-core';
import { expect, it, onTestFinished } from 'vitest';
import type { GameServer } from '../server/game/GameServer';
import { TestClient } from '../server/testing';
import type { RunningGame } from '../src/app/main';
import { plainFiles } from '../tools/resources/plainFiles';
import { getBrowser } from './browser';
import { findControl } from './findControl';
import { startServer } from './game';

type Files = ReadonlyMap<string, () => string | Uint8Array>;

const types: Record<string, string> = {
  '.html': 'text/html',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.svg': 'image/svg+xml',
};

/** A server that knows nothing of the game: it goes by the endings of its files, and is in trouble with one of them. */
async function serve(files: Files, troubled?: string): Promise<string> {
  const server = createServer(({ url = '' }, response) => {
    const path = decodeURIComponent(new URL(url, 'http://any').pathname.slice(1));
    const type = types[extname(path)] ?? 'application/octet-stream';
    const status = path === troubled ? 500 : files.has(path) ? 200 : 404;
    response.writeHead(status, { 'Content-Type': type, 'Access-Control-Allow-Origin': '*' });
    response.end(files.get(path)?.());
  });
  await new Promise<void>((listening) => server.listen(0, listening));
  onTestFinished(() => void server.close());
  return `http://localhost:${(server.address() as AddressInfo).port}/`;
}

interface OwnPage {
  game: GameServer;
  tab: Page;
  errors: string[];
}

/** Waits until the game is on somebody else's page, with resources from a server of plain files. */
async function openOwnPage(html: string, troubled?: string): Promise<OwnPage> {
  const page = new Map([
    ['index.html', () => html],
    ['game.js', () => readFileSync('dist/game/game.js', 'utf8')],
  ]);
  const servers = [serve(page), serve(plainFiles(), troubled), startServer()] as const;
  const [address, resources, { game, port }] = await Promise.all(servers);
  TestClient.createRole(game);
  const tab = await (await getBrowser()).newPage({ viewport: { width: 720, height: 1280 } });
  const errors: string[] = [];
  tab.on('console', (message) => message.type() === 'error' && errors.push(message.text() + message.location().url));
  tab.on('pageerror', (error) => errors.push(String(error)));
  await tab.goto(`${address}index.html?server=localhost:${port}&resources=${resources}&account=tester`);
  await tab.waitForSelector('#loading', { state: 'detached', timeout: 120_000 });
  return { game, tab, errors };
}

const example = readFileSync('host/example/index.html', 'utf8');

it("plays in somebody else's page, with resources from a server of plain files", async () => {
  const { game, tab, errors } = await openOwnPage(example);
  await tab.screenshot({ path: 'test-results/ownPage.png' });
  expect(game.findPlayer('tester')?.isInGame).toBe(true);

  // Another device takes his place: he gets it back with a tap, and not before.
  const other = TestClient.enter(game, 'tester');
  await tab.getByText('点击屏幕进入游戏').click();
  await tab.waitForSelector('#loading', { state: 'detached', timeout: 120_000 });
  expect(other.last('sc_base_replace_account')).toBeDefined();
  expect(errors).toEqual([]);
});

it('plays in a part of a larger page, and without a picture that cannot be had', async () => {
  const style = 'width: 400px; height: 700px; margin: 900px 0 900px 150px; transform: scale(0.9)';
  const larger = example
    .replace('id="game"', `id="game" style="${style}"`)
    .replace('await startGame', 'globalThis.game = $&');
  const { tab, errors } = await openOwnPage(larger, 'resource/assets/ui/ui_cj_0.svg');
  await tab.evaluate(() => scrollTo(0, 700));
  await tab.evaluate(() => void (globalThis as unknown as { game: RunningGame }).game.open('ChangedRoleNamePanel'));
  const tap = async (name: string) => {
    const found = await tab.waitForFunction(findControl, name);
    const { x, y } = (await found.jsonValue())!;
    await tab.mouse.click(x, y);
  };
  await tap('input');
  await tab.keyboard.type('赵云');
  await tab.screenshot({ path: 'test-results/partOfPage.png' });
  expect(await tab.evaluate(() => document.querySelector('input')!.value)).toBe('赵云');
  const { x, width } = (await tab.locator('canvas').boundingBox())!;
  expect([x >= 150, x + width <= 550]).toEqual([true, true]);
  expect(errors.filter((error) => !error.includes('status of 500'))).toEqual([]);
});
