import { type Pose, standing } from './pose';

/** Ways to use a weapon. */
export type Style = 'slash' | 'thrust' | 'cast';

/** How a weapon is held at rest. */
export const stances: Record<Style, Pose> = {
  slash: { ...standing, arm: -14, elbow: 34, blade: 118 },
  thrust: { ...standing, arm: 48, elbow: 32, blade: 16, farArm: -4, farElbow: 18 },
  cast: { ...standing, arm: 4, elbow: 72, blade: 52, farArm: -12, farElbow: 30, lean: 0 },
};

const air = { footX: -22, footY: -36, farFootX: 12, farFootY: -54, stretch: 1.05 };
const flat = { spin: -86, y: 40, x: -12, lean: -4, head: -8, footX: -8, footY: 0, farFootX: 12, farFootY: -8, eyes: 0 };
const upright = { lean: -5, head: -6, arm: 204, elbow: -4, blade: -8, farArm: -24, farElbow: 62 };

/** Poses that many moves pass through. */
export const words = {
  /** The front foot goes forward, the weight follows. */
  lunge: { x: 17, y: 9, farFootX: 38, farFootY: 0, footX: -16, footY: 0 },
  gather: { x: -8, y: 5, farFootX: 7, farFootY: 0, footX: -17 },
  leap: air,
  lying: flat,
  proud: { ...upright, footX: -11, footY: 0, farFootX: 13, farFootY: 0 },
} satisfies Record<string, Partial<Pose>>;
