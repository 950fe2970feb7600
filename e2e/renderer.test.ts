import type { Page } from 'playwright-core';
import { afterEach, beforeAll, expect, it } from 'vitest';
import { openPage } from './page';

/** What the page offers to the functions that run in it. */
declare const kit: typeof import('./visuals/main').kit;

let page: Page;
const errors: string[] = [];

beforeAll(async () => {
  page = await openPage('visuals', errors);
  await page.evaluate(() => {
    kit.engine.stage.removeChildren();
    Object.assign(globalThis, {
      /** Colours of the screen after drawing what changed, each as red, green, blue and alpha in hex. */
      colorsAt(...points: [x: number, y: number][]) {
        const { renderer, stage, canvas } = kit.engine;
        renderer.render(stage, true);
        if (!points.length) return [];
        const copy = Object.assign(document.createElement('canvas'), { width: canvas.width, height: canvas.height });
        const pen = copy.getContext('2d', { willReadFrequently: true })!;
        pen.drawImage(canvas, 0, 0);
        return points.map(([x, y]) => {
          const color = pen.getImageData(Math.floor(x), Math.floor(y), 1, 1).data;
          return [...color].map((part) => part.toString(16).padStart(2, '0')).join('');
        });
      },
      /** Counts the calls of a method until the answered function is called. */
      countCalls(gl: WebGL2RenderingContext, name: 'drawElements') {
        const real = gl[name] as (...all: unknown[]) => unknown;
        let count = 0;
        Object.assign(gl, {
          [name](...all: unknown[]) {
            count++;
            return real.apply(gl, all);
          },
        });
        return () => {
          Object.assign(gl, { [name]: real });
          return count;
        };
      },
      square: (color: string, size = 40) =>
        new kit.Texture(
          kit.draw(size, size, (pen) => {
            pen.fillStyle = color;
            pen.fillRect(0, 0, size, size);
          }),
        ),
    });
  });
});

declare const colorsAt: (...points: [x: number, y: number][]) => string[];
declare const countCalls: (gl: WebGL2RenderingContext, name: keyof WebGL2RenderingContext) => () => number;
declare const square: (color: string, size?: number) => import('../src/engine/display/texture').Texture;

afterEach(async () => {
  await page.evaluate(() => kit.engine.stage.removeChildren());
  expect(errors.splice(0)).toEqual([]);
});

const red = 'ff0000ff';
const blue = '0000ffff';
const nothing = '00000000';

it('follows objects that come, go and change places', async () => {
  const seen = await page.evaluate(() => {
    const { stage } = kit.engine;
    const layer = stage.addChild(new kit.Container());
    const below = layer.addChild(new kit.Bitmap(square('red')));
    const above = layer.addChild(new kit.Bitmap(square('blue')));
    above.x = 20;
    const first = colorsAt([10, 10], [30, 10], [50, 10], [70, 10]);
    layer.setChildIndex(below, 1);
    const reordered = colorsAt([30, 10]);
    layer.visible = false;
    const hidden = colorsAt([30, 10]);
    layer.visible = true;
    below.removeFromParent();
    return [first, reordered, hidden, colorsAt([10, 10], [30, 10])];
  });
  expect(seen).toEqual([[red, blue, blue, nothing], [red], [nothing], [nothing, blue]]);
});

it('cuts by masks that move, leave and come back', async () => {
  const seen = await page.evaluate(() => {
    const { stage } = kit.engine;
    const layer = stage.addChild(new kit.Container());
    const picture = layer.addChild(new kit.Bitmap(square('red', 100)));
    picture.mask = new kit.Rectangle(0, 0, 20, 100);
    const left = colorsAt([10, 10], [50, 10]);
    picture.mask = new kit.Rectangle(40, 0, 20, 100);
    const middle = colorsAt([10, 10], [50, 10]);
    const disc = layer.addChild(new kit.Shape().fill(0).circle(10, 10, 10));
    picture.mask = disc;
    const round = colorsAt([10, 10], [50, 10]);
    disc.removeFromParent();
    const whole = colorsAt([10, 10], [50, 10]);
    disc.x = 40;
    layer.addChild(disc);
    return [left, middle, round, whole, colorsAt([10, 10], [50, 10])];
  });
  expect(seen).toEqual([
    [red, nothing],
    [nothing, red],
    [red, nothing],
    [red, red],
    [nothing, red],
  ]);
});

it('shows nothing of a texture that was disposed, and new pixels of one that was drawn anew', async () => {
  const seen = await page.evaluate(() => {
    const { stage } = kit.engine;
    const texture = square('red');
    stage.addChild(new kit.Bitmap(texture));
    const first = colorsAt([10, 10]);
    const pen = (texture.source.pixels as HTMLCanvasElement).getContext('2d')!;
    pen.fillStyle = 'blue';
    pen.fillRect(0, 0, 40, 40);
    texture.source.update();
    const second = colorsAt([10, 10]);
    texture.dispose();
    return [...first, ...second, ...colorsAt([10, 10])];
  });
  expect(seen).toEqual([red, blue, nothing]);
});

it('changes the colours of everything below an object, whichever way it is drawn', async () => {
  const seen = await page.evaluate(() => {
    const { stage } = kit.engine;
    const layer = stage.addChild(new kit.Container());
    const picture = layer.addChild(new kit.Bitmap(square('red')));
    const form = layer.addChild(new kit.Shape().fill(0xff0000).rect(0, 0, 40, 40));
    form.x = 50;
    const redToBlue = new kit.ColorMatrixFilter([0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 0, 0, 1, 0]);
    const blueToGreen = new kit.ColorMatrixFilter([0, 0, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 1, 0]);
    const halfClear = new kit.ColorMatrixFilter([1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0, 0, 0, 0, 0, 0.5, 0]);
    layer.filters = [redToBlue];
    const changed = colorsAt([10, 10], [60, 10]);
    layer.filters = [blueToGreen];
    picture.filters = [redToBlue];
    const twice = colorsAt([10, 10]);
    layer.filters = null;
    picture.filters = [halfClear];
    const faded = colorsAt([10, 10]);
    picture.filters = null;
    return [changed, twice, faded, colorsAt([10, 10], [60, 10])];
  });
  expect(seen).toEqual([[blue, blue], ['00ff00ff'], [expect.stringMatching(/^f[ef]0000(7f|80)$/)], [red, red]]);
});

it('sends a texture again that left the graphics card because nobody drew it', async () => {
  const seen = await page.evaluate(() => {
    const { stage, renderer } = kit.engine;
    const picture = stage.addChild(new kit.Bitmap(square('red')));
    colorsAt([10, 10]);
    picture.visible = false;
    colorsAt([10, 10]);
    renderer.textures.freeUnused(Number.POSITIVE_INFINITY);
    picture.visible = true;
    return colorsAt([10, 10]);
  });
  expect(seen).toEqual([red]);
});

it('shows every picture while others come, change, leave the graphics card and go', async () => {
  const wrong = await page.evaluate(() => {
    const { stage, renderer } = kit.engine;
    let seed = 5;
    const random = (below: number) => (seed = (seed * 48271) % 2147483647) % below;
    const newColor = () => `${(0x100000 + random(0xefffff)).toString(16)}ff`;
    const fill = (source: { pixels: unknown }, color: string) => {
      const pen = (source.pixels as HTMLCanvasElement).getContext('2d')!;
      pen.fillStyle = `#${color}`;
      pen.fillRect(0, 0, 2000, 2000);
    };
    const make = (index: number) => {
      const color = newColor();
      const source = kit.draw(10 + random(900), 10 + random(500), () => {});
      fill(source, color);
      const picture = stage.addChild(new kit.Bitmap(new kit.Texture(source)));
      picture.x = index * 10;
      picture.width = picture.height = 10;
      picture.visual.smoothing = random(4) > 0;
      return { picture, source, color };
    };
    const all = Array.from({ length: 40 }, (_, index) => make(index));
    const faults: string[] = [];
    for (let turn = 0; turn < 20; turn++) {
      for (let change = 0; change < 8; change++) {
        const index = random(40);
        const one = all[index]!;
        const { picture, source } = one;
        if (random(3) === 0) picture.visible = !picture.visible;
        else if (random(2)) {
          fill(source, (one.color = newColor()));
          source.update();
        } else {
          picture.removeFromParent();
          if (random(2)) source.dispose();
          all[index] = make(index);
        }
      }
      if (turn % 5 === 4) renderer.textures.freeUnused(Number.POSITIVE_INFINITY);
      const seen = colorsAt(...all.map((_, index): [number, number] => [index * 10 + 5, 5]));
      for (const [index, { picture, color }] of all.entries()) {
        const expected = picture.visible ? color : '00000000';
        if (seen[index] !== expected) faults.push(`turn ${turn}, picture ${index}: ${seen[index]}, not ${expected}`);
      }
    }
    return faults;
  });
  expect(wrong).toEqual([]);
});

it('takes pictures of the tree whose drawn pixels alone can be touched', async () => {
  const seen = await page.evaluate(() => {
    const { stage, touches } = kit.engine;
    const scene = new kit.Container();
    scene.addChild(new kit.Shape().fill(0xff0000).rect(0, 0, 100, 100));
    const hole = scene.addChild(new kit.Shape().fill(0).circle(50, 50, 20));
    hole.blendMode = 'erase';
    // Where it stands and whether it is shown makes no difference.
    const layer = stage.addChild(new kit.Container());
    layer.addChild(scene).x = 300;
    colorsAt();
    const picture = kit.snapshot(scene, 100, 100);
    // Nor does the place of a mask that lies beside it.
    const mask = layer.addChild(new kit.Shape().fill(0).rect(0, 0, 50, 100));
    scene.mask = mask;
    mask.x = 300;
    const half = stage.addChild(new kit.Bitmap(kit.snapshot(scene, 100, 100)));
    half.y = 200;
    scene.mask = null;
    layer.removeFromParent();
    const shot = stage.addChild(new kit.Bitmap(picture));
    shot.touchEnabled = shot.pixelHitTest = true;
    const hits: boolean[] = [];
    shot.addEventListener('touchBegin', () => hits.push(true));
    for (const x of [10, 50]) {
      hits.push(false);
      touches.begin(x, 50);
      touches.end(x, 50);
    }
    return { colors: colorsAt([10, 50], [50, 50], [10, 250], [90, 250]), hits };
  });
  expect(seen).toEqual({ colors: [red, nothing, red, nothing], hits: [false, true, false] });
});

it('covers a picture by pictures that lie in each other, wherever it is drawn', async () => {
  const seen = await page.evaluate(() => {
    const stage = kit.engine.stage.addChild(new kit.Container());
    const half = (from: number) =>
      new kit.Texture(
        kit.draw(100, 100, (pen) => {
          pen.fillRect(from, 0, 50, 100);
        }),
      );
    const outer = stage.addChild(new kit.Container());
    const inner = outer.addChild(new kit.Container());
    inner.addChild(new kit.Bitmap(square('red', 100)));
    const points = [10, 30, 60, 90].map((x) => [x, 10] as [number, number]);
    outer.mask = stage.addChild(new kit.Bitmap(half(0)));
    inner.mask = stage.addChild(new kit.Bitmap(half(20)));
    const plain = colorsAt(...points);
    outer.filters = [new kit.GlowFilter(0, 0)];
    const filtered = colorsAt(...points);
    // Twice as large and mirrored.
    outer.filters = null;
    stage.scaleX = -2;
    stage.x = 200;
    return [plain, filtered, colorsAt([190, 10], [120, 10], [90, 10])];
  });
  const middle = [nothing, red, nothing, nothing];
  expect(seen).toEqual([middle, middle, [nothing, red, nothing]]);
});

it('mixes an object with filters as a whole', async () => {
  const seen = await page.evaluate(() => {
    const { stage } = kit.engine;
    stage.addChild(new kit.Bitmap(square('blue', 100)));
    const layer = stage.addChild(new kit.Container());
    const picture = layer.addChild(new kit.Bitmap(square('red')));
    picture.filters = [new kit.GlowFilter(0xffffff, 1, 20, 20)];
    const plain = colorsAt([10, 10], [42, 10]);
    picture.blendMode = 'add';
    const added = colorsAt([10, 10], [42, 10]);
    picture.blendMode = 'normal';
    layer.alpha = 0.5;
    const faded = colorsAt([10, 10], [42, 10]);
    // A tween may swing beyond its end.
    layer.alpha = 1.5;
    picture.filters = null;
    const beyond = colorsAt([10, 10]);
    layer.alpha = 1;
    const toBlack = new kit.ColorMatrixFilter([0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 1, 0]);
    layer.filters = [toBlack];
    picture.filters = [new kit.GlowFilter(0xffffff, 1, 20, 20)];
    return [plain, added, faded, beyond, colorsAt([10, 10], [42, 10])];
  });
  const half = expect.stringMatching(/^(7f|80)00(7f|80)ff$/);
  const pale = expect.stringMatching(/^(7f|80)(7f|80)ffff$/);
  expect(seen).toEqual([[red, 'ffffffff'], ['ff00ffff', 'ffffffff'], [half, pale], [red], ['000000ff', '000000ff']]);
});

it('keeps the colours of more filters, textures and quads than the card takes at once', async () => {
  const seen = await page.evaluate(() => {
    const { stage } = kit.engine;
    const layer = stage.addChild(new kit.Container());
    for (let index = 0; index < 40; index++) {
      const picture = layer.addChild(new kit.Bitmap(square('red', 10)));
      picture.visual.smoothing = false;
      picture.x = index * 10;
      const rest = [0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 1, 0];
      picture.filters = [new kit.ColorMatrixFilter([0, 0, 0, 0, index * 6, ...rest])];
    }
    const shades = colorsAt(...Array.from({ length: 40 }, (_, index): [number, number] => [index * 10 + 5, 5]));
    const red = square('red', 2);
    for (let index = 0; index < 10_000; index++) layer.addChild(new kit.Bitmap(red)).y = 20;
    layer.addChild(new kit.Bitmap(square('blue', 20))).y = 40;
    return { shades, last: colorsAt([10, 50]) };
  });
  const shade = (index: number) => `${(index * 6).toString(16).padStart(2, '0')}0000ff`;
  expect(seen).toEqual({ shades: Array.from({ length: 40 }, (_, index) => shade(index)), last: [blue] });
});

it('draws nothing aside that cannot be seen, and keeps no room for it', async () => {
  const seen = await page.evaluate(() => {
    const { stage, renderer } = kit.engine;
    const list = stage.addChild(new kit.Container());
    list.mask = new kit.Rectangle(0, 0, 100, 100);
    for (const y of [0, 300, 600, 3000]) {
      const row = list.addChild(new kit.Bitmap(square('red')));
      row.y = y;
      row.filters = [new kit.GlowFilter(0xffffff)];
    }
    colorsAt();
    const { gl } = renderer;
    const made = countCalls(gl, 'createFramebuffer');
    const drawn = countCalls(gl, 'drawElements');
    for (let frame = 0; frame < 5; frame++) colorsAt();
    return [made(), drawn()];
  });
  expect(seen).toEqual([0, 10]);
});

it('types into a field through the keyboard of the page', async () => {
  await page.evaluate(() => {
    const field = Object.assign(new kit.EditableText(), { x: 100, y: 200, width: 300, height: 40, maxChars: 5 });
    field.restrict = '0-9';
    kit.engine.stage.addChild(field);
    Object.assign(globalThis, { field });
  });
  await page.mouse.click(150, 220);
  await page.keyboard.type('1a2b3c4d5e6');
  const box = await page.locator('input').boundingBox();
  expect(box).toEqual({ x: 100, y: 200, width: 300, height: 40 });
  await page.mouse.click(600, 900);
  expect(await page.evaluate('field.text')).toBe('12345');
  expect(await page.locator('input').count()).toBe(0);
});

it('keeps the keyboard that a touch beside the field has called, until the next one', async () => {
  await page.evaluate(() => {
    const { stage } = kit.engine;
    const field = stage.addChild(Object.assign(new kit.EditableText(), { x: 100, y: 200, width: 300, height: 40 }));
    stage.addEventListener('touchTap', ({ stageY }) => stageY > 800 && field.focus());
  });
  const fields = async (y: number) => {
    await page.touchscreen.tap(600, y);
    await page.waitForTimeout(300);
    return page.locator('input').count();
  };
  expect([await fields(900), await fields(700)]).toEqual([1, 0]);
});

it('goes on while the page is hidden, where a browser draws no frames', async () => {
  const frames = await page.evaluate(async () => {
    const { stage } = kit.engine;
    const draw = window.requestAnimationFrame;
    const waiting: FrameRequestCallback[] = [];
    const turn = (hidden: boolean) => {
      Object.defineProperty(document, 'hidden', { value: hidden, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    };
    window.requestAnimationFrame = (callback) => waiting.push(callback);
    turn(true);
    let count = 0;
    const note = () => void count++;
    stage.addEventListener('enterFrame', note);
    await new Promise((done) => setTimeout(done, 1000));
    stage.removeEventListener('enterFrame', note);
    window.requestAnimationFrame = draw;
    turn(false);
    for (const callback of waiting) draw(callback);
    return count;
  });
  expect(frames).toBeGreaterThan(20);
});

it('draws letters where layout has measured them, also where a browser cannot leave out kerning', async () => {
  const seen = await page.evaluate(() => {
    const { stage, renderer } = kit.engine;
    const label = stage.addChild(new kit.Label(`${'VA'.repeat(8)}█`));
    label.textColor = 0xff0000;
    label.size = 30;
    label.validateNow();
    const look = () => colorsAt([label.width - 4, 15])[0];
    const usual = look();
    const { prototype } = CanvasRenderingContext2D;
    const kerning = Object.getOwnPropertyDescriptor(prototype, 'fontKerning')!;
    Reflect.deleteProperty(prototype, 'fontKerning');
    renderer.texts.forget();
    const kerned = look();
    Object.defineProperty(prototype, 'fontKerning', kerning);
    renderer.texts.forget();
    return [usual, kerned];
  });
  expect(seen).toEqual([red, red]);
});

it('draws no frame when nothing changed, sends the texts of a window at once and reuses their room', async () => {
  const seen = await page.evaluate(async () => {
    const { stage, renderer } = kit.engine;
    const frames = (amount: number) =>
      new Promise<void>((done) => {
        const next = () => (amount-- ? requestAnimationFrame(next) : done());
        next();
      });
    const open = (turn: number) => {
      const window = new kit.Container();
      for (let index = 0; index < 100; index++) {
        const label = window.addChild(new kit.Label(`第${turn}窗的第${index}行`));
        label.y = index * 12;
      }
      return stage.addChild(window);
    };
    for (let turn = 0; turn < 60; turn++) {
      const window = open(turn);
      renderer.render(stage);
      window.removeFromParent();
    }
    renderer.render(stage);
    const pages = renderer.texts.pageCount;
    const uploads = [countCalls(renderer.gl, 'texSubImage2D'), countCalls(renderer.gl, 'texImage2D')];
    open(1000);
    renderer.render(stage);
    const sent = uploads.reduce((sum, count) => sum + count(), 0);
    await frames(3);
    const drawn = countCalls(renderer.gl, 'drawElements');
    await frames(5);
    return { pages, uploads: sent, idle: drawn() };
  });
  expect(seen).toEqual({ pages: 1, uploads: 1, idle: 0 });
});

it('takes pictures and letters that are larger than the card allows', async () => {
  const seen = await page.evaluate(() => {
    const { stage, renderer } = kit.engine;
    const limit: number = renderer.gl.getParameter(renderer.gl.MAX_TEXTURE_SIZE);
    const long = kit.draw(limit * 2, 4, (pen) => {
      pen.fillStyle = 'red';
      pen.fillRect(0, 0, limit, 4);
      pen.fillStyle = 'blue';
      pen.fillRect(limit, 0, limit, 4);
    });
    const picture = stage.addChild(new kit.Bitmap(new kit.Texture(long)));
    picture.width = 200;
    picture.height = 20;
    const label = stage.addChild(new kit.Label('█'));
    label.textColor = 0xff0000;
    label.size = 2000;
    label.y = 100;
    const line = stage.addChild(new kit.Label('█'.repeat(300)));
    line.textColor = 0xff0000;
    line.y = 50;
    const colors = colorsAt([50, 10], [150, 10], [300, 900], [300, 62]);
    stage.removeChildren();
    for (let frame = 0; frame < 3; frame++) renderer.render(stage, true);
    renderer.texts.freeUnused(renderer.gl);
    return { colors, pages: renderer.texts.pageCount };
  });
  expect(seen).toEqual({ colors: [red, blue, red, red], pages: 0 });
});

it('draws everything again after the browser took the graphics card away, compressed pictures and those made of others too', async () => {
  const seen = await page.evaluate(async () => {
    const { stage, renderer, canvas } = kit.engine;
    stage.addChild(new kit.Bitmap(square('red')));
    /** Blocks of one colour, of 4 bits a part; the format adds 2 to each of them. */
    const plain = (...parts: number[]) => {
      const block = [...parts.map((part) => part * 17), 0, 0, 0, 0, 0];
      const data = new Uint8Array(Array.from({ length: 25 }, () => block).flat());
      return { format: 0x8d64, width: 20, height: 20, data };
    };
    for (const [index, alpha] of [undefined, plain(15, 15, 15), plain(8, 8, 8), plain(0, 0, 0)].entries()) {
      const source = new kit.TextureSource(undefined, 20, 20);
      source.compressed = { color: plain(0, 15, 0), alpha };
      stage.addChild(new kit.Bitmap(new kit.Texture(source))).x = 100 + 20 * index;
    }
    const label = stage.addChild(new kit.Label('████'));
    label.y = 60;
    const atlas = new kit.DSpriteSheet();
    const piece = stage.addChild(new kit.QuickLabel(atlas));
    piece.text = '████';
    piece.y = 100;
    atlas.renderNow();
    const points = [...[10, 110, 130, 150, 170].map((x) => [x, 10]), [20, 75], [20, 115]] as [number, number][];
    const before = colorsAt(...points);
    const card = renderer.gl.getExtension('WEBGL_lose_context')!;
    const heard = (event: string) => new Promise((done) => canvas.addEventListener(event, done, { once: true }));
    const lost = heard('webglcontextlost');
    card.loseContext();
    await lost;
    await new Promise(requestAnimationFrame);
    const redrawn = new Promise((done) => piece.addEventListener(kit.QuickLabel.RENDER, done));
    card.restoreContext();
    await redrawn;
    const after = colorsAt(...points);
    atlas.dispose();
    return [before, after];
  });
  const [plain, ...compressed] = seen[0]!;
  expect([plain, ...compressed.slice(0, 2)]).toEqual([red, '02ff02ff', '02ff02ff']);
  expect(compressed[2]).toMatch(/^0[0-4]f[c-f]0[0-4]8a$/);
  expect(Number.parseInt(compressed[3]!.slice(6), 16)).toBeLessThan(3);
  expect(compressed[4]).not.toBe(nothing);
  expect(compressed[5]).not.toBe(nothing);
  expect(seen[1]).toEqual(seen[0]);
});
