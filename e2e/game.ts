import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { expect, onTestFinished } from 'vitest';
import type { Phase } from '../host/page/phase';
import type { Player } from '../server/game/Player';
import { type ListenOptions, listen, type RunningServer } from '../server/listen';
import { TestClient } from '../server/testing';
import type { RunningGame } from '../src/app/main';
import { getBrowser, patience } from './browser';
import { findControl } from './findControl';
import { withSources } from './sources';

export interface GameOptions {
  account?: string;
  /** Several games may share one server; without it the game gets a fresh one. */
  server?: RunningServer;
  /** Launch switches by name. */
  switches?: Record<string, unknown>;
  /** How the publishing platform's hooks answer. */
  hooks?: Record<string, 'yes' | 'no' | 'never'>;
  size?: { width: number; height: number };
  /** Errors on the console that this test provokes. */
  expectErrors?: RegExp;
}

const pictures = 'test-results';

/** A server for one test, with nothing in it. */
export async function startServer(options: Partial<ListenOptions> = {}): Promise<RunningServer> {
  const server = await listen({ port: 0, page: join(process.cwd(), 'dist/client'), ...options });
  onTestFinished(() => server.close());
  return server;
}

/** A player's page. The test fails when it wrote an error to the console. */
export class Game {
  constructor(
    readonly page: Page,
    readonly server: RunningServer,
    private readonly _account: string,
    /** Rejects when the page fails, so that nothing waits for what will never come. */
    private readonly _failure: Promise<never>,
  ) {}

  /** The player as the server sees it: push messages to it, or cut it off with `server.game.drop`. */
  get player(): Player {
    return this.server.game.findPlayer(this._account)!;
  }

  async waitFor(phase: Phase): Promise<void> {
    await this._wait((wanted) => document.body.dataset['phase'] === wanted, phase);
  }

  async signIn(): Promise<void> {
    await this.page.fill('#account', this._account);
    await this.page.click('#enter');
  }

  /** Waits until a part of a skin, or an object of that name, can be tapped; taps the middle of the topmost one. */
  async tap(name: string): Promise<void> {
    const { x, y } = (await this._wait(findControl, name))!;
    await this.page.mouse.click(x, y);
  }

  async waitForControl(name: string): Promise<void> {
    await this._wait(findControl, name);
  }

  /** Keeps a picture in test-results/ and answers its path. */
  async screenshot(name: string): Promise<string> {
    mkdirSync(pictures, { recursive: true });
    const path = join(pictures, `${name}.png`);
    await this.page.screenshot({ path });
    return path;
  }

  private async _wait<T>(find: (name: string) => T, name: string): Promise<T> {
    const found = await Promise.race([this.page.waitForFunction(find, name), this._failure]);
    return (await found.jsonValue()) as T;
  }
}

/** Opens the page and stops at the sign-in. */
export async function openPage(options: GameOptions = {}): Promise<Game> {
  const server = options.server ?? (await startServer());
  const context = await (await getBrowser()).newContext({ viewport: options.size ?? { width: 720, height: 1280 } });
  context.setDefaultTimeout(patience);
  const page = await context.newPage();
  const errors: string[] = [];
  let fail: (error: Error) => void;
  const failure = new Promise<never>((_, reject) => (fail = reject));
  failure.catch(() => undefined);
  const note = (message: string) => {
    const text = withSources(message);
    if (options.expectErrors?.test(text)) return;
    errors.push(text);
    fail(new Error(text));
  };
  page.on('console', (message) => message.type() === 'error' && note(`${message.text()} ${message.location().url}`));
  page.on('pageerror', (error) => note(error.stack ?? error.message));
  onTestFinished(async () => {
    await context.close();
    expect(errors, 'errors on the console').toEqual([]);
  });
  const settings = { 'host.switches': options.switches, 'host.hooks': options.hooks };
  await page.addInitScript((kept) => {
    for (const [key, value] of Object.entries(kept)) if (value) localStorage.setItem(key, JSON.stringify(value));
  }, settings);
  await page.addInitScript(() => {
    const page = globalThis as unknown as { game: RunningGame };
    Object.defineProperty(page, 'GG', { get: () => page.game.GG });
  });
  await page.goto(`http://localhost:${server.port}/`);
  return new Game(page, server, options.account ?? 'tester', failure);
}

/** Signs in with an account that has a role, and waits until the game is on the screen. */
export async function openGame(options: GameOptions = {}): Promise<Game> {
  const game = await openPage(options);
  TestClient.createRole(game.server.game, options.account);
  await game.signIn();
  await game.waitFor('game');
  return game;
}
