/*
 * Grows a picture slightly past full size and back in a tween of 900 ms (250 + 100 + 50 + 500),
 * which is returned so that callers can chain what follows.
 */
import { Tween } from '../../../engine/time/tween';
import type { Image } from '../../../engine/ui/Image';
import { scaleFromMiddle } from '../../../ui/framework/scaleFromMiddle';

export const FAR = 0.1;
export const FAINT = 0.3;
export const SPRING = 250;

/** The picture springs forward, a little too far, and stays a moment. */
export function zoom(image: Image): Tween<Image> {
  Tween.removeTweens(image);
  return Tween.get(image)
    .to({ scaleX: 1.05, scaleY: 1.05, alpha: 1 }, SPRING)
    .wait(100)
    .to({ scaleX: 1, scaleY: 1 }, 50)
    .wait(500);
}

export function zoomIn(image: Image): Tween<Image> {
  scaleFromMiddle(image);
  image.scaleX = image.scaleY = FAR;
  image.alpha = FAINT;
  return zoom(image);
}
