/*
 * Draws a loaded wagon and its horse as a looping effect, once for each cloth colour, and pairs
 * each with a numbered name pattern. Sine waves of part move the body, legs and load, so they
 * return to their start when part reaches 1. The order of the fills is the depth: horse, shafts,
 * wheels, sacks and finally the box.
 */
import { colors, tone } from '../../pictures/ink';
import type { Effect } from './effects';

const { amber, gold, ink, jade, plum, river, straw, vermilion, wood } = colors;
const wave = (part: number, shift = 0): number => Math.sin((part + shift) * Math.PI * 2);

/** A horse before a wagon full of sacks, from behind: it goes up the road. The cloth tells the quality. */
const wagon = (cloth: string): Effect => ({
  frames: 8,
  frameRate: 10,
  draw(pen, part) {
    const [sway, step] = [wave(part) * 2, wave(part, 0.25) * 4];
    const coat = tone(wood, 0.12);
    pen.oval(0, 58, 62, 12, ink, 0, 0.3);
    // The legs take the step with opposite signs, so one rises while the other sinks.
    pen.fill(`M-13 ${-34 + step}v30h9v-30zM4 ${-34 - step}v30h9v-30z`, tone(coat, -0.35), 2.4);
    pen
      .fill(`M-10 ${-62 + sway}C-12 ${-88 + sway} 12 ${-88 + sway} 10 ${-62 + sway}z`, coat, 2.4)
      .fill(`M-10 ${-78 + sway}l2-12 6 8zM10 ${-78 + sway}l-2-12-6 8z`, coat, 2)
      .fill(`M-4 ${-84 + sway}h8v30h-8z`, ink, 0)
      .fill('M-20-24C-24-62 24-62 20-24 14-14-14-14-20-24z', coat, 2.4)
      .fill(`M-4-44h8C8-34 ${4 + sway}-20 ${sway}-10 ${-4 + sway}-20-8-34-4-44z`, ink, 0);
    pen.line('M-30 4L-22-40M30 4L22-40', tone(wood, -0.2), 5);
    for (const x of [-52, 42]) {
      pen.fill(`M${x} 8h10v50h-10z`, tone(wood, -0.35), 2.6);
      for (const spoke of [0, 1, 2]) {
        // The remainder keeps the marks between 12 and 57 on a wheel that spans 8 to 58. After a
        // third of the loop each mark stands where the next one was, so the loop closes.
        const y = 12 + ((part * 3 + spoke) % 3) * 15;
        pen.line(`M${x + 1} ${y.toFixed(1)}h8`, gold, 2);
      }
    }
    const y = wave(part, 0.1) * 1.5;
    for (const [left, top] of [
      [-32, -22],
      [0, -22],
      [-16, -40],
    ]) {
      const edge = top + y;
      pen.fill(`M${left} ${edge + 26}c-4-18 2-26 16-26s20 8 16 26z`, straw, 2.4);
      pen.line(`M${left + 10} ${edge + 6}h12`, wood, 2.4);
    }
    // The box starts at 2 and the lower sacks end at 4, so it must come later to cover their
    // bottoms.
    pen.fill(`M-42 ${2 + y}h84l-6 40h-72z`, wood, 2.6).fill(`M-34 ${8 + y}h68l-4 24h-60z`, cloth, 2.2);
    pen.disc(0, 20 + y, 8, gold, 2.2);
  },
});

/**
 * The position gives the number in the name: jade is 1, vermilion 5. Reordering reassigns the
 * colours.
 */
const cloths = [jade, river, plum, amber, vermilion];

/** Wagons with grain, by their quality. */
export const wagons = cloths.map((cloth, at) => [new RegExp(`liangche${at + 1}$`), wagon(cloth)] as const);
