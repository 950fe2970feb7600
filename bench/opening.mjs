// How long the game's own windows take until they can be seen: built, laid out and drawn.
import { buildAll } from '../tools/build.mjs';
import { eachRun } from './eachRun.mjs';
import { enterGame, onNewPage, serve } from './game.mjs';

const shown = 10;
const repeats = 9;
/** In the bag. */
const items = 1000;
const generals = 300;

const middle = (values) => values.toSorted((a, b) => a - b)[values.length >> 1];
const lineOf = (name, first, again) =>
  `  ${name.padEnd(44)} ${first.toFixed(1).padStart(6)} ms ${again.toFixed(1).padStart(6)} ms`;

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
const run = (url, executablePath) =>
  onNewPage(executablePath, { width: 720, height: 1280 }, async (page) => {
    await enterGame(page, url);
    await page.waitForTimeout(1000);
    await page.evaluate(fillBag, items);
    await page.evaluate(fillArmy, generals);
    return openAll(page);
  });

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
