/*
 * Checks how pictures of maps are requested, shown, shared between views and released, using files
 * in memory and a clock moved by hand. Most tests open a view, give it a map and a visible
 * rectangle, let loading run with `pass`, and then compare the number of requests with the
 * pictures drawn. The last one builds a `RepeatMapBg` from a zipped map description instead. Views
 * made through `open` are cleaned after each test, since the user counts of maps are shared by all
 * views.
 */
import { strToU8, zipSync } from 'fflate';
import { beforeEach, describe, expect, it } from 'vitest';
import { ResLoadManager } from '../../assets/ResLoadManager';
import type { MapData } from '../../battle/map/MapData';
import { drawMap } from '../../battle/map/testing';
import { plainStore } from '../../config/testing';
import { type GameParts, GG } from '../../core/registry/GG';
import { type Kernel, startKernel } from '../../core/testing';
import type { Bitmap } from '../../engine/display/Bitmap';
import type { Container } from '../../engine/display/Container';
import { Rectangle } from '../../engine/display/geometry';
import { type MemoryLoader, serveFiles, settle } from '../../engine/res/testing';
import { TestStage } from '../../engine/testing';
import { clock } from '../../engine/time/clock';
import { MapBgView } from './MapBgView';
import { MapCloseshotView } from './MapCloseshotView';
import { countUsers } from './MapStay';
import { useMapArchive } from './mapArchive';
import { RepeatMapBg } from './RepeatMapBg';

const folder = 'resource/assets/map/';
/**
 * Scales are in tenths here: 10 becomes 1 and 12 becomes 1.2. One axis is therefore at full size
 * and the other is not, although both are flipped.
 */
const tree = { point: { x: 40, y: 50 }, imagePath: 'tree.png', scaleX: 10, scaleY: 12, flipX: true, flipY: true };

let kernel: Kernel;
let loader: MemoryLoader;

beforeEach(() => {
  const files: Record<string, string> = {};
  // The text of a file is the size of its picture, so `tree.png` loads as a texture 80 wide. The
  // twelve ground pictures are named row first, then column, from `0_0` to `2_3`.
  for (const map of ['lake', 'wood']) {
    files[`${folder}${map}/small.png`] = '240x160';
    files[`${folder}${map}/tree.png`] = '80x90';
    for (let i = 0; i < 12; i++) files[`${folder}${map}/image/${Math.floor(i / 4)}_${i % 4}.png`] = '512x512';
  }
  loader = serveFiles(files);
  kernel = startKernel();
  ResLoadManager.forget();
  // Views left open would still count as users of their maps, and `countUsers` would start too
  // high in the next test. `splice(0)` also empties the list, so no view is cleaned twice.
  return () => {
    for (const view of views.splice(0)) view.clean();
  };
});

const views: (MapBgView | MapCloseshotView)[] = [];

function open<T extends MapBgView | MapCloseshotView>(view: T): T {
  views.push(view);
  return view;
}

/** 1920 x 1280 pixels: 4 x 3 pictures. */
function mapOf(name: string, more = {}): MapData {
  const map = drawMap(Array(20).fill('.'.repeat(30)), more);
  map.name = name;
  return map;
}

/**
 * Loading depends on promises as well as on the clock, so each round settles the first and then
 * moves the second. The three rounds take 120 ms, far less than the 10,000 ms the retry test
 * waits.
 */
async function pass(): Promise<void> {
  for (let i = 0; i < 3; i++) {
    await settle();
    kernel.advance(40);
  }
}

/**
 * Counts requests, including failed ones, for ground pictures only; `small.png` and `tree.png` lie
 * outside the `image` folder.
 */
const files = (map: string) => loader.requests.filter((url) => url.startsWith(`${folder}${map}/image`)).length;
const isKept = (file: string) => ResLoadManager.instance.hasRes(folder + file);
/**
 * Goes down through nested layers and returns the pictures at the ends as one flat list, in
 * drawing order.
 */
const drawn = (view: Container): Bitmap[] =>
  view.children.flatMap((child) => ('children' in child ? drawn(child as Container) : [child as Bitmap]));
const shown = (view: Container) => drawn(view).filter((image) => image.visible && image.texture).length;

describe('pictures of maps', () => {
  it('load around the screen, hide when it leaves, and are not loaded twice', async () => {
    const view = open(new MapBgView());
    const seen = new Rectangle(0, 0, 400, 400);
    view.updateRect(seen);
    view.updateMap(mapOf('lake'));
    await pass();
    expect([files('lake'), shown(view)]).toEqual([9, 9]);
    // The screen moves to the right end. Nine pictures are three columns of three rows, so one new
    // column brings three requests and the leftmost column is hidden. Moving back needs no
    // request, as the hidden pictures are still loaded.
    seen.x = 1500;
    view.updateRect(seen);
    await pass();
    expect([files('lake'), shown(view)]).toEqual([12, 9]);
    view.updateRect(new Rectangle(0, 0, 400, 400));
    await pass();
    expect([files('lake'), shown(view)]).toEqual([12, 9]);
  });

  it('are asked for once more some time after they did not come', async () => {
    const missing = ['small.png', 'image/0_0.png'].map((file) => `${folder}lake/${file}`);
    const pictures = missing.map((url) => loader.files[url]!);
    for (const url of missing) delete loader.files[url];
    const view = open(new MapBgView());
    const seen = new Rectangle(0, 0, 400, 400);
    view.updateMap(mapOf('lake'));
    view.updateRect(seen);
    await pass();
    view.updateRect(seen);
    // The second `updateRect` follows too soon to ask again: there are still nine requests, one of
    // them failed, and eight pictures shown.
    expect([files('lake'), shown(view), view.isSharp]).toEqual([9, 8, false]);
    missing.forEach((url, at) => {
      loader.files[url] = pictures[at]!;
    });
    kernel.advance(10_000);
    view.updateRect(seen);
    await pass();
    expect([files('lake'), shown(view), view.isSharp]).toEqual([10, 9, true]);
  });

  it('stay as long as anybody shows the map, and those that come too late go at once', async () => {
    const [first, second] = [open(new MapBgView()), open(new MapBgView())];
    // `first` gets the map of the same name twice, yet must count as one user, so the total is 2
    // and not 3.
    for (const view of [first, second, first]) {
      view.updateMap(mapOf('lake'));
      view.updateRect(new Rectangle(0, 0, 400, 400));
    }
    expect(countUsers('lake')).toBe(2);
    await pass();
    first.updateMap(mapOf('wood'));
    await pass();
    expect([isKept('lake/small.png'), isKept('lake/image/0_0.png')]).toEqual([true, true]);
    second.updateMap(mapOf('wood'));
    // There is no `pass` before this check: the pictures must go in the same call in which the
    // last user leaves.
    expect([isKept('lake/small.png'), isKept('lake/image/0_0.png')]).toEqual([false, false]);

    // The map is left again before anything has loaded, so its pictures arrive when nobody uses
    // them and must not be kept.
    second.updateMap(mapOf('lake'));
    second.updateMap(mapOf('wood'));
    await pass();
    expect([isKept('lake/small.png'), countUsers('lake'), countUsers('wood')]).toEqual([false, 0, 2]);
  });

  it('stand before the things where the map says, mirrored at full size only', async () => {
    const view = open(new MapCloseshotView());
    view.updateMap(mapOf('lake', { hasCloseShot: true, closeShotSites: [tree] }));
    await pass();
    const [image] = drawn(view);
    // Mirroring replaces a scale of exactly 1 by -1, as in `SiteGroup.show`. The height at 1.2
    // keeps its scale and its flip is ignored.
    expect([image!.x, image!.y, image!.scaleX, image!.scaleY, image!.texture?.width]).toEqual([40, 50, -1, 1.2, 80]);
    view.clean();
    expect([drawn(view).length, image!.texture, isKept('lake/tree.png')]).toEqual([0, null, false]);
  });

  it('move a narrow background from one end to the other with the screen', () => {
    const view = open(new MapBgView());
    view.updateMap(mapOf('lake', { hasBg: true, bgSites: [tree], mapBgWidth: 1000 }));
    const places = [0, 600, 1200].map((x) => {
      view.updateRect(new Rectangle(x, 0, 720, 1280));
      return view.getChildAt(0)!.x;
    });
    // The screen can move 1920 - 720 = 1200 pixels and the background 1920 - 1000 = 920. Halfway,
    // at 600, it stands at 460; at the end its right edge meets that of the map.
    expect(places).toEqual([0, 460, 920]);
  });

  it('pass by without end, and go when the strip leaves the stage', async () => {
    const file = { ...describe3Columns, birthPoint: [{ x: 0, y: 0 }] };
    // The path inside the archive has to match what `ResDataPath.GetMapData` returns for `lake`,
    // or `readMap` finds nothing and the strip stays empty.
    useMapArchive(zipSync({ 'map/lake/mdata.txt': strToU8(JSON.stringify(file)) }));
    const tables = { ScenesConfig: { 7: { mapfilename: 'lake' } } };
    GG.initModule({ createModules() {}, config: plainStore(tables) } as unknown as GameParts);
    const stage = new TestStage();
    const strip = stage.show(new RepeatMapBg(7, { distance: 100 }));
    const places = () => drawn(strip).map(({ x }) => x);
    // Columns start at 0, 512 and 1024, each moved left by the default offset of 120.
    expect(places()).toEqual([-120, 392, 904]);
    for (let frame = 0; frame < 10; frame++) clock.advance(16, 16);
    // Ten frames move each picture by -1000. The first reaches -1120, past the limit of -1024 (two
    // picture widths), and comes back 1300 further right at 180; the others have not reached it.
    expect(places()).toEqual([180, -608, -96]);
    await settle();
    expect(isKept('lake/image/0_2.png')).toBe(true);
    strip.removeFromParent();
    // Leaving the stage is enough: `onRemovedFromStage` calls `destory`, which gives the pictures
    // back and ends the stay.
    expect([places(), countUsers('lake'), isKept('lake/image/0_2.png')]).toEqual([[], 0, false]);
  });
});

/**
 * A width of 1300 needs three pictures of 512, and a height of 512 just one row. The strip wraps
 * by 1300, not by the 1536 that its pictures cover.
 */
const describe3Columns = {
  width: 1300,
  height: 512,
  realWidth: 1,
  realHeight: 1,
  datas: [0],
  bgMapWidth: 1300,
  bgMapHeight: 512,
};
