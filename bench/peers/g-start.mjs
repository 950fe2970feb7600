// (g) Start: `node g-start.mjs [module]`. The optional module exports start() -> a promise kept once the first screen is drawn
// (it may serve itself from data bundled with it; there is no server). Every start is a new browser with an empty cache, its
// processor slowed down 4 times, about a mid-range phone. Time from the start of loading to the frame after the first picture.

import { dirname, resolve } from 'node:path';
import { fileURLToPath } from 'node:url';
import { gzipSync } from 'node:zlib';
import { bundle, page } from './bench.mjs';

const file = process.argv.slice(2).find((a) => !a.startsWith('--')),
  dir = dirname(fileURLToPath(import.meta.url)),
  mid = (a) => a.toSorted((x, y) => x - y)[a.length >> 1];
const pixi = `import { Application, Text, Sprite, Texture } from 'pixi.js'
  const start = async () => { const a = new Application(); await a.init({ preference: 'webgl', width: 720, height: 1280 }); document.body.append(a.canvas); a.stage.addChild(new Sprite(Texture.WHITE), new Text({ text: 'ready' })); a.render() }`;
const canvas = `const start = async () => { const c = document.createElement('canvas'); c.width = 720; c.height = 1280; document.body.append(c); c.getContext('2d').fillText('ready', 9, 99) }`;
const cases = {
  'pixi.js, one sprite and a text': pixi,
  ...(file && { yours: `import { start } from ${JSON.stringify(resolve(file))}` }),
  'limit: a 2D canvas and a text': canvas,
};
const js = {},
  t = {};
for (const [n, c] of Object.entries(cases)) {
  js[n] = await bundle(
    `${c}\nstart().then(() => requestAnimationFrame(() => setTimeout(() => { globalThis.done = performance.now() })))`,
    dir,
  );
  t[n] = [];
}
for (let r = 0; r < 11; r++)
  for (const n in cases) {
    const { b, p } = await page(js[n], { throttle: 4 });
    p.on('pageerror', (e) => console.log('PAGE ERROR', n, e.message));
    await p.goto('http://localhost/');
    await p.waitForFunction('globalThis.done');
    t[n].push(await p.evaluate('globalThis.done'));
    await b.close();
  }
const peer = t[Object.keys(cases)[0]];
console.log('\nfirst picture, processor slowed down 4 times');
for (const n in cases)
  console.log(
    `  ${n.padEnd(44)} ${mid(t[n]).toFixed(0).padStart(6)} ms   x${mid(t[n].map((x, r) => x / peer[r])).toPrecision(3)}   ${(gzipSync(js[n]).length / 1024).toFixed(0)} KB of script, gzipped`,
  );
