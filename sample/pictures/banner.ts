/*
 * Builds the SVG markup of a title cloth, without an outer svg element. Later pieces cover earlier
 * ones, so drawBanner joins them from back to front: the optional rays, two tails, the cloth, its
 * gold seams and the letters.
 */
import { colors, glyph, shape, tone } from './ink';

const { gold } = colors;

export interface Banner {
  cloth: string;
  letters: string;
  /** Light behind a victory. */
  rays?: string;
}

function rays(w: number, h: number, color: string): string {
  const [x, y] = [w / 2, h / 2];
  // The 24 beams stand 15 degrees apart and each is 0.14 radians wide, which leaves gaps between
  // them; odd ones reach further.
  const beams = Array.from({ length: 24 }, (_, index) => {
    const angle = (index / 24) * 2 * Math.PI;
    const reach = index % 2 ? 0.92 : 0.7;
    const at = (turn: number, far: number) =>
      `${x + Math.cos(angle + turn) * far * x} ${y + Math.sin(angle + turn) * far * y}`;
    return `M${x} ${y}L${at(-0.07, reach)}L${at(0.07, reach)}z`;
  });
  return `<path d="${beams.join('')}" fill="${color}" opacity=".38"/>`;
}

/** The title of a result: large letters on a cloth with swallow tails. */
export function drawBanner(w: number, h: number, word: string, { cloth, letters, rays: light }: Banner): string {
  const [left, right, top, bottom] = [w * 0.16, w * 0.84, h * 0.26, h * 0.78];
  // away is -1 for the left tail and 1 for the right, and mirrors both the width and the notch of
  // 18.
  const tail = (x: number, away: number) =>
    shape(
      `M${x} ${top + 16}h${away * w * 0.13}l${-away * 18} ${(bottom - top) / 2}l${away * 18} ${(bottom - top) / 2}H${x}z`,
      tone(cloth, -0.35),
    );
  const middle = shape(
    `M${left} ${top}Q${w / 2} ${top - 18} ${right} ${top}V${bottom}Q${w / 2} ${bottom - 18} ${left} ${bottom}z`,
    cloth,
  );
  const seam = (y: number) =>
    `<path d="M${left + 8} ${y}Q${w / 2} ${y - 17} ${right - 8} ${y}" fill="none" stroke="${gold}" stroke-width="3"/>`;
  // Height or width sets the limit: at 645 by 200, four letters get min(92, 95.3) = 92.
  const size = Math.min(h * 0.46, (right - left) / (word.length + 0.6));
  const letter = [...word].map((char, index) => {
    const x = w / 2 + (index - (word.length - 1) / 2) * size * 1.12;
    return glyph(char, x, h * 0.5 + size * 0.33, size, letters, size * 0.14);
  });
  return (
    (light ? rays(w, h, light) : '') +
    tail(left + 14, -1) +
    tail(right - 14, 1) +
    middle +
    seam(top + 10) +
    seam(bottom - 8) +
    letter.join('')
  );
}
