import { Ease, Tween } from '../../../engine/time/tween';

/** Lets bars glide to what they show. A new movement takes the place of one under way. */
export class TweenUtil {
  static tween(target: { value: number }, value: number, duration = 500): void {
    Tween.removeTweens(target);
    Tween.get(target).to({ value }, duration, Ease.circOut);
  }

  static tweenScale(target: { scaleX: number }, scaleX: number, duration = 500): void {
    Tween.removeTweens(target);
    Tween.get(target).to({ scaleX }, duration, Ease.circOut);
  }
}
