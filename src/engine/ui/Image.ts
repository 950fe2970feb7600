import { Dirty } from '../display/DisplayObject';
import type { NineSlice, Texture } from '../display/texture';
import type { PictureVisual } from '../display/visuals';
import { getAsset } from './adapters';
import { Component } from './Component';

export const ImageEvent = { COMPLETE: 'complete' } as const;

/** Shows a texture, or the picture that a catalogue name or URL stands for. */
export class Image extends Component {
  override visual: PictureVisual = {
    type: 'picture',
    texture: null,
    width: undefined,
    height: undefined,
    slice: undefined,
    fill: 'scale',
    smoothing: true,
  };
  private _source: string | Texture | null = null;

  constructor(source?: string | Texture | null) {
    super();
    this.touchEnabled = false;
    if (source) this.source = source;
  }

  get source(): string | Texture | null {
    return this._source;
  }
  /** An empty name clears the image. A picture that comes late does not replace a newer source. */
  set source(value: string | Texture | null | undefined) {
    const next = value || null;
    if (this._source === next) return;
    this._source = next;
    this.loadSource(next);
  }

  get texture(): Texture | null {
    return this.visual.texture;
  }

  get slice(): NineSlice | undefined {
    return this.visual.slice;
  }
  set slice(value: NineSlice | undefined) {
    this.visual.slice = value;
    this.invalidate(Dirty.Content);
  }

  get fillMode(): 'scale' | 'repeat' | 'clip' {
    return this.visual.fill;
  }
  set fillMode(value: 'scale' | 'repeat' | 'clip') {
    this.visual.fill = value;
    this.invalidate(Dirty.Content);
  }

  get smoothing(): boolean {
    return this.visual.smoothing;
  }
  set smoothing(value: boolean) {
    this.visual.smoothing = value;
    this.invalidate(Dirty.Content);
  }

  /** Override to look elsewhere first. */
  protected loadSource(source: string | Texture | null): void {
    if (typeof source !== 'string') this.showTexture(source);
    else
      getAsset(source, (texture) => {
        if (this._source !== source) return;
        this.showTexture(texture);
        if (texture) this.dispatchEventWith(ImageEvent.COMPLETE);
      });
  }

  protected showTexture(texture: Texture | null): void {
    if (this.visual.texture === texture) return;
    this.visual.texture = texture;
    this.invalidate(Dirty.Content);
    this.invalidateSize();
  }

  protected override measure(): void {
    this.setMeasuredSize(this.visual.texture?.width ?? 0, this.visual.texture?.height ?? 0);
  }

  protected override onResized(width: number, height: number): void {
    this.visual.width = width;
    this.visual.height = height;
    this.invalidate(Dirty.Content);
  }
}
