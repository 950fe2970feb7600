import type { Texture } from '../display/texture';
import { type SheetFrame, SpriteSheet } from './SpriteSheet';

/** The characters of a font that is drawn as a picture. */
export interface FontDescription {
  /** The picture, beside the description. */
  file?: string;
  frames: Record<string, SheetFrame>;
}

export class BitmapFont extends SpriteSheet {
  /** Height of the tallest character. */
  readonly lineHeight: number;

  constructor(texture: Texture, { frames }: FontDescription) {
    super(texture);
    let lineHeight = 0;
    for (const [character, frame] of Object.entries(frames)) {
      lineHeight = Math.max(lineHeight, this.createTexture(character, frame).height);
    }
    this.lineHeight = lineHeight;
  }
}
