import type { Filter } from '../display/filters';
import type { CardPicture, CardTexture } from './CardPicture';
import type { Quads } from './Quads';
import type { Surface } from './surfaces';

/** Where a batch draws to: a part of the plane of device pixels on which the whole frame lies. */
export interface Target {
  x: number;
  y: number;
  width: number;
  height: number;
  isScreen: boolean;
  /** Drawn on instead of the screen; null until the card provides one. */
  surface: Surface | null;
  /** Whether what was there before has been wiped away. */
  isClean: boolean;
}

/** A target that is still to be drawn on. */
export const newTarget = (part: Partial<Target>): Target => ({
  x: 0,
  y: 0,
  width: 0,
  height: 0,
  isScreen: false,
  surface: null,
  isClean: false,
  ...part,
});

/** A picture that covers what is drawn, and how to find the spot of it that lies on a point of the screen. */
export interface PictureMask {
  picture: CardPicture;
  /** A column of 3 after the other; it answers 0 to 1 within the mask. */
  toMask: readonly number[];
  /** Left, top, right and bottom of the mask in its texture. */
  part: readonly number[];
}

/** The settings that all quads of a batch share. */
export interface Look {
  readonly target: Target;
  readonly mask: PictureMask | null;
  /** Draws the content of another target, with a filter. */
  readonly aside: { from: Target; filter: Filter; scale: number } | null;
  /** Makes transparent what is covered. */
  readonly erases: boolean;
}

/** Quads that the graphics card draws in one go. */
export interface Batch {
  look: Look;
  from: number;
  to: number;
  /** Textures that are put on units before, as long as others stay there. */
  readonly binds: { unit: number; texture: CardTexture }[];
}

/** Splits the quads of a frame where the card must be set up anew, and gives textures their units. */
export class Batches {
  readonly list: Batch[] = [];
  /** Pictures whose pixels have to be sent before the frame is drawn. */
  readonly unsent = new Set<CardPicture>();
  /** Time of this frame. */
  now = 0;
  private _number = 0;
  private readonly _held: (CardTexture | null)[];
  /** Number of the last batch that read each unit. */
  private readonly _readBy: number[];

  constructor(
    private readonly _quads: Quads,
    units: number,
  ) {
    this._held = Array.from({ length: units }, () => null);
    this._readBy = this._held.map(() => 0);
  }

  begin(look: Look): void {
    this.list.length = 0;
    this._start(look);
  }

  /** What is drawn from now on looks like this. */
  use(look: Look): void {
    const last = this.list[this.list.length - 1];
    if (last.look === look) return;
    // The first batch clears the screen, even when nothing is drawn there.
    if (last.from === this._quads.count && this.list.length > 1) last.look = look;
    else this._start(look);
  }

  /** Removes all quads from one on, because they turned out to be invisible. Textures stay on their units. */
  dropFrom(first: number): void {
    this._quads.count = first;
    for (const batch of this.list) {
      batch.from = Math.min(batch.from, first);
      batch.to = Math.min(batch.to, first);
    }
  }

  end(): void {
    this.list[this.list.length - 1].to = this._quads.count;
  }

  /** The texture unit of a picture for the next quads. This may begin a new batch, so call it before you add them. */
  unitOf(picture: CardPicture): number {
    this.need(picture);
    const { texture } = picture;
    if (texture.batch !== this._number) this._bind(texture);
    return texture.unit;
  }

  /** Makes sure that a picture is on the card when the frame is drawn. */
  need(picture: CardPicture): void {
    picture.usedAt = this.now;
    if (picture.isStale) this.unsent.add(picture);
  }

  /** The card has lost everything. */
  forget(): void {
    this._held.fill(null);
    this.unsent.clear();
  }

  private _bind(texture: CardTexture): void {
    if (texture.unit < 0 || this._held[texture.unit] !== texture) {
      let unit = this._leastRecent();
      if (this._readBy[unit] === this._number) {
        this._start(this.list[this.list.length - 1].look);
        unit = this._leastRecent();
      }
      this._held[unit] = texture;
      texture.unit = unit;
      this.list[this.list.length - 1].binds.push({ unit, texture });
    }
    this._readBy[texture.unit] = texture.batch = this._number;
  }

  private _leastRecent(): number {
    let best = 0;
    for (let unit = 1; unit < this._readBy.length; unit++) if (this._readBy[unit] < this._readBy[best]) best = unit;
    return best;
  }

  private _start(look: Look): void {
    const from = this._quads.count;
    if (this.list.length) this.end();
    this._number++;
    this.list.push({ look, from, to: from, binds: [] });
  }
}
