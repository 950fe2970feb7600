// The game in a browser of its own, for whatever is measured in it.
import { spawn } from 'node:child_process';
import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { chromium } from 'playwright-core';
import { outFolder } from '../tools/build.mjs';

/** Milliseconds for each step of a page: other work may keep the machine busy. */
export const patience = 600_000;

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

/** Answers what `use` has found out on a page of a new browser, which draws without a graphics card. */
export async function onNewPage(executablePath, viewport, use) {
  const args = ['--use-angle=swiftshader', '--enable-unsafe-swiftshader'];
  const browser = await chromium.launch({ executablePath, args });
  try {
    const page = await browser.newPage({ viewport });
    page.setDefaultTimeout(patience);
    return await use(page);
  } finally {
    await browser.close();
  }
}

/** Runs in the page before the game: frames come when \`nextFrame\` is called, and then take 1/60 s each. */
export function holdTime() {
  const page = globalThis;
  const realNow = performance.now.bind(performance);
  const realFrame = requestAnimationFrame.bind(page);
  let waiting = [];
  let time;
  const run = (now) => {
    const callbacks = waiting;
    waiting = [];
    for (const callback of callbacks) callback(now);
  };
  page.realNow = realNow;
  page.requestAnimationFrame = (callback) => waiting.push(callback);
  performance.now = () => time ?? realNow();
  page.nextFrame = () => {
    time = (time ?? realNow()) + 1000 / 60;
    run(time);
  };
  const goOn = (now) => {
    if (time !== undefined) return;
    run(now);
    realFrame(goOn);
  };
  realFrame(goOn);
}
