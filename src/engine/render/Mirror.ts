/*
 * Carries changes from the display objects over to PixiJS views, touching only what is marked
 * dirty. An update first drops the views of objects that left the stage, then writes the changed
 * ones, and finally lets masks retry and sends the text pictures. Each object holds its view in
 * its mirror field, and the view is made when first asked for, so parents can place children that
 * are not written yet. Pictures, glyphs, parts and texts become sheets of quads, while shapes go
 * into a Graphics kept inside the view.
 */
import { Graphics } from 'pixi.js';
import { Container } from '../display/Container';
import { Dirty, type DisplayObject } from '../display/DisplayObject';
import type { Stage } from '../display/Stage';
import type { TextureSource } from '../display/texture';
import type { GlyphVisual, PartsVisual, PictureVisual, TextVisual } from '../display/visuals';
import { filterFor } from './filters';
import { Masks } from './masks';
import { paintFor } from './paints';
import { pictureQuads, placeTexture, pushQuad, pushTexture, repeatsAlone } from './quads';
import { drawShape } from './shapes';
import { TextPictures } from './TextPictures';
import { drawText, type TextBlock } from './texts';
import type { Textures } from './textures';
import { type Sheet, View } from './View';

/** With more than these, the stage's children are no layers. */
const MOST_LAYERS = 4;

/** Keeps a PixiJS view for every object on the stage and writes to it what changed. */
export class Mirror {
  readonly texts = new TextPictures();
  private _scale = 1;
  /**
   * The text blocks that each view shows now. Their pictures are borrowed from texts and must be
   * given back when the text is written again or its view is dropped.
   */
  private readonly _blocks = new WeakMap<View, TextBlock[]>();
  private readonly _masks = new Masks((object) => this.viewOf(object));

  constructor(private readonly _textures: Textures) {}

  /** Brings the views of a stage up to date. Answers whether there was anything to do. */
  update(stage: Stage): boolean {
    const { changed, removed } = stage;
    if (!changed.length && !removed.length) return false;
    // An object that was taken off and added again before this update has a stage once more and
    // keeps its view.
    for (const object of removed) if (!object.stage) this.drop(object);
    removed.length = 0;
    // Writing one object can show others for the first time: they join the list.
    for (let index = 0; index < changed.length; index++) {
      const object = changed[index];
      // An object may have left since it was listed; it is then skipped with its dirty bits
      // untouched.
      if (object.stage === stage) this._write(object);
    }
    // Emptied only after the loop, because writing may still append to it.
    changed.length = 0;
    this._masks.retry();
    this.texts.send();
    return true;
  }

  /** Device pixels a unit, at which texts are drawn. */
  get scale(): number {
    return this._scale;
  }

  /** Texts are drawn anew when the screen has another size. */
  setScale(scale: number, root: DisplayObject): void {
    if (this._scale === scale) return;
    this._scale = scale;
    // Only marks the texts; they are drawn at the new scale when their content is next written.
    invalidateTexts(root);
  }

  viewOf(object: DisplayObject): View {
    return (object.mirror as View | null) ?? ((object.mirror = new View()) as View);
  }

  /** Writes an object and all below it, whether on the stage or not. */
  writeAll(object: DisplayObject): View {
    // Parents come before their children. Neither the retry of masks nor the sending of texts
    // happens here, unlike in update.
    this._write(object);
    if (object instanceof Container) for (const child of object.children) this.writeAll(child);
    return this.viewOf(object);
  }

  /** Frees the view of an object that left the stage. */
  drop(object: DisplayObject): void {
    const view = object.mirror as View | null;
    if (!view) return;
    object.mirror = null;
    // If the object comes back it gets an empty view, and _write would skip it without these bits.
    object.dirty = Dirty.All;
    this._dropTexts(view);
    this._masks.drop(object, view);
    // Destroying a PixiJS container without options leaves its children alive, so the shape needs
    // a call of its own.
    view.inner?.destroy();
    // Back to PixiJS's pool, with its buffers.
    view.isRenderGroup = false;
    view.destroy();
  }

  private _write(object: DisplayObject): void {
    const { dirty } = object;
    if (!dirty) return;
    // Cleared before writing, so that a change made during the writing is marked again and not
    // lost.
    object.dirty = 0;
    const view = this.viewOf(object);
    if (dirty & Dirty.Transform) view.place(object.matrix);
    if (dirty & Dirty.Content) this._writeContent(object, view);
    if (dirty & Dirty.Children && object instanceof Container) this._writeChildren(object, view);
    if (dirty & Dirty.Style) this._writeStyle(object, view);
  }

  private _writeStyle(object: DisplayObject, view: View): void {
    view.alpha = object.alpha;
    view.visible = object.visible;
    view.blendMode = object.blendMode === 'normal' ? 'inherit' : object.blendMode;
    // Filters that can be expressed as a paint are applied that way alone; the line below then
    // leaves the PixiJS filters out, or they would take effect twice.
    view.ownPaint = paintFor(object.filters);
    const filters = paintFor(object.filters) ? null : object.filters;
    // Assigned only if there are filters now or were before; the empty list removes the old ones.
    if (filters?.length || view.filters?.length) view.filters = filters?.map(filterFor) ?? [];
    this._masks.write(object, view);
  }

  private _writeChildren(object: Container, view: View): void {
    const { children } = object;
    const shown = view.children;
    // The shape, if there is one, lies at index 0 below all children and shifts them by one.
    const first = view.inner ? 1 : 0;
    const wanted = new Set<unknown>();
    for (const child of children) wanted.add(this.viewOf(child));
    // Goes backwards, so that a removal does not move the entries still to be visited. The shape
    // and the rectangles of masks belong to no child and must stay.
    for (let index = shown.length - 1; index >= first; index--) {
      const old = shown[index];
      if (old instanceof View && !wanted.has(old) && !this._masks.isRectangleOf(view, old)) view.removeChildAt(index);
    }
    // The list of shown views changes with each insertion, so a moved child costs little: from A,
    // B, C to C, A, B only C is put at the front, and the other two are then already in place.
    children.forEach((child, index) => {
      const own = this.viewOf(child);
      if (shown[first + index] !== own) view.addChildAt(own, first + index);
    });
    // The few layers of the stage keep their draw calls apart: a busy battle leaves the windows alone.
    if (object.stage === object && shown.length <= MOST_LAYERS) for (const layer of shown) layer.isRenderGroup = true;
  }

  private _writeContent({ visual }: DisplayObject, view: View): void {
    if (!visual) view.finish(0);
    else if (visual.type === 'picture') this._writePicture(visual, view);
    else if (visual.type === 'glyphs') this._writeGlyphs(visual, view);
    else if (visual.type === 'text') this._writeText(visual, view);
    else if (visual.type === 'parts') this._writeParts(visual, view);
    else {
      if (!view.inner) view.addChildAt((view.inner = new Graphics()), 0);
      drawShape(view.inner as Graphics, visual.commands);
    }
  }

  private _writePicture(visual: PictureVisual, view: View): void {
    const { texture, smoothing } = visual;
    if (!texture?.isAlive) {
      view.finish(0);
      return;
    }
    // A pattern that repeats is read as such whatever its smoothing says.
    const reading = repeatsAlone(visual) ? 'repeated' : smoothing ? 'smooth' : 'sharp';
    pictureQuads(visual, view.sheetAt(0, this._textures.get(texture.source, reading)));
    view.finish(1);
  }

  private _writeGlyphs({ glyphs, smoothing }: GlyphVisual, view: View): void {
    let count = 0;
    let sheet: Sheet | undefined;
    for (const { texture, x, y } of glyphs) {
      if (!texture.isAlive) continue;
      const own = this._textures.get(texture.source, smoothing ? 'smooth' : 'sharp');
      // Only neighbours in the list share a sheet, which keeps the drawing order: glyphs from
      // textures A, A, B, A take three sheets.
      if (sheet?.texture !== own) sheet = view.sheetAt(count++, own);
      pushTexture(sheet, texture, x, y);
    }
    view.finish(count);
  }

  /** This runs for every figure on every frame: it makes nothing new. */
  private _writeParts({ parts }: PartsVisual, view: View): void {
    let count = 0;
    let at = 0;
    let sheet: Sheet | undefined;
    let source: TextureSource | undefined;
    for (let index = 0; index < parts.length; index++) {
      const { texture, matrix, alpha, blendMode } = parts[index];
      // Skipped before the comparison below, so an invisible part does not split a run.
      if (!texture?.isAlive || !alpha) continue;
      // Sheets are filled from the start, 8 numbers a part. Three parts that agree in source,
      // alpha and blend mode go to 0, 8 and 16; a fourth with another alpha closes that sheet at
      // 24 and begins the next at 0.
      if (!sheet || texture.source !== source || alpha !== sheet.alpha || blendMode !== sheet.ownBlendMode) {
        sheet?.fillUp(at);
        at = 0;
        source = texture.source;
        sheet = view.partsAt(count++, this._textures.get(source, 'smooth'), alpha, blendMode);
      }
      placeTexture(sheet, at, texture, matrix);
      at += 8;
    }
    // The last sheet has no successor to close it. Without any visible part there is no sheet, and
    // the count stays 0.
    sheet?.fillUp(at);
    view.finish(count);
  }

  private _writeText(visual: TextVisual, view: View): void {
    const before = this._blocks.get(view);
    const blocks = drawText(visual, this._scale, this.texts);
    this._blocks.set(view, blocks);
    let count = 0;
    for (const { picture, x, y, width, height } of blocks) {
      const { page, spot } = picture;
      const sheet = view.sheetAt(count++, page.texture);
      sheet.isSharp = true;
      // Spots are in pixels of the page, and quads want fractions of it: a picture 128 wide at 64
      // on a page of 1024 reaches from 0.0625 to 0.1875.
      const right = (spot.x + picture.width) / page.width;
      const bottom = (spot.y + picture.height) / page.height;
      pushQuad(sheet, x, y, x + width, y + height, spot.x / page.width, spot.y / page.height, right, bottom);
    }
    view.finish(count);
    // The old pictures go back only now, when the view has stopped showing them.
    for (const { picture } of before ?? []) this.texts.giveBack(picture);
  }

  private _dropTexts(view: View): void {
    for (const { picture } of this._blocks.get(view) ?? []) this.texts.giveBack(picture);
    // Forgotten at once, so that no picture is given back twice.
    this._blocks.delete(view);
  }
}

function invalidateTexts(object: DisplayObject): void {
  // Other visuals do not depend on the scale and stay as they are.
  if (object.visual?.type === 'text') object.invalidate(Dirty.Content);
  if (object instanceof Container) for (const child of object.children) invalidateTexts(child);
}
