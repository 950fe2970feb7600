import { Ease } from '../../src/engine/armature/easing';
import type { Keys } from '../../src/engine/armature/format';

/** Leaves out every frame that lies on the straight way between two others, within a tolerance. */
export function toKeys(values: readonly number[], tolerance: number): Keys | undefined {
  if (values.every((value) => Math.abs(value) < tolerance / 2)) return undefined;
  const kept = new Set([0, values.length - 1]);
  const split = (from: number, to: number): void => {
    let worst = 0;
    let at = -1;
    for (let frame = from + 1; frame < to; frame++) {
      const straight = values[from] + ((values[to] - values[from]) * (frame - from)) / (to - from);
      const error = Math.abs(values[frame] - straight);
      if (error > worst) [worst, at] = [error, frame];
    }
    if (worst <= tolerance) return;
    kept.add(at);
    split(from, at);
    split(at, to);
  };
  split(0, values.length - 1);
  const frames = [...kept].sort((one, other) => one - other);
  return frames.flatMap((frame) => [frame, +values[frame].toFixed(1), 0]);
}

/** Takes the whole turns out of a row of angles, so that a limb goes the short way. */
export function unwind(angles: readonly number[]): number[] {
  const out = [...angles];
  out[0] = ((((out[0] + 180) % 360) + 360) % 360) - 180;
  for (let at = 1; at < out.length; at++) out[at] -= Math.round((out[at] - out[at - 1]) / 360) * 360;
  return out;
}

/** Keys that jump: one for each change. */
export const holdKeys = (values: readonly number[]): Keys =>
  values.flatMap((value, at) => (at === 0 || value !== values[at - 1] ? [at, value, Ease.Hold] : []));

/** Keys for numbers about 1, such as sizes and alphas. */
export function factorKeys(values: readonly number[]): Keys | undefined {
  if (values.every((value) => value === 1)) return undefined;
  const keys = toKeys(
    values.map((value) => value * 100),
    0.6,
  );
  return keys?.map((value, at) => (at % 3 === 1 ? +(value / 100).toFixed(3) : value));
}
