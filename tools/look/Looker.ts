import { mkdirSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Browser, Page } from 'playwright-core';
import { findControl } from '../../e2e/findControl';
import { launchBrowser } from '../../e2e/launchBrowser';
import { withSources } from '../../e2e/sources';
import { unknownMark } from '../../sample/pictures/kinds';
import { findResource, withoutVersions } from '../../server/web/resources';
import type { RunningGame } from '../../src/app/main';
import type { WindowName } from '../../src/ui/framework/windows';
import type { TipsItem } from '../../src/ui/tips/TipsItem';
import type { TipsView } from '../../src/ui/tips/TipsView';
import { findFaults } from './measure';
import { readParts } from './readParts';
import type { Wish } from './wishes';

/** What the page offers to the functions that run in it. */
declare const GG: typeof import('../../src/core/registry/GG').GG;
declare const game: RunningGame;
declare const draw: () => void;
/** Names of what is open on the main screen. */
declare const home: readonly string[];
declare const sheet: HTMLCanvasElement;

export interface Look {
  title: string;
  /** Path of the picture, absent when the window did not open. */
  picture?: string;
  faults: string[];
}

const width = 720;
/** Of a usual and of a tall screen. */
const heights = [1280, 1560];
const folder = join(process.cwd(), 'test-results/look');
/** Milliseconds without news after which everything has come. */
const quiet = 250;
/** A busy machine may take long. */
const patience = 60_000;

/** A player's page that opens windows and takes their pictures. */
export class Looker {
  private readonly _running = new Set<unknown>();
  private _lastNews = 0;
  private _faults: string[] = [];
  /** Addresses of pictures that came since the last look. */
  private readonly _pictures = new Set<string>();
  private readonly _looks = new Map<string, number>();

  private constructor(
    private readonly _browser: Browser,
    private readonly _page: Page,
  ) {}

  static async start(address: string, account: string): Promise<Looker> {
    const browser = await launchBrowser();
    const page = await browser.newPage({ viewport: { width, height: heights[0]! } });
    page.setDefaultTimeout(patience);
    const looker = new Looker(browser, page);
    looker._listen();
    await page.goto(address);
    await page.fill('#account', account);
    await page.click('#enter');
    // Until then the page's element of that name answers.
    await page.waitForFunction(() => 'renderer' in game);
    await page.evaluate(prepare, { width: heights.length * (width + 8), height: Math.max(...heights) });
    await page.waitForFunction(() => document.body.dataset['phase'] === 'game');
    await looker._settle();
    await page.evaluate(() => Object.assign(globalThis, { home: [...GG.ViewManager.openNames()] }));
    looker._pictures.clear();
    return looker;
  }

  /** Opens a window on one tab or on each, and takes its pictures. */
  async look(wish: Wish): Promise<Look[]> {
    if (wish.tab !== 'all') return [await this._lookAt(wish, wish.tab)];
    const looks = [await this._lookAt(wish, 0)];
    const count = await this._page.evaluate(countTabs, wish.name);
    for (let tab = 1; tab < count; tab++) looks.push(await this._lookAt(wish, tab));
    return looks;
  }

  close(): Promise<void> {
    return this._browser.close();
  }

  private async _lookAt({ name, args, steps }: Wish, tab: number): Promise<Look> {
    const title = this._titleOf(tab ? `${name} ${tab}` : name);
    try {
      const before = await this._page.evaluate(openWindow, { name, args, tab });
      for (const step of steps) await this._do(step, name);
      const picture = await this._takePicture(title.replaceAll(' ', '-'), before);
      return { title, picture, faults: this._takeFaults() };
    } catch (error) {
      // What the page says of itself, without the road that it took to us.
      const text = (error as Error).message.replace(/^page\.\w+: (Error: )?/, '').split('\n')[0]!;
      await this._settle();
      return { title, faults: [text, ...(await this._page.evaluate(readToasts)), ...this._takeFaults()] };
    }
  }

  /** A window can be asked for again, with other steps. */
  private _titleOf(name: string): string {
    const times = (this._looks.get(name) ?? 0) + 1;
    this._looks.set(name, times);
    return times > 1 ? `${name} again ${times}` : name;
  }

  /** A word with a dot before it is a control to be tapped, another one is run with `GG` and the window as `win`. */
  private async _do(step: string, name: string): Promise<void> {
    await this._settle();
    if (!step.startsWith('.')) return this._page.evaluate(runCode, { name, code: step });
    const control = step.slice(1);
    const place = await this._page.waitForFunction(findControl, control, { timeout: 5000 }).catch(() => undefined);
    if (!place) throw new Error(`${control} cannot be tapped`);
    const { x, y } = (await place.jsonValue())!;
    await this._page.mouse.click(x, y);
  }

  /** All sizes side by side in one file. */
  private async _takePicture(name: string, openBefore: readonly string[]): Promise<string> {
    const page = this._page;
    for (const [index, height] of heights.entries()) {
      await page.setViewportSize({ width, height });
      await page.waitForFunction((size) => game.stage.height === size, height);
      await this._settle();
      const open = await page.evaluate(() => [...GG.ViewManager.openNames()]);
      // News of the server may pass over any window.
      for (const window of open.filter((other) => other !== 'NoticeView' && !openBefore.includes(other))) {
        this._faults.push(...findFaults(await page.evaluate(readParts, window)).map(({ text }) => text));
      }
      await page.evaluate(drawOnSheet, index * (width + 8));
    }
    await page.setViewportSize({ width, height: heights[0]! });
    const path = join(folder, `${name}.png`);
    mkdirSync(folder, { recursive: true });
    writeFileSync(path, await page.evaluate(() => sheet.toDataURL().replace(/^.*,/, '')), 'base64');
    return path;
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
    page.on('pageerror', (error) => this._faults.push(withSources(error.stack ?? error.message)));
    page.on('console', (message) => {
      if (/^(error|warning)$/.test(message.type())) this._faults.push(withSources(message.text()));
    });
    page.on('request', (request) => {
      if (!request.url().startsWith('http')) return;
      this._running.add(request);
      const path = decodeURIComponent(new URL(request.url()).pathname).slice(1);
      if (request.method() === 'GET' && /\.(png|jpg)$|\/[^./]+$/.test(path)) this._pictures.add(path);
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
function prepare(size: { width: number; height: number }): void {
  const { renderer } = game;
  const draw = renderer.render;
  renderer.render = () => false;
  const sheet = Object.assign(document.createElement('canvas'), size);
  Object.assign(globalThis, { GG: game.GG, sheet, draw: () => draw.call(renderer, game.stage, true) });
}

function drawOnSheet(x: number): void {
  draw();
  const pen = sheet.getContext('2d')!;
  if (!x) pen.clearRect(0, 0, sheet.width, sheet.height);
  pen.drawImage(game.canvas, x, 0);
}

/** Answers what else is open. */
function openWindow({ name, args, tab }: { name: string; args: number[]; tab: number }): string[] {
  const { ViewManager } = GG;
  const strangers = ViewManager.openNames().filter((other) => !home.includes(other)) as WindowName[];
  for (const other of strangers.reverse()) ViewManager.close(other);
  const word = name.toLowerCase().slice(0, 4);
  const similar = game.windows().filter((other) => other.toLowerCase().includes(word));
  const hint = similar.length ? ` Similar ones: ${similar.join(', ')}` : '';
  if (!game.windows().includes(name)) throw new Error(`There is no such window yet.${hint}`);
  const others = ViewManager.openNames().filter((other) => other !== name);
  game.open(name, ...args);
  const window = ViewManager.getView(name as 'TipsView');
  if (!window || !ViewManager.isShow(window)) throw new Error('It did not open.');
  const frame = window.commonWindowBg ?? window.commonDialog;
  if (tab) {
    if (!frame?.viewStack?.CheckIsShow(tab)) throw new Error('It has no such tab.');
    frame.SetTabIndex(tab);
    if (frame.GetSelectIndex() !== tab) throw new Error('The tab did not open.');
  }
  return others;
}

/** What the game tells the player now. */
function readToasts(): string[] {
  const toasts = (GG.ViewManager.getView('TipsView') as TipsView | undefined)?.lines.children ?? [];
  return (toasts as readonly TipsItem[]).map(({ lab }) => lab.text);
}

function runCode({ name, code }: { name: string; code: string }): void {
  new Function('GG', 'win', code)(GG, GG.ViewManager.getView(name as 'TipsView'));
}

function countTabs(name: string): number {
  const window = GG.ViewManager.getView(name as 'TipsView');
  return (window?.commonWindowBg ?? window?.commonDialog)?.viewStack?.length ?? 0;
}
