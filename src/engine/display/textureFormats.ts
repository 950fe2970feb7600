/** Kinds of compressed textures that the graphics card takes as they are. */
export type CompressedFormat = 'pvrtc' | 'etc1';

let supported: readonly CompressedFormat[] = [];

/** Called by the renderer with the formats that the device supports. */
export function setCompressedFormats(formats: readonly CompressedFormat[]): void {
  supported = formats;
}

export const compressedFormats = (): readonly CompressedFormat[] => supported;

/** Pixels of a compressed texture for one pixel of the picture. */
export const TEXTURE_SCALE = 1;

/** How the pixels of a picture lie on the graphics card when not as four whole bytes: in two bytes, or without alpha. */
export type PixelFormat = 'rgb8' | 'rgba4' | 'rgb5a1' | 'rgb565';
