/*
 * Draws the brief, large moments of a battle as vector shapes, one frame per call. Each draw gets
 * the share of time passed, from 0 to below 1, and rebuilds its frame from that, keeping nothing
 * between calls. Entries with scattered pieces take their numbers from the random source handed
 * in, in a fixed order, so the pieces move smoothly only if that source starts afresh for each
 * frame. The path patterns in clip.ts choose among the entries.
 */
import { colors, tone } from '../../pictures/ink';
import { Pen } from '../drawing';
import { type Effect, runningLight } from './effects';
import { crescent, glow, rays, spark } from './shapes';

const { amber, gold, ink, snow, vermilion } = colors;
const once = (draw: Effect['draw'], frames: number): Effect => ({ frames, frameRate: 18, draw });
/**
 * Cubic ease-out, quick at first and then settling. The clamp is needed because callers pass
 * values outside 0 to 1: out(0.5) is 0.875, and out(part * 2) rests at 1 from the middle on.
 */
const out = (part: number): number => 1 - (1 - Math.min(1, Math.max(0, part))) ** 3;

const blade = new Pen(2.2)
  .fill('M-4 30V-44l4-10 4 10v74z', '#b9c4c4')
  .fill('M-10 28h20v6h-20zM-3 34h6v14h-6z', gold)
  .done();

function whiten(pen: Pen, alpha: number): void {
  pen.fill('M-18-32H18V32H-18z', snow, 0);
  pen.fade(alpha);
}

/** What fills the screen in a battle for a moment. */
export const battleEffects = {
  /** A broad stroke on which names and faces stand; it opens and folds again. */
  band: once((pen, part, _, random) => {
    // Opens during the first 0.14 of the time, holds until 0.6 and is shut from 0.84, where the
    // second factor reaches 0. The 0.5 added to half still leaves a thin line then.
    const open = out(part / 0.14) * (1 - out((part - 0.6) / 0.24));
    const half = 56 * open + 0.5;
    const slant = 10 * open;
    const stripe = (from: number, to: number, color: string) =>
      pen.fill(
        `M-192 ${from * half + slant}L192 ${from * half - slant}V${to * half - slant}L-192 ${to * half + slant}z`,
        color,
      );
    stripe(-1, 1, ink);
    stripe(-0.9, 0.9, tone(vermilion, -0.35));
    stripe(-0.66, 0.66, tone(vermilion, -0.1));
    stripe(-0.94, -0.86, gold);
    stripe(0.86, 0.94, gold);
    for (let at = 0; at < 16; at++) {
      const y = (random.next() * 1.5 - 0.75) * half;
      const length = 30 + random.next() * 70;
      // Streaks run left from 230 to -230 and wrap round by the remainder. The next line clamps
      // them to the band: x 230 with length 30 gives 200 to 190, which the width test then drops.
      const x = 230 - ((random.next() + part * (1.6 + random.next())) % 1) * 460;
      const [left, right] = [Math.max(-190, x - length), Math.min(190, x)];
      if (right - left > 4) pen.fill(`M${left} ${y}L${right} ${y - 1.6 * open}V${y + 1.6 * open}z`, tone(amber, 0.4));
    }
  }, 22),
  /** Two forces meet. */
  clash: once((pen, part, color, random) => {
    const fade = 1 - part;
    pen
      .put(glow(gold, 130 * out(part * 2), fade))
      .put(rays(tone(gold, 0.4), 190 * out(part * 2), 18), 0, 0, { alpha: fade * 0.8 });
    for (const turn of [-50, 130]) {
      pen.put(crescent(tone(color, 0.2), 72), 0, 0, { turn: turn + out(part * 1.6) * 70, alpha: fade ** 0.7 });
    }
    for (let at = 0; at < 8; at++) {
      const angle = (at / 8) * Math.PI * 2 + random.next();
      const way = 95 * out(part) * (0.6 + random.next() * 0.4);
      pen.put(spark(gold, 12), Math.cos(angle) * way, Math.sin(angle) * way, { scale: fade });
    }
  }, 14),
  /** White over everything; whoever shows it makes it as large as the screen. It comes twice, so it must not blind. */
  flash: once((pen, part) => whiten(pen, 0.5 * (1 - part) ** 1.6), 9),
  lastFlash: once((pen, part) => whiten(pen, 0.7 * (1 - part) ** 1.6), 14),
  /** On a button of 86 x 86. */
  ready: runningLight(46, 7),
  /** Crossed blades before a great war. */
  war: once((pen, part) => {
    // The blades shrink from 2.5 to 1.5 and slide together until part is about 0.42; the spark
    // below peaks at 0.5, just after they meet.
    const size = 1.5 + (1 - out(part * 2.4));
    const [alpha, way] = [Math.min(1, part * 6, (1 - part) * 5), (1 - out(part * 2.4)) * 100];
    pen.put(glow(vermilion, 100, alpha)).put(rays(gold, 125, 20), 0, 0, { alpha: alpha * 0.6, turn: part * 30 });
    pen.put(blade, -way, 0, { turn: 45, scale: size, alpha }).put(blade, way, 0, { turn: -45, scale: size, alpha });
    if (part > 0.4) pen.put(spark(snow, 30), 0, -5, { scale: 1 - Math.abs(part - 0.5) * 2, alpha });
  }, 30),
} satisfies Record<string, Effect>;
