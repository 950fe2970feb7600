/*
 * Makes a bar whose length is the distance between two points; the caller gets it without a
 * picture and without a parent.
 */
import { MathUtils } from '../../../core/helpers/MathUtils';
import type { PointLike } from '../../../engine/display/geometry';
import { Image } from '../../../engine/ui/Image';

const thickness = 12;

/** A line between two points. */
export function joinLine(from: PointLike, to: PointLike): Image {
  const line = new Image();
  const [dx, dy] = [to.x - from.x, to.y - from.y];
  const length = Math.hypot(dx, dy);
  // Anchored in its middle, the bar turns about the midpoint and its ends meet both points: (0, 0)
  // to (30, 40) gives a length of 50 at (15, 20).
  Object.assign(line, { width: length, height: thickness, anchorOffsetX: length / 2, anchorOffsetY: thickness / 2 });
  line.x = (from.x + to.x) / 2;
  line.y = (from.y + to.y) / 2;
  line.rotation = MathUtils.getAngle(Math.atan2(dy, dx));
  return line;
}
