/** Battles are made for so many milliseconds a frame. */
const FRAME = 1000 / 60;
/** A frame makes up for no more than these, so that a slow device does not become slower still. */
const MOST = 4;

/** For how many frames one counts that took so long. On slow devices a battle takes its steps in fewer frames. */
export const countFrames = (milliseconds: number): number =>
  Math.max(1, Math.min(MOST, Math.round(milliseconds / FRAME)));
