import { Rectangle } from '../../../engine/display/geometry';
import type { Shape } from '../../../engine/display/Shape';

/** Darkens an icon while it cools down; the light part grows clockwise from the right with the fraction. */
export class CDTimeViewUtil {
  static drawArc(shape: Shape, radius: number, fraction: number, color = 0x000000, alpha = 0.6): void {
    shape.clear();
    if (fraction >= 1) return;
    shape.fill(color, alpha).moveTo(radius, radius);
    shape
      .arc(radius, radius, radius, Math.PI * 2 * fraction, Math.PI * 2)
      .lineTo(radius, radius)
      .endFill();
  }

  /** For a square icon. Answers how far the shape must be moved to the left and up. */
  static drawRect(shape: Shape, halfSide: number, fraction: number, color = 0x000000, alpha = 0.6): number {
    const radius = Math.SQRT2 * halfSide;
    const offset = radius - halfSide;
    CDTimeViewUtil.drawArc(shape, radius, fraction, color, alpha);
    shape.mask = new Rectangle(offset, offset, halfSide * 2, halfSide * 2);
    return offset;
  }
}
