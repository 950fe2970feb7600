import { compressedFormats } from '../../engine/display/textureFormats';
import { androidNames, appleNames, type PackNames } from './names';

/** Which compressed textures this device can show. */
export class ImageKTXProxy {
  static Is_KTX = false;
  static Is_Android = false;

  static get names(): PackNames {
    return ImageKTXProxy.Is_Android ? androidNames : appleNames;
  }

  /** Answers false when the device can show none. */
  static init(): boolean {
    const formats = compressedFormats();
    if (!formats.length) return false;
    ImageKTXProxy.Is_Android = !formats.includes('pvrtc');
    ImageKTXProxy.Is_KTX = true;
    console.log('Image ktx is Android:', ImageKTXProxy.Is_Android);
    return true;
  }
}
