import { colors, tone } from '../../pictures/ink';
import { type Drawing, Pen } from '../drawing';
import type { Effect } from './effects';
import { flame, glow, groundRing, rays, spark, star } from './shapes';

const { snow } = colors;
const round = Math.PI * 2;
const wave = (part: number, shift = 0): number => Math.sin((part + shift) * round);
const loop = (draw: Effect['draw']): Effect => ({ frames: 10, frameRate: 10, draw });
/** The ground is seen at a slant. */
const lying = { scaleX: 1, scaleY: 0.38 };

/** What is drawn on the ground where a formation stands, seen from above. */
type Plan = (part: number, color: string) => Drawing;

/** Rings that open and close. */
const rings: Plan = (part, color) => {
  const pen = new Pen(0).oval(0, 0, 124, 124, color, 0, 0.2).ring(0, 0, 122, color, 8);
  const gate = new Pen(0).fill('M-16-112L0-84 16-112z', tone(color, 0.4)).done();
  for (let at = 0; at < 8; at++) pen.put(gate, 0, 0, { turn: (at + part) * 45 });
  return pen
    .ring(0, 0, 72 + wave(part) * 4, tone(color, 0.3), 5)
    .oval(0, 0, 40, 40, tone(color, 0.4), 0, 0.6)
    .done();
};

/** The seven stars of the dipper, in the order in which they light up. */
const dipper: Plan = (part, color) => {
  const places = [
    [-84, -44],
    [-48, -30],
    [-20, -8],
    [14, 0],
    [26, 44],
    [76, 38],
    [70, -14],
  ] as const;
  const pen = new Pen(0).oval(0, 0, 124, 124, color, 0, 0.2).ring(0, 0, 122, color, 7);
  pen.ring(0, 0, 108, tone(color, 0.4), 3);
  pen.line(`M${places.map((place) => place.join(' ')).join('L')}L14 0`, tone(color, 0.4), 4);
  places.forEach(([x, y], at) => {
    const light = Math.max(0, wave(part, -at / 7)) ** 2;
    pen.put(glow(color, 26, 0.6 + light), x, y).put(star(tone(color, 0.5), 13 + light * 7), x, y);
  });
  return pen.done();
};

/** The eight trigrams about light and dark. One after the other lights up. */
const trigrams: Plan = (part, color) => {
  const pen = new Pen(0).oval(0, 0, 124, 124, color, 0, 0.2).ring(0, 0, 122, color, 6).ring(0, 0, 62, color, 5);
  const signs = [0b111, 0b110, 0b101, 0b100, 0b000, 0b001, 0b010, 0b011];
  signs.forEach((whole, at) => {
    const light = Math.max(0, wave(part, -at / 8)) ** 2;
    const sign = new Pen(0);
    for (let line = 0; line < 3; line++) {
      const y = -106 + line * 13;
      sign.fill(whole & (1 << line) ? `M-20 ${y}h40v8h-40z` : `M-20 ${y}h16v8h-16zM4 ${y}h16v8h-16z`, snow);
    }
    pen.put(sign.done(), 0, 0, { turn: at * 45, alpha: 0.5 + light / 2 });
  });
  const dark = tone(color, -0.3);
  const both = new Pen(0)
    .oval(0, 0, 46, 46, dark)
    .fill('M0-46A46 46 0 0 1 0 46 23 23 0 0 1 0 0 23 23 0 0 0 0-46z', snow)
    .oval(0, 23, 7, 7, snow)
    .oval(0, -23, 7, 7, dark);
  return pen.put(both.done(), 0, 0, { scale: 1 + wave(part) * 0.05, turn: wave(part) * 12 }).done();
};

/** A formation as it lies around a player who fights, and as it stands for itself: its seal floats over the ground. */
const formation = (plan: Plan) => ({
  around: loop((pen, part, color) => pen.put(plan(part, color), 0, 0, lying)),
  alone: loop((pen, part, color, random) => {
    const drawn = plan(part, color);
    const y = -124 + wave(part) * 4;
    pen.put(drawn, 0, 0, { ...lying, alpha: 0.75 });
    pen.fill(`M-52 0L-74 ${y}H74L52 0z`, `${tone(color, 0.3)}30`);
    pen.put(glow(color, 104, 0.9), 0, y).put(drawn, 0, y, { scale: 0.58 });
    rise(pen, part, color, random);
  }),
});

/** Sparks that rise from the edge. */
const rise: Effect['draw'] = (pen, part, color, random) => {
  for (let at = 0; at < 8; at++) {
    const own = (part + random.next()) % 1;
    const angle = (at / 8) * round;
    const place = [Math.cos(angle) * 112, Math.sin(angle) * 42 - own * 62] as const;
    pen.put(spark(tone(color, 0.4), 12), ...place, { scale: Math.sin(own * Math.PI) });
  }
};

/** Light around a player: his halos, and the formations in which he fights. */
export const grounds = {
  stars: loop((pen, part, color) => {
    pen.put(groundRing(tone(color, 0.2), 92, 5, -part * 45)).put(groundRing(color, 66, 4, part * 45));
    for (let at = 0; at < 7; at++) {
      const angle = (at / 7 + part / 7) * round;
      const placing = { scale: 0.8 + Math.sin(angle) * 0.25, turn: part * 51 };
      pen.put(star(tone(color, 0.3), 13), Math.cos(angle) * 84, Math.sin(angle) * 32, placing);
    }
  }),
  sun: loop((pen, part, color) => {
    const light = new Pen(0).put(rays(tone(color, 0.3), 118, 16), 0, 0, { turn: part * 45 }).done();
    pen.put(light, 0, 0, { ...lying, alpha: 0.6 }).put(groundRing(color, 92, 14, part * 45));
    for (let at = 0; at < 8; at++) {
      const own = (part + at / 8) % 1;
      const angle = (at / 8) * round;
      pen.put(flame(color, 30), Math.cos(angle) * 84, 6 + Math.sin(angle) * 32 - own * 14, {
        scale: Math.sin(own * Math.PI),
        alpha: 0.85,
      });
    }
  }),
  rings: formation(rings),
  dipper: formation(dipper),
  trigrams: formation(trigrams),
  /** Before a player whose formation lies around him. */
  sparks: loop(rise),
};
