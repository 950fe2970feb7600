import { strToU8, zipSync } from 'fflate';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Texture, TextureSource } from '../../engine/display/texture';
import { setCompressedFormats } from '../../engine/display/textureFormats';
import type { Processor } from '../../engine/res/processors';
import { ResourceManager } from '../../engine/res/ResourceManager';
import { MemoryLoader } from '../../engine/res/testing';
import { CompressTextureProcessor } from './CompressTextureProcessor';
import { ImageKTXProxy } from './ImageKTXProxy';
import { type KtxItem, PACK_DATA, ResetProcessor } from './packProcessors';

const size = strToU8(JSON.stringify({ size: (512 << 16) | 256 }));
const files = {
  'resource/ktxassets_e/map/m/image/0_0.jpgk': zipSync({ '0_0.ktx': strToU8('color') }),
  'resource/ktxassets_p/image/b.pngk': zipSync({
    'b.pvr.ktx': strToU8('color'),
    'b_alpha.pvr.ktx': strToU8('alpha'),
    __kx_cfg: size,
  }),
  'resource/assets/atlas_ui/c.png': '9x9',
};

/** Stands for the renderer's reader of compressed textures: notes the data and gives a texture of fixed size. */
const read: string[] = [];
const ktx: Processor = {
  async onLoadStart(host, item) {
    const { etc1_alpha_url: alpha } = item as KtxItem;
    read.push(`${item.type} ${new TextDecoder().decode((await host.load(item, 'bin')) as Uint8Array)}`);
    if (alpha) {
      const bytes = await host.load({ name: alpha, url: alpha, root: '', type: 'bin' }, 'bin');
      read.push(new TextDecoder().decode(bytes as Uint8Array));
    }
    return new Texture(new TextureSource(undefined, 1024, 1024));
  },
  onRemoveStart: (host, item) => (host.get(item) as Texture).dispose(),
};

let loader: MemoryLoader;
let manager: ResourceManager;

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
  for (const type of ['ktx', 'etc1.ktx']) manager.setProcessor(type, ktx);
  read.length = 0;
});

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
    expect([texture.width, read]).toEqual([1024, ['ktx color']]);
  });

  it('reads both textures of another, shows it in its own size, and asks for its pack anew after a release', async () => {
    install('pvrtc');
    const url = 'resource/assets/image/b.png';
    const pack = 'resource/ktxassets_p/image/b.pngk';
    const texture = (await manager.loadUrl(url)) as Texture;
    expect([texture.width, texture.height, read]).toEqual([512, 256, ['etc1.ktx color', 'alpha']]);
    expect(manager.getRes(pack)).toBeUndefined();
    manager.destroyRes(url);
    expect(texture.isAlive).toBe(false);
    expect(((await manager.loadUrl(url)) as Texture).width).toBe(512);
    expect(loader.requests).toEqual([pack, pack]);
  });

  it('leaves other folders and devices as they are', async () => {
    expect(ImageKTXProxy.init()).toBe(false);
    install('etc1');
    expect(await manager.loadUrl('resource/assets/atlas_ui/c.png')).toMatchObject({ width: 9 });
    expect(await manager.loadUrl('resource/assets/image/missing.png')).toBeUndefined();
  });
});
