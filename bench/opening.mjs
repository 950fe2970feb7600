// How long the game's own windows take until they can be seen: built, laid out and drawn.
import { spawn } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium } from 'playwright-core';
import { buildAll, outFolder } from '../tools/build.mjs';
import { eachRun } from './eachRun.mjs';

const shown = 10;
const repeats = 9;
/** In the bag. */
const items = 1000;
const generals = 300;

const middle = (values) => values.toSorted((a, b) => a - b)[values.length >> 1];
const lineOf = (name, first, again) =>
  `  ${name.padEnd(44)} ${first.toFixed(1).padStart(6)} ms ${again.toFixed(1).padStart(6)} ms`;

/** The stand-in server on a free port, with a world of its own. */
export async function serve() {
  const folder = mkdtempSync(join(tmpdir(), 'bench-'));
  const env = { ...process.env, PORT: '0', DATA_DIR: folder };
  const server = spawn(process.execPath, [join(outFolder('server'), 'main.js')], { env });
  const url = await new Promise((resolve, reject) => {
    server.stdout.on('data', (text) => resolve(/http:\S+/.exec(text)?.[0]));
    server.on('exit', () => reject(new Error('The server did not start.')));
  });
  const close = () => {
    server.kill();
    server.on('exit', () => rmSync(folder, { recursive: true, force: true }));
  };
  return { url, close };
}

/** Signs a new player in, who takes any name. */
export async function enterGame(page, url) {
  await page.goto(url);
  await page.fill('#account', `bench${Date.now()}`);
  await page.click('#enter');
  await page.waitForFunction(() => globalThis.game?.GG?.ViewManager?.isShow('CreateDefaultRoleView'));
  await page.evaluate(() => globalThis.game.GG.RoleMgr.sendCreateRole(`木兰${Date.now() % 10000}`, 1));
  await page.waitForFunction(() => globalThis.game.GG.actorModel.level > 0);
}

/** Past the story of a new player and the battle that it leads to. */
export async function endFirstBattle(page) {
  await page.waitForFunction(() => globalThis.game.GG.ViewManager.isShow('StartStory'));
  await page.evaluate(() => globalThis.game.GG.ViewManager.close('StartStory'));
  await page.waitForFunction(() => globalThis.game.GG.getFightModel().isFighting());
  await page.evaluate(() => globalThis.game.GG.getFightModel().finishFight());
  await page.waitForFunction(() => !globalThis.game.GG.getFightModel().isInMap());
}

/** Runs in the page: the player has collected a lot. */
function fillBag(count) {
  const { GG } = globalThis.game;
  const ids = GG.Config.ItemConfig.Keys().map(Number);
  const datas = Array.from({ length: count }, (_, at) => ({
    handle: at + 1,
    id: ids[at % ids.length],
    count: 1,
    attrs: {},
  }));
  GG.UserBag._takeAll({ code: 0, datas });
}

/** Runs in the page: he has won many generals, too, and five of them fight beside him. */
function fillArmy(count) {
  const { GG } = globalThis.game;
  const kinds = Object.keys(GG.Config.petBiographyConfig).map(Number);
  const list = Array.from({ length: count }, (_, at) => ({
    dbid: at + 1,
    petid: kinds[at % kinds.length],
    level: 1 + (at % 60),
    star: 3 + (at % 3),
  }));
  GG.GeneralModel._init({ list, outbound: [1, 2, 3, 4, 5], petMaxCount: count });
}

/** Runs in the page: opens a window some times and answers the milliseconds of each. */
async function open({ name, count }) {
  const { GG, stage, renderer } = globalThis.game;
  const nextFrame = () => new Promise((done) => requestAnimationFrame(done));
  const times = [];
  for (let turn = 0; turn < count; turn++) {
    GG.ViewManager.closeAll();
    await nextFrame();
    await nextFrame();
    const start = performance.now();
    GG.ViewManager.openEasy(name);
    GG.StageUtils.getUIStage().validateNow();
    renderer.render(stage);
    times.push(performance.now() - start);
  }
  return times;
}

/** Opens every window, and shows its times at once. */
async function openAll(page) {
  const all = {};
  for (const name of await page.evaluate(() => globalThis.game.windows())) {
    const times = await page.evaluate(open, { name, count: repeats });
    all[name] = times;
    console.error(lineOf(name, times[0], middle(times.slice(1))));
  }
  return all;
}

/** The times of one new browser. */
async function run(url, executablePath) {
  const args = ['--use-angle=swiftshader', '--enable-unsafe-swiftshader'];
  if (process.getuid?.() === 0) args.push('--no-sandbox');
  const browser = await chromium.launch({ executablePath, args });
  try {
    const page = await browser.newPage({ viewport: { width: 720, height: 1280 } });
    await enterGame(page, url);
    await page.waitForTimeout(1000);
    await page.evaluate(fillBag, items);
    await page.evaluate(fillArmy, generals);
    return await openAll(page);
  } finally {
    await browser.close();
  }
}

export async function measureOpening(runs, executablePath) {
  await buildAll();
  const { url, close } = await serve();
  const seen = {};
  try {
    for (const _ of eachRun('opening', runs)) {
      for (const [name, [first, ...others]] of Object.entries(await run(url, executablePath))) {
        seen[name] ??= { first: [], again: [] };
        seen[name].first.push(first);
        seen[name].again.push(middle(others));
      }
    }
  } finally {
    close();
  }
  const rows = Object.entries(seen).map(([name, { first, again }]) => [name, middle(first), middle(again)]);
  rows.sort((a, b) => b[1] - a[1]);
  console.log(`\nopening: the slowest ${Math.min(shown, rows.length)} of ${rows.length} windows, at first and later`);
  for (const [name, first, again] of rows.slice(0, shown)) {
    console.log(lineOf(name, first, again));
  }
}
