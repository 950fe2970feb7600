import type { DisplayState } from '../display/DisplayState';
import { Patch } from '../display/geometry';
import type { GlyphVisual, PartsVisual, PictureVisual, TextVisual, Visual } from '../display/visuals';
import { type Form, formsOf } from './forms';
import { patchesOf, repeatsAlone } from './patches';
import type { TextPicture, TextPictures } from './TextPictures';
import { drawText } from './texts';
import type { CardTexture, Textures } from './textures';

/** What an object draws itself, in its own coordinates. It is kept until the object says that it looks different. */
export interface Drawing {
  readonly sheets: readonly Sheet[];
  readonly forms: readonly Form[];
}

/** Patches of one texture. */
export interface Sheet {
  readonly texture: CardTexture;
  readonly patches: readonly Patch[];
  /** For texts, which are drawn at the size of the screen's pixels. */
  readonly text?: TextPicture;
}

const nothing: Drawing = { sheets: [], forms: [] };

/** Figures are written anew on every frame; everything else comes through here. */
export type StillVisual = Exclude<Visual, PartsVisual>;

/** Makes and finds the drawings of objects. */
export class Drawings {
  /** Device pixels a unit, at which texts are drawn. */
  scale = 1;

  constructor(
    private readonly _textures: Textures,
    readonly texts: TextPictures,
  ) {}

  find(node: DisplayState, visual: StillVisual): Drawing {
    const kept = node.drawn as Drawing | null;
    if (kept && (visual.type !== 'text' || this._isCurrent(kept))) return kept;
    const made = this._make(visual);
    node.drawn = made;
    return made;
  }

  /** Texts go when their room is needed, and when the screen gets another size. */
  private _isCurrent({ sheets }: Drawing): boolean {
    for (let index = 0; index < sheets.length; index++) {
      if (!this.texts.keep(sheets[index].text!, this.scale)) return false;
    }
    return true;
  }

  private _make(visual: StillVisual): Drawing {
    switch (visual.type) {
      case 'picture':
        return this._makePicture(visual);
      case 'glyphs':
        return this._makeGlyphs(visual);
      case 'text':
        return this._makeText(visual);
      default:
        return { sheets: [], forms: formsOf(visual.commands) };
    }
  }

  private _makePicture(visual: PictureVisual): Drawing {
    const { texture, smoothing } = visual;
    if (!texture?.isAlive) return nothing;
    const reading = repeatsAlone(visual) ? 'repeated' : smoothing ? 'smooth' : 'sharp';
    return {
      sheets: [{ texture: this._textures.get(texture.source, reading), patches: patchesOf(visual) }],
      forms: [],
    };
  }

  private _makeGlyphs({ glyphs, smoothing }: GlyphVisual): Drawing {
    const sheets: { texture: CardTexture; patches: Patch[] }[] = [];
    for (const { texture, x, y } of glyphs) {
      if (!texture.isAlive) continue;
      const own = this._textures.get(texture.source, smoothing ? 'smooth' : 'sharp');
      if (sheets.at(-1)?.texture !== own) sheets.push({ texture: own, patches: [] });
      sheets.at(-1)!.patches.push(texture.patch.movedBy(x, y));
    }
    return { sheets, forms: [] };
  }

  private _makeText(visual: TextVisual): Drawing {
    const sheets = drawText(visual, this.scale, this.texts).map(({ picture, x, y, width, height }) => {
      const { page, spot } = picture;
      const patch = new Patch(x, y, x + width, y + height).readFrom(
        page,
        spot.x,
        spot.y,
        picture.width,
        picture.height,
      );
      return { texture: page.texture, patches: [patch], text: picture };
    });
    return { sheets, forms: [] };
  }
}
