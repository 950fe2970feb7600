/*
 * Draws an animal's head and the lids that close its eyes. A table picks the drawing for the
 * species, and the eyes are added after it so that nothing covers them. Eyes and lids read their
 * places from the same table, which keeps them on top of each other when a place is moved. Within
 * a head, ears, horns and antlers come first, because the skull has to hide their roots.
 */
import { colors, tone } from '../../pictures/ink';
import { type Drawing, Pen } from '../drawing';
import type { BeastLook } from './look';

const { gold, ink, rose, snow, straw, vermilion } = colors;

/**
 * Only the radii grow with the size; the highlight keeps its distance from the middle.
 */
const eye = (pen: Pen, x: number, y: number, size = 1): Pen =>
  pen.oval(x, y, 3 * size, 4.2 * size, ink).oval(x + 1, y - 1.6, 1.1 * size, 1.5 * size, snow);

/**
 * Heads seen from the side have one eye, those turned towards the viewer have two.
 */
const eyes: Record<BeastLook['species'], readonly [x: number, y: number][]> = {
  horse: [[9, -3]],
  qilin: [[9, -3]],
  wolf: [
    [6, -10],
    [21, -9],
  ],
  tiger: [
    [5, -12],
    [24, -12],
  ],
  ox: [[9, -8]],
};

/** The head turns about 0, 0, where the neck ends; it looks to the right. */
const heads: Record<BeastLook['species'], (pen: Pen, look: BeastLook) => void> = {
  horse(pen, { coat, harness, mane }) {
    pen.fill('M-7-13L-8-29 4-18z', coat);
    pen.fill('M-14-6C-12-20 6-21 18-13L38-5C46-1 46 11 38 13L18 13C4 18-12 12-14-6z', coat);
    // The front edge repeats the curve of the head in the line before, so both have to be changed
    // together.
    pen.fill('M28-8.500l10 3.500C46-1 46 11 38 13L28 13C32 6 32-2 28-8.500z', tone(coat, 0.35), 0);
    pen.fill('M-14-14C-8-24 4-26 14-16 6-15 4-10 4-6-2-12-8-12-14-14z', mane);
    pen.line('M38 1v2', ink, 3.4).line('M32 9c4-1 7-1 9-3', ink, 1.8);
    if (harness) pen.line('M25-9.500C29-2 29 6 26 13M-8 4C4 6 16 4 28 1', harness, 3).disc(27, 2, 2.8, gold, 1.4);
  },
  qilin(pen, look) {
    pen
      .line('M-2-14C-8-26-4-34-12-42M-7-28l-10-2M4-15C2-26 8-32 4-42M4-28l9-5', ink, 6)
      .line('M-2-14C-8-26-4-34-12-42M-7-28l-10-2M4-15C2-26 8-32 4-42M4-28l9-5', gold, 3);
    // The whole horse's head, bridle included, is laid over the roots of the antlers. The whiskers
    // follow because they hang in front of the muzzle.
    heads.horse(pen, look);
    pen
      .line('M36 12c2 8 8 12 16 10M30 13c0 8 4 14 10 16', ink, 4.5)
      .line('M36 12c2 8 8 12 16 10M30 13c0 8 4 14 10 16', look.mane, 2.2);
  },
  tiger(pen, { coat, harness, mane }) {
    // Both ears go behind the face, which covers their lower halves.
    pen.disc(-13, -34, 8, coat).disc(-13, -34, 3.6, rose, 0).disc(22, -36, 8, coat).disc(22, -36, 3.6, rose, 0);
    pen.fill('M-26-12C-26-34-6-40 8-40 26-40 38-30 37-12 38 6 22 14 8 14-10 14-27 6-26-12z', coat);
    pen.fill('M-6 2C-4-7 30-7 34 2 32 11 22 13 13 13 2 13-6 10-6 2z', snow, 0);
    pen.line('M-25-16l10 2M-26-7l11 0M-24 2l9-2M36-16l-6 2M37-7l-5 0', mane, 3.6);
    pen.line('M4-35h14M5-29h12M3-23h16M11-35v12', mane, 2.8);
    pen.fill('M10-5h9l-4.500 5z', rose, 1.6);
    pen.line('M14.500 0v3c-2 4-7 4-9 1M14.500 3c2 4 7 4 9 1', ink, 1.8);
    pen.fill('M7 6l2.500 5 2-4zM18 7l2 4 2.500-5z', snow, 1);
    if (harness) pen.line('M-20 9C-6 18 22 18 32 8', harness, 4);
  },
  wolf(pen, { coat, harness, mane }) {
    pen.fill('M-12-18L-16-40 0-28zM10-28L20-42 22-22z', coat).fill('M-10-22L-13-33-5-27z', rose, 0);
    pen.fill('M-20-4C-20-22-4-30 8-29 20-28 26-20 28-12L44-4C48 2 44 10 36 10L20 9C10 17-4 16-8 10L-20 12-14 4z', coat);
    // Shares its lower edge with the head above, from the nose to the throat. If only one of the
    // two paths changes, the pale jaw no longer meets the outline.
    pen.fill('M10 0C20-6 30-6 42-2L44-4C48 2 44 10 36 10L20 9C10 17-4 16-8 10 2 10 8 6 10 0z', snow, 0);
    pen.fill('M-4-29C6-31 16-28 20-24L10-16C6-22 0-26-4-29z', mane, 0);
    pen.oval(43, -2, 4, 3.2, ink).line('M40 4C34 8 28 7 22 6', ink, 1.8).fill('M30 7l2 5 3-5z', snow, 1);
    pen.line('M1-17l9 4M26-15l-6 2', ink, 2.6);
    if (harness) pen.line('M-16 8C-4 18 10 18 20 10', harness, 4);
  },
  ox(pen, { coat, harness, mane }) {
    pen.fill(
      'M-12-20C-28-20-34-34-28-46-22-36-14-32-4-30zM14-28C26-28 34-38 32-50 24-42 16-40 4-36z',
      tone(straw, 0.1),
    );
    pen.fill('M-14-14l-16-2 8 11z', coat);
    pen.fill('M-17-10C-17-28 2-33 16-27 28-22 34-8 40 0 42 12 32 17 20 16 0 16-16 8-17-10z', coat);
    pen.fill('M22-2C32-6 42-2 41 6 40 15 32 17 20 16 14 10 14 2 22-2z', tone(rose, 0.3), 2);
    pen.oval(34, 3, 2, 2.8, ink).line('M24 12c5 1 9 0 13-3', ink, 1.8);
    pen.fill('M-6-30C4-34 14-30 18-24 10-24 8-18 4-15 0-22-4-26-6-30z', mane);
    // An ox without harness gets a red stroke above its eye in place of ring and bridle.
    if (harness) pen.disc(38, 10, 3.2, gold, 1.6).line('M-10 2C0 8 10 8 18 2', harness, 3.4);
    else pen.line('M5-17l9 3', vermilion, 2.4);
  },
};

export function drawBeastHead(look: BeastLook): Drawing {
  const pen = new Pen();
  heads[look.species](pen, look);
  for (const [x, y] of eyes[look.species]) eye(pen, x, y, look.species === 'tiger' ? 1.2 : 1);
  return pen.done();
}

/** Laid over the eyes to close them. */
export function drawBeastLids({ coat, species }: BeastLook): Drawing {
  const pen = new Pen();
  // A lid of 5 by 6 covers even the tiger's eye, which is 3.6 by about 5 at size 1.2. From a size
  // of about 1.43 on, an eye would show above and below it.
  for (const [x, y] of eyes[species]) pen.oval(x, y, 5, 6, coat).line(`M${x - 4} ${y + 1}c2 2 6 2 8 0`, ink, 1.8);
  return pen.done();
}
