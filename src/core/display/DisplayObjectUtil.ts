import type { DisplayObject } from '../../engine/display/DisplayObject';
import { ColorMatrixFilter } from '../../engine/display/filters';

/** Keeps the colours and lifts them almost to white. */
const closeUp = [new ColorMatrixFilter([1, 0, 0, 0, 230, 0, 1, 0, 0, 230, 0, 0, 1, 0, 230, 0, 0, 0, 1, 0])];

/** Appearances write "none" as 0, -1, false, an empty text or undefined: all count as equal. */
const normal = (value: unknown) => (value === -1 || !value ? 0 : value);
// Compares as texts, so that 5 equals "5".
const isSame = (a: unknown, b: unknown) => String(normal(a)) === String(normal(b));

export class DisplayObjectUtil {
  /** Makes a pooled object as new. */
  static reset(object: DisplayObject): void {
    object.placeByMatrix(1, 0, 0, 1, 0, 0);
    object.rotation = 0;
    object.alpha = 1;
    object.scaleX = object.scaleY = 1;
    object.x = object.y = 0;
    object.anchorOffsetX = object.anchorOffsetY = 0;
    object.blendMode = 'normal';
    object.filters = null;
    object.visible = true;
  }

  /**
   * Whether all the properties have these values; with a key, whether that property alone differs, so that only one
   * part of an appearance needs to be built again.
   */
  static checkIsUpdate(object: object, names: readonly string[], values: readonly unknown[], key?: string): boolean {
    const current = object as Record<string, unknown>;
    return names.every((name, index) => isSame(current[name], values[index]) !== (name === key));
  }

  /** Whether the object is the target or stands inside it. */
  static isEqualParent(object: DisplayObject | null, target: DisplayObject): boolean {
    for (let at = object; at && at !== at.stage; at = at.parent) if (at.hashCode === target.hashCode) return true;
    return false;
  }

  static fightCloseUp(object: DisplayObject): void {
    object.filters = closeUp;
  }
}
