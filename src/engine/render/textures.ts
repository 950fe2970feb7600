import type { TextureSource } from '../display/texture';
import { Kind } from './Quads';
import { sendCompressed, sendPixels } from './uploads';

/** How a source is read; each way is a texture of its own on the graphics card, and hardly any source needs two. */
export type Reading = 'smooth' | 'sharp' | 'repeated';

/** Milliseconds after which a texture that nobody drew leaves the graphics card. */
const UNUSED = 60_000;

/** A texture on the graphics card, or one that is sent there when it is next drawn. */
export class CardTexture {
  handle: WebGLTexture | null = null;
  /** Where the programs read it; -1 when nowhere. */
  unit = -1;
  /** Number of the last batch that reads it. */
  batch = 0;
  usedAt = 0;
  /** Whether its pixels have to be sent. */
  isStale = true;
  /** Its source was disposed: whoever still shows it shows nothing from now on. */
  isGone = false;

  constructor(
    /** Fills the texture, which is bound. */
    readonly send: (gl: WebGL2RenderingContext) => void,
    readonly reading: Reading = 'smooth',
    readonly kind: number = Kind.Picture,
  ) {}

  /** Leaves the graphics card; it comes back when it is drawn again. */
  free(gl: WebGL2RenderingContext): void {
    gl.deleteTexture(this.handle);
    this.forget();
  }

  /** The card has lost it. */
  forget(): void {
    this.handle = null;
    this.unit = -1;
    this.batch = 0;
    this.isStale = true;
  }
}

/** Finds the card's texture for our sources, so that each is sent once. */
export class Textures {
  private readonly _kept = new WeakMap<TextureSource, Map<Reading, CardTexture>>();
  private readonly _all = new Set<CardTexture>();

  constructor(
    private readonly _gl: WebGL2RenderingContext,
    /** Hears that something on screen looks different now. */
    private readonly _onChange: () => void,
  ) {}

  get(source: TextureSource, reading: Reading): CardTexture {
    const kept = this._kept.get(source) ?? this._watch(source);
    let texture = kept.get(reading);
    if (!texture) kept.set(reading, (texture = this._make(source, reading)));
    return texture;
  }

  /** Gives a source what was drawn on the card itself and has no pixels elsewhere. */
  adopt(source: TextureSource, texture: CardTexture): void {
    const kept = this._watch(source);
    for (const reading of ['smooth', 'sharp', 'repeated'] as const) kept.set(reading, texture);
  }

  /** Makes room on the card. */
  freeUnused(now: number, age = UNUSED): void {
    for (const texture of this._all) if (texture.handle && now - texture.usedAt > age) texture.free(this._gl);
  }

  /** The card has lost everything: each texture is sent again when it is drawn. */
  forget(): void {
    for (const texture of this._all) texture.forget();
  }

  private _make(source: TextureSource, reading: Reading): CardTexture {
    const send = (gl: WebGL2RenderingContext) => {
      if (source.compressed) sendCompressed(gl, source.compressed);
      else if (source.pixels) sendPixels(gl, source.pixels, source.format);
    };
    // With one bit of alpha, the pixels that fell away at an edge would still add their light.
    const texture = new CardTexture(send, reading, source.format === 'rgb5a1' ? Kind.Straight : Kind.Picture);
    texture.isGone = !source.pixels && !source.compressed;
    this._all.add(texture);
    return texture;
  }

  private _watch(source: TextureSource): Map<Reading, CardTexture> {
    const kept = new Map<Reading, CardTexture>();
    this._kept.set(source, kept);
    source.onUpdate = () => {
      for (const texture of kept.values()) texture.isStale = true;
      this._onChange();
    };
    source.onDispose = () => {
      for (const texture of new Set(kept.values())) {
        texture.free(this._gl);
        texture.isGone = true;
        this._all.delete(texture);
      }
      this._kept.delete(source);
      this._onChange();
    };
    return kept;
  }
}
