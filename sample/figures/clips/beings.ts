/*
 * Draws small looping pictures, each frame rebuilt from part and the colour alone. Bobbing,
 * swaying and flickering come from sines whose period is one loop, so the last frame leads back
 * into the first. Shapes are laid down back to front, so the order of calls on the pen decides
 * what covers what. The table in clip.ts picks them by path, and some are wrapped there to be
 * moved, enlarged or lettered.
 */
import { colors, tone } from '../../pictures/ink';
import { Pen } from '../drawing';
import type { Effect } from './effects';
import { flame, glow, spark } from './shapes';

const { gold, ink, jade, parchment, snow, straw, vermilion, wood } = colors;
/**
 * One full swing per loop. The shift says how far ahead a piece is, so wave(0, 0.25) is already 1;
 * pieces with different shifts move out of step.
 */
const wave = (part: number, shift = 0): number => Math.sin((part + shift) * Math.PI * 2);
const loop = (draw: Effect['draw'], frames = 10): Effect => ({ frames, frameRate: 10, draw });

/** Small things that are drawn frame by frame: companions in the air, and what stands on a map with its foot at 0, 0. */
export const beings = {
  crane: loop((pen, part, color) => {
    const y = -90 + wave(part) * 5;
    const lift = wave(part, 0.2);
    const wing = new Pen(2.2)
      .fill('M-6 0C-10-22-30-40-52-44-46-30-44-16-34-6-24 4-12 6-6 0z', snow)
      .fill('M-52-44C-46-30-44-16-34-6L-42-8C-50-20-54-32-52-44z', ink, 0)
      .done();
    // The far wing goes down before the body and the near wing after it. Here scaleY runs from
    // -0.1 to 1.1, and below zero the wing flips over to the other side of its joint.
    pen.put(wing, 6, y, { scaleY: 0.5 + lift * 0.6, scaleX: 0.9 });
    pen.fill(
      `M-30 ${y + 4}C-16 ${y - 8} 8 ${y - 8} 18 ${y - 2}L34 ${y - 20}l4 4L24 ${y + 8}C8 ${y + 16}-16 ${y + 14}-30 ${y + 4}z`,
      snow,
      2.4,
    );
    pen
      .disc(38, y - 21, 6, snow, 2.2)
      .fill(`M42 ${y - 23}l15 3-14 3z`, gold, 1.8)
      .fill(`M33 ${y - 26}c3-4 8-3 9 0z`, vermilion, 1.2)
      .oval(40, y - 21, 1.4, 1.8, ink);
    pen
      .put(wing, 0, y + 2, { scaleY: 0.6 + lift * 0.8 })
      .line(`M-28 ${y + 6}l-18 8M-27 ${y + 8}l-14 11`, ink, 2.2)
      .line(`M14 ${y + 8}c4 4 2 8 6 12`, color, 2.4);
  }),
  lantern: loop((pen, part, color) => {
    const y = -84 + wave(part) * 6;
    pen.put(glow(gold, 46 + wave(part, 0.3) * 4, 0.9), 0, y).line(`M0 ${y - 34}v10`, ink, 3);
    pen
      .fill(`M-24 ${y}C-24 ${y - 24} 24 ${y - 24} 24 ${y} 24 ${y + 24}-24 ${y + 24}-24 ${y}z`, color, 2.4)
      .line(`M-9 ${y - 17}c-5 10-5 24 0 34M9 ${y - 17}c5 10 5 24 0 34`, tone(color, -0.3), 2);
    pen
      .fill(`M-11 ${y - 23}h22v7h-22zM-11 ${y + 16}h22v7h-22z`, gold, 2)
      .line(`M-4 ${y + 24}c2 8-2 10 ${wave(part) * 4} 18M4 ${y + 24}c2 8-2 10 ${wave(part) * 4} 18`, gold, 2.4);
  }),
  campfire: loop((pen, part) => {
    pen.put(glow(vermilion, 62, 0.6), 0, -24).fill('M-34-4l60-10 2 8-60 10zM34-4l-60-10-2 8 60 10z', wood, 2.4);
    // The tall middle flame comes last so that it stands in front. Its lean uses the same sine a
    // quarter loop ahead of its height, so the tip circles instead of moving along a line.
    for (const [x, size, shift] of [
      [-13, 46, 0.3],
      [14, 50, 0.6],
      [0, 76, 0],
    ])
      pen.put(flame(vermilion, size + wave(part, shift) * 7, wave(part, shift + 0.25) * 7), x, -8);
  }, 8),
  banner: loop((pen, part, color) => {
    // Gives three points at x 20, 46 and 72 whose swing grows from 4 to 10 away from the pole. The
    // negative shift delays the outer points, so the wave travels outward.
    const edge = (y: number) =>
      [0.1, 0.35, 0.6].map((shift, at) => `${20 + at * 26} ${(y + wave(part, -shift) * (4 + at * 3)).toFixed(1)}`);
    pen.line('M0 0V-168', ink, 9).line('M0 0V-168', colors.bronze, 4.5).disc(0, -172, 5, gold, 2);
    // The lower edge is reversed because the outline runs out along the top and back along the
    // bottom; unreversed, it would cross itself.
    pen.fill(`M4-160L${edge(-160).join('L')}L${edge(-96).reverse().join('L')}L4-96z`, color, 2.4);
    pen.disc(34, -128 + wave(part, -0.3) * 4, 13, gold, 2.4);
  }),
  chest: loop((pen, part, color) => {
    pen.put(glow(gold, 66 + wave(part) * 4), 0, -34);
    pen
      .fill('M-42-34h84V0h-84z', color, 2.6)
      .fill('M-42-34c0-26 10-34 22-34h40c12 0 22 8 22 34z', tone(color, 0.2), 2.6);
    pen.fill('M-30-66h9V0h-9zM21-66h9V0h-9z', gold, 2).fill('M-9-42H9v20H-9z', gold, 2).oval(0, -33, 3, 4, ink);
    // The two sparks are half a loop apart and shine in turn. The floor of 0.05 keeps the scale
    // above zero while the sine is negative.
    pen
      .put(spark(snow, 15), 28, -60, { scale: Math.max(0.05, wave(part)) })
      .put(spark(snow, 12), -24, -46, { scale: Math.max(0.05, wave(part, 0.5)) });
  }),
  /** A plaque with a gleam over its place; the words on it are the caller's. */
  plaque: loop((pen, part, color) => {
    pen
      .fill('M-84-48L-66-56H66L84-48 78-30 84-12 66-4H-66L-84-12-78-30z', gold, 2.6)
      .fill('M-72-46H72L68-30l4 16H-72l4-16z', color, 2);
    // The gleam slides from -60 towards 50 and then starts over; it does not swing back. The 70
    // after the colour below is a hex opacity, about 0.44, which needs a six-digit hex colour
    // before it.
    const x = -60 + part * 110;
    pen.fill(`M${x}-46h12l-8 32h-12z`, `${snow}70`, 0).line('M-58-30h116', tone(color, -0.2), 2);
    pen.put(spark(snow, 13), 70, -50, { scale: Math.max(0.05, wave(part)) });
  }),
  tree: loop((pen, part) => {
    pen.fill('M-8 0C-4-30-6-50-10-70H8C4-50 6-30 10 0z', wood, 2.6);
    // One shift sets both when a crown sways and its shade: 0, 0.3 and 0.15 give tones of -0.1,
    // 0.08 and -0.01. The crowns move by 2 at most, so the fixed fruit stays on them.
    for (const [x, y, r, shift] of [
      [-30, -84, 30, 0],
      [30, -88, 32, 0.3],
      [0, -118, 36, 0.15],
    ])
      pen.disc(x + wave(part, shift) * 2, y, r, tone(jade, -0.1 + shift * 0.6), 2.6);
    pen
      .disc(-18, -96, 4, vermilion, 1.4)
      .disc(16, -118, 4, vermilion, 1.4)
      .disc(34, -84, 4, parchment, 1.4)
      .disc(-4, -132, 4, straw, 1.4);
  }),
} satisfies Record<string, Effect>;
