import { DisplayObject } from '../display/DisplayObject';
import type { BlendMode, DisplayState } from '../display/DisplayState';
import { ColorMatrixFilter, type Filter, GlowFilter } from '../display/filters';
import { Matrix, Patch, type Rectangle } from '../display/geometry';
import type { PartsVisual } from '../display/visuals';
import { type Batches, type Look, newTarget, type PictureMask, type Target } from './Batches';
import type { CardPicture } from './CardPicture';
import { Clip } from './Clip';
import type { Drawings, Sheet, StillVisual } from './drawings';
import { boxOf, maskOf } from './masks';
import type { Paints } from './paints';
import { inkOf, Kind, type Quads } from './Quads';

/** Where an object stands on the screen, in device pixels, and what its parents do to it. */
class World extends Matrix {
  alpha = 1;
  paint = 0;
  blendMode: BlendMode = 'normal';
}

const still = new Matrix();
/** Changes nothing: used where something must be drawn to a surface of its own. */
const noFilter = new GlowFilter(0, 0, 0, 0);

interface Kit {
  quads: Quads;
  batches: Batches;
  drawings: Drawings;
  paints: Paints;
}

/** Walks the display tree and writes everything that can be seen as quads, in the order of drawing. */
export class Painter {
  private _look!: Look;
  private _target!: Target;
  private _clip: Clip | null = null;
  private _root!: DisplayState;
  private readonly _base = new World();
  /** One for each level of the tree, written anew for every object. */
  private readonly _worlds: World[] = [];
  private readonly _part = new World();
  private readonly _own = new Matrix();

  constructor(private readonly _kit: Kit) {}

  /** Draws an object and all below it. Its own place and whether it is shown do not count. */
  paint({ node: root }: DisplayObject, target: Target, scale: number): void {
    const { batches, paints } = this._kit;
    paints.begin();
    this._root = root;
    this._target = target;
    this._base.set(scale, 0, 0, scale, 0, 0);
    this._base.paint = 0;
    this._look = lookAt(target);
    this._clip = null;
    batches.begin(this._look);
    this._dress(root, this._base, 0);
    batches.end();
  }

  private _visit(node: DisplayState, parent: World, depth: number): void {
    if (!node.visible || !node.alpha || node.wearers) return;
    const world = (this._worlds[depth] ??= new World());
    world.join(parent, node.matrix);
    world.alpha = parent.alpha * node.alpha;
    world.paint = parent.paint;
    world.blendMode = node.blendMode === 'normal' ? parent.blendMode : node.blendMode;
    if (node.mask || node.filters || node.blendMode === 'erase') this._dress(node, world, depth);
    else this._draw(node, world, depth);
  }

  /** Draws an object with what it wears: a mask, filters, a way to mix its colours. */
  private _dress(node: DisplayState, world: World, depth: number): void {
    const { mask, filters } = node;
    const { _look: look, _clip: clip } = this;
    if (world.blendMode === 'erase') this._look = { ...look, erases: true };
    const cover = mask && this._cutTo(mask, node, world);
    const draw = () => {
      if (cover) this._look = { ...this._look, mask: cover };
      this._filter(node, world, depth, filters?.length ?? 0);
    };
    // A batch has room for one picture mask, so nested ones are drawn to a surface first.
    if (cover && look.mask) this._drawAside(world, noFilter, draw);
    else draw();
    this._look = look;
    this._clip = clip;
  }

  /** Draws an object with the first so many of its filters. */
  private _filter(node: DisplayState, world: World, depth: number, count: number): void {
    const filter = node.filters?.[count - 1];
    if (!filter) {
      this._draw(node, world, depth);
      return;
    }
    const paint = this._kit.paints.join(world.paint, filter);
    if (paint === undefined) this._drawAside(world, filter, () => this._filter(node, world, depth, count - 1));
    else {
      world.paint = paint;
      this._filter(node, world, depth, count - 1);
    }
  }

  private _draw(node: DisplayState, world: World, depth: number): void {
    const { visual, children } = node;
    if (visual) {
      this._kit.batches.use(this._look);
      if (visual.type === 'parts') this._drawParts(visual, world);
      else this._drawStill(node, visual, world);
    }
    if (!children) return;
    for (let index = 0; index < children.length; index++) this._visit(children[index], world, depth + 1);
  }

  private _drawStill(node: DisplayState, visual: StillVisual, world: World): void {
    const { sheets, forms } = this._kit.drawings.find(node, visual);
    for (let index = 0; index < sheets.length; index++) this._drawSheet(sheets[index], world);
    if (!forms.length) return;
    const { quads } = this._kit;
    const first = quads.count;
    const ink = inkOf(0, world.paint, world.alpha, Kind.Plain | (world.blendMode === 'add' ? Kind.Adding : 0));
    for (let index = 0; index < forms.length; index++) quads.addForm(world, forms[index], ink);
    this._clip?.apply(quads, first);
  }

  private _drawSheet({ picture, patches, text }: Sheet, world: World): void {
    const { quads } = this._kit;
    const ink = this._inkFor(picture, world, world.alpha, world.blendMode);
    const first = quads.count;
    const place = text && standsAt(world, text.scale) ? this._onPixels(world, patches[0]) : world;
    for (let index = 0; index < patches.length; index++) quads.add(place, patches[index], ink);
    this._clip?.apply(quads, first);
  }

  /** Texts are sharp where their pixels lie on those of the screen. */
  private _onPixels(world: World, { left, top }: Patch): World {
    const { a, d, tx, ty } = world;
    const place = this._part;
    place.set(a, 0, 0, d, Math.round(a * left + tx) - a * left, Math.round(d * top + ty) - d * top);
    return place;
  }

  /** This runs for every part of every figure on every frame: it makes nothing new. */
  private _drawParts({ parts }: PartsVisual, world: World): void {
    const { quads, drawings } = this._kit;
    const { _part: place, _own: own, _clip: clip } = this;
    let before: CardPicture | null = null;
    let ink = 0;
    let inkAlpha = 0;
    let inkMode: BlendMode = 'normal';
    for (let index = 0; index < parts.length; index++) {
      const part = parts[index];
      const { texture, alpha, blendMode } = part;
      const placed = alpha && texture ? drawings.place(texture) : undefined;
      if (!placed) continue;
      // Most parts of a figure are coloured like the one before.
      if (placed.picture !== before || alpha !== inkAlpha || blendMode !== inkMode) {
        before = placed.picture;
        inkAlpha = alpha;
        inkMode = blendMode;
        ink = this._inkFor(before, world, world.alpha * alpha, blendMode === 'normal' ? world.blendMode : blendMode);
      }
      const first = quads.count;
      part.place(own);
      quads.add(place.join(world, own), placed.patch, ink);
      if (clip) clip.apply(quads, first);
    }
  }

  private _inkFor(picture: CardPicture, world: World, alpha: number, blendMode: BlendMode): number {
    const unit = this._kit.batches.unitOf(picture);
    return inkOf(unit, world.paint, alpha, picture.kind | (blendMode === 'add' ? Kind.Adding : 0));
  }

  /** Draws something to a surface of its own, and then that surface with a filter. */
  private _drawAside(world: World, filter: Filter, draw: () => void): void {
    const { quads, batches, drawings } = this._kit;
    const { _look: look, _clip: clip } = this;
    const { alpha, paint, blendMode } = world;
    const target = newTarget({});
    const first = quads.count;
    this._look = lookAt(target);
    this._clip = null;
    Object.assign(world, { alpha: 1, paint: 0, blendMode: 'normal' });
    draw();
    this._look = look;
    this._clip = clip;
    const reach = filter instanceof ColorMatrixFilter ? 0 : filter.blur * drawings.scale + 1;
    frame(target, quads.extentFrom(first), reach, this._target);
    const { x, y, width, height } = target;
    const result = quads.count;
    if (width > 0 && height > 0) {
      batches.use({ ...look, aside: { from: target, filter, scale: drawings.scale } });
      const kind = blendMode === 'add' ? Kind.Adding : Kind.Picture;
      quads.add(still, new Patch(x, y, x + width, y + height), inkOf(0, paint, alpha, kind));
      clip?.apply(quads, result);
    }
    if (quads.count === result) batches.dropFrom(first);
  }

  /** Applies a mask to what is drawn next. Shapes are cut at once; a picture is returned, for the card to apply. */
  private _cutTo(mask: DisplayObject | Rectangle, wearer: DisplayState, world: World): PictureMask | null {
    const { drawings, batches } = this._kit;
    if (!(mask instanceof DisplayObject)) {
      this._clip = new Clip([boxOf(mask, world)], this._clip);
      return null;
    }
    // The mask is not on the stage yet: the object is drawn whole until then.
    if (mask.stage !== wearer.stage) return null;
    const cover = maskOf(mask.node, this._worldOf(mask), drawings);
    if (Array.isArray(cover)) {
      this._clip = new Clip(cover, this._clip);
      return null;
    }
    batches.need(cover.picture);
    return cover;
  }

  /** The place of any object of the tree, also outside of what is being drawn. */
  private _worldOf(object: DisplayObject | null): Matrix {
    if (object?.node === this._root) return this._base;
    if (object) return this._worldOf(object.parent).times(object.matrix);
    let way = this._root.matrix;
    for (let at = this._root.parent; at; at = at.parent) way = at.matrix.times(way);
    return this._base.times(way.inverse());
  }
}

/** Whether something is as large as at that scale, and not turned. */
const standsAt = ({ a, b, c, d }: Matrix, scale: number): boolean => a === scale && d === scale && !b && !c;

const lookAt = (target: Target): Look => ({ target, mask: null, aside: null, erases: false });

/** Gives a target the place and size of what is drawn on it, as far as that can be seen on another: 0 or less if not. */
function frame(target: Target, extent: readonly number[], reach: number, seen: Target): void {
  const [left, top, right, bottom] = extent;
  target.x = Math.floor(Math.max(left, seen.x) - reach);
  target.y = Math.floor(Math.max(top, seen.y) - reach);
  target.width = Math.ceil(Math.min(right, seen.x + seen.width) + reach) - target.x;
  target.height = Math.ceil(Math.min(bottom, seen.y + seen.height) + reach) - target.y;
}
