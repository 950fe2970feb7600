/**
 * A pose in the terms of whoever moves a body: angles from upright or from hanging down, forward is positive. Feet
 * are placed, the knees follow.
 */
export type Pose = {
  /** Moves the hip from where it is when standing; y grows downward. */
  x: number;
  y: number;
  /** Turns the whole body about the hip. */
  spin: number;
  lean: number;
  head: number;
  /** The near arm holds the weapon. */
  arm: number;
  elbow: number;
  /** Where the blade points: 0 up, 90 forward. */
  blade: number;
  farArm: number;
  farElbow: number;
  /** The soles, from the point below the hip. */
  footX: number;
  footY: number;
  farFootX: number;
  farFootY: number;
  /** Above 1 the body is stretched upward, below 1 pressed together. */
  stretch: number;
  alpha: number;
  /** 1 open, 0 closed. */
  eyes: number;
};

export const standing: Pose = {
  x: 0,
  y: 0,
  spin: 0,
  lean: 2,
  head: 0,
  stretch: 1,
  alpha: 1,
  eyes: 1,
  arm: -6,
  elbow: 20,
  blade: 62,
  farArm: 10,
  farElbow: 26,
  footX: -9,
  footY: 0,
  farFootX: 9,
  farFootY: -1,
};

/** Joints that follow the body a little later, in frames: it keeps a figure from moving like a board. */
export const delays: Partial<Pose> = { head: 1, elbow: 0.6, blade: 0.8, farArm: 0.8, farElbow: 1.4 };
