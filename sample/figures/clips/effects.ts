/*
 * Holds the shared shape of an effect and the general set of glows, sparks, flames and running
 * lights that paths without a picture of their own fall back on. An effect is a plain record: the
 * caller steps through its frames, hands draw the share of time passed and places the result.
 * Effects that play once lean on burst, far and scatter, while loops use sines and remainders that
 * come round again after one pass. Nothing is remembered between frames, so pieces that move by
 * chance depend on a random source that begins anew each time.
 */
import { colors, tone } from '../../pictures/ink';
import type { NameRandom } from '../../pictures/random';
import { type Drawing, Pen } from '../drawing';
import { crescent, flame, glow, groundRing, puff, rays, spark, star } from './shapes';

const { gold, snow, stone, vermilion } = colors;

/** One effect, drawn for a moment from 0 to below 1. Its middle is at 0, 0. */
export interface Effect {
  /**
   * The caller divides by this to get part, so more frames at the same rate make the effect slower
   * as well as smoother.
   */
  readonly frames: number;
  readonly frameRate: number;
  /**
   * The colour should be a six-digit hex value, as several effects append two hex digits for
   * opacity. Take chance from the given random, with the same calls in each frame, or pieces will
   * jump about.
   */
  readonly draw: (pen: Pen, part: number, color: string, random: NameRandom) => void;
}

const round = Math.PI * 2;
/**
 * One full swing per loop, so a value at the end meets the one at the start. A shift of 0.25 puts
 * it a quarter ahead.
 */
const beat = (part: number, shift = 0): number => Math.sin((part + shift) * round);
/** Rises at once and fades slowly. */
const burst = (part: number): number => Math.min(1, part * 5) * (1 - part) ** 0.7;
/**
 * Quick at first, then settling: halfway through the time, 0.875 of the way is done. There is no
 * clamp, so part must stay within 0 to 1.
 */
const far = (part: number): number => 1 - (1 - part) ** 3;

/** Pieces that fly apart; the same ones in every frame. */
function scatter(pen: Pen, part: number, piece: Drawing, count: number, reach: number, random: NameRandom): void {
  for (let at = 0; at < count; at++) {
    // Even spacing plus a little chance, at most half a radian, keeps pieces from bunching while
    // hiding the regular pattern.
    const angle = (at / count) * round + random.next() * 0.5;
    const distance = reach * far(part) * (0.55 + random.next() * 0.45);
    // Grows with the square of time, like a fall. With a reach of 80 the drop is 6 at half time
    // and nears 24 at the end, bending the straight flight downwards.
    const drop = part * part * reach * 0.3;
    const placing = { scale: (1 - part) * (0.6 + random.next() * 0.6), turn: part * 160 };
    pen.put(piece, Math.cos(angle) * distance, Math.sin(angle) * distance + drop, placing);
  }
}

const once = (draw: Effect['draw'], frames = 10): Effect => ({ frames, frameRate: 18, draw });
/**
 * Meant for draws that end where they began; compare once above, which is faster and has no need
 * to close.
 */
const loop = (draw: Effect['draw'], frames = 10): Effect => ({ frames, frameRate: 10, draw });

/** Two lights that run round a button. */
export const runningLight = (radius: number, size: number): Effect => ({
  frames: 12,
  frameRate: 14,
  draw(pen, part) {
    pen.ring(0, 0, radius, `${gold}80`, size * 0.7);
    // The lights are half a turn apart and each moves half a turn per loop, so at the end each
    // stands where the other started and the loop closes without a visible jump.
    for (const start of [0, 0.5]) {
      for (let step = 0; step < 12; step++) {
        // Later steps lie further behind the light, 0.018 of a turn each, and get smaller and
        // fainter, which makes the tail.
        const angle = (start + part / 2 - step * 0.018) * round;
        const [x, y, dot] = [Math.cos(angle) * radius, Math.sin(angle) * radius, size * (1 - step * 0.07)];
        pen.oval(x, y, dot, dot, step < 4 ? snow : tone(gold, 0.4), 0, 0.95 - step * 0.07);
      }
    }
  },
});

/** Two lights that run round a frame, whose middle may lie beside that of the effect. */
export const runningFrame = (width: number, height: number, x = 0, y = 0, strength = 1): Effect =>
  loop((pen, part, color) => {
    const [left, top, right, bottom] = [x - width / 2, y - height / 2, x + width / 2, y + height / 2];
    const length = 2 * (width + height);
    // Turns a share of the outline into a point, clockwise from the top left corner. For 84 x 84
    // the outline is 336 long, so a share of 0.5 gives way 168, which is the bottom right corner.
    const at = (share: number): [number, number] => {
      // Adding 1 and taking the remainder again handles negative shares, which the tail produces
      // at the start: -0.1 becomes 0.9.
      const way = (((share % 1) + 1) % 1) * length;
      if (way < width) return [left + way, top];
      if (way < width + height) return [right, top + way - width];
      if (way < 2 * width + height) return [right - (way - width - height), bottom];
      return [left, bottom - (way - 2 * width - height)];
    };
    pen.line(`M${left} ${top}H${right}V${bottom}H${left}z`, `${color}60`, 5 * strength);
    for (const start of [0, 0.5]) {
      for (let step = 0; step < 14; step++) {
        // The gap between dots is a length, 4.6 times strength, divided by the outline. The tail
        // is therefore equally long on small and large frames.
        const [dotX, dotY] = at(start + part / 2 - (step * 4.6 * strength) / length);
        const size = (6.5 - step * 0.36) * strength;
        pen.oval(dotX, dotY, size, size, step < 4 ? snow : tone(color, 0.3), 0, 0.9 - step * 0.06);
      }
    }
  }, 12);

export const effects = {
  slash: once((pen, part, color) => {
    pen.put(crescent(tone(color, 0.3), 100), 0, 0, {
      turn: -50 + far(part) * 80,
      scale: 0.8 + part * 0.3,
      alpha: 1 - part ** 2,
    });
  }, 8),
  hit: once((pen, part, color, random) => {
    // The glow spreads while it fades, and the spark flares and is gone; the scattered pieces
    // carry the rest of the movement.
    pen.put(glow(color, 62 * far(part), 1 - part)).put(spark(color, 70 * burst(part)), 0, 0, { turn: 20 });
    scatter(pen, part, spark(color, 14), 7, 84, random);
  }, 8),
  sparkle: once((pen, part, color, random) => {
    pen
      .put(glow(color, 52, burst(part)))
      .put(rays(tone(color, 0.4), 74 * far(part), 12), 0, 0, { alpha: 1 - part, turn: part * 40 });
    scatter(pen, part, spark(color, 15), 9, 80, random);
  }, 12),
  smoke: once((pen, part, _, random) => {
    // Each puff takes two random numbers, so its column is the same in every frame. It drifts
    // outward and up by 50 while growing and thinning.
    for (let at = 0; at < 6; at++) {
      const [x, y] = [(random.next() - 0.5) * 90, random.next() * 20];
      const placing = { scale: 0.5 + far(part) * 0.9, alpha: (1 - part) * 0.8 };
      pen.put(puff(tone(stone, 0.4), 24), x * (0.5 + part), y - part * 50, placing);
    }
  }, 10),
  levelUp: once((pen, part, color, random) => {
    // All three columns of light share this width and height factor. The narrower ones are more
    // opaque, so the light is strongest along the middle.
    const width = burst(part);
    for (const [breadth, height, alpha] of [
      [62, 112, 0.16],
      [42, 118, 0.26],
      [20, 122, 0.5],
    ]) {
      pen.oval(0, -52, breadth * width, height * width, tone(color, 0.6 - breadth / 120), 0, alpha);
    }
    for (const delay of [0, 0.25]) {
      // Gives the second ring a clock of its own: it waits at 0 until part is 0.25 and then runs
      // the full way in the time left, so part 0.5 gives a third. While it waits its alpha is 0,
      // which hides it.
      const own = Math.max(0, part - delay) / (1 - delay);
      pen.put(groundRing(color, 40 + 50 * far(own), 10, own * 90), 0, 40 - own * 120, {
        alpha: Math.min(own * 8, 1 - own),
      });
    }
    for (let at = 0; at < 8; at++) {
      const [x, start] = [(random.next() - 0.5) * 130, random.next() * 60];
      pen.put(spark(color, 13), x, 40 - start - part * 130, { scale: burst(part) });
    }
  }, 14),
  fire: loop((pen, part, color) => {
    pen.put(glow(color, 56, 0.9 + beat(part) * 0.1));
    for (const [x, size, shift] of [
      [-26, 62, 0.3],
      [25, 66, 0.65],
      [0, 96, 0],
    ])
      pen.put(flame(color, size + beat(part, shift) * 9, beat(part, shift + 0.25) * 8), x, 44);
  }, 8),
  /** Low flames side by side, behind a number. */
  blaze: loop((pen, part, color) => {
    // Five flames at x -78 to 58, tallest in the middle. The step of 0.37 keeps neighbours from
    // flickering together.
    for (const [at, height] of [46, 62, 70, 58, 44].entries()) {
      const shift = at * 0.37;
      pen.put(flame(color, height + beat(part, shift) * 7, beat(part, shift + 0.25) * 7), at * 34 - 78, 36, {
        alpha: 0.75,
      });
    }
  }, 8),
  /** A flat shine behind a number that rises, with sparks that leave the number readable. */
  gain: loop((pen, part, color, random) => {
    for (const share of [1, 0.8, 0.6, 0.4]) {
      pen.oval(0, 0, (118 + beat(part) * 6) * share, 34 * share, tone(color, -0.1), 0, 0.13);
    }
    for (let at = 0; at < 8; at++) {
      const own = (part + random.next()) % 1;
      const [x, size] = [(random.next() - 0.5) * 210, 8 + random.next() * 5];
      // Odd sparks rise from 30 and even ones from -24, by 26 each. The sine makes the scale 0 at
      // both ends, which hides the jump back.
      pen.put(spark(color, size), x, (at % 2 ? 30 : -24) - own * 26, { scale: Math.sin(own * Math.PI) });
    }
  }, 10),
  /** A gleam that runs once along a line of text, which stays readable. */
  lineGleam: once((pen, part, color) => {
    const [x, strength] = [part * 260 - 130, Math.sin(part * Math.PI)];
    for (const share of [1, 0.7, 0.4]) {
      pen.oval(x, 0, 70 * share, 16 * share, tone(color, 0.2), 0, 0.14 * strength);
    }
    pen.put(spark(tone(color, 0.5), 15), x + 44, 0, { scale: strength });
  }, 12),
  /** Sparks to both sides of a title, which stands 150 lower. */
  cheer: once((pen, part, color, random) => {
    for (let at = 0; at < 14; at++) {
      // Sides alternate, and each spark starts 140 from the middle and moves outward by at most
      // 90, leaving the space between free.
      const x = (at % 2 ? 1 : -1) * (140 + random.next() * 90 * far(part));
      const y = 150 + (random.next() - 0.5) * 120 - part * 24;
      pen.put(spark(color, 10 + random.next() * 10), x, y, { scale: Math.sin(part * Math.PI) });
    }
  }, 14),
  light: loop((pen, part, color) => {
    pen.put(glow(color, 84 + beat(part) * 5));
    pen
      .put(rays(tone(color, 0.35), 118, 16), 0, 0, { turn: part * 45, alpha: 0.55 })
      .put(rays(snow, 82, 12), 0, 0, { turn: -part * 60, alpha: 0.35 });
  }, 10),
  /** Lights that run round an icon of 84 x 84. */
  frame: runningFrame(84, 84),
  /** Around an item, in lists where the next one is near. */
  itemFrame: runningFrame(74, 74, 0, 0, 0.55),
  /** Around the head of a good general, and over the stars at its foot. */
  headFrame: runningFrame(76, 76, 0, 0, 0.36),
  headStars: loop((pen, part, color) => {
    for (const [x, shift] of [
      [-15, 0],
      [0, 0.4],
      [15, 0.7],
    ] as const) {
      // The fourth power makes a short flash out of a slow sine: a quarter of the way through it
      // is only 0.25, halfway 1. The shifts let the three stars flash in turn.
      const light = Math.sin(((part + shift) % 1) * Math.PI) ** 4;
      pen.put(spark(tone(color, 0.6), 9), x, 28, { scale: light, alpha: light });
    }
  }, 14),
  ripple: loop((pen, part, color) => {
    for (const shift of [0, 0.5]) {
      // Two rings half a loop apart: while one grows thin at the outside, the other is already
      // halfway out.
      const own = (part + shift) % 1;
      const size = 24 + own * 40;
      pen.ring(0, 0, size, `${tone(color, 0.2)}c0`, 4 * (1 - own) + 0.5);
    }
  }, 12),
  ground: loop((pen, part, color) => {
    pen.put(groundRing(color, 92 + beat(part) * 3, 11, part * 45)).put(groundRing(tone(color, 0.4), 70, 5, -part * 45));
  }, 10),
  halo: loop((pen, part, color) => {
    pen.put(groundRing(color, 84, 12, part * 45), 0, 0, { alpha: 0.9 });
    for (let at = 0; at < 6; at++) {
      const own = (part + at / 6) % 1;
      const angle = (at / 6 + part / 6) * round;
      // The path is much wider than high, 78 to 28, so that the sparks seem to circle on flat
      // ground while they climb by 36.
      pen.put(spark(color, 12), Math.cos(angle) * 78, Math.sin(angle) * 28 - own * 36, {
        scale: Math.sin(own * Math.PI),
      });
    }
  }, 10),
  water: loop((pen, part, color) => {
    // Eight steps of 17.5 cross the 140 of width. A wave spans four steps, and part moves it by
    // exactly one wave per loop, so the surface flows on without a seam.
    const crest = (shift: number) =>
      `M-70-50${Array.from({ length: 8 }, (_, at) => `L${-70 + (at + 1) * 17.5} ${(-50 + Math.sin((at / 4 + part + shift) * round) * 4).toFixed(1)}`).join('')}V70H-70z`;
    pen.fill(crest(0.3), tone(color, -0.2)).fill(crest(0), color);
    // Bubbles rise from 60 to -30 and start over there, still below the surface, which lies around
    // -50.
    for (const [x, shift] of [
      [-30, 0],
      [14, 0.4],
      [36, 0.7],
    ])
      pen.oval(x, 60 - ((part + shift) % 1) * 90, 4, 4, tone(color, 0.5), 0, 0.7);
  }, 10),
  /** A gleam that runs over a button or a card. */
  sweep: loop((pen, part, color) => {
    const x = -90 + part * 180;
    // Zero at both ends of the way, so the gleam is unseen when it jumps from right back to left.
    const strength = Math.sin(part * Math.PI);
    const gleam = new Pen(0)
      .fill('M-10-42h34l-24 84h-34z', `${snow}40`)
      .fill('M0-42h14l-24 84h-14z', `${snow}60`)
      .done();
    pen.put(gleam, x, 0, { alpha: strength }).put(spark(color, 16), x + 16, -34, { scale: strength });
  }, 10),
  swords: loop((pen, part, color, random) => {
    // Halving part and dropping the sign gives one meeting per loop: 0 at the start, 1 in the
    // middle, back to 0.
    const clash = Math.abs(beat(part / 2));
    const blade = new Pen(2.2)
      .fill('M-4 30V-44l4-10 4 10v74z', '#b9c4c4')
      .fill('M-10 28h20v6h-20zM-3 34h6v14h-6z', gold)
      .done();
    pen.put(blade, -12, 4, { turn: 46 - clash * 10 }).put(blade, 12, 4, { turn: -46 + clash * 10 });
    // Dividing by 0.6 squeezes the whole burst into the first part of the loop; the pieces have
    // shrunk almost to nothing when the test stops them.
    if (part < 0.6) scatter(pen, part / 0.6, spark(color, 15), 6, 54, random);
  }, 10),
  stars: once((pen, part, color, random) => {
    // Shoots up to 1.25 by 0.4, then settles to 1 at about 0.61. Both branches give 1.25 at the
    // change, so there is no jump; at 0.5 the size is 1.13.
    const size = part < 0.4 ? far(part / 0.4) * 1.25 : 1.25 - Math.min(0.25, (part - 0.4) * 1.2);
    pen.put(glow(color, 60, 1 - part)).put(star(gold, 34), 0, 0, { scale: size, turn: (1 - far(part)) * -120 });
    scatter(pen, part, star(tone(gold, 0.4), 9), 8, 82, random);
  }, 12),
  forge: once((pen, part, color, random) => {
    pen.put(glow(vermilion, 58 * far(part), 1 - part)).put(spark(color, 62 * burst(part)));
    scatter(pen, part, new Pen(0).oval(0, 0, 3, 8, tone(gold, 0.3)).done(), 14, 92, random);
  }, 10),
  aura: loop((pen, part, color) => {
    for (let at = 0; at < 7; at++) {
      const own = (part + at / 7) % 1;
      // Spreads the flames unevenly without using random: the first three stand at about 0, 26 and
      // -38.
      const x = Math.sin(at * 2.4) * 38;
      pen.put(flame(color, 34), x, 50 - own * 110, { scale: Math.sin(own * Math.PI), alpha: 0.7 });
    }
  }, 10),
  /** Along a blade that points up; its middle is at 0, 0. */
  bladeGlow: loop((pen, part, color) => {
    // The two edges bulge in turn, one growing as the other shrinks. The swings must stay smaller
    // than the 15 and 16 they are added to, because the minus sign for the left edge is written
    // into the text and a negative value would give two.
    pen.fill(
      `M0-52C${16 + beat(part) * 3}-30 ${15 - beat(part) * 2} 10 8 32 4 40-4 40-8 32-${15 + beat(part) * 2} 10-${16 - beat(part) * 3}-30 0-52z`,
      `${color}70`,
    );
    for (const [x, shift] of [
      [-9, 0],
      [8, 0.35],
      [-2, 0.7],
    ]) {
      // Each flame climbs 74 along the blade on a clock of its own, and is scaled to nothing where
      // it wraps round.
      const own = (part + shift) % 1;
      pen.put(flame(color, 26), x, 34 - own * 74, { scale: Math.sin(own * Math.PI), alpha: 0.85 });
    }
  }, 8),
  bladeFlash: loop((pen, part, color) => {
    for (const [y, shift] of [
      [-44, 0],
      [-14, 0.4],
      [18, 0.7],
    ])
      pen.put(spark(color, 17), 0, y, { scale: Math.max(0, beat(part, shift)) + 0.05, turn: part * 90 });
  }, 10),
} satisfies Record<string, Effect>;
