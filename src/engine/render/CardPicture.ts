import type { Patch } from '../display/geometry';
import type { TextureSource } from '../display/texture';
import { Kind } from './Quads';

/** With one bit of alpha, the pixels that fell away at an edge would still add their light. */
export const kindOf = ({ format }: TextureSource): number => (format === 'rgb5a1' ? Kind.Straight : Kind.Picture);

/** A texture on the graphics card. */
export class CardTexture {
  /** Where the programs read it; -1 when nowhere. */
  unit = -1;
  /** Number of the last batch that reads it. */
  batch = 0;

  constructor(public handle: WebGLTexture | null = null) {}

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
  /** It left the card. Whoever still shows it asks for it anew. */
  isGone = false;
  /** Its pixels are nowhere else, so that it cannot come again. */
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
