/*
 * Draws one texture through a picture visual that also holds the size, so the object keeps no copy
 * of either. Setters write to the visual and then call `redraw`, which a direct change to the
 * visual would lack.
 */
import { DisplayObject } from './DisplayObject';
import { isOpaqueAt } from './pixels';
import type { Texture } from './texture';
import { newPicture } from './visuals';

/** A bare texture on the tree, without layout: for maps, figures and effects. */
export class Bitmap extends DisplayObject {
  readonly visual = this.draws(newPicture());

  /** Touches hit only what is drawn. */
  pixelHitTest = false;

  constructor(texture: Texture | null = null) {
    super();
    this.visual.texture = texture;
  }

  get texture(): Texture | null {
    return this.visual.texture;
  }
  set texture(value: Texture | null) {
    if (this.visual.texture === value) return;
    this.visual.texture = value;
    this.redraw();
  }

  override get width(): number {
    return this.visual.width ?? this.visual.texture?.width ?? 0;
  }
  /**
   * Undefined gives the width back to the texture; 0 is kept as a real width.
   */
  override set width(value: number | undefined) {
    this.visual.width = value;
    this.redraw();
  }

  override get height(): number {
    return this.visual.height ?? this.visual.texture?.height ?? 0;
  }
  override set height(value: number | undefined) {
    this.visual.height = value;
    this.redraw();
  }

  /**
   * The rectangle of the current width and height is tested first, so pixels are looked up only
   * for points inside it.
   */
  protected override hitTestLocal(x: number, y: number): DisplayObject | null {
    const target = super.hitTestLocal(x, y);
    return target && this.pixelHitTest && !isOpaqueAt(this.visual, x, y) ? null : target;
  }
}
