const DEGREE = Math.PI / 180;

/**
 * Bends a limb of two bones that hangs from 0, 0, so that it ends at a point. The joint goes forward, or back with
 * `side` -1. Answers both bones' angles, clockwise from hanging down.
 */
export function bendLimb(x: number, y: number, upper: number, lower: number, side = 1): [number, number] {
  const reach = Math.min(upper + lower - 0.1, Math.max(Math.abs(upper - lower) + 6, Math.hypot(x, y)));
  const atTop = Math.acos((upper * upper + reach * reach - lower * lower) / (2 * upper * reach));
  const atJoint = Math.acos((upper * upper + lower * lower - reach * reach) / (2 * upper * lower));
  const first = Math.atan2(x, y) + side * atTop;
  return [-first / DEGREE, -(first - side * (Math.PI - atJoint)) / DEGREE];
}

/** Where a running foot is: on the ground it is left behind, in the air it swings forward. */
export function stepAt(phase: number, stride: number, lift: number): [x: number, y: number] {
  const at = ((phase % 1) + 1) % 1;
  if (at < 0.42) return [stride * (0.9 - (at / 0.42) * 1.9), 0];
  const air = (at - 0.42) / 0.58;
  const forward = air * air * (3 - 2 * air);
  return [stride * (-1 + forward * 1.9), -lift * Math.sin(air * Math.PI) * (1.25 - air * 0.5)];
}
