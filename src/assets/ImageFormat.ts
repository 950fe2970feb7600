import { LocationProperty } from '../core/host/LocationProperty';
import type { PixelFormat } from '../engine/display/textureFormats';
import { resources } from '../engine/res/ResourceManager';

const formats: Readonly<Record<number, PixelFormat>> = { 2: 'rgb8', 3: 'rgba4', 4: 'rgb5a1', 5: 'rgb565' };

/** Format of the pictures of a folder; the first that fits counts. */
const folders: readonly [prefix: string, code: number][] = [
  ['/atlas_ui/chenghao_image/', 3],
  ['/msmovie/uiEffe/', 0],
  ['/movie/uiEffe/', 0],
  ['/movie/show/', 0],
  ['/map/', 4],
  ['/movie/', 3],
  ['/msmovie/', 3],
  ['/atlas_font/', 3],
  ['/image/', 3],
  ['/dragonbones/', 3],
];

/** Lets most pictures take up half the room on the graphics card, by the folder that they come from. */
export class ImageFormat {
  static TexImageFormat(): void {
    if (!LocationProperty.NotImgFormat()) resources.pixelFormatOf = (address) => formats[ImageFormat.codeOf(address)!];
  }

  /** Nothing for a picture outside of the known folders. */
  static codeOf(address: string): number | undefined {
    const path = `/${address.split('resource/assets/')[1] ?? ''}`;
    return folders.find(([prefix]) => path.startsWith(prefix))?.[1];
  }
}
