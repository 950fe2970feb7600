// A battle of sixty with all that belongs to it, its screen too, beside the bare renderer with as many sprites.
import { buildAll } from '../tools/build.mjs';
import { eachRun } from './eachRun.mjs';
import { endFirstBattle, enterGame, holdTime, onNewPage, serve } from './game.mjs';
import { bundle } from './peers/bench.mjs';

const fighters = 60;
/**
 * Eight parts, four without the screen and four with it. Each measures 150 frames after 150 that
 * do not count.
 */
const course = { rounds: 8, frames: 150, warmUp: 900 };

/** Figures of 15 parts on bones, as many parts and textures as the game draws, and all of them turning. */
const bare = `import { autoDetectRenderer, Container, Sprite, Texture } from 'pixi.js';
const renderer = await autoDetectRenderer({ preference: 'webgl', width: 180, height: 320 });
const draw = () => {
  const canvas = document.createElement('canvas');
  canvas.width = canvas.height = 16;
  canvas.getContext('2d').fillRect(0, 0, 16, 16);
  return Texture.from(canvas);
};
globalThis.openBare = ({ sprites, textures }) => {
  const pictures = Array.from({ length: textures }, draw);
  const root = new Container();
  const [men, bones] = [[], []];
  for (let at = 0; at < sprites; at++) {
    if (at % 15 === 0) men.push(root.addChild(new Container({ x: (at * 97) % 350, y: (at * 61) % 600 })));
    const bone = new Container({ x: 6, y: 4 });
    bone.addChild(new Sprite(pictures[Math.floor((at * textures) / sprites)]));
    (at % 3 ? bones.at(-1) : men.at(-1)).addChild(bone);
    bones.push(bone);
  }
  let time = 0;
  const frame = () => {
    time++;
    for (const man of men) man.x += Math.sin(time / 9);
    for (let at = 0; at < bones.length; at++) bones[at].rotation = Math.sin((time + at) / 20) * 0.4;
    renderer.render(root);
  };
  return { frame, gl: renderer.gl };
};`;

/** Runs in the page: reports waves until the boss may be challenged. The server refuses whoever has beaten too few. */
function callBoss() {
  // Playwright sends a function's source into the page, so code like this can use `globalThis` and
  // its arguments but nothing of this module.
  const { HangMapModel, UserFb } = globalThis.game.GG;
  const isReady = UserFb.killMonsterCount >= UserFb.bossNeedWave;
  // The wait repeats this function until it answers true, so each look that finds too few waves
  // sends a further report.
  if (!isReady) HangMapModel.requestRefHang();
  return isReady;
}

/** Sends everyone into the battle. They have so much life that it goes on. */
function fillBattle(count) {
  const fight = globalThis.game.GG.getFightModel();
  const kinds = [0, 0, 1, 13, 2];
  let hits = 0;
  // Replaces the battle's own damage with made-up hits that go straight to the replay. A list of
  // targets wins over the single one. Kinds take turns; the first hit costs 101, later ones 100 to
  // 999, and those of type 2 nothing.
  fight.damage = (handler, target, skill, _, targets) => {
    for (const each of targets ?? [target]) {
      const type = kinds[hits++ % kinds.length];
      const damage = type === 2 ? 0 : -100 - (hits % 900);
      fight.replay.damage({ handler, target: each, skill, type, damage, realval: damage });
    }
  };
  for (const { source } of fight.getEntitys()) if (source?.attrs) source.attrs[0] = source.attrs[1] = 1e6;
  const playerid = globalThis.game.GG.actorModel.actorID;
  const [x, y] = [fight.battle.mapData.birthPointPix.x, fight.battle.mapData.birthPointPix.y];
  // Counts only entities with attributes: if 6 are there, 54 join them. A negative number adds
  // nobody, as `Array.from` takes such a length for zero.
  const missing = count - fight.getEntitys().filter(({ source }) => source?.attrs).length;
  const entitydatas = Array.from({ length: missing }, (_, at) => {
    const isOwn = at % 2 === 0;
    // Even numbers stand near the birth point, odd ones 600 to its right, so two sides face each
    // other. Number 9 is placed at x + 680 and y - 128.
    const place = { x: x + (isOwn ? 0 : 600) + (at % 7) * 40, y: y + ((at % 9) - 4) * 32 };
    const who = isOwn
      ? { type: 1, camp: 1, cfgid: 11 + (at % 3), playerid }
      : { type: 2, camp: 2, monid: 1001 + (at % 3) };
    const skills = (isOwn ? [1, 2, 3, 11, 12, 13] : [1]).map((id) => ({ id }));
    return { handler: 5000 + at, ...who, ...place, attrs: [1e6, 1e6, 60], skills };
  });
  fight.doEntitys({ entitydatas });
  // Comes after `doEntitys`, which brings in the entities that these handlers name.
  for (const { handler } of entitydatas) fight.updateAIHandler(handler, true);
}

/** Times a part of the battle, then as many sprites as it had, and so on; in every other part without its screen. */
async function race({ rounds, frames, warmUp }) {
  const { game, nextFrame, openBare, realNow } = globalThis;
  const gl = game.canvas.getContext('webgl2');
  const { drawElements, bindTexture } = gl;
  let sprites = 0;
  let textures = new Set();
  // Set on this context alone, so the bare renderer, which has its own, is not counted. A sprite
  // is two triangles, thus six indices: a call with 90 draws 15 sprites.
  gl.drawElements = function (mode, length, ...rest) {
    sprites += length / 6;
    return drawElements.call(this, mode, length, ...rest);
  };
  // A set, so a texture bound many times counts once.
  gl.bindTexture = function (target, texture) {
    textures.add(texture);
    return bindTexture.call(this, target, texture);
  };
  const pixel = new Uint8Array(4);
  /** Before every tenth frame the graphics card gets ready, and the server is heard. */
  const time = async (context, frame, count) => {
    let sum = 0;
    for (let at = 0; at < count; at++) {
      if (at % 10 === 0) {
        context.readPixels(0, 0, 1, 1, context.RGBA, context.UNSIGNED_BYTE, pixel);
        await new Promise((done) => setTimeout(done));
      }
      // Uses the real clock, since `performance.now` stands still between held frames. Only
      // `frame` lies within the span; reading a pixel, which waits for the card, and the pause
      // stay outside.
      const start = realNow();
      frame();
      sum += realNow() - start;
    }
    return sum / count;
  };
  await time(gl, nextFrame, warmUp);
  const parts = [];
  const windows = game.GG.StageUtils.getUIStage();
  while (parts.length < rounds) {
    // Part 0 hides the windows, part 1 shows them, and so on, so slow drift of the machine falls
    // on both kinds.
    windows.visible = parts.length % 2 === 1;
    // Each begins as if it had never done anything else.
    await time(gl, nextFrame, frames);
    // Counting starts anew after the settling frames: 135000 sprites over 150 frames make 900 for
    // the peer.
    sprites = 0;
    textures = new Set();
    const ours = await time(gl, nextFrame, frames);
    const count = { sprites: Math.round(sprites / frames), textures: textures.size };
    const peer = openBare(count);
    await time(peer.gl, peer.frame, frames);
    parts.push({ hasScreen: windows.visible, ours, peer: await time(peer.gl, peer.frame, frames), ...count });
  }
  // Had the fight ended, the last parts would have timed an idle game, so no result is given at
  // all.
  if (!game.GG.getFightModel().isFighting()) throw new Error('The battle was over too early.');
  return parts;
}

const run = (url, executablePath, script) =>
  onNewPage(executablePath, { width: 180, height: 320 }, async (page) => {
    // Must come before the page is opened, so that the game already finds the held
    // `requestAnimationFrame`.
    await page.addInitScript(holdTime);
    await enterGame(page, url);
    // The first battle has no joint skills.
    await endFirstBattle(page);
    await page.waitForFunction(callBoss);
    await page.evaluate(() => globalThis.game.GG.getFightModel().sendBoss());
    await page.waitForFunction(() => globalThis.game.GG.getFightModel().isFighting());
    await page.evaluate(fillBattle, fighters);
    await page.waitForTimeout(3000);
    await page.addScriptTag({ content: script, type: 'module' });
    // The script awaits its renderer before it sets `openBare`, so adding the tag is not enough.
    await page.waitForFunction(() => globalThis.openBare);
    return page.evaluate(race, course);
  });

/**
 * Sorts a copy. With an even count it takes the upper of the two in the middle: 3 out of 1, 2, 3,
 * 4.
 */
const middle = (values) => values.toSorted((a, b) => a - b)[values.length >> 1];

export async function measureFight(runs, executablePath) {
  await buildAll();
  const script = await bundle(bare, import.meta.dirname);
  const { url, close } = await serve();
  const seen = [];
  try {
    for (const _ of eachRun('fight', runs)) seen.push(...(await run(url, executablePath, script)));
  } finally {
    close();
  }
  for (const hasScreen of [false, true]) {
    const parts = seen.filter((part) => part.hasScreen === hasScreen);
    const of = (what) => middle(parts.map(what));
    const sprites = of((part) => part.sprites);
    const what = hasScreen ? 'the same with the battle screen' : `one frame of ${fighters} who fight`;
    console.log(`\nfight: ${what}: about ${sprites} sprites`);
    const peer = of((part) => part.peer);
    const ours = of((part) => part.ours);
    console.log(`  pixi.js with as many sprites ${peer.toFixed(2).padStart(6)} ms`);
    // The middle of the ratios, not the ratio of the middles. Parts of 2 to 1, 3 to 3 and 8 to 2
    // give x2, though the middles 3 and 2 would give 1.5. Each part is thus compared with its own
    // peer.
    const ratio = of((part) => part.ours / part.peer).toPrecision(3);
    console.log(`  the game                     ${ours.toFixed(2).padStart(6)} ms   x${ratio}`);
  }
}
