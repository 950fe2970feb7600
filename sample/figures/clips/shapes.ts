/*
 * Builds small drawings around 0, 0 that effects lay down with their own place, turn and scale.
 * Each function fills a new Pen and returns what it has collected, so a result can be put many
 * times. Sizes are worked into the coordinates or applied as a last scale, and later shapes cover
 * earlier ones.
 */
import { colors, tone } from '../../pictures/ink';
import { type Drawing, Pen } from '../drawing';

const { snow } = colors;

/** Light as paper-cuts have it: flat rings, each paler than the one around it. */
export function glow(color: string, radius: number, strength = 1): Drawing {
  const pen = new Pen(0);
  // The ovals overlap, so their opacities add up towards the middle; the order from large to small
  // keeps the pale core on top.
  pen
    .oval(0, 0, radius, radius, color, 0, 0.16 * strength)
    .oval(0, 0, radius * 0.74, radius * 0.74, color, 0, 0.24 * strength);
  return pen.oval(0, 0, radius * 0.48, radius * 0.48, tone(color, 0.5), 0, 0.5 * strength).done();
}

/** A star with long points up, down and to the sides. */
export function spark(color: string, size: number): Drawing {
  // The path goes round from tip to notch; the notches lie only 0.16 of the size from the middle
  // on both axes, which makes the points thin.
  const [far, near] = [size, size * 0.16];
  const d = `M0 ${-far}L${near} ${-near} ${far} 0 ${near} ${near} 0 ${far} ${-near} ${near} ${-far} 0 ${-near} ${-near}z`;
  return new Pen(0)
    .fill(d, tone(color, 0.3))
    .oval(0, 0, near * 1.5, near * 1.5, snow)
    .done();
}

export function star(color: string, size: number): Drawing {
  const points = Array.from({ length: 10 }, (_, at) => {
    // Ten steps of 36 degrees, with tips at even steps and notches at odd ones. For size 10 the
    // path starts at 0.0 -10.0, straight up, and goes on to 2.7 -3.7.
    const [turn, reach] = [(at * Math.PI) / 5, at % 2 ? size * 0.46 : size];
    return `${(Math.sin(turn) * reach).toFixed(1)} ${(-Math.cos(turn) * reach).toFixed(1)}`;
  });
  return new Pen(2.4).fill(`M${points.join('L')}z`, color).done();
}

/** Rays of two lengths about the middle. */
export function rays(color: string, radius: number, count: number): Drawing {
  const pen = new Pen(0);
  const ray = new Pen(0)
    .fill(`M${-radius * 0.05} ${-radius * 0.3}L0 ${-radius}L${radius * 0.05} ${-radius * 0.3}z`, color)
    .done();
  // Odd rays are shorter, so only an even count alternates all the way round; with an odd one, two
  // long rays meet.
  for (let at = 0; at < count; at++) pen.put(ray, 0, 0, { turn: (at * 360) / count, scale: at % 2 ? 0.76 : 1 });
  return pen.done();
}

/** A flame on its foot. */
export function flame(color: string, height: number, sway = 0): Drawing {
  // Drawn for a height of 100 with the foot at 0, 0, so the three layers stay joined there at any
  // scale. Sway is scaled as well: 10 at a height of 30 moves the tip by 10 * 1.6 * 0.3 = 4.8.
  const body = (scale: number) =>
    `M0 0C${-30 * scale} 0 ${-34 * scale} ${-30 * scale} ${-16 * scale} ${-50 * scale} ${-14 * scale} ${-36 * scale} ${-6 * scale} ${-36 * scale} ${-6 * scale} ${-46 * scale} ${(-10 + sway) * scale} ${-64 * scale} ${sway * scale} ${-84 * scale} ${sway * 1.6 * scale} ${-100 * scale} ${18 * scale} ${-80 * scale} ${20 * scale} ${-60 * scale} ${18 * scale} ${-48 * scale} ${34 * scale} ${-28 * scale} ${30 * scale} 0 0 0z`;
  const size = height / 100;
  const pen = new Pen(0).fill(body(size), color).fill(body(size * 0.68), tone(color, 0.4));
  return pen.fill(body(size * 0.36), snow).done();
}

/** A ring on the ground, seen from above at a slant, that breaks into pieces. */
export function groundRing(color: string, radius: number, width: number, turn = 0): Drawing {
  const pen = new Pen(0);
  // The turn is added before the flattening, so pieces travel along the oval; turning the finished
  // drawing would tilt the oval itself.
  const point = (angle: number, reach: number) => {
    const at = ((angle + turn) * Math.PI) / 180;
    return `${(Math.cos(at) * reach).toFixed(1)} ${(Math.sin(at) * reach * 0.38).toFixed(1)}`;
  };
  // Each piece spans 6 * 5.5 = 33 of 45 degrees, which leaves gaps of 12. A turn of 45 therefore
  // looks like a turn of 0.
  for (let from = 0; from < 360; from += 45) {
    const outer = Array.from({ length: 7 }, (_, step) => point(from + step * 5.5, radius));
    // Runs backwards, so that the outline closes without crossing itself.
    const inner = Array.from({ length: 7 }, (_, step) => point(from + 33 - step * 5.5, radius - width));
    pen.fill(`M${outer.join('L')}L${inner.join('L')}z`, color);
  }
  return pen.done();
}

export const crescent = (color: string, size: number): Drawing => {
  const whole = new Pen(0);
  whole.fill('M-60-66C10-104 92-50 92 14 92 40 82 62 64 78 74 32 58-6 26-32-2-54-30-64-60-66z', color);
  whole.fill('M-34-72C26-92 84-44 84 14 84 34 78 50 70 62 76 24 60-12 32-38 12-56-12-66-34-72z', snow);
  // The paths have fixed coordinates, and only this scale applies the size: 50 halves them.
  return new Pen(0).put(whole.done(), 0, 0, { scale: size / 100 }).done();
};

export const puff = (color: string, size: number): Drawing =>
  new Pen(0)
    .oval(-size * 0.4, size * 0.1, size * 0.55, size * 0.5, color)
    .oval(size * 0.4, size * 0.15, size * 0.5, size * 0.45, color)
    .oval(0, -size * 0.25, size * 0.62, size * 0.56, tone(color, 0.2))
    .done();
