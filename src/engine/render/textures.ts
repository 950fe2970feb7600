import { TextureSource as PixiSource, Texture as PixiTexture, type TextureSourceOptions } from 'pixi.js';
import type { TextureSource } from '../display/texture';

interface Kept {
  smooth: PixiTexture | undefined;
  sharp: PixiTexture | undefined;
}

/** Finds PixiJS's texture for our sources, so that each is sent to the graphics card once. */
export class Textures {
  private readonly _kept = new WeakMap<TextureSource, Kept>();

  /** `onChange` hears that pixels changed, or that a texture is gone and its draw calls must be built anew. */
  constructor(private readonly _onChange: (isGone?: boolean) => void) {}

  get(source: TextureSource, smoothing: boolean): PixiTexture {
    let kept = this._kept.get(source);
    if (!kept) this._kept.set(source, (kept = this._watch(source)));
    const key = smoothing ? 'smooth' : 'sharp';
    return (kept[key] ??= makeTexture(source, smoothing));
  }

  /** Makes a source that is drawn by the graphics card itself and has no pixels elsewhere. */
  adopt(source: TextureSource, texture: PixiTexture): void {
    const kept = this._watch(source);
    kept.smooth = kept.sharp = texture;
    this._kept.set(source, kept);
  }

  private _watch(source: TextureSource): Kept {
    const kept: Kept = { smooth: undefined, sharp: undefined };
    const each = (action: (texture: PixiTexture) => void) => {
      if (kept.smooth) action(kept.smooth);
      if (kept.sharp && kept.sharp !== kept.smooth) action(kept.sharp);
    };
    source.onUpdate = () => {
      each((texture) => texture.source.update());
      this._onChange();
    };
    source.onDispose = () => {
      // Whoever still shows the texture shows nothing from now on.
      each((texture) => {
        const gone = texture.source;
        texture.source = PixiTexture.EMPTY.source;
        gone.destroy();
      });
      this._kept.delete(source);
      this._onChange(true);
    };
    return kept;
  }
}

function makeTexture(source: TextureSource, smoothing: boolean): PixiTexture {
  if (!source.pixels) return PixiTexture.EMPTY;
  const options: TextureSourceOptions = {
    resource: source.pixels,
    scaleMode: smoothing ? 'linear' : 'nearest',
    // What has not been drawn for a minute leaves the graphics card and is sent again when needed.
    autoGarbageCollect: true,
  };
  if (source.format) options.format = source.format as TextureSourceOptions['format'];
  // With one bit of alpha, the pixels that fell away at an edge would still add their light.
  if (source.format === 'rgb5a1') options.alphaMode = 'no-premultiply-alpha';
  const made = new PixiSource(options);
  made.uploadMethodId = 'image';
  return new PixiTexture({ source: made });
}
