/*
 * Draws the five pictures of a blast in the colour of its element. Ring, glow, flash and wave have
 * the same shape for all elements, and only the piece differs. It is drawn once, although the
 * skeleton shows it in eight slots.
 */
import { colors, tone } from '../../pictures/ink';
import { crescent, flame, glow, groundRing, spark } from '../clips/shapes';
import { type Drawing, Pen } from '../drawing';
import type { BlastLook } from './look';

const { gold, jade, river, snow, vermilion } = colors;

const tints: Record<BlastLook['element'], string> = {
  fire: vermilion,
  ice: river,
  thunder: '#8a7bc8',
  leaf: jade,
  light: gold,
};

/** One of many, as long as 30 and pointing up. */
const pieces: Record<BlastLook['element'], (color: string) => Drawing> = {
  // The pieces have to point up, since the skeleton turns them from there into the direction of
  // flight.
  fire: (color) => flame(color, 44),
  ice: (color) =>
    new Pen(1.8).fill('M0-30L9-8 5 12-5 12-9-8z', tone(color, 0.5)).fill('M0-30L3-8 0 12-4 10-5-8z', snow, 0).done(),
  thunder: (color) => new Pen(1.8).fill('M4-34L-10-4H-1L-6 22 12-12H3L10-34z', tone(color, 0.45)).done(),
  leaf: (color) =>
    new Pen(1.8).fill('M0-26C16-14 14 8 0 18-14 8-16-14 0-26z', color).line('M0-18V22', tone(color, -0.4), 1.8).done(),
  light: (color) => spark(color, 24),
};

/** The pictures of a blast by the slots that show them. */
export function drawBlast({ element }: BlastLook): Record<string, Drawing> {
  const color = tints[element];
  return {
    ring: groundRing(color, 60, 9),
    glow: glow(color, 56),
    flash: spark(color, 60),
    wave: crescent(tone(color, 0.2), 70),
    piece: pieces[element](color),
  };
}
