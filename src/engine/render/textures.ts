import { TextureSource as PixiSource, Texture as PixiTexture, type TextureSourceOptions } from 'pixi.js';
import type { TextureSource } from '../display/texture';
import { COMPRESSED } from './compressed';

/** How a source is read; each way is a texture of its own on the graphics card, and hardly any source needs two. */
type Reading = 'smooth' | 'sharp' | 'repeated';

type Kept = Map<Reading, PixiTexture>;

/** Finds PixiJS's texture for our sources, so that each is sent to the graphics card once. */
export class Textures {
  private readonly _kept = new WeakMap<TextureSource, Kept>();

  /** `onChange` hears that pixels changed, or that a texture is gone and its draw calls must be built anew. */
  constructor(private readonly _onChange: (isGone?: boolean) => void) {}

  get(source: TextureSource, reading: Reading): PixiTexture {
    let kept = this._kept.get(source);
    if (!kept) this._kept.set(source, (kept = this._watch(source)));
    let texture = kept.get(reading);
    if (!texture) kept.set(reading, (texture = makeTexture(source, reading)));
    return texture;
  }

  /** Makes a source that is drawn by the graphics card itself and has no pixels elsewhere. */
  adopt(source: TextureSource, texture: PixiTexture): void {
    const kept = this._watch(source);
    for (const reading of ['smooth', 'sharp', 'repeated'] as const) kept.set(reading, texture);
    this._kept.set(source, kept);
  }

  private _watch(source: TextureSource): Kept {
    const kept: Kept = new Map();
    source.onUpdate = () => {
      for (const texture of kept.values()) texture.source.update();
      this._onChange();
    };
    source.onDispose = () => {
      // Whoever still shows the texture shows nothing from now on.
      for (const texture of new Set(kept.values())) {
        const gone = texture.source;
        texture.source = PixiTexture.EMPTY.source;
        gone.destroy();
      }
      this._kept.delete(source);
      this._onChange(true);
    };
    return kept;
  }
}

function makeTexture(source: TextureSource, reading: Reading): PixiTexture {
  const { pixels, compressed, width, height } = source;
  if (!pixels && !compressed) return PixiTexture.EMPTY;
  const options: TextureSourceOptions = {
    ...(pixels ? { resource: pixels } : { resource: compressed, width, height }),
    scaleMode: reading === 'sharp' ? 'nearest' : 'linear',
    addressMode: reading === 'repeated' ? 'repeat' : 'clamp-to-edge',
    // What has not been drawn for a minute leaves the graphics card and is sent again when needed.
    autoGarbageCollect: true,
  };
  if (source.format) options.format = source.format as TextureSourceOptions['format'];
  // With one bit of alpha, the pixels that fell away at an edge would still add their light.
  if (source.format === 'rgb5a1') options.alphaMode = 'no-premultiply-alpha';
  const made = new PixiSource(options);
  made.uploadMethodId = pixels ? 'image' : COMPRESSED;
  return new PixiTexture({ source: made });
}
