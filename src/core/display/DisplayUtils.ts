import type { DisplayObject } from '../../engine/display/DisplayObject';
import type { PointLike } from '../../engine/display/geometry';
import { Tween } from '../../engine/time/tween';

/** The shake of each object. One whose tween was removed by someone else is over. */
const shakes = new WeakMap<DisplayObject, Tween>();

export class DisplayUtils {
  static removeFromParent(object: DisplayObject | null | undefined): void {
    object?.removeFromParent();
  }

  /** The object's position in stage coordinates. */
  static GetGlobalPos(object: DisplayObject, out: PointLike): PointLike {
    out.x = object.x;
    out.y = object.y;
    return object.parent ? object.parent.localToGlobal(object.x, object.y, out) : out;
  }

  /** Shakes an object that is on screen, `passes` times for `duration` milliseconds. One shake runs at a time. */
  static shakeIt(object: DisplayObject | null | undefined, amplitude: number, duration: number, passes = 1): void {
    if (!object?.stage || passes < 1 || shakes.get(object)?.isRunning) return;
    Tween.removeTweens(object);
    const step = duration / 5;
    const to = (anchorOffsetX: number, anchorOffsetY: number) => ({ anchorOffsetX, anchorOffsetY });
    const tween = Tween.get(object)
      .to(to(0, -amplitude), step)
      .to(to(-amplitude, 0), step)
      .to(to(amplitude, 0), step)
      .to(to(0, amplitude), step)
      .to(to(0, 0), step)
      .call(() => {
        shakes.delete(object);
        DisplayUtils.shakeIt(object, amplitude, duration, passes - 1);
      });
    shakes.set(object, tween);
  }
}
