import type { Patch } from '../display/geometry';
import type { TextureSource } from '../display/texture';
import { CardPicture, CardTexture, kindOf, type Reading } from './CardPicture';
import { Pages } from './Pages';
import type { Surface } from './surfaces';
import { sendCompressed, sendPixels } from './uploads';

/** Milliseconds after which a picture that nobody drew leaves the graphics card. */
const UNUSED = 60_000;

/** A picture alone in its texture. */
class LonePicture extends CardPicture {
  constructor(
    private readonly _source: TextureSource,
    reading: Reading,
  ) {
    super(new CardTexture(reading), kindOf(_source));
  }

  send(gl: WebGL2RenderingContext): void {
    const { pixels, compressed, format } = this._source;
    this.texture.bind(gl);
    if (compressed) sendCompressed(gl, compressed);
    else if (pixels) sendPixels(gl, pixels, format);
  }
}

/** A picture that was drawn on the card itself. */
class DrawnPicture extends CardPicture {
  override isStale = false;
  override readonly isOriginal = true;
  private readonly _across: number;
  private readonly _down: number;

  constructor(
    source: TextureSource,
    { texture, width, height }: Surface,
    override readonly scale: number,
  ) {
    super(texture);
    this._across = (source.width * scale) / width;
    this._down = (source.height * scale) / height;
  }

  send(): void {}

  /** The surface may be a little larger than the picture. */
  override locate(patch: Patch): Patch {
    return patch.within(0, 0, this._across, this._down);
  }
}

/**
 * Finds the pictures of our sources on the graphics card, to which each is sent once. A source that is read in two ways
 * has two, which hardly any needs.
 */
export class Textures {
  private _kept = new WeakMap<TextureSource, Map<Reading, CardPicture>>();
  private readonly _all = new Set<CardPicture>();
  private _pages: Pages;

  constructor(
    private readonly _gl: WebGL2RenderingContext,
    /** Hears that something on screen looks different now. */
    private readonly _onChange: () => void,
  ) {
    this._pages = new Pages(_gl);
  }

  /** Answers undefined for a source without pixels. */
  get(source: TextureSource, reading: Reading): CardPicture | undefined {
    const kept = this._kept.get(source) ?? this._watch(source);
    const known = kept.get(reading);
    if (known && !known.isGone) return known;
    if (!source.pixels && !source.compressed) return undefined;
    const isSmall = reading === 'smooth' && this._pages.takes(source);
    const picture = isSmall ? this._pages.add(source) : new LonePicture(source, reading);
    kept.set(reading, picture);
    this._all.add(picture);
    return picture;
  }

  /** Gives a source what was drawn on the card itself, at so many pixels a unit, and has no pixels elsewhere. */
  adopt(source: TextureSource, surface: Surface, scale: number): void {
    const picture = new DrawnPicture(source, surface, scale);
    this._all.add(picture);
    const kept = this._watch(source);
    for (const reading of ['smooth', 'sharp', 'repeated'] as const) kept.set(reading, picture);
  }

  /** Makes room on the card. */
  freeUnused(now: number, age = UNUSED): void {
    for (const picture of this._all) if (!picture.isOriginal && now - picture.usedAt > age) this._free(picture);
  }

  /** The card has lost everything. */
  forget(): void {
    for (const picture of this._all) picture.isGone = true;
    this._all.clear();
    this._pages = new Pages(this._gl);
  }

  private _free(picture: CardPicture): void {
    if (!picture.isGone) picture.free(this._gl);
    this._all.delete(picture);
  }

  private _watch(source: TextureSource): Map<Reading, CardPicture> {
    const kept = new Map<Reading, CardPicture>();
    this._kept.set(source, kept);
    source.onUpdate = () => {
      for (const picture of kept.values()) picture.isStale = true;
      this._onChange();
    };
    source.onDispose = () => {
      for (const picture of kept.values()) this._free(picture);
      this._kept.delete(source);
      this._onChange();
    };
    return kept;
  }
}
