import { Container } from '../../src/engine/display/Container';
import type { DisplayObject } from '../../src/engine/display/DisplayObject';

/** How each object looks that can be seen. */
export type Picture = ReadonlyMap<DisplayObject, string>;

const numbers = new WeakMap<object, number>();
let count = 0;

function numberOf(texture: object | null): number {
  if (!texture) return 0;
  if (!numbers.has(texture)) numbers.set(texture, ++count);
  return numbers.get(texture)!;
}

function lookOf(object: DisplayObject): string {
  const { matrix, alpha, visual } = object.node;
  const { a, b, c, d, tx, ty } = matrix;
  const content = visual?.type === 'picture' ? numberOf(visual.texture) : 'text' in object ? object.text : '';
  return `${a} ${b} ${c} ${d} ${tx} ${ty} ${alpha} ${content}`;
}

/** Leaves out what is to be ignored, with everything in it. */
export function takePicture(root: DisplayObject, ignored?: ReadonlySet<DisplayObject>): Picture {
  const picture = new Map<DisplayObject, string>();
  const visit = (object: DisplayObject) => {
    if (!object.visible || ignored?.has(object)) return;
    picture.set(object, lookOf(object));
    if (object instanceof Container) for (const child of object.children) visit(child);
  };
  visit(root);
  return picture;
}

/** What is there in both pictures and looks different. */
export function findMoving(before: Picture, after: Picture): Set<DisplayObject> {
  return new Set([...after.keys()].filter((object) => before.has(object) && before.get(object) !== after.get(object)));
}

/** Whether anything new is there, or something that was at rest has gone or looks different. */
export function isChanged(before: Picture, resting: Picture, after: Picture): boolean {
  return (
    [...after.keys()].some((object) => !before.has(object)) ||
    [...resting].some(([object, look]) => after.get(object) !== look)
  );
}
