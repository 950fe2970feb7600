import { Sound } from '../audio/Sound';
import { Texture, TextureSource } from '../display/texture';
import type { PixelFormat } from '../display/textureFormats';
import { BitmapFont, type FontDescription } from './BitmapFont';
import type { ResourceItem } from './Catalogue';
import { readKtx } from './ktx';
import { type Loader, unreadable } from './loader';
import type { SpriteSheet } from './SpriteSheet';
import { loadSheetImage } from './sheetImage';
import { isArchive } from './zip';

/** What a processor may ask of the resource manager. */
export interface ProcessorHost {
  readonly loader: Loader;
  /** The URL to request for an item, its version included. */
  addressOf(item: ResourceItem): string;
  /** How the graphics card should keep the picture of an address. */
  pixelFormatOf(address: string): PixelFormat | undefined;
  /** Loads another item at once; with a type, the item's plain content by that type, which nobody keeps. */
  load(item: ResourceItem, type?: string): Promise<unknown>;
  save(item: ResourceItem, data: unknown): void;
  get(item: ResourceItem): unknown;
  unload(item: ResourceItem): void;
  /** Forgets the data of an item without releasing it. */
  remove(item: ResourceItem): void;
  find(name: string): ResourceItem | undefined;
  /** Makes an item known to the catalogue, and answers the one that it now has of that name. */
  add(item: ResourceItem): ResourceItem;
}

/** Loads and releases the resources of one type. */
export interface Processor {
  /** An undefined result, like an error, means that there is no such resource. */
  onLoadStart(host: ProcessorHost, item: ResourceItem): Promise<unknown>;
  onRemoveStart?(host: ProcessorHost, item: ResourceItem): void;
  /** One part of a loaded resource. */
  getData?(host: ProcessorHost, item: ResourceItem, key: string, part: string): unknown;
}

/** A sheet goes together with the picture below it. */
export function releaseSheet(host: ProcessorHost, item: ResourceItem): void {
  const sheet = host.get(item) as SpriteSheet | undefined;
  sheet?.dispose();
  if (sheet?.image) host.unload(sheet.image);
}

const utf8 = new TextDecoder();

const bin: Processor = {
  async onLoadStart(host, item) {
    const address = host.addressOf(item);
    const bytes = await host.loader.bytes(address);
    // A network that wants a sign-in first answers every request with its own page, and caches keep cut-off files.
    if (/\.(zip|zz)$/.test(item.url) && !isArchive(bytes)) throw unreadable(address);
    return bytes;
  },
};

const text: Processor = {
  onLoadStart: async (host, item) => utf8.decode(await host.loader.bytes(host.addressOf(item))),
};

const json: Processor = {
  async onLoadStart(host, item) {
    const content = (await host.load(item, 'text')) as string;
    try {
      return JSON.parse(content);
    } catch {
      throw unreadable(host.addressOf(item));
    }
  },
};

const sound: Processor = {
  onLoadStart: async (host, item) => Sound.decode((await host.loader.bytes(host.addressOf(item))).buffer),
};

const image: Processor = {
  async onLoadStart(host, item) {
    const source = await host.loader.picture(host.addressOf(item));
    source.format = host.pixelFormatOf(item.root + item.url);
    return new Texture(source);
  },
  onRemoveStart: (host, item) => (host.get(item) as Texture | undefined)?.dispose(),
};

const font: Processor = {
  async onLoadStart(host, item) {
    const description = (await host.load(item, 'json')) as FontDescription;
    const file = description.file ?? item.url.slice(item.url.lastIndexOf('/') + 1).replace(/\.\w+$/, '.png');
    const { image, texture } = await loadSheetImage(host, item, file);
    if (!texture) return null;
    const loaded = new BitmapFont(texture, description);
    loaded.image = image;
    return loaded;
  },
  onRemoveStart: releaseSheet,
};

/** A texture in the graphics card's own form. */
export interface CompressedItem extends ResourceItem {
  /** Address of a second one that holds the transparent parts. */
  readonly etc1_alpha_url?: string;
}

const ktx: Processor = {
  async onLoadStart(host, item) {
    const read = async (file: ResourceItem) => {
      const bytes = (await host.load(file, 'bin')) as Uint8Array | null;
      return bytes ? readKtx(bytes) : undefined;
    };
    const url = (item as CompressedItem).etc1_alpha_url;
    const color = await read(item);
    const alpha = url ? await read({ name: url, url, root: '', type: 'bin' }) : undefined;
    if (!color || (url && !alpha)) return null;
    const source = new TextureSource(undefined, color.width, color.height);
    source.compressed = { color, alpha };
    if (alpha) source.format = host.pixelFormatOf(item.root + item.url);
    return new Texture(source);
  },
  onRemoveStart: image.onRemoveStart,
};

export const standardProcessors: Record<string, Processor> = {
  bin,
  text,
  json,
  sound,
  image,
  font,
  ktx,
  'etc1.ktx': ktx,
};
