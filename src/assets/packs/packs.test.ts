/*
 * Checks that a picture asked for by its usual URL comes out of a pack of compressed textures,
 * with a loader that serves packs from memory and records each request. The tests go through
 * `install`, which picks a device format and puts the pack and image processors into a new
 * manager, and then load by URL. Formats and `PACK_DATA` outlive a manager, so they are reset
 * after each test.
 */
import { strToU8, zipSync } from 'fflate';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import type { Texture } from '../../engine/display/texture';
import { setCompressedFormats } from '../../engine/display/textureFormats';
import { ETC1 } from '../../engine/res/ktx';
import { ResourceManager } from '../../engine/res/ResourceManager';
import { MemoryLoader, makeKtx } from '../../engine/res/testing';
import { CompressTextureProcessor } from './CompressTextureProcessor';
import { ImageKTXProxy } from './ImageKTXProxy';
import { PACK_DATA, ResetProcessor } from './packProcessors';

/**
 * The width sits above the lower 16 bits and the height in them: 512 * 65536 + 256 = 33554688,
 * which must be read back as 512 x 256.
 */
const size = strToU8(JSON.stringify({ size: (512 << 16) | 256 }));
/** A texture of 8 x 8 pixels that can be told by its bytes. */
const texture = (mark: number) => makeKtx({ format: ETC1, width: 8, height: 8, data: new Uint8Array(32).fill(mark) });
/**
 * The first pack has no `__kx_cfg`, so its picture keeps the 8 pixels of its texture. The second
 * has one, and its size wins over the texture's.
 */
const files = {
  'resource/ktxassets_e/map/m/image/0_0.jpgk': zipSync({ '0_0.ktx': texture(1) }),
  'resource/ktxassets_p/image/b.pngk': zipSync({
    'b.pvr.ktx': texture(2),
    'b_alpha.pvr.ktx': texture(3),
    __kx_cfg: size,
  }),
  'resource/assets/atlas_ui/c.png': '9x9',
};
const marksOf = ({ source: { compressed } }: Texture) => [compressed?.color.data[0], compressed?.alpha?.data[0]];

let loader: MemoryLoader;
let manager: ResourceManager;

/**
 * The formats must be set before `init`, which answers false when there are none.
 */
function install(format: 'etc1' | 'pvrtc'): void {
  setCompressedFormats([format]);
  expect(ImageKTXProxy.init()).toBe(true);
  ResetProcessor(manager);
  const ignores = (url: string) => !url.includes('assets/image/') && !url.includes('assets/map/');
  manager.setProcessor('image', new CompressTextureProcessor(ignores, manager.getProcessor('image')!));
}

beforeEach(() => {
  vi.spyOn(console, 'log').mockImplementation(() => {});
  loader = new MemoryLoader(files);
  manager = new ResourceManager(loader);
});

// Entries left in `PACK_DATA` would send the next test to packs that its own manager never
// registered.
afterEach(() => {
  vi.restoreAllMocks();
  setCompressedFormats([]);
  PACK_DATA.clear();
});

describe('compressed textures', () => {
  it('takes a picture without transparency from its pack', async () => {
    install('etc1');
    const texture = (await manager.loadUrl('resource/assets/map/m/image/0_0.jpg')) as Texture;
    expect(loader.requests).toEqual(['resource/ktxassets_e/map/m/image/0_0.jpgk']);
    expect([texture.width, marksOf(texture)]).toEqual([8, [1, undefined]]);
  });

  it('reads both textures of another, shows it in its own size, and asks for its pack anew after a release', async () => {
    install('pvrtc');
    const url = 'resource/assets/image/b.png';
    const pack = 'resource/ktxassets_p/image/b.pngk';
    const texture = (await manager.loadUrl(url)) as Texture;
    expect([texture.width, texture.height, marksOf(texture)]).toEqual([512, 256, [2, 3]]);
    // Both textures were read by now, and reading the last one unloads the pack.
    expect(manager.getRes(pack)).toBeUndefined();
    manager.destroyRes(url);
    expect(texture.isAlive).toBe(false);
    expect(((await manager.loadUrl(url)) as Texture).width).toBe(512);
    expect(loader.requests).toEqual([pack, pack]);
  });

  it('leaves other folders and devices as they are', async () => {
    // No format is set yet at this point, so there is nothing to switch to.
    expect(ImageKTXProxy.init()).toBe(false);
    install('etc1');
    expect(await manager.loadUrl('resource/assets/atlas_ui/c.png')).toMatchObject({ width: 9 });
    expect(await manager.loadUrl('resource/assets/image/missing.png')).toBeUndefined();
  });
});
