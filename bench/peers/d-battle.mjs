// (d) Battles: `node d-battle.mjs [module] [--json]`; always in Chromium, main-thread time of one frame. The optional module exports
//   open(PIXI, renderer, { fighters, parts, texture }) -> { frame() }  // 1/60 s: fighters move, hit, are animated (that many
// sprites each, joined as bones) and drawn. Everything the peers do is hand-written for this one case: they are limits, not libraries.
import { main, note, race, random } from './bench.mjs';
export async function run(other) {
  const PIXI = await import('pixi.js'),
    { Container, Sprite, Texture, ParticleContainer, Particle } = PIXI;
  const renderer = await PIXI.autoDetectRenderer({ preference: 'webgl', width: 720, height: 1280 });
  const c = document.createElement('canvas');
  c.width = c.height = 16;
  c.getContext('2d').fillRect(0, 0, 16, 16);
  const texture = Texture.from(c);
  const px = new Uint8Array(4),
    settle = () => renderer.gl.readPixels(0, 0, 1, 1, renderer.gl.RGBA, renderer.gl.UNSIGNED_BYTE, px);
  for (const fighters of [10, 60]) {
    const parts = 15,
      r = random(fighters);
    const sprites = () => {
      // bones as nested containers, all of them turned each frame
      const root = new Container(),
        men = [],
        bones = [];
      let t = 0;
      for (let i = 0; i < fighters; i++) {
        const m = root.addChild(new Container());
        m.position.set(r() * 700, r() * 1200);
        men.push(m);
        let p = m;
        for (let k = 0; k < parts; k++) {
          const s = new Container();
          s.position.set(6, 4);
          s.addChild(new Sprite(texture));
          p.addChild(s);
          bones.push(s);
          p = k % 3 < 2 ? s : m;
        }
      }
      return {
        frame() {
          t++;
          for (const m of men) m.x += Math.sin(t / 9);
          for (let i = 0; i < bones.length; i++) bones[i].rotation = Math.sin((t + i) / 20) * 0.4;
          renderer.render(root);
        },
      };
    };
    const particles = () => {
      // flat sprites, placed by hand
      const root = new ParticleContainer({ dynamicProperties: { position: true, rotation: true } }),
        all = [];
      let t = 0;
      for (let i = 0; i < fighters * parts; i++) all.push(new Particle({ texture, x: r() * 700, y: r() * 1200 }));
      root.addParticle(...all);
      return {
        frame() {
          t++;
          for (let i = 0; i < all.length; i++) {
            const p = all[i];
            p.x += Math.sin(t / 9);
            p.rotation = Math.sin((t + i) / 20) * 0.4;
          }
          renderer.render(root);
        },
      };
    };
    const boxes = Float64Array.from({ length: fighters * 4 }, (_, i) => (i % 4 < 2 ? r() * 700 : 40));
    const hits = () => {
      let n = 0;
      for (let i = 0; i < boxes.length; i += 4)
        for (let j = i + 4; j < boxes.length; j += 4)
          if (
            boxes[i] < boxes[j] + boxes[j + 2] &&
            boxes[j] < boxes[i] + boxes[i + 2] &&
            boxes[i + 1] < boxes[j + 1] + boxes[j + 3] &&
            boxes[j + 1] < boxes[i + 1] + boxes[i + 3]
          )
            n++;
      return n;
    };
    const a = sprites(),
      b = particles(),
      mine = other?.open(PIXI, renderer, { fighters, parts, texture });
    await race(
      `one frame, ${fighters} fighters of ${parts} parts`,
      {
        'pixi.js, sprites on nested bones': () => a.frame(),
        yours: mine && (() => mine.frame()),
        'limit: pixi.js particles': () => b.frame(),
      },
      { settle, rounds: 21 },
    );
    await race(`every pair of ${fighters} hit boxes`, { 'plain loop': hits });
  }
  note("a frame is 16.7 ms; a phone has perhaps a quarter of this machine's speed");
}
main(import.meta.url, run, { browser: true });
