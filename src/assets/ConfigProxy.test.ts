/*
 * Runs ConfigProxy against files served from memory. Before each test three archives and a few
 * loose files are set up, the sheets are entered in the catalogue, and Init opens the archives.
 * The tests then look up members by path, expand frame animations, and load and release sheets
 * through the shared resource manager.
 */
import { strToU8, zipSync } from 'fflate';
import { beforeEach, describe, expect, it } from 'vitest';
import type { Texture } from '../engine/display/texture';
import { resources } from '../engine/res/ResourceManager';
import { type MemoryLoader, serveFiles } from '../engine/res/testing';
import { ConfigProxy } from './ConfigProxy';

/**
 * Member names use hyphens where paths have slashes, because ConfigProxy looks them up that way.
 */
const zip = (files: Record<string, unknown>) =>
  zipSync(Object.fromEntries(Object.entries(files).map(([name, data]) => [name, strToU8(JSON.stringify(data))])));

const picture = { x: 4, y: 0, w: 20, h: 10, offX: 2, offY: 3, sourceW: 24, sourceH: 16, scale9grid: '5,6,7,8' };
/**
 * Two regions of four numbers each, and two frames of one x and y each.
 */
const clips = {
  res: [0, 0, 10, 10, 10, 0, 10, 10],
  mc: { walk: { frames: [1, 2, 3, 4], frameRate: 12 } },
};

let loader: MemoryLoader;

beforeEach(async () => {
  loader = serveFiles({
    d: zip({ 'dragonbones-a-a': 1 }),
    m: zip({ 'movie-uiEffe-b': clips, 'movie-c': { res: [], mc: {} } }),
    s: zip({ 'atlas_ui-x-packed': { frames: { p1: picture } } }),
    'res/assets/atlas/x/packed.png': '64x64',
    'res/assets/atlas/y/loose.json': JSON.stringify({ file: 'other.png', frames: { p2: picture } }),
    'res/assets/atlas/y/other.png': '64x64',
  });
  resources.catalogue.merge(
    {
      resources: [
        { name: 'packed_json', type: 'sheet', url: 'assets/atlas/x/packed.json', subkeys: 'p1' },
        { name: 'loose_json', type: 'sheet', url: 'assets/atlas/y/loose.json', subkeys: 'p2' },
        { name: 'gone_json', type: 'sheet', url: 'assets/atlas/y/gone.json' },
      ],
    },
    'res/',
  );
  // The archives must be loaded before Init, which reads them synchronously and would otherwise go
  // on with empty ones.
  for (const [name, url] of Object.entries({ dragonbones_json: 'd', mc_json: 'm', sheet_json: 's' })) {
    resources.catalogue.add({ name, url, root: '', type: 'bin' });
    await resources.loadRes(name);
  }
  ConfigProxy.Init();
});

describe('asset descriptions', () => {
  it('finds members by path, or hands the path back', () => {
    const path = 'resource/assets/dragonbones/a/a.dzf';
    expect(ConfigProxy.getDragonDataByPath(path)).toEqual(strToU8('1'));
    expect(ConfigProxy.getDragonDataByPath(path.replace('/a/a', '/a/b'))).toBe('resource/assets/dragonbones/a/b.dzf');
    // The name is cut from the first "movie" on, even inside "msmovie", so this path finds
    // movie-uiEffe-b as well.
    expect(ConfigProxy.getMCDataByPath('resource/assets/msmovie/uiEffe/b')).toMatchObject({ mc: { walk: {} } });
    expect(ConfigProxy.getMCDataByPath('resource/assets/movie/none')).toBe('resource/assets/movie/none');
    // Init has released the archive, yet its members stay readable.
    expect(resources.getRes('mc_json')).toBeUndefined();
  });

  it('expands compact frame animations and leaves empty ones as they are', () => {
    // Frame k shows region k + 1 counted from zero: the pair 3, 4 has index 1 and so gets region
    // 2.
    expect(ConfigProxy.getMCDataByPath('resource/assets/movie/uiEffe/b')).toEqual({
      res: { 1: { x: 0, y: 0, w: 10, h: 10 }, 2: { x: 10, y: 0, w: 10, h: 10 } },
      mc: {
        walk: {
          frameRate: 12,
          frames: [
            { res: 1, x: 1, y: 2 },
            { res: 2, x: 3, y: 4 },
          ],
        },
      },
    });
    expect(ConfigProxy.getMCDataByPath('resource/assets/movie/c')).toEqual({ res: [], mc: {} });
  });

  it.each([
    ['packed_json', 'p1', ['res/assets/atlas/x/packed.png']],
    ['loose_json', 'p2', ['res/assets/atlas/y/loose.json', 'res/assets/atlas/y/other.png']],
  ])('cuts the pictures of %s and releases them together', async (sheet, name, requests) => {
    // Forgets the three archive requests made during setup.
    loader.requests.length = 0;
    const texture = (await resources.loadRes(name)) as Texture;
    // A sheet described in the archive requests only its picture; the loose one needs its
    // description first, which names the picture beside it.
    expect(loader.requests).toEqual(requests);
    // The slice holds four margins: 24 - 5 - 7 = 12 on the right and 16 - 6 - 8 = 2 at the bottom.
    expect(texture).toMatchObject({ offsetX: 2, offsetY: 3, width: 24, height: 16, slice: [5, 6, 12, 2] });
    expect([resources.getRes(`${sheet}#${name}`), resources.getRes(name)]).toEqual([texture, texture]);
    expect(resources.destroyRes(sheet)).toBe(true);
    expect([texture.isAlive, resources.getRes(name)]).toEqual([false, undefined]);
    // After the release the same name can be loaded again and gives a living texture.
    expect(((await resources.loadRes(name)) as Texture).isAlive).toBe(true);
  });

  it('has no sheet without its picture', async () => {
    // The description can be read, but no gone.png is served.
    loader.files['res/assets/atlas/y/gone.json'] = '{"file":"gone.png","frames":{}}';
    expect(await resources.loadRes('gone_json')).toBeUndefined();
  });
});
