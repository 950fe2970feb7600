import { colors, tone } from '../../pictures/ink';
import type { Pen } from '../drawing';
import type { Effect } from './effects';
import { rays, spark } from './shapes';

const { gold, plum, river, rose } = colors;
const round = Math.PI * 2;

const loop = (frames: number, draw: Effect['draw']): Effect => ({ frames, frameRate: 10, draw });

/** The edge of a head that is drawn at a size of 79. */
const edge = 37;

/** Light that seeps in from the frame of a head and leaves the face free. */
const crystalFrame = loop(14, (pen, part) => {
  const strength = 0.75 + Math.sin(part * round) * 0.25;
  const color = tone(plum, 0.35);
  for (const [inset, alpha] of [
    [0, 0.9],
    [2.5, 0.5],
    [5, 0.28],
    [7.5, 0.14],
  ] as const) {
    const far = edge - inset;
    const opacity = Math.round(alpha * strength * 255)
      .toString(16)
      .padStart(2, '0');
    pen.line(`M${-far} ${-far}H${far}V${far}H${-far}z`, `${color}${opacity}`, 2.6);
  }
});

/** Splinters that gleam one after another at the corners of a head. */
const crystalSparks = loop(14, (pen, part) => {
  for (const [x, y, shift] of [
    [-edge + 4, edge - 8, 0],
    [edge - 3, -edge + 16, 0.3],
    [edge - 6, edge - 3, 0.55],
    [-edge + 14, -edge + 2, 0.8],
  ] as const) {
    const light = Math.sin(((part + shift) % 1) * Math.PI) ** 3;
    pen.put(spark(tone(river, 0.5), 8), x, y, { scale: light, alpha: light });
  }
});

/** What shines behind a general of many stars: turning rays, and sparks that rise beside him. */
const shine = (color: string, reach: number, sparks: number): Effect =>
  loop(16, (pen, part) => {
    const breath = 1 + Math.sin(part * round) * 0.03;
    for (const share of [1, 0.8, 0.6]) {
      pen.oval(0, 0, reach * share * breath, reach * share * breath, tone(color, 0.2), 0, 0.1);
    }
    pen.put(rays(tone(color, 0.45), reach * 1.15, 16), 0, 0, { turn: part * 45, alpha: 0.3 });
    for (let at = 0; at < sparks; at++) rise(pen, part, at / sparks, color, reach);
  });

function rise(pen: Pen, part: number, share: number, color: string, reach: number): void {
  const own = (part + share) % 1;
  const side = Math.round(share * 8) % 2 ? 1 : -1;
  const x = side * reach * (0.62 + 0.3 * Math.sin(share * 17));
  const light = Math.sin(own * Math.PI);
  pen.put(spark(tone(color, 0.5), 14), x, reach * (0.9 - own * 1.6), { scale: light, alpha: light });
}

/** What generals shine with, by path. */
export const generalEffects: readonly (readonly [RegExp, Effect])[] = [
  [/_mojing\d+_1$/, crystalFrame],
  [/_mojing\d+_2$/, crystalSparks],
  [/_wj6xing$/, shine(gold, 130, 6)],
  [/_wj9xing$/, shine(tone(rose, 0.1), 150, 10)],
];
