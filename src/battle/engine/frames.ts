/** Speeds and times of battles are tuned to 60 frames a second. */
const FRAME = 1000 / 60;
/** Most steps that one frame may catch up, so that a slow device does not become slower still. */
const MOST = 4;

/** The number of steps that a frame of this length stands for. */
export const countFrames = (milliseconds: number): number =>
  Math.max(1, Math.min(MOST, Math.round(milliseconds / FRAME)));
