import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Browser, Page } from 'playwright-core';
import { launchBrowser } from '../../e2e/launchBrowser';
import { unknownMark } from '../../sample/pictures/kinds';
import { findResource, withoutVersions } from '../../server/web/resources';
import type { RunningGame } from '../../src/app/main';
import { findFaults } from './measure';
import { readParts } from './readParts';

/** The models of the running client, for functions that run in the page. */
declare const GG: typeof import('../../src/core/registry/GG').GG;
declare const game: RunningGame;
declare const draw: () => void;

export interface Look {
  title: string;
  pictures: string[];
  faults: string[];
}

const sizes = { '': { width: 720, height: 1280 }, '-tall': { width: 720, height: 1560 } };
const folder = join(process.cwd(), 'test-results/look');
const quiet = 250;
/** A busy machine may take long. */
const patience = { timeout: 60_000 };

/** A player's page that opens windows and takes their pictures. */
export class Looker {
  private readonly _running = new Set<unknown>();
  private _lastNews = 0;
  private _faults: string[] = [];
  /** Addresses of pictures that came since the last look. */
  private readonly _pictures = new Set<string>();

  private constructor(
    private readonly _browser: Browser,
    private readonly _page: Page,
  ) {}

  static async start(address: string, account: string): Promise<Looker> {
    const browser = await launchBrowser();
    const page = await browser.newPage({ viewport: sizes[''] });
    const looker = new Looker(browser, page);
    looker._listen();
    await page.goto(address);
    await page.fill('#account', account);
    await page.click('#enter');
    // Until then the page's element of that name answers.
    await page.waitForFunction(() => 'renderer' in game, undefined, patience);
    await page.evaluate(stopDrawing);
    await page.waitForFunction(() => document.body.dataset['phase'] === 'game', undefined, patience);
    await looker._settle();
    looker._pictures.clear();
    return looker;
  }

  /** Opens a window on one tab or on each, and takes its pictures. */
  async look(name: string, tab: number | 'all'): Promise<Look[]> {
    const first = tab === 'all' ? 0 : tab;
    const looks = [await this._lookAt(name, first)];
    const count = tab === 'all' ? await this._page.evaluate(countTabs, name) : 0;
    for (let next = 1; next < count; next++) looks.push(await this._lookAt(name, next));
    return looks;
  }

  close(): Promise<void> {
    return this._browser.close();
  }

  private async _lookAt(name: string, tab: number): Promise<Look> {
    const page = this._page;
    const title = tab ? `${name} ${tab}` : name;
    const pictures: string[] = [];
    const refusal = await page.evaluate(openWindow, { name, tab });
    if (refusal) return { title, pictures, faults: [refusal, ...this._takeFaults()] };
    mkdirSync(folder, { recursive: true });
    for (const [ending, size] of Object.entries(sizes)) {
      await page.setViewportSize(size);
      await this._settle();
      const parts = await page.evaluate(readParts, name);
      this._faults.push(...findFaults(parts).map((fault) => fault.text));
      const path = join(folder, `${title.replace(' ', '-')}${ending}.png`);
      writeFileSync(path, await page.evaluate(takePicture), 'base64');
      pictures.push(path);
    }
    await page.setViewportSize(sizes['']);
    return { title, pictures, faults: this._takeFaults() };
  }

  private _takeFaults(): string[] {
    const isUnknown = (path: string) => String(findResource(path)?.body).includes(unknownMark);
    const unknown = [...this._pictures]
      .filter(isUnknown)
      .map((path) => withoutVersions(path).replace(/^.*assets\//, ''));
    this._pictures.clear();
    return [...new Set(this._faults.splice(0)), ...unknown.map((name) => `no rule draws ${name}`)];
  }

  private _listen(): void {
    const page = this._page;
    page.on('pageerror', (error) => this._faults.push(error.stack ?? error.message));
    page.on('console', (message) => {
      if (/^(error|warning)$/.test(message.type())) this._faults.push(message.text());
    });
    page.on('request', (request) => {
      this._running.add(request);
      const path = decodeURIComponent(new URL(request.url()).pathname).slice(1);
      if (/\.(png|jpg)$/.test(path)) this._pictures.add(path);
    });
    const end = (request: unknown) => {
      this._running.delete(request);
      this._lastNews = Date.now();
    };
    page.on('requestfinished', end);
    page.on('requestfailed', end);
  }

  /** Waits until windows have come in and their pictures too. */
  private async _settle(): Promise<void> {
    const start = Date.now();
    this._lastNews = start;
    while (Date.now() - start < 15_000) {
      await this._page.waitForTimeout(50);
      if (!this._running.size && Date.now() - this._lastNews > quiet) break;
    }
    await this._page.evaluate(() => new Promise(requestAnimationFrame));
  }
}

// These run within the page, so each stands alone.

/** Without a graphics card drawing takes most of the time, and nobody watches. */
function stopDrawing(): void {
  const { renderer } = game;
  const draw = renderer.render;
  renderer.render = () => false;
  Object.assign(globalThis, { GG: game.GG, draw: () => draw.call(renderer, game.stage, true) });
}

function takePicture(): string {
  draw();
  return game.canvas.toDataURL('image/png').replace(/^.*,/, '');
}

/** Answers why the window does not open. */
function openWindow({ name, tab }: { name: string; tab: number }): string | undefined {
  const { ViewManager } = GG;
  ViewManager.closePartPanel();
  if (!game.windows().includes(name)) return 'there is no such window';
  game.open(name);
  const window = ViewManager.getView(name as 'TipsView');
  if (!window || !ViewManager.isShow(window)) return 'it did not open';
  const frame = window.commonWindowBg ?? window.commonDialog;
  if (!tab) return undefined;
  if (!frame?.viewStack?.CheckIsShow(tab)) return 'it has no such tab';
  frame.SetTabIndex(tab);
  return frame.GetSelectIndex() === tab ? undefined : 'the tab did not open';
}

function countTabs(name: string): number {
  const window = GG.ViewManager.getView(name as 'TipsView');
  return (window?.commonWindowBg ?? window?.commonDialog)?.viewStack?.length ?? 0;
}
