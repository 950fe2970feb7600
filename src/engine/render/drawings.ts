import type { DisplayState } from '../display/DisplayState';
import { Patch } from '../display/geometry';
import type { Texture } from '../display/texture';
import type { GlyphVisual, PartsVisual, PictureVisual, TextVisual, Visual } from '../display/visuals';
import type { CardPicture } from './CardPicture';
import { type Form, formsOf } from './forms';
import { patchesOf, repeatsAlone } from './patches';
import type { TextPicture, TextPictures } from './TextPictures';
import { drawText } from './texts';
import type { Textures } from './textures';

/** What an object draws itself, in its own coordinates. It is kept until the object says that it looks different. */
export interface Drawing {
  readonly sheets: readonly Sheet[];
  readonly forms: readonly Form[];
}

/** Patches of one picture. */
export interface Sheet {
  readonly picture: CardPicture;
  readonly patches: readonly Patch[];
  /** For texts, which are drawn at the size of the screen's pixels. */
  readonly text?: TextPicture;
}

const nothing: Drawing = { sheets: [], forms: [] };

interface PlacedTexture {
  readonly picture: CardPicture;
  readonly patch: Patch;
}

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
    if (kept && this._isCurrent(kept)) return kept;
    const made = this._make(visual);
    node.drawn = made;
    return made;
  }

  /** A texture with its picture on the card, for what is written anew on every frame. */
  place(texture: Texture): PlacedTexture | undefined {
    const kept = texture.drawn as PlacedTexture | null;
    if (kept && !kept.picture.isGone) return kept;
    const picture = texture.isAlive && this._textures.get(texture.source, 'smooth');
    if (!picture) return undefined;
    const made = { picture, patch: picture.locate(texture.patch) };
    texture.drawn = made;
    return made;
  }

  /** Pictures leave the card when nobody needs them; texts also when the screen gets another size. */
  private _isCurrent({ sheets }: Drawing): boolean {
    for (let index = 0; index < sheets.length; index++) {
      const { picture, text } = sheets[index];
      if (picture.isGone || (text && !this.texts.keep(text, this.scale))) return false;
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
    const reading = repeatsAlone(visual) ? 'repeated' : smoothing ? 'smooth' : 'sharp';
    const picture = texture?.isAlive && this._textures.get(texture.source, reading);
    if (!picture) return nothing;
    return { sheets: [{ picture, patches: patchesOf(visual).map((patch) => picture.locate(patch)) }], forms: [] };
  }

  private _makeGlyphs({ glyphs, smoothing }: GlyphVisual): Drawing {
    const sheets: { picture: CardPicture; patches: Patch[] }[] = [];
    for (const { texture, x, y } of glyphs) {
      const picture = texture.isAlive && this._textures.get(texture.source, smoothing ? 'smooth' : 'sharp');
      if (!picture) continue;
      if (sheets.at(-1)?.picture !== picture) sheets.push({ picture, patches: [] });
      sheets.at(-1)!.patches.push(picture.locate(texture.patch.movedBy(x, y)));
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
      return { picture: page, patches: [patch], text: picture };
    });
    return { sheets, forms: [] };
  }
}
