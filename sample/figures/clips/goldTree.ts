/*
 * Pairs two name patterns with effects that derive their motion from part alone, so no state is
 * kept between calls. Both scatter their shapes by random numbers, and a shift or delay for each
 * shape keeps them from moving in step.
 */
import { colors, tone } from '../../pictures/ink';
import type { NameRandom } from '../../pictures/random';
import type { Pen } from '../drawing';
import type { Effect } from './effects';
import { spark } from './shapes';

const { gold, snow } = colors;

const round = Math.PI * 2;

/** A coin that turns as it falls. */
function coin(pen: Pen, x: number, y: number, size: number, turn: number): void {
  // Edge on, at a turn of 0.25, the cosine is 0, and the floor leaves a coin of size 11 still 2.75
  // wide.
  const width = size * Math.max(0.25, Math.abs(Math.cos(turn * round)));
  pen.oval(x, y, width, size, tone(gold, -0.35));
  pen.oval(x, y, width * 0.72, size * 0.72, tone(gold, 0.35));
}

/** Fruits that gleam one after the other in the crown of the tree. */
const gleam: Effect = {
  frames: 12,
  frameRate: 8,
  draw(pen, part, _color, random: NameRandom) {
    for (let at = 0; at < 9; at++) {
      const [angle, far] = [random.next() * round, 20 + 60 * random.next()];
      const light = Math.max(0, Math.sin((part + at / 9) * round));
      pen.put(spark(at % 2 ? snow : gold, 12), Math.cos(angle) * far, Math.sin(angle) * far * 0.7, {
        scale: 0.4 + light,
        alpha: light,
      });
    }
  },
};

/** Coins that fall from it when it is shaken. */
const rain: Effect = {
  frames: 14,
  frameRate: 14,
  draw(pen, part, _color, random: NameRandom) {
    for (let at = 0; at < 16; at++) {
      const [x, late, turn] = [220 * (random.next() - 0.5), 0.35 * random.next(), random.next()];
      const fallen = Math.max(0, part - late);
      // A coin whose delay has not passed is left out, or it would hang at -70 until its turn
      // came.
      if (fallen) coin(pen, x, -70 + 330 * fallen ** 2, 11, turn + 2 * part);
    }
  },
};

export const treeEffects: readonly (readonly [RegExp, Effect])[] = [
  [/yqs01/, gleam],
  [/yqs02/, rain],
];
