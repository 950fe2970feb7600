import { AlphaMask, type Container, Graphics, StencilMask } from 'pixi.js';
import { DisplayObject } from '../display/DisplayObject';
import type { Rectangle } from '../display/geometry';
import type { View } from './View';

type Effect = StencilMask | AlphaMask;

/** The mask that a view wears, so that it can be taken off again. */
export interface WornMask {
  readonly from: DisplayObject | Rectangle;
  readonly effect: Effect;
  /** The form made for a rectangle; it stands in the view itself. */
  readonly own: Graphics | null;
}

export function takeOffMask(view: View, worn: WornMask): void {
  view.removeEffect(worn.effect);
  const mask = worn.effect.mask as Container | null;
  worn.effect.destroy();
  if (mask) mask.includeInBuild = mask.renderable = true;
  worn.own?.destroy();
}

/** Cuts a view to a rectangle or to what another object of the tree draws. */
export function putOnMask(
  view: View,
  from: DisplayObject | Rectangle,
  viewOf: (object: DisplayObject) => View,
): WornMask {
  if (!(from instanceof DisplayObject)) {
    const own = new Graphics().rect(from.x, from.y, from.width, from.height).fill(0xffffff);
    view.addChild(own);
    return wear(view, from, new StencilMask({ mask: own }), own);
  }
  const mask = viewOf(from);
  const isForm = from.visual?.type === 'shape' || from.visual === null;
  if (isForm) return wear(view, from, new StencilMask({ mask }), null);
  // A picture covers as much as it is opaque.
  view.setMask({ channel: 'alpha' } as never);
  return wear(view, from, new AlphaMask({ mask }), null);
}

function wear(view: View, from: DisplayObject | Rectangle, effect: Effect, own: Graphics | null): WornMask {
  view.addEffect(effect);
  return { from, effect, own };
}
