import { AlphaMask, Texture as PixiTexture, StencilMask } from 'pixi.js';
import { DisplayObject } from '../display/DisplayObject';
import type { Rectangle } from '../display/geometry';
import { pushQuad } from './quads';
import { View } from './View';

type Mask = DisplayObject | Rectangle;

interface Worn {
  by: DisplayObject;
  from: Mask;
  effect: StencilMask | AlphaMask;
  mask: View;
}

/** Cuts views to rectangles and to what other objects of the tree draw. */
export class Masks {
  private readonly _worn = new Map<View, Worn>();
  /** Objects whose mask is not on the stage, which leaves them whole until it comes. */
  private readonly _waiting = new Set<DisplayObject>();

  constructor(private readonly _viewOf: (object: DisplayObject) => View) {}

  /** Puts the object's mask on its view, changes it or takes it off. */
  write(object: DisplayObject, view: View): void {
    const worn = this._worn.get(view);
    const mask = this._usable(object);
    if (mask && worn && !(mask instanceof DisplayObject) && !(worn.from instanceof DisplayObject)) {
      worn.from = mask;
      writeRectangle(worn.mask, mask);
      return;
    }
    if (mask === (worn?.from ?? null)) return;
    if (worn) this._takeOff(view, worn);
    if (mask) this._putOn(object, view, mask);
  }

  /** Masks may have come to the stage since the last frame. */
  retry(): void {
    for (const object of this._waiting) if (object.stage) this.write(object, this._viewOf(object));
  }

  /** The view of an object goes away, whether it wears a mask or is one. */
  drop(object: DisplayObject, view: View): void {
    this._waiting.delete(object);
    const worn = this._worn.get(view);
    if (worn) this._takeOff(view, worn);
    for (const [wearer, other] of this._worn) {
      if (other.mask !== view) continue;
      this._takeOff(wearer, other);
      this._waiting.add(other.by);
    }
  }

  /** The rectangle that cuts a view is its child, but no object of the tree. */
  isRectangleOf(view: View, child: View): boolean {
    const worn = this._worn.get(view);
    return worn?.mask === child && !(worn.from instanceof DisplayObject);
  }

  private _usable(object: DisplayObject): Mask | null {
    const { mask } = object;
    if (!(mask instanceof DisplayObject) || mask.stage === object.stage) {
      this._waiting.delete(object);
      return mask;
    }
    this._waiting.add(object);
    return null;
  }

  private _putOn(by: DisplayObject, view: View, from: Mask): void {
    let mask: View;
    let isPicture = false;
    if (from instanceof DisplayObject) {
      mask = this._viewOf(from);
      isPicture = from.visual !== null && from.visual.type !== 'shape';
    } else {
      mask = new View();
      writeRectangle(mask, from);
      view.addChild(mask);
    }
    // A picture covers as much as it is opaque, everything else all that it touches.
    if (isPicture) view.setMask({ channel: 'alpha' } as never);
    const effect = isPicture ? new AlphaMask({ mask }) : new StencilMask({ mask });
    view.addEffect(effect);
    this._worn.set(view, { by, from, effect, mask });
  }

  private _takeOff(view: View, { from, effect, mask }: Worn): void {
    this._worn.delete(view);
    view.removeEffect(effect);
    effect.destroy();
    if (!(from instanceof DisplayObject)) mask.destroy();
    else if (![...this._worn.values()].some((other) => other.mask === mask)) mask.includeInBuild = true;
    else {
      mask.includeInBuild = false;
      mask.measurable = false;
    }
  }
}

function writeRectangle(view: View, { x, y, width, height }: Rectangle): void {
  const sheet = view.sheetAt(0, PixiTexture.WHITE);
  pushQuad(sheet, x, y, x + width, y + height, 0, 0, 1, 1);
  view.finish(1);
}
