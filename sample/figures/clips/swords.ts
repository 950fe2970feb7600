/*
 * Draws swords from a few measures and makes a looping effect for each form. The entries of forms
 * drive everything: the key becomes the end of a name pattern, and the measures go through
 * hovering to drawSword. Within a frame, light is laid down first, then the tassel, the sword and
 * the sparks, since later shapes cover earlier ones.
 */
import { colors, tone } from '../../pictures/ink';
import { type Drawing, Pen } from '../drawing';
import type { Effect } from './effects';
import { glow, rays, spark } from './shapes';

const { gold, ink, snow, wood } = colors;
const wave = (part: number, shift = 0): number => Math.sin((part + shift) * Math.PI * 2);

/** The guard lies at 0, 0; the blade stands on it, and beneath are grip and tassel. */
interface Form {
  /** Of the blade. */
  length: number;
  width: number;
  guard: string;
}

const guards = {
  bar: 'M-40-8H40l6 8-6 8H-40l-6-8z',
  wings: 'M0-10C14-10 30-14 50-30 48-8 36 10 0 12-36 10-48-8-50-30-30-14-14-10 0-10z',
  cloud: 'M0-12C12-22 30-20 34-8 48-12 54 6 42 10 26 16 10 12 0 14-10 12-26 16-42 10-54 6-48-12-34-8-30-20-12-22 0-12z',
} as const;

/**
 * The keys are matched at the end of effect names, so renaming one changes which names find its
 * sword.
 */
const forms = {
  short: { length: 150, width: 26, guard: guards.bar },
  slim: { length: 214, width: 22, guard: guards.cloud },
  broad: { length: 196, width: 36, guard: guards.wings },
  royal: { length: 222, width: 38, guard: guards.cloud },
} satisfies Record<string, Form>;

function drawSword({ length, width, guard }: Form, color: string): Drawing {
  const half = width / 2;
  // The point takes up the last 26 units: a blade of 150 has straight edges up to -124.
  const tip = 26;
  const pen = new Pen(3);
  pen
    .fill(`M${-half}-8V${tip - length}L0 ${-length} ${half} ${tip - length}V-8z`, tone(color, 0.72))
    .fill(`M0-8V${-length}L${half} ${tip - length}V-8z`, tone(color, 0.42), 0)
    .line(`M0-14V${tip + 6 - length}`, tone(color, -0.15), 2.4);
  // The studs sit from -36 to -124, which is just where the point of the shortest blade begins; a
  // shorter one would need fewer.
  for (let at = 0; at < 5; at++) pen.disc(0, -36 - at * 22, 3.4, gold, 1.4);
  // The guard comes after blade and grip because it hides their ends at -8 and 8.
  pen
    .fill('M-9 8H9V66H-9z', wood)
    .line('M-9 20L9 28M-9 32L9 40M-9 44L9 52', tone(gold, -0.1), 2.6)
    .fill(guard, gold)
    .disc(0, 0, 8, color, 2.4)
    .disc(0, 72, 11, gold, 2.8);
  return pen.done();
}

/** A sword that hovers in its own light. */
const hovering = (form: Form): Effect => ({
  frames: 14,
  frameRate: 10,
  draw(pen, part, color) {
    // Its middle, not its guard, is what windows place.
    const middle = form.length / 2 - 42;
    // The pommel reaches down to 83, so a blade of 150, shifted by 33, spans about -117 to 116.
    const y = middle + wave(part) * 5;
    pen
      .put(glow(color, 118 + wave(part, 0.25) * 6, 0.8))
      .put(rays(tone(color, 0.4), 150, 14), 0, 0, { turn: (part * 360) / 14, alpha: 0.28 });
    const sway = wave(part, 0.3) * 5;
    // The same curve twice: the wider ink stroke shows as an outline around the coloured one. The
    // sword follows and covers the upper end.
    pen
      .line(`M0 ${y + 82}c${sway} 12 ${-sway} 20 ${sway} 30`, ink, 7)
      .line(`M0 ${y + 82}c${sway} 12 ${-sway} 20 ${sway} 30`, color, 3.6)
      .put(drawSword(form, color), 0, y);
    const gleam = y - 12 - part * (form.length - 30);
    pen.put(spark(snow, 20), form.width / 4, gleam, { scale: 0.4 + Math.sin(part * Math.PI) * 0.8 });
    for (let at = 0; at < 6; at++) {
      // The size is 0 at both ends of the way, which hides the jump from the top back to the
      // bottom.
      const own = (part + at / 6) % 1;
      const x = (at % 2 ? 1 : -1) * (34 + 11 * at);
      pen.put(spark(tone(color, 0.3), 10), x, 110 - own * 220, { scale: Math.sin(own * Math.PI) });
    }
  },
});

/** The holy swords, by their form; their colour stands in the name, too. */
export const swordEffects: readonly (readonly [RegExp, Effect])[] = Object.entries(forms).map(([name, form]) => [
  new RegExp(`_shenjian_\\w+_${name}$`),
  hovering(form),
]);
