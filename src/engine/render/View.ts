import {
  type Batch,
  type Batcher,
  Bounds,
  Container,
  type DefaultBatchableMeshElement,
  ExtensionType,
  extensions,
  type InstructionSet,
  type Renderer,
  type Texture,
} from 'pixi.js';
import type { BlendMode } from '../display/DisplayState';
import type { Matrix } from '../display/geometry';
import { filterOfPaint, joinPaints } from './paints';
import type { Quads } from './quads';

/** Corner numbers of ever more quads; all views share it. */
let corners: Uint16Array<ArrayBuffer> = new Uint16Array(0);

function cornersOf(quads: number): Uint16Array<ArrayBuffer> {
  if (corners.length >= quads * 6) return corners;
  corners = new Uint16Array(Math.max(384, quads * 12));
  for (let at = 0, corner = 0; at < corners.length; corner += 4) {
    corners[at++] = corner;
    corners[at++] = corner + 1;
    corners[at++] = corner + 2;
    corners[at++] = corner;
    corners[at++] = corner + 2;
    corners[at++] = corner + 3;
  }
  return corners;
}

/** The quads of one view that come from one texture source. PixiJS's batcher reads it. */
export class Sheet implements DefaultBatchableMeshElement, Quads {
  readonly batcherName = 'painted';
  readonly topology = 'triangle-list';
  readonly packAsQuad = false;
  readonly indexOffset = 0;
  readonly attributeOffset = 0;
  positions: number[] = [];
  uvs: number[] = [];
  /** Drawn on whole device pixels. */
  isSharp = false;
  /** What these quads add to the view's own alpha, and how they are drawn if not as the view is. */
  alpha = 1;
  ownBlendMode: BlendMode = 'normal';
  private _builtBlendMode: BlendMode = 'normal';
  attributeSize = 0;
  indexSize = 0;
  indices = corners;
  _textureId = 0;
  _attributeStart = 0;
  _indexStart = 0;
  _batcher: Batcher = null as unknown as Batcher;
  _batch: Batch = null as unknown as Batch;

  constructor(
    readonly view: View,
    public texture: Texture,
  ) {}

  /** Carries the paint too, which the batcher's program unpacks. */
  get roundPixels(): 0 | 1 {
    return ((this.isSharp ? 1 : 0) | (this.view.paint << 1)) as 0 | 1;
  }

  get transform() {
    return this.view.groupTransform;
  }

  get color(): number {
    const color = this.view.groupColorAlpha;
    return this.alpha === 1 ? color : (color & 0xffffff) | (Math.round((color >>> 24) * this.alpha) << 24);
  }

  get blendMode() {
    return this.ownBlendMode === 'normal' ? this.view.groupBlendMode : this.ownBlendMode;
  }

  /** Fewer quads than before leave room, so that nothing else has to move: what is not written has no size. */
  fillUp(from: number): void {
    for (let at = from; at < this.positions.length; at++) this.positions[at] = this.uvs[at] = 0;
  }

  /** Answers whether the number of quads changed, which moves everything that is drawn later. */
  finish(): boolean {
    const size = this.positions.length / 2;
    if (size === this.attributeSize && this.ownBlendMode === this._builtBlendMode) return false;
    this._builtBlendMode = this.ownBlendMode;
    this.attributeSize = size;
    this.indexSize = (size / 4) * 6;
    this.indices = cornersOf(size / 4);
    return true;
  }
}

/** The PixiJS object that stands for one display object: its own quads, then its children. */
export class View extends Container {
  /** Read by PixiJS: names the pipe below for whoever has something to draw. */
  override renderPipeId = '';
  /** Read by PixiJS: waits in its list of changed views. */
  override didViewUpdate = false;
  sheets: Sheet[] = [];
  /** Another PixiJS object that draws what quads cannot; it is the first child. */
  inner: Container | null = null;
  /** Number of the colour matrix with which the view and all below it are drawn. */
  paint = 0;
  private _ownPaint = 0;
  /** PixiJS's own bounds, for filters, masks and snapshots. */
  private readonly _extent = new Bounds();
  private _written = 0;

  /** The matrix is written by `place`, there is nothing to compute. */
  override updateLocalTransform(): void {}

  place({ a, b, c, d, tx, ty }: Matrix): void {
    this.localTransform.set(a, b, c, d, tx, ty);
    this._onUpdate();
  }

  /** What the view itself adds to the paint of its parents. */
  set ownPaint(value: number) {
    if (this._ownPaint === value) return;
    this._ownPaint = value;
    const group = this.renderGroup ?? this.parentRenderGroup;
    if (group) group.structureDidChange = true;
  }

  /** The quads of that number, emptied to be written anew. */
  sheetAt(index: number, texture: Texture): Sheet {
    const sheet = (this.sheets[index] ??= new Sheet(this, texture));
    sheet.texture = texture;
    sheet.isSharp = false;
    sheet.positions = [];
    sheet.uvs = [];
    return sheet;
  }

  /** The same with the quads that it had, for figures that are written on every frame. */
  partsAt(index: number, texture: Texture, alpha: number, blendMode: BlendMode): Sheet {
    const sheet = (this.sheets[index] ??= new Sheet(this, texture));
    sheet.texture = texture;
    sheet.alpha = alpha;
    sheet.ownBlendMode = blendMode;
    return sheet;
  }

  /** The first `count` sheets were written, the others are no longer needed. */
  finish(count: number): void {
    let needsRebuild = this._written !== count;
    this._written = this.sheets.length = count;
    for (const sheet of this.sheets) needsRebuild = sheet.finish() || needsRebuild;
    this.renderPipeId = count ? 'view' : '';
    const group = this.renderGroup ?? this.parentRenderGroup;
    if (!group) return;
    if (needsRebuild) group.structureDidChange = true;
    // A view that drew nothing and draws nothing has no pipe to ask.
    if (!count || this.didViewUpdate || group.structureDidChange) return;
    this.didViewUpdate = true;
    group.onChildViewUpdate(this as never);
  }

  get bounds(): Bounds {
    const extent = this._extent.clear();
    for (const { positions } of this.sheets) {
      for (let at = 0; at < positions.length; at += 2) {
        extent.addFrame(positions[at], positions[at + 1], positions[at], positions[at + 1]);
      }
    }
    return extent;
  }

  override collectRenderablesSimple(instructions: InstructionSet, renderer: Renderer, layer: never): void {
    this.didViewUpdate = false;
    this.paint = joinPaints(this.parent instanceof View ? this.parent.paint : 0, this._ownPaint);
    if (this.inner && (this.paint || this.inner.filters?.length)) {
      this.inner.filters = this.paint ? [filterOfPaint(this.paint)] : [];
    }
    const { batch } = renderer.renderPipes;
    for (const sheet of this.sheets) if (sheet.attributeSize) batch.addToBatch(sheet, instructions);
    const { children } = this;
    for (let index = 0; index < children.length; index++) {
      children[index].collectRenderables(instructions, renderer, layer);
    }
  }
}

/** Tells PixiJS how views change between two builds of its list of draw calls. */
class ViewPipe {
  static extension = { type: [ExtensionType.WebGLPipes, ExtensionType.WebGPUPipes], name: 'view' } as const;

  /** Answers whether the draw calls must be built anew. */
  validateRenderable(view: View): boolean {
    return view.sheets.some((sheet) => sheet._batch && !sheet._batcher.checkAndUpdateTexture(sheet, sheet.texture));
  }

  updateRenderable(view: View): void {
    for (const sheet of view.sheets) if (sheet._batch && sheet.attributeSize) sheet._batcher.updateElement(sheet);
  }

  destroy(): void {}
}

extensions.add(ViewPipe);
