// How long a player with a slow phone waits for the sign-in page, beside a bare page of the renderer.
import { chromium } from 'playwright-core';
import { buildAll } from '../tools/build.mjs';
import { eachRun } from './eachRun.mjs';
import { patience, serve } from './game.mjs';
import { bundle, page } from './peers/bench.mjs';

/**
 * One factor slows both pages, so the ratio printed at the end compares like with like.
 */
const slowdown = 4;
/**
 * Takes its time in a task queued from the next animation frame after `render`, so the stamp
 * includes the work of that frame.
 */
const bare = `import { Application, Text } from 'pixi.js';
const app = new Application();
await app.init({ preference: 'webgl', width: 720, height: 1280 });
document.body.append(app.canvas);
app.stage.addChild(new Text({ text: 'ready' }));
app.render();
requestAnimationFrame(() => setTimeout(() => { globalThis.done = performance.now(); }));`;

async function timeBarePage(script) {
  const { b: browser, p: tab } = await page(script, { throttle: slowdown });
  try {
    await tab.goto('http://localhost/');
    // `done` is undefined until the script has drawn, and the wait goes on until it is truthy. Its
    // value counts from the start of the navigation, as does the paint time of the sign-in page.
    await tab.waitForFunction('globalThis.done');
    return await tab.evaluate('globalThis.done');
  } finally {
    await browser.close();
  }
}

async function timeSignIn(url, executablePath) {
  const browser = await chromium.launch({ executablePath });
  try {
    const tab = await browser.newPage({ viewport: { width: 720, height: 1280 } });
    tab.setDefaultTimeout(patience);
    const session = await tab.context().newCDPSession(tab);
    await session.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
    // Goes on as soon as the navigation is committed; waiting for the load event would only delay
    // the look at the first paint.
    await tab.goto(url, { waitUntil: 'commit' });
    // Runs in the page and gives undefined until the browser has recorded a paint, which keeps
    // `waitForFunction` polling.
    const first = () => performance.getEntriesByName('first-contentful-paint')[0]?.startTime;
    return await (await tab.waitForFunction(first)).jsonValue();
  } finally {
    await browser.close();
  }
}

/**
 * Sorts a copy. With an even count the upper of the two middle values is taken: 1, 2, 3, 4 gives
 * 3.
 */
const middle = (values) => values.toSorted((a, b) => a - b)[values.length >> 1];

export async function measureStart(runs, executablePath) {
  process.env.CHROMIUM = executablePath;
  await buildAll();
  const script = await bundle(bare, import.meta.dirname);
  const { url, close } = await serve();
  const times = { peer: [], ours: [] };
  try {
    // The two pages take turns, so a machine that grows slower during the runs burdens both.
    for (const _ of eachRun('start', runs)) {
      times.peer.push(await timeBarePage(script));
      times.ours.push(await timeSignIn(url, executablePath));
    }
  } finally {
    close();
  }
  const [peer, ours] = [middle(times.peer), middle(times.ours)];
  console.log(`\nstart: first picture, processor slowed down ${slowdown} times`);
  console.log(`  bare page of the renderer ${peer.toFixed(0).padStart(6)} ms`);
  console.log(`  sign-in page              ${ours.toFixed(0).padStart(6)} ms   x${(ours / peer).toPrecision(3)}`);
}
