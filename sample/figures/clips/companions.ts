/*
 * Draws floating animals as loops of ten frames, each built anew from part and the given colour. A
 * slow sine moves the whole animal up and down, and faster or shifted ones move wings, tail and
 * fins against it. Movable limbs are made as separate drawings around their own joint and then put
 * in place, turned or stretched. clip.ts hangs them lower before use, so heights here are measured
 * from the ground.
 */
import { colors, tone } from '../../pictures/ink';
import { Pen } from '../drawing';
import type { Effect } from './effects';
import { flame, glow, spark } from './shapes';

const { gold, ink, snow } = colors;
const wave = (part: number, shift = 0): number => Math.sin((part + shift) * Math.PI * 2);
const loop = (draw: Effect['draw'], frames = 10): Effect => ({ frames, frameRate: 10, draw });

/** Animals that float in the air beside a player. */
export const companions = {
  butterfly: loop((pen, part, color, random) => {
    const y = -88 + wave(part) * 7;
    const wing = new Pen(2.2)
      .fill('M0 0C8-34 44-52 54-34 60-16 38 2 0 4z', color)
      .fill('M0 4C22 4 42 16 34 32 24 44 6 28 0 6z', tone(color, 0.25))
      .fill('M14-8C20-24 38-34 44-28 46-18 32-8 14-6z', tone(color, 0.5), 0)
      .done();
    // Taking the absolute value gives two wingbeats per loop, between 0.45 and 1.05. The wings
    // never close fully, and the negative scaleX mirrors the one drawing for the other side.
    const open = 0.45 + Math.abs(wave(part)) * 0.6;
    pen
      .put(glow(color, 50, 0.7), 0, y)
      .put(wing, 0, y, { scaleX: -open, scaleY: 1 })
      .put(wing, 0, y, { scaleX: open, scaleY: 1 });
    pen.oval(0, y + 2, 3.6, 15, ink).line(`M-1 ${y - 12}c-3-10-9-14-13-14M1 ${y - 12}c3-10 9-14 13-14`, ink, 2);
    for (let at = 0; at < 4; at++) {
      // Each speck starts at its own point of the fall and wraps round. It shrinks to nothing as
      // it reaches the end, so the jump back to the top hardly shows.
      const own = (part + random.next()) % 1;
      pen.put(spark(tone(color, 0.4), 8), (random.next() - 0.5) * 70, y + 20 + own * 44, { scale: 1 - own });
    }
  }),

  koi: loop((pen, part, color) => {
    const y = -86 + wave(part, 0.25) * 5;
    for (const [x, shift] of [
      [-40, 0],
      [26, 0.4],
      [50, 0.7],
    ]) {
      // A bubble climbs 70 and swells from 4 to 7 in one loop; the shifts keep the three from
      // rising side by side.
      const own = (part + shift) % 1;
      pen.disc(x, y + 26 - own * 70, 4 + own * 3, `${snow}90`, 1.6);
    }
    // Kept apart from the body so that it can swing by 14 degrees around its root at 0, 0. It is
    // put first, and the body then covers the joint.
    const tail = new Pen(2.2).fill('M4-4C-14-10-30-26-40-18-32-4-32 6-40 22-28 26-12 12 4 4z', color).done();
    const body = new Pen(2.2)
      .fill('M-8-14C-2-36 12-34 20-14zM2 14c-2 16-14 20-20 18 2-8 6-16 8-20z', color)
      .fill('M-36 0C-18-24 22-24 46-2 22 20-18 20-36 0z', snow)
      .fill('M-22-12C-10-20 4-19 8-17 6-4-10-2-22-12zM22-15c10 3 18 8 24 13-8 4-20 2-24-13z', color, 0)
      .disc(33, -3, 2.6, ink, 0)
      .line('M44 2c6 4 8 8 6 12M40 4c3 5 2 9-1 12', gold, 1.8)
      .done();
    pen.put(tail, -32, y, { turn: wave(part) * 14 }).put(body, 0, y, { turn: wave(part, 0.4) * 3 });
  }),

  phoenix: loop((pen, part, color) => {
    const y = -92 + wave(part) * 5;
    const lift = wave(part, 0.2);
    pen.put(glow(color, 62, 0.6), 0, y);
    for (const [turn, length] of [
      [-118, 70],
      [-100, 84],
      [-82, 66],
    ]) {
      // The angle also serves as the phase: -118, -100 and -82 divided by 90 give three different
      // shifts, so the tail feathers wave one after another.
      pen.put(flame(color, length, wave(part, turn / 90) * 7), -16, y + 8, { turn });
    }
    // One drawing serves as both wings: flatter and behind the body for the far side, fuller and
    // in front for the near side.
    const wing = new Pen(2.2)
      .fill('M0 0C-8-24-30-46-56-50-50-38-52-34-44-28-46-22-40-18-34-16-32-10-24-4 0 6z', color)
      .fill('M-6-2C-16-20-32-34-46-40-38-22-24-8-6-2z', gold, 0)
      .done();
    const pale = tone(color, 0.35);
    const body = new Pen(2.2)
      .line('M32-30c-4-8-12-10-16-8M35-31c0-8-4-14-8-15M38-30c4-6 4-12 2-16', gold, 2.6)
      .fill('M-26 6C-12-8 8-8 18-4L32-24l6 4L26 6C10 16-12 14-26 6z', pale)
      .disc(36, -25, 7, pale)
      .fill('M41-28l14 4-14 3z', gold, 1.8)
      .oval(38, -26, 1.5, 2, ink)
      .done();
    pen
      .put(wing, 10, y, { scaleY: 0.5 + lift * 0.6, scaleX: 0.85 })
      .put(body, 0, y)
      .put(wing, 2, y + 2, { scaleY: 0.6 + lift * 0.8 });
  }),
} satisfies Record<string, Effect>;
