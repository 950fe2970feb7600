import type { Patch } from '../display/geometry';
import type { TextureSource } from '../display/texture';
import { Kind } from './Quads';

/** With one bit of alpha, transparent pixels keep their colours, which must be multiplied by alpha when drawn. */
export const kindOf = ({ format }: TextureSource): number => (format === 'rgb5a1' ? Kind.Straight : Kind.Picture);

/** How the pixels of a texture are read: blended with their neighbours or not, once or as a pattern without end. */
export type Reading = 'smooth' | 'sharp' | 'repeated';

/** A texture on the graphics card. */
export class CardTexture {
  handle: WebGLTexture | null = null;
  /** The texture unit that holds it; -1 for none. */
  unit = -1;
  /** Number of the last batch that reads it. */
  batch = 0;

  constructor(private readonly _reading: Reading = 'smooth') {}

  /** Makes it the one that is filled next, and makes it if need be. */
  bind(gl: WebGL2RenderingContext): void {
    const isNew = !this.handle;
    this.handle ??= gl.createTexture();
    gl.bindTexture(gl.TEXTURE_2D, this.handle);
    if (!isNew) return;
    const wrap = this._reading === 'repeated' ? gl.REPEAT : gl.CLAMP_TO_EDGE;
    const filter = this._reading === 'sharp' ? gl.NEAREST : gl.LINEAR;
    for (const side of [gl.TEXTURE_WRAP_S, gl.TEXTURE_WRAP_T]) gl.texParameteri(gl.TEXTURE_2D, side, wrap);
    for (const way of [gl.TEXTURE_MIN_FILTER, gl.TEXTURE_MAG_FILTER]) gl.texParameteri(gl.TEXTURE_2D, way, filter);
  }

  free(gl: WebGL2RenderingContext): void {
    gl.deleteTexture(this.handle);
    this.handle = null;
    this.unit = -1;
    this.batch = 0;
  }
}

/** A picture on the graphics card, alone in its texture or beside others. */
export abstract class CardPicture {
  usedAt = 0;
  /** Whether its pixels have to be sent before it is drawn. */
  isStale = true;
  /** It was removed from the card. Whoever still shows it must request it again. */
  isGone = false;
  /** Its pixels exist only on the card, so it must not be removed. */
  readonly isOriginal: boolean = false;
  /** Pixels of the texture for each of the source. */
  readonly scale: number = 1;

  constructor(
    readonly texture: CardTexture,
    readonly kind: number = Kind.Picture,
  ) {}

  /** Sends the pixels. */
  abstract send(gl: WebGL2RenderingContext): void;

  /** Leaves the card. */
  free(gl: WebGL2RenderingContext): void {
    this.isGone = true;
    this.texture.free(gl);
  }

  /** Finds a part of the picture in its texture. */
  locate(patch: Patch): Patch {
    return patch;
  }
}
