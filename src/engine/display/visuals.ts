import type { TextLayout } from '../text/layout';
import type { BlendMode } from './DisplayState';
import type { Matrix } from './geometry';
import type { NineSlice, Texture } from './texture';

/** What the renderer draws for one display object, before its children. */
export type Visual = PictureVisual | TextVisual | ShapeVisual | GlyphVisual | PartsVisual;

export interface PictureVisual {
  readonly type: 'picture';
  texture: Texture | null;
  /** Size on screen; undefined shows the texture as large as it is. */
  width: number | undefined;
  height: number | undefined;
  /** Overrides the texture's own nine-slice. */
  slice: NineSlice | undefined;
  fill: 'scale' | 'repeat' | 'clip';
  smoothing: boolean;
}

export const newPicture = (): PictureVisual => ({
  type: 'picture',
  texture: null,
  width: undefined,
  height: undefined,
  slice: undefined,
  fill: 'scale',
  smoothing: true,
});

export interface TextVisual {
  readonly type: 'text';
  /** Asked when the text is drawn, after layout. */
  readonly field: { readonly textLayout: TextLayout; readonly textTop: number; readonly width: number };
}

/** Letters cut from a picture font. */
export interface GlyphVisual {
  readonly type: 'glyphs';
  glyphs: readonly { texture: Texture; x: number; y: number }[];
  smoothing: boolean;
}

/** One picture of a figure. */
export interface PlacedPicture {
  readonly texture: Texture | null;
  readonly alpha: number;
  readonly blendMode: BlendMode;
  /** Writes where it is now. */
  place(out: Matrix): void;
}

/** Pictures of a figure that lie over each other and are drawn as one. */
export interface PartsVisual {
  readonly type: 'parts';
  readonly parts: readonly PlacedPicture[];
}

export interface ShapeVisual {
  readonly type: 'shape';
  commands: ShapeCommand[];
}

export type ShapeCommand =
  | { op: 'fill'; color: number; alpha: number }
  | { op: 'endFill' }
  | { op: 'line'; width: number; color: number; alpha: number }
  | { op: 'rect'; x: number; y: number; width: number; height: number; radius: number }
  | { op: 'circle'; x: number; y: number; radius: number }
  | { op: 'moveTo'; x: number; y: number }
  | { op: 'lineTo'; x: number; y: number }
  | { op: 'arc'; x: number; y: number; radius: number; from: number; to: number; anticlockwise: boolean };
