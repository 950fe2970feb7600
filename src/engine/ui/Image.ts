import { isOpaqueAt } from '../display/pixels';
import type { NineSlice, Texture } from '../display/texture';
import { newPicture } from '../display/visuals';
import { getAsset, imageCounter } from './adapters';
import { Component } from './Component';
import { sliceOf } from './theme';

export const ImageEvent = { COMPLETE: 'complete' } as const;

/** How long a side is when the one beside it gets another length. */
const following = (side: number, beside: number, given = beside): number => (beside ? (side * given) / beside : 0);

/** Shows a texture, or the picture that a catalogue name or URL stands for. */
export class Image extends Component {
  readonly visual = this.draws(newPicture());
  /** Touches hit only what is drawn. */
  pixelHitTest = false;
  private _source: string | Texture | null = null;
  private _slice: NineSlice | undefined;
  private _isLoading = false;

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
    if (this.stage) this.countUse();
    this.loadSource(next);
  }

  /** Whether its picture is still on the way. */
  get isLoading(): boolean {
    return this._isLoading;
  }

  get texture(): Texture | null {
    return this.visual.texture;
  }

  /** What stays unstretched; otherwise the picture or the theme says it. */
  get slice(): NineSlice | undefined {
    return this._slice;
  }
  set slice(value: NineSlice | undefined) {
    this._slice = value;
    this._applySlice();
    this.redraw();
  }

  get fillMode(): 'scale' | 'repeat' | 'clip' {
    return this.visual.fill;
  }
  set fillMode(value: 'scale' | 'repeat' | 'clip') {
    this.visual.fill = value;
    this.redraw();
  }

  get smoothing(): boolean {
    return this.visual.smoothing;
  }
  set smoothing(value: boolean) {
    this.visual.smoothing = value;
    this.redraw();
  }

  /** Override to look elsewhere first. */
  protected loadSource(source: string | Texture | null): void {
    this._isLoading = typeof source === 'string';
    if (typeof source !== 'string') this.showTexture(source);
    else
      getAsset(source, (texture) => {
        if (this._source !== source) return;
        this._isLoading = false;
        this.showTexture(texture);
        if (texture) this.dispatchEventWith(ImageEvent.COMPLETE);
      });
  }

  /** Override for images whose picture is never released. */
  protected countUse(): void {
    imageCounter().count(this, typeof this._source === 'string' ? this._source : '');
  }

  /** A picture that was released while the image was away, or that a bad line kept away, is loaded again. */
  protected override onAddedToStage(): void {
    super.onAddedToStage();
    if (typeof this._source !== 'string') return;
    this.countUse();
    if (!this._isLoading && !this.visual.texture?.isAlive) this.loadSource(this._source);
  }

  protected override onRemovedFromStage(): void {
    super.onRemovedFromStage();
    imageCounter().release(this);
  }

  protected showTexture(texture: Texture | null): void {
    if (this.visual.texture === texture) return;
    this.visual.texture = texture;
    this._applySlice();
    this.redraw();
    this.invalidateSize();
  }

  protected override hitsSelf(x: number, y: number): boolean {
    return super.hitsSelf(x, y) && (!this.pixelHitTest || isOpaqueAt(this.visual, x, y));
  }

  /**
   * A background that is held by both edges does not ask for the size of its picture. Where one side is set, the other
   * one follows, so that letters are not squashed.
   */
  protected override measure(): void {
    const { left, right, top, bottom, explicitWidth, explicitHeight } = this;
    const { texture, slice } = this.visual;
    const { width = 0, height = 0 } = texture ?? {};
    const fillsWidth = left !== undefined && right !== undefined;
    const fillsHeight = top !== undefined && bottom !== undefined;
    this.setMeasuredSize(
      fillsWidth ? 0 : slice ? width : following(width, height, explicitHeight),
      fillsHeight ? 0 : slice ? height : following(height, width, explicitWidth),
    );
  }

  protected override onResized(width: number, height: number): void {
    this.visual.width = width;
    this.visual.height = height;
    this.redraw();
  }

  private _applySlice(): void {
    const isNamed = typeof this._source === 'string' && !this.visual.texture?.slice;
    this.visual.slice = this._slice ?? (isNamed ? sliceOf(this._source as string) : undefined);
  }
}
