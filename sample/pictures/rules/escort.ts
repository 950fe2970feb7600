/*
 * Draws the road of the grain convoys with its woods, and a sack and a panel for each quality of
 * grain. The qualities are numbered from 1 in the order of their colours, so hshl_liang1 and
 * hshl_qi1 are both jade. Trees, stones and shades on the road come from the random source that
 * the drawing receives.
 */
import { disc, moved, oval, shape, stroke } from '../ink';
import { colors, icon, kind, type Pictures, panel, stamp, tone, words } from '../kinds';

const { amber, bronze, gold, ink, jade, plum, river, stone, straw, vermilion, walnut, wood } = colors;

/** From the plainest grain to the emperor's. */
const qualities = [jade, river, plum, amber, vermilion];

const pine = (x: number, y: number, size: number, color: string): string =>
  moved(
    x,
    y,
    size,
    oval(50, 94, 30, 7, ink, 0.3) +
      shape('M45 74h10v20h-10z', wood, 2.5) +
      shape('M50 4l20 30h-9l16 22h-10l15 24H18l15-24H23l16-22h-9z', color),
  );

/** A wide road from the foot of the page to its head, between woods. */
const road = kind(960, 1390, (_, w, h, random) => {
  const grass = '#66754a';
  // The T mirrors the first bend: the line swings 26 to the right in the upper half and 26 to the
  // left in the lower, and ends at the x where it began.
  const edge = (x: number) => `M${x} 0Q${x + 26} ${h * 0.25} ${x} ${h * 0.5}T${x} ${h}`;
  const tracks = [250, 330, 440, 520, 630, 710].map((x) => stroke(edge(x), tone(bronze, -0.16), 9));
  const stones = Array.from({ length: 26 }, () =>
    oval(random.between(170, 790), random.between(20, h - 20), 8, 5, tone(straw, -0.32)),
  );
  // Trees alternate between the right side, for even places, and the left. They go down the page,
  // from y -40 for the first to 655 for the twelfth at a height of 1390, so nearer trees cover
  // those behind.
  const trees = Array.from({ length: 22 }, (_, at) => {
    const x = at % 2 ? random.between(30, 76) : random.between(w - 186, w - 140);
    return pine(x, (at / 22) * h - 40, random.between(90, 130) / 100, tone(jade, random.between(-45, -20) / 100));
  });
  // The right side of the road at 802 mirrors the left at 158 on a page of 960. It is drawn
  // upwards to close the shape, so the road is narrower above and wider below.
  return (
    `<rect width="${w}" height="${h}" fill="${tone(grass, -0.25)}"/>` +
    `<path d="${edge(158)}L802 ${h}Q828 ${h * 0.75} 802 ${h * 0.5}T802 0z" fill="${tone(bronze, 0.08)}" stroke="${tone(wood, -0.1)}" stroke-width="10"/>` +
    tracks.join('') +
    stones.join('') +
    trees.join('')
  );
});

/**
 * Drawn on a field of 100 by 100, which the caller scales to its width.
 */
const sack = (color: string) =>
  moved(0, 0, 1, disc(50, 50, 46, tone(color, -0.5), 3) + disc(50, 50, 40, tone(color, -0.2), 0)) +
  shape('M24 78C16 52 30 38 42 34L36 24H64L58 34C70 38 84 52 76 78 66 86 34 86 24 78z', straw) +
  stroke('M40 34H60', vermilion, 5) +
  shape('M50 46l9 12-9 12-9-12z', color, 2.5);

/** Convoys with grain. */
export const pictures: Pictures = {
  hsjl_hsjl: icon('cart', bronze),
  ui_hd_hsjl: icon('cart', bronze, 112),
  ui_hshl_lu: road,
  ui_hshl_shuangbei: words('双倍奖励', gold, 44),
  ui_hshl_jilu: icon('tied-scroll', walnut),
  ...Object.fromEntries(
    qualities.flatMap((color, at) => [
      [`hshl_liang${at + 1}`, kind(100, 100, (_, w) => moved(0, 0, w / 100, sack(color)))],
      [`hshl_qi${at + 1}`, panel(tone(color, -0.62), 200, 112, color)],
    ]),
  ),
  hshl_fuhcouchenggong: stamp('复仇成功', vermilion, 130, 84),
  hshl_fuhcoushibai: stamp('复仇失败', stone, 130, 84),
};
