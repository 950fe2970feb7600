import { colors, tone } from '../../pictures/ink';
import { type Drawing, Pen } from '../drawing';
import type { Effect } from './effects';
import { glow, rays, spark } from './shapes';

const { amber, gold, ink, plum, river, rose, snow, vermilion } = colors;
const round = Math.PI * 2;
const card = { width: 160, height: 232 };

const once = (draw: Effect['draw'], frames: number, frameRate: number): Effect => ({ frames, frameRate, draw });

/** The back of a card, with a coin on it. */
const back: Drawing = (() => {
  const [x, y] = [card.width / 2, card.height / 2];
  const frame = (inset: number) => `M${inset - x} ${inset - y}H${x - inset}V${y - inset}H${inset - x}z`;
  return new Pen(4)
    .fill(frame(0), tone(vermilion, -0.35))
    .line(frame(10), gold, 4)
    .disc(0, 0, 44, tone(gold, -0.1))
    .ring(0, 0, 34, tone(gold, 0.4), 3)
    .fill('M-13-13h26v26h-26z', ink, 0)
    .done();
})();

/** A star that falls from above; its tail is behind it. */
const falling = once(
  (pen, part) => {
    for (let at = 0; at < 8; at++)
      pen.oval(0, -at * 22, 15 - at * 1.5, 26 - at * 2, at ? gold : snow, 0, 0.9 - at * 0.11);
    pen.put(spark(gold, 46 + part * 14), 0, 0, { turn: part * 45 });
  },
  5,
  15,
);

/** The card turns, faster and faster, until there is nothing but light. */
const turning = once(
  (pen, part) => {
    const turn = part ** 1.6 * 3.25;
    pen.put(glow(gold, 90 + 60 * part, 0.4 + part * 0.6));
    pen.put(back, 0, 0, { scaleX: Math.max(0.04, Math.abs(Math.cos(turn * Math.PI))), scaleY: 1 });
    if (part > 0.7) pen.put(glow(snow, 420 * (part - 0.7), 1));
  },
  17,
  12,
);

const opening = once(
  (pen, part) => {
    const alpha = 1 - part;
    pen.put(rays(gold, 150, 20), 0, 0, { turn: part * 40, alpha, scale: 0.4 + part * 0.6 });
    pen.ring(0, 0, 20 + part * 130, `${tone(gold, 0.4)}c0`, 8 * alpha + 0.5);
  },
  12,
  14,
);

/** Light that bursts out from behind the card. */
const bursting = (color: string): Effect =>
  once(
    (pen, part) => {
      const alpha = 1 - part;
      pen.put(rays(tone(color, 0.3), 190, 18), 0, 0, { alpha, scale: 0.5 + part * 0.5 });
      pen.put(glow(color, 160, 1), 0, 0, { alpha });
    },
    9,
    14,
  );

/** A glowing edge about the card, with two lights that run along it. */
const bordered = (color: string): Effect => ({
  frames: 12,
  frameRate: 12,
  draw(pen, part) {
    const [w, h] = [card.width + 8, card.height + 8];
    const edge = `M${-w / 2} ${-h / 2}H${w / 2}V${h / 2}H${-w / 2}z`;
    pen.line(edge, `${color}50`, 22).line(edge, `${color}90`, 12).line(edge, tone(color, 0.5), 4);
    const at = (share: number): [number, number] => {
      const way = (share % 1) * 2 * (w + h);
      if (way < w) return [way - w / 2, -h / 2];
      if (way < w + h) return [w / 2, way - w - h / 2];
      return way < 2 * w + h ? [w * 1.5 + h - way, h / 2] : [-w / 2, h * 1.5 + 2 * w - way];
    };
    for (const start of [0, 0.5]) pen.put(spark(snow, 26), ...at(start + part / 2));
  },
});

/** A flash of sparks over the card. */
const flashing = (color: string): Effect =>
  once(
    (pen, part, _, random) => {
      for (let at = 0; at < 12; at++) {
        const [angle, far] = [(at / 12) * round + random.next(), 40 + random.next() * 100];
        const reach = far * (1 - (1 - part) ** 3);
        pen.put(spark(color, 26), Math.cos(angle) * reach, Math.sin(angle) * reach * 1.3, { scale: 1 - part });
      }
    },
    10,
    14,
  );

/** Sparks that rise before the card for as long as it is there. */
const shining = (color: string, count: number): Effect => ({
  frames: 14,
  frameRate: 10,
  draw(pen, part, _, random) {
    for (let at = 0; at < count; at++) {
      const own = (part + random.next()) % 1;
      const x = (random.next() - 0.5) * card.width;
      pen.put(spark(color, 14 + random.next() * 8), x, 100 - own * 200, { scale: Math.sin(own * Math.PI) });
    }
  },
});

/** What happens to a card from which a general comes, by the name of the effect. */
export const cardEffects: readonly (readonly [RegExp, Effect])[] = [
  [/_draw1$/, falling],
  [/_draw2$/, turning],
  [/_draw3$/, opening],
  [/_draw4$/, bordered(river)],
  [/_draw5$/, bordered(amber)],
  [/_draw7$/, bursting(river)],
  [/_draw8$/, bursting(amber)],
  [/_draw9$/, bursting(vermilion)],
  [/_card8$/, shining(gold, 5)],
  [/_card17$/, flashing(river)],
  [/_card18$/, shining(river, 6)],
  [/_card19$/, flashing(amber)],
  [/_card20$/, shining(amber, 8)],
  [/_card21$/, flashing(rose)],
  [/_card22$/, shining(plum, 10)],
  [/_card23$/, flashing(vermilion)],
  [/_card24$/, shining(vermilion, 12)],
  [/tanbao_lingqu/, opening],
];
