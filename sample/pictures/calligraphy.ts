/*
 * Paints one word over three layers of a brush stroke and returns the pieces as SVG markup; the
 * word decides the colour, and its length the size of the letters.
 */
import { colors, glyph, tone } from './ink';

const { amber, ink, jade, plum, river, snow, vermilion } = colors;

/** Colours of what a skill's name speaks of. */
const elements: readonly [RegExp, string][] = [
  [/火|炎/, vermilion],
  [/雷|电/, plum],
  [/冰|水|霜/, river],
  [/风|木|兑|巽/, jade],
];

/** The name of a skill, written with a broad brush. */
export function calligraphy(w: number, h: number, word: string): string {
  const color = elements.find(([pattern]) => pattern.test(word))?.[1] ?? amber;
  const [top, bottom] = [h * 0.24, h * 0.8];
  const strokeAt = (inset: number, fill: string, alpha: number) =>
    `<path d="M${inset} ${h * 0.56}C${w * 0.18} ${top + inset * 0.4} ${w * 0.5} ${h * 0.42} ${w - inset} ${top + inset * 0.3}L${w - inset * 2.4} ${h * 0.5}L${w - inset * 1.2} ${h * 0.58}C${w * 0.72} ${bottom} ${w * 0.3} ${h * 0.7} ${inset * 1.6} ${bottom - inset * 0.2}L${inset * 2.6} ${h * 0.66}z" fill="${fill}" opacity="${alpha}"/>`;
  const size = Math.min(h * 0.5, (w * 0.74) / word.length);
  const letters = [...word].map((letter, index) => {
    // Offsets count from the middle: with four letters they are -1.5, -0.5, 0.5 and 1.5 steps of
    // size * 1.06.
    const x = w / 2 + (index - (word.length - 1) / 2) * size * 1.06;
    return glyph(letter, x, h * 0.52 + size * 0.36 - (index % 2) * 6, size, snow, size * 0.16);
  });
  // The ink layer comes first and is the widest, so it shows as a rim.
  return strokeAt(4, ink, 0.85) + strokeAt(16, color, 0.9) + strokeAt(34, tone(color, 0.3), 0.5) + letters.join('');
}
