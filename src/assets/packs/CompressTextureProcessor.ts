/*
 * Swaps a picture for a compressed texture item, which it makes once for each texture address and
 * keeps. Loading and removing both go through that item, and making it also registers the pack
 * that holds the texture. Pictures that are to be ignored go to the ordinary image processor
 * instead.
 */
import { Rectangle } from '../../engine/display/geometry';
import { Texture } from '../../engine/display/texture';
import { TEXTURE_SCALE } from '../../engine/display/textureFormats';
import type { ResourceItem } from '../../engine/res/Catalogue';
import type { Processor, ProcessorHost } from '../../engine/res/processors';
import { ImageKTXProxy } from './ImageKTXProxy';
import { addressOf, alphaAddress, isPng, packAddress } from './names';
import { type KtxItem, PACK_DATA } from './packProcessors';

/** Shows compressed textures in the place of pictures. */
export class CompressTextureProcessor implements Processor {
  static readonly fileSuffix = ['.png', '.jpg'];
  /** By the address of the texture. */
  private readonly KTX_INFO = new Map<string, KtxItem>();

  /**
   * The answer for a URL must stay the same between loading and removal, or the removal goes to
   * the other processor.
   */
  constructor(
    /** Whether the picture with this URL is loaded as it is. */
    private readonly ignoreResource: (url: string) => boolean,
    private readonly imgProcessor: Processor,
  ) {}

  async onLoadStart(host: ProcessorHost, picture: ResourceItem): Promise<unknown> {
    if (this.ignoreResource(picture.url)) return this.imgProcessor.onLoadStart(host, picture);
    const ktx = this.createCompressTextureResourceInfo(host, picture) as KtxItem;
    const texture = (await host.load(ktx)) as Texture | undefined;
    // The size is read only after the load, because a new item has none. Without one the texture
    // is returned unchanged.
    if (!texture || !ktx.ktx_size) return texture;
    // Width is in the upper 16 bits, height in the lower: 6553650 gives 100 and 50. The unsigned
    // shift keeps large widths positive.
    const width = ktx.ktx_size >>> 16;
    const height = ktx.ktx_size & 0xffff;
    const frame = new Rectangle(0, 0, width * TEXTURE_SCALE, height * TEXTURE_SCALE);
    return new Texture(texture.source, { frame, width, height, slice: texture.slice });
  }

  onRemoveStart(host: ProcessorHost, picture: ResourceItem): void {
    if (this.ignoreResource(picture.url)) this.imgProcessor.onRemoveStart?.(host, picture);
    else host.unload(this.createCompressTextureResourceInfo(host, picture));
  }

  /** The texture to load instead of a picture, or the picture itself if it is to be loaded as it is. */
  createCompressTextureResourceInfo(host: ProcessorHost, picture: ResourceItem): ResourceItem {
    if (this.ignoreResource(picture.url)) return picture;
    const { names } = ImageKTXProxy;
    // On Android resource/assets/image/bg.png becomes bg.ktx in the same folder, with bg_alpha.ktx
    // beside it, and the pack is resource/ktxassets_e/image/bg.pngk. A .jpg has no alpha texture
    // and gets the type ktx.
    const color = this.convertURL(addressOf(picture), names.ending);
    const known = this.KTX_INFO.get(color);
    if (known) return known;
    const alpha = isPng(picture) ? alphaAddress(color, names) : undefined;
    this.addRESDataURL(host, packAddress(addressOf(picture), names), alpha ? [color, alpha] : [color]);
    const ktx: KtxItem = {
      name: color,
      url: color,
      root: '',
      type: alpha ? 'etc1.ktx' : 'ktx',
      etc1_alpha_url: alpha,
      scale9grid: (picture as Partial<KtxItem>).scale9grid,
      __subKey: picture.name,
      ktxres: true,
    };
    this.KTX_INFO.set(color, ktx);
    return ktx;
  }

  convertURL(address: string, suffix: string): string {
    const found = CompressTextureProcessor.fileSuffix.find((ending) => address.includes(ending));
    // An address with neither ending is returned as it is.
    return found ? address.replace(found, suffix) : address;
  }

  /** Adds a pack to the catalogue, and remembers which textures it holds. */
  addRESDataURL(host: ProcessorHost, pack: string, members: readonly string[]): void {
    const item = host.add({ name: pack, url: pack, root: '', type: 'pack', subkeys: members });
    // Colour and alpha lead to the same pack item, the one that the host returned.
    for (const member of members) PACK_DATA.set(member, item);
  }
}
