import { HashObject } from '../base/identity';
import type { CompressedPixels } from '../res/ktx';
import { Patch, type Rectangle } from './geometry';
import type { PixelFormat } from './textureFormats';

/** What a picture is made of in the browser; in tests it may be absent, its size is enough. */
export type PixelData = HTMLImageElement | HTMLCanvasElement | ImageBitmap | OffscreenCanvas;

/** A picture as the graphics card reads it. Its transparency, if it has any, lies in the red of a second one. */
export interface CompressedPicture {
  readonly color: CompressedPixels;
  readonly alpha?: CompressedPixels;
}

/** Pixels that live on the graphics card once drawn. Several textures can show parts of one source. */
export class TextureSource extends HashObject {
  /** A smaller format for pictures that may lose some colours. Set it before the first drawing. */
  format?: PixelFormat;
  /** Used in place of pixels. */
  compressed?: CompressedPicture;
  /** Set by the renderer: sends changed pixels to the graphics card again. */
  onUpdate?: () => void;
  /** Set by the renderer: frees what it keeps on the graphics card. */
  onDispose?: () => void;
  private _pixels: PixelData | undefined;

  constructor(
    pixels: PixelData | undefined,
    readonly width: number,
    readonly height: number,
  ) {
    super();
    this._pixels = pixels;
  }

  get pixels(): PixelData | undefined {
    return this._pixels;
  }

  get isDisposed(): boolean {
    return this._disposed;
  }
  private _disposed = false;

  /** The pixels were drawn anew. */
  update(): void {
    this.onUpdate?.();
  }

  dispose(): void {
    if (this._disposed) return;
    this._disposed = true;
    this.onDispose?.();
    if (this._pixels && 'close' in this._pixels) this._pixels.close();
    this._pixels = this.compressed = undefined;
  }
}

/** Cut that stays unstretched: distances from the left, top, right and bottom edge. */
export type NineSlice = readonly [left: number, top: number, right: number, bottom: number];

export interface TextureOptions {
  /** Part of the source that holds the picture; all of it when absent. */
  frame?: Rectangle;
  /** Where the frame lies within the picture, whose transparent border was cut off. */
  offsetX?: number;
  offsetY?: number;
  /** Size of the picture before its border was cut off. */
  width?: number;
  height?: number;
  slice?: NineSlice;
}

export class Texture extends HashObject {
  readonly frame: Rectangle | undefined;
  readonly offsetX: number;
  readonly offsetY: number;
  readonly width: number;
  readonly height: number;
  readonly slice: NineSlice | undefined;
  /** All of it at its own size. */
  readonly patch: Patch;
  /** Free for the renderer. */
  drawn: unknown = null;

  constructor(
    readonly source: TextureSource,
    options: TextureOptions = {},
  ) {
    super();
    this.frame = options.frame;
    this.offsetX = options.offsetX ?? 0;
    this.offsetY = options.offsetY ?? 0;
    this.width = options.width ?? options.frame?.width ?? source.width;
    this.height = options.height ?? options.frame?.height ?? source.height;
    this.slice = options.slice;
    const { offsetX: x, offsetY: y } = this;
    const { width, height } = options.frame ?? source;
    this.patch = new Patch(x, y, x + width, y + height).readFrom(source, options.frame?.x ?? 0, options.frame?.y ?? 0);
  }

  /** Whether the pixels are still there. */
  get isAlive(): boolean {
    return !this.source.isDisposed;
  }

  /** Frees the source, and with it every texture cut from it. */
  dispose(): void {
    this.source.dispose();
  }
}
