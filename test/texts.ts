import type { DisplayObject } from '../src/engine/display/DisplayObject';

/** Every text that an object shows, from the bottom of the tree to the top. */
export function textsIn(object: DisplayObject): string[] {
  if ('text' in object && typeof object.text === 'string') return object.text ? [object.text] : [];
  return 'children' in object ? (object.children as DisplayObject[]).flatMap(textsIn) : [];
}
