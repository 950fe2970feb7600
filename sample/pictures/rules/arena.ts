/*
 * Draws the arena: its page of sand, the two sides of a match, and the badges and titles of the
 * season's ladder. The ladder rests on three lists of seven, tiers, signs and names, that are
 * joined by position alone. A new rank must therefore enter all three at the same place, and every
 * picture numbered after it moves up by one.
 */
import { flower } from '../emblems';
import { glyph, moved, shape, stroke } from '../ink';
import { colors, drawSign, icon, type Kind, kind, type Pictures, panel, square, stamp, tone, words } from '../kinds';
import { landscape } from '../places';
import { things } from '../things';

const { amber, bronze, gold, ink, jade, plum, river, stone, vermilion, walnut, wood } = colors;

/** Pages are drawn with what lies beyond their edges on larger screens. */
const page = { width: 960, height: 1390 };

/** Sand between banners, under an evening sky. */
const ring = kind(page.width, page.height, (_, w, h, random) => {
  const sand = tone(bronze, -0.35);
  // The poles stand at 90, 230, 730 and 870, and their cloths hang to the right in turns of
  // vermilion and river.
  const banners = [90, 230, w - 230, w - 90].map(
    (x, at) =>
      stroke(`M${x} 470V190`, ink, 10) + shape(`M${x} 196h64v118l-32-22-32 22z`, at % 2 ? river : vermilion, 4),
  );
  // Each ellipse is centred 60 below its y, at 390, 650 and 910, and is a little narrower than the
  // one above it.
  const rows = [330, 590, 850].map(
    (y, at) =>
      `<ellipse cx="${w / 2}" cy="${y + 60}" rx="${470 - 8 * at}" ry="86" fill="${tone(sand, 0.1 - 0.06 * at)}" stroke="${ink}" stroke-width="3"/>`,
  );
  // The order makes the depth: the sand starts at 390 and covers the lower part of the landscape
  // and the feet of the poles, which reach down to 470. The rows come last, as the first of them
  // lies across the horizon.
  return (
    landscape(random, w, 640) +
    `<rect width="${w}" height="${h}" fill="${ink}" opacity=".45"/>` +
    banners.join('') +
    `<rect y="390" width="${w}" height="${h}" fill="${sand}"/>` +
    stroke(`M0 390H${w}`, ink, 6) +
    rows.join('')
  );
});

/** From bronze to the king's crown. */
const tiers = [bronze, stone, gold, jade, river, plum, vermilion];
/**
 * Must keep the order and length of tiers, since tier reads both with the same index.
 */
const signs = ['sword-brandish', 'shield', 'crossed-swords', 'medal', 'cut-diamond', 'barbed-star', 'crown'] as const;
const tier = (at: number): Kind =>
  square(220, () => {
    // The index counts from 0 while the picture names count from 1, so ui_wszb_icon_1 is bronze
    // with the sword.
    const color = tiers[at]!;
    const tassels = shape('M26 62L14 94l13-3 7 7 8-30zM74 62l12 32-13-3-7 7-8-30z', tone(vermilion, -0.1));
    const sign = moved(29, 24, 0.42, drawSign(signs[at]!, tone(color, 0.35), 0.7));
    // Tassels begin with the third tier, gold, and are painted first so that the flower covers
    // their upper ends. Flower and sign share the centre 50, 45: 2 + 48 and 29 + 21 across, -3 +
    // 48 and 24 + 21 down.
    return (at > 1 ? tassels : '') + moved(2, -3, 0.96, flower(color)) + sign;
  });

/**
 * The order of the keys picks the colour from tiers: yyqt comes first and is bronze, zqwz comes
 * last and is vermilion.
 */
const names = {
  yyqt: '英勇青铜',
  bqbyt: '不屈白银',
  ryhj: '荣耀黄金',
  zgbj: '尊贵珀金',
  cczs: '璀璨钻石',
  yhxy: '永恒星耀',
  zqwz: '最强王者',
};

/** One side of a match, with a slanted edge towards the other one. */
const side = (color: string, isTop: boolean): Kind =>
  kind(720, 330, (_, w, h) => {
    // Both edges rise by 46 from left to right, so the upper side and the lower one run parallel
    // where they meet. Only this edge gets the gold line.
    const edge = isTop ? `M0 4H${w}V${h - 50}L0 ${h - 4}z` : `M0 50L${w} 4V${h - 4}H0z`;
    return shape(edge, tone(color, -0.5), 0) + stroke(isTop ? `M0 ${h - 4}L${w} ${h - 50}` : `M0 50L${w} 4`, gold, 6);
  });

const rays = kind(560, 560, () => {
  // Fourteen beams share the circle, one every 25.7 degrees, and each fills 0.42 of its step,
  // about 10.8 degrees.
  const beams = Array.from({ length: 14 }, (_, at) => {
    const [from, to] = [at, at + 0.42].map((turn) => (turn * Math.PI) / 7);
    const point = (angle: number) =>
      `${Math.round(280 + 280 * Math.cos(angle))} ${Math.round(280 + 280 * Math.sin(angle))}`;
    return `M280 280L${point(from!)}L${point(to!)}z`;
  });
  return `<radialGradient id="light"><stop stop-color="${gold}" stop-opacity=".75"/><stop offset="1" stop-color="${gold}" stop-opacity="0"/></radialGradient><path d="${beams.join('')}" fill="url(#light)"/>`;
});

/** The arena, and the ladder of a season. */
export const pictures: Pictures = {
  jj_jjc: icon('crossed-swords', vermilion),
  jj_wszb: icon('crown', gold),
  ui_jjc_bg: ring,
  ui_jjc_tai: kind(
    200,
    52,
    (_, w, h) =>
      `<ellipse cx="${w / 2}" cy="${h / 2 + 5}" rx="${w / 2 - 3}" ry="${h / 2 - 6}" fill="${tone(wood, -0.5)}" stroke="${ink}" stroke-width="3"/>` +
      `<ellipse cx="${w / 2}" cy="${h / 2 - 2}" rx="${w / 2 - 3}" ry="${h / 2 - 6}" fill="${tone(stone, -0.4)}" stroke="${gold}" stroke-width="2.5"/>`,
  ),
  ui_jjc_kongwei: kind(90, 110, () => `<g opacity=".6">${moved(0, 10, 0.9, drawSign('helmet', stone))}</g>`),
  ui_jjc_jibai: stamp('已击败', vermilion, 70, 40),
  ui_wszb_duizhen_1: side(river, true),
  ui_wszb_duizhen_2: side(vermilion, false),
  ui_wszb_vs: kind(150, 110, (_, w, h) => glyph('VS', w / 2, h * 0.82, 96, gold, 12)),
  ui_wszb_guang: rays,
  ui_wszb_jieguo: panel(tone(river, -0.55), 640, 116, gold),
  ui_jjc_paihang: icon('honours', gold),
  ui_jjc_shangdian: icon('shop', amber),
  ui_jjc_jilu: icon('tied-scroll', walnut),
  ui_bt_txwh: icon('sword-clash', river),
  ui_hd_txwh: icon('sword-clash', vermilion, 112),
  ...Object.fromEntries(
    [wood, jade, river, vermilion].map((color, at) => [`ui_qrzt_bx${at + 1}`, square(96, () => things.chest(color))]),
  ),
  ui_jjc_shuaxin: icon('cycle', jade),
  ...Object.fromEntries(tiers.map((_, at) => [`ui_wszb_icon_${at + 1}`, tier(at)])),
  ...Object.fromEntries(
    Object.entries(names).map(([name, text], at) => [`ui_wszb_zi_${name}`, words(text, tone(tiers[at]!, 0.35), 48)]),
  ),
  ...Object.fromEntries([1, 2, 3, 4, 5].map((level) => [`ui_wszb_zi2_${level}d`, words(`${level}段`, gold, 48)])),
};
