import { parts } from './baguaRules';

/** The size of the ring, and how far from its centre the parts stand. */
export const ringSize = 320;
const centre = ringSize / 2;
const distance = 120;
const angle = 360 / parts;

/** The point of a place, clockwise from the top. */
export function pointOf(place: number): { x: number; y: number } {
  const turn = ((place * angle - 90) * Math.PI) / 180;
  return { x: centre + distance * Math.cos(turn), y: centre + distance * Math.sin(turn) };
}

/** The place of a tap on the ring; undefined in the centre and outside. */
export function placeAt(x: number, y: number): number | undefined {
  const [dx, dy] = [x - centre, y - centre];
  const length = Math.hypot(dx, dy);
  if (length < 10 || length > centre) return undefined;
  const degrees = (Math.atan2(dy, dx) * 180) / Math.PI;
  return Math.floor(((degrees + 480) % 360) / angle);
}
