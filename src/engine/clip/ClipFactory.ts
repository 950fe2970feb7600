import { HashObject } from '../base/identity';
import { Rectangle } from '../display/geometry';
import { Texture } from '../display/texture';

/** Describes the frame animations on one sheet. */
export interface ClipDescription {
  mc: Record<string, ClipEntry>;
  res: Record<string, { x: number; y: number; w: number; h: number }>;
  /** At what percentage of its size the sheet was drawn. */
  scale?: number;
}

export interface ClipEntry {
  /** Regions by their number, each with the place of its top left corner relative to the clip's origin. */
  frames: { res: number | string; x: number; y: number }[];
  frameRate?: number;
}

const FRAME_RATE = 24;

/** One picture, and where its top left corner lies from the clip's origin. */
export interface ClipFrame {
  readonly texture: Texture;
  readonly x: number;
  readonly y: number;
}

/** The frames of one clip, as they are handed to whoever shows them. */
export class ClipData extends HashObject {
  constructor(
    readonly name: string,
    readonly frameRate: number,
    readonly frames: readonly ClipFrame[],
  ) {
    super();
  }
}

/** Cuts a sheet once and hands out any number of clip data that share its frames. */
export class ClipFactory {
  private readonly _frames = new Map<string, readonly ClipFrame[]>();

  constructor(
    private _description: ClipDescription | null,
    private _texture: Texture | null,
  ) {}

  /** The named clip, or the first one; nothing when there is no such clip. */
  generate(name = Object.keys(this._description?.mc ?? {})[0]): ClipData | null {
    const clips = this._description?.mc;
    if (name === undefined || !clips || !Object.hasOwn(clips, name)) return null;
    let frames = this._frames.get(name);
    if (!frames) this._frames.set(name, (frames = this._cut(clips[name])));
    return new ClipData(name, clips[name].frameRate || FRAME_RATE, frames);
  }

  /** The texture stays its loader's, who disposes it. */
  clear(): void {
    this._description = this._texture = null;
    this._frames.clear();
  }

  private _cut({ frames }: ClipEntry): ClipFrame[] {
    const source = this._texture?.source;
    const regions = this._description?.res ?? {};
    if (!source) return [];
    return frames.flatMap(({ res, x, y }) => {
      const region = Object.hasOwn(regions, res) ? regions[res] : undefined;
      if (!region) return [];
      const frame = new Rectangle(region.x, region.y, region.w, region.h);
      return [{ texture: new Texture(source, { frame }), x, y }];
    });
  }
}
