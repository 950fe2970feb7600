import type { Container } from '../../engine/display/Container';
import { DisplayEvent } from '../../engine/display/DisplayObject';

/** Lets a box grow and shrink about its middle, whatever size its content gives it later. Its layout must centre it. */
export function scaleFromMiddle(box: Container): void {
  const anchor = () => {
    box.anchorOffsetX = box.width / 2;
    box.anchorOffsetY = box.height / 2;
  };
  anchor();
  box.addEventListener(DisplayEvent.RESIZE, anchor);
}
