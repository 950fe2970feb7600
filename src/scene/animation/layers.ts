import type { Container } from '../../engine/display/Container';
import type { DisplayObject } from '../../engine/display/DisplayObject';

const layers = new WeakMap<DisplayObject, number>();

export const layerOf = (object: DisplayObject): number => layers.get(object) ?? 0;

/** Adds a child over all whose layer is not above its own. */
export function putOnLayer<T extends DisplayObject>(host: Container, child: T, layer: number): T {
  layers.set(child, layer);
  const others = host.children.filter((other) => other !== child);
  let at = others.length;
  while (at && layerOf(others[at - 1]) > layer) at--;
  return host.addChildAt(child, at);
}
