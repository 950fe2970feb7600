// (e) Windows: `node e-window.mjs [module] [--json]`; always runs in Chromium, main-thread time. The optional module exports
//   open(PIXI, renderer, skin) -> { build(spec) -> PIXI.Container, laid out and ready to draw; drop(container) }
// spec = { controls: [{ kind: 'image'|'text'|'button', x, y, w, h, text }], list?: { x, y, w, h, rowHeight, rows: [{ text, value }] } }
// skin = { image, button, row: PIXI.Texture }, a button has its skin stretched (10 px borders) and a centred caption; a list row
// has the row skin, an image and two texts, and can scroll. Texts are new each time, as in a window opened for the first time.
import { main, note, race } from './bench.mjs';

let turn = 0;
const word = (i) =>
  String.fromCharCode(...[0, 1, 2, 3].map((k) => 0x4e00 + ((i * 7 + k * 13) % 300))) + ((i + turn * 7) % 10000);
const spec = (n, rows) => ({
  controls: Array.from({ length: n }, (_, i) => ({
    kind: ['image', 'text', 'button', 'text', 'image'][i % 5],
    x: (i % 10) * 70,
    y: ((i / 10) | 0) * 50,
    w: 64,
    h: 40,
    text: word(i),
  })),
  list: rows && {
    x: 40,
    y: 200,
    w: 600,
    h: 800,
    rowHeight: 80,
    rows: Array.from({ length: rows }, (_, i) => ({ text: word(i + 1000), value: String(i * 37 + turn) })),
  },
});

export async function run(other) {
  const PIXI = await import('pixi.js'),
    { Container, Sprite, NineSliceSprite, Text, BitmapText, Texture, Rectangle } = PIXI;
  const renderer = await PIXI.autoDetectRenderer({ preference: 'webgl', width: 720, height: 1280 });
  const c = document.createElement('canvas');
  c.width = c.height = 128;
  const g = c.getContext('2d');
  g.fillStyle = '#a86';
  g.fillRect(0, 0, 128, 128);
  const sheet = Texture.from(c),
    cut = (x, y) => new Texture({ source: sheet.source, frame: new Rectangle(x, y, 60, 60) }),
    skin = { image: cut(0, 0), button: cut(64, 0), row: cut(0, 64) };
  const style = new PIXI.TextStyle({ fontSize: 18, fill: '#fff', fontFamily: 'sans-serif' });
  const raw = (Label) => {
    // straight pixi.js
    const label = (p, text, x, y, w, h) => {
      const t = new Label({ text, style }),
        tw = t.width;
      t.position.set(w ? x + (w - tw) / 2 : x, h ? y + (h - t.height) / 2 : y);
      p.addChild(t);
    };
    const slice = (p, t, x, y, w, h) =>
      p.addChild(
        new NineSliceSprite({
          texture: t,
          leftWidth: 10,
          rightWidth: 10,
          topHeight: 10,
          bottomHeight: 10,
          x,
          y,
          width: w,
          height: h,
        }),
      );
    const image = (p, x, y, w, h) => {
      const s = new Sprite(skin.image);
      s.setSize(w, h);
      s.position.set(x, y);
      p.addChild(s);
    };
    return {
      drop: (v) => v.destroy({ children: true }),
      build({ controls, list }, only) {
        const root = new Container();
        for (const k of controls)
          if (k.kind === 'image') image(root, k.x, k.y, k.w, k.h);
          else if (k.kind === 'text') label(root, k.text, k.x, k.y);
          else {
            slice(root, skin.button, k.x, k.y, k.w, k.h);
            label(root, k.text, k.x, k.y, k.w, k.h);
          }
        if (list) {
          const box = root.addChild(new Container({ x: list.x, y: list.y }));
          box.mask = root.addChild(new PIXI.Graphics().rect(list.x, list.y, list.w, list.h).fill(0));
          list.rows.slice(0, only).forEach((r, i) => {
            const y = i * list.rowHeight;
            slice(box, skin.row, 0, y, list.w, list.rowHeight - 4);
            image(box, 8, y + 8, 60, 60);
            label(box, r.text, 80, y + 10);
            label(box, r.value, 400, y + 10);
          });
        }
        return root;
      },
    };
  };
  const images = {
    drop: (v) => v.destroy({ children: true }),
    build({ controls }) {
      const root = new Container();
      for (const k of controls) {
        const s = new Sprite(skin.image);
        s.setSize(k.w, k.h);
        s.position.set(k.x, k.y);
        root.addChild(s);
      }
      return root;
    },
  };
  const dom = {
    drop: (v) => v.remove(),
    build({ controls }) {
      // the browser's own boxes, laid out
      const root = document.createElement('div');
      for (const k of controls) {
        const d = document.createElement('div');
        d.style.cssText = `position:absolute;left:${k.x}px;top:${k.y}px;width:${k.w}px;height:${k.h}px;color:#fff;font:18px sans-serif;background:#a86`;
        if (k.kind !== 'image') d.textContent = k.text;
        root.append(d);
      }
      document.body.append(root);
      root.lastChild.getBoundingClientRect();
      return root;
    },
  };
  const text = raw(Text),
    bitmap = raw(BitmapText),
    mine = other?.open(PIXI, renderer, skin);
  const opened = (how, n, rows, only) =>
    how &&
    (() => {
      turn++;
      const v = how.build(spec(n, rows), only);
      if (how !== dom) renderer.render(v);
      how.drop(v);
      return n;
    });
  const built = (how, n, rows) =>
    how &&
    (() => {
      turn++;
      const v = how.build(spec(n, rows));
      how.drop(v);
      return n;
    });
  const px = new Uint8Array(4),
    settle = () => renderer.gl.readPixels(0, 0, 1, 1, renderer.gl.RGBA, renderer.gl.UNSIGNED_BYTE, px),
    few = { rounds: 21, slice: 60, settle };
  await race(
    '200 controls built and laid out, not yet drawn',
    {
      'pixi.js, Text': built(text, 200),
      yours: built(mine, 200),
      'pixi.js, BitmapText': built(bitmap, 200),
      'limit: pixi.js, images only': built(images, 200),
      'limit: DOM boxes with text': built(dom, 200),
    },
    few,
  );
  for (const n of [30, 200])
    await race(
      `window of ${n} controls opened: built, drawn once, dropped`,
      {
        'pixi.js, Text': opened(text, n),
        yours: opened(mine, n),
        'pixi.js, BitmapText': opened(bitmap, n),
        'limit: pixi.js, images only': opened(images, n),
      },
      few,
    );
  await race(
    '30 controls and a list of 500 rows opened',
    {
      'pixi.js, Text, every row': opened(text, 30, 500),
      yours: opened(mine, 30, 500),
      'pixi.js, Text, the 11 rows in sight': opened(text, 30, 500, 11),
      'pixi.js, BitmapText, the 11 rows in sight': opened(bitmap, 30, 500, 11),
    },
    { ...few, rounds: 9 },
  );
  // What does not depend on the machine: textures sent and draw calls for one window of 200 controls.
  const gl = WebGL2RenderingContext.prototype,
    n = { texImage2D: 0, texSubImage2D: 0, drawElements: 0 };
  for (const f of Object.keys(n)) {
    const old = gl[f];
    gl[f] = function (...args) {
      n[f]++;
      return old.apply(this, args);
    };
  }
  for (const [name, how] of Object.entries({ 'pixi.js, Text': text, yours: mine, 'pixi.js, BitmapText': bitmap }))
    if (how) {
      opened(how, 200)();
      for (const f in n) n[f] = 0;
      opened(how, 200)();
      note(`${name}: ${n.texImage2D + n.texSubImage2D} texture uploads, ${n.drawElements} draw calls`);
    }
  note('main thread only: the GPU is waited for before each run, untimed');
}
main(import.meta.url, run, { browser: true });
