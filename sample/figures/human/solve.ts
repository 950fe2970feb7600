import { bendLimb } from '../limb';
import type { Pose } from './pose';

const DEGREE = Math.PI / 180;

/** Where joints lie, in pixels. */
export const frame = {
  hip: 53,
  neck: 42,
  shoulder: { x: -12, y: -35 },
  farShoulder: { x: 11, y: -35 },
  hipJoint: { x: -6, y: 1 },
  farHipJoint: { x: 6, y: 1 },
  upperArm: 18,
  hand: 17,
  thigh: 24,
  shin: 21,
  ankle: 7,
} as const;

/** Angles clockwise on screen, each against the upright figure. */
export interface Joints {
  thigh: number;
  shin: number;
  foot: number;
  farThigh: number;
  farShin: number;
  farFoot: number;
}

/** A leg whose sole comes to a point. A foot on the ground lies flat, one in the air hangs. */
function bend(joint: { x: number; y: number }, x: number, y: number, lift: number): [number, number, number] {
  const [thigh, shin] = bendLimb(x - joint.x, y - frame.ankle - joint.y, frame.thigh, frame.shin);
  return [thigh, shin, shin * Math.min(1, lift / 14)];
}

export function solveLegs(pose: Pose): Joints {
  const { footX, footY, farFootX, farFootY, x, y } = pose;
  const ground = frame.hip - y;
  const [thigh, shin, foot] = bend(frame.hipJoint, footX - x, ground + footY, -footY);
  const [farThigh, farShin, farFoot] = bend(frame.farHipJoint, farFootX - x, ground + farFootY, -farFootY);
  return { thigh, shin, foot, farThigh, farShin, farFoot };
}

/**
 * Something soft that hangs from the body: it is pulled down and back, and swings on when the body stops. Answers its
 * angle at each frame, clockwise from hanging down.
 */
export function swing(
  anchors: readonly { x: number; y: number }[],
  options: { length: number; wind: number; isLoop: boolean; least: readonly number[] },
): number[] {
  const { length, wind, isLoop, least } = options;
  const count = anchors.length;
  const angles: number[] = new Array(count).fill(0);
  let [x, y] = [anchors[0].x - length * 0.12, anchors[0].y + length];
  let [oldX, oldY] = [x, y];
  // A loop goes on until it meets itself, a single move begins at rest.
  for (let step = isLoop ? -3 * (count - 1) : -20; step < count; step++) {
    const at = isLoop ? ((step % (count - 1)) + count - 1) % (count - 1) : Math.max(0, step);
    const anchor = anchors[step === count - 1 ? count - 1 : at];
    const [speedX, speedY] = [(x - oldX) * 0.8, (y - oldY) * 0.8];
    [oldX, oldY] = [x, y];
    x += speedX - wind;
    y += speedY + 3.2;
    let angle = Math.atan2(-(x - anchor.x), y - anchor.y) / DEGREE;
    angle = Math.min(Math.max(angle, least[at]), 115);
    // What would reach into the ground lies on it, under the body of someone who lies on his back.
    const room = (frame.hip - anchor.y) / length;
    if (Math.cos(angle * DEGREE) > room) angle = (Math.acos(Math.max(0, room)) / DEGREE) * (least[at] < -40 ? -1 : 1);
    x = anchor.x - Math.sin(angle * DEGREE) * length;
    y = anchor.y + Math.cos(angle * DEGREE) * length;
    if (step >= 0) angles[step] = angle;
  }
  return angles;
}
